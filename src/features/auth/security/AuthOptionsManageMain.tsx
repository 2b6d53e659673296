import Alert from '@mui/material/Alert'
import Box from '@mui/material/Box'
import Divider from '@mui/material/Divider'
import List from '@mui/material/List'
import ListItem from '@mui/material/ListItem'
import Typography from '@mui/material/Typography'
import { useContext } from 'react'
import type { MessageId } from '../../../../contract/MessageId'
import { CaptureErrorContext, UserContext } from '../../../core/contexts/contexts'
import { isWeb } from '../../../core/services/shell'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { LinkText } from '../../../ui/controls/LinkText'
import { SwitchRow } from '../../../ui/controls/SwitchRow'
import { RowsContainer } from '../../../ui/layout/RowsContainer'
import { LateAnswerRow } from '../../../ui/pages/flow/LateAnswerRow'
import { useSubmitting } from '../../../ui/pages/VisitContext'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'
import { AddCredentialsToKeychainModal } from '../biometrics/AddCredentialsToKeychainModal'
import { AddBiometricModal } from '../biometrics/biometricDialogs'
import { biometricKeyOf, derivePrimaryBiometricToggleLocale } from '../biometrics/biometricTexts'
import { pageUserPinCreateRoute, pageUserPinEditRoute } from '../pin/pinPages'
import { useAuthOptions } from './useAuthOptions'

function AuthOptionsManageMain() {
  const captureError = useContext(CaptureErrorContext)
  const { biometric, pin } = useContext(UserContext).auth
  const { closeDialog, dialog, form, toggleBiometric, togglePin } = useAuthOptions()
  const isSubmitting = useSubmitting()
  const { method } = biometric
  const errorText = form.generalErrorText()
  return (
    <>
      {errorText && <Alert severity="error">{errorText}</Alert>}
      <LateAnswerRow />
      <RowsContainer>
        <List disablePadding>
          <AuthOptionSwitchRow
            checked={pin.status}
            disabled={isSubmitting || isWeb}
            textId="global.Activate_Your_Pin"
            onChange={togglePin}
          />
          <ListItem disableGutters>
            <PinLink isCreated={pin.created} />
          </ListItem>
          <Divider aria-hidden component="li" sx={{ my: 1 }} />
          {method && (
            <AuthOptionSwitchRow
              checked={biometric.active}
              disabled={isWeb}
              textId={derivePrimaryBiometricToggleLocale(method)}
              onChange={() => void toggleBiometric().catch(captureError)}
            />
          )}
        </List>
      </RowsContainer>
      {method === 'touch' && (
        <Typography color="textSecondary" variant="body2">
          <FormattedMessage id="Touch_ID_Disclaimer" />
        </Typography>
      )}
      <AddBiometricModal
        biometricKey={biometricKeyOf(method)}
        open={dialog === 'addBiometric'}
        onClickOK={closeDialog}
      />
      {dialog === 'credentials' && <AddCredentialsToKeychainModal biometric={method} onClose={closeDialog} />}
    </>
  )
}

const PinLink = ({ isCreated }: { readonly isCreated: boolean }) => (
  <Box sx={{ fontWeight: 700 }}>
    <LinkText replace to={isCreated ? pageUserPinEditRoute : pageUserPinCreateRoute}>
      <FormattedMessage id={isCreated ? 'global.Edit_PIN' : 'global.Create_PIN'} />
    </LinkText>
  </Box>
)

/** The id of a text whose explanation has the same id with "_Description". */
type ExplainedId<Id = MessageId> = Id extends `${infer Start}_Description` ? Extract<MessageId, Start> : never

interface SwitchRowProps {
  readonly checked: boolean
  readonly disabled: boolean
  readonly textId: ExplainedId
  readonly onChange: () => void
}

const AuthOptionSwitchRow = ({ textId, ...props }: SwitchRowProps) => (
  <ListItem disablePadding>
    <SwitchRow
      {...props}
      label={<FormattedMessage id={textId} />}
      detail={<FormattedMessage id={`${textId}_Description`} />}
    />
  </ListItem>
)

export default withPageDefaults()(AuthOptionsManageMain)
