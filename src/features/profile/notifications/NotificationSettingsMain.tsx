import { useQuery } from '@apollo/client/react'
import List from '@mui/material/List'
import ListItem from '@mui/material/ListItem'
import { useContext } from 'react'
import settingsQuery from '../../../../contract/documents/UserNotificationSettings.graphql'
import { ALERT_TRANSACTION_TYPE } from '../../../../contract/enumerations'
import type { MessageId } from '../../../../contract/MessageId'
import { UserContext } from '../../../core/contexts/contexts'
import { shell } from '../../../core/services/shell'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { Button } from '../../../ui/controls/Button'
import { CenteredSpinner } from '../../../ui/controls/CenteredSpinner'
import { ErrorIcon } from '../../../ui/controls/icons'
import { MessageWithButton } from '../../../ui/controls/MessageWithButton'
import { SwitchRow } from '../../../ui/controls/SwitchRow'
import { RowsContainer } from '../../../ui/layout/RowsContainer'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'
import { useNotificationSwitch } from './useNotificationSwitch'

const alerts = [
  { type: ALERT_TRANSACTION_TYPE.CURRENCY_CONVERSION, textId: 'global.Convert money' },
  { type: ALERT_TRANSACTION_TYPE.DEPOSIT, textId: 'global.Deposit money' },
  { type: ALERT_TRANSACTION_TYPE.MONEY_REQUEST, textId: 'global.Request money' },
  { type: ALERT_TRANSACTION_TYPE.TRANSFER, textId: 'global.Send money' },
  { type: ALERT_TRANSACTION_TYPE.WITHDRAWAL, textId: 'global.Withdraw money' },
] as const

/** The switches for the transactions about which the host sends an e-mail to the user. */
function NotificationSettingsMain() {
  const { id: userID } = useContext(UserContext)
  const { data, loading, refetch } = useQuery(settingsQuery, { variables: { userID } })
  const settings = data?.user?.notificationSettings
  if (!settings) {
    return loading ? (
      <CenteredSpinner />
    ) : (
      <MessageWithButton
        icon={<ErrorIcon />}
        labelId="global.Retry"
        messageId="global.Loading_Error"
        onClick={() => void refetch()}
      />
    )
  }
  return (
    <>
      <RowsContainer>
        <List disablePadding>
          {alerts.map((alert) => (
            <AlertSwitch
              key={alert.type}
              {...alert}
              isActive={settings.some(
                ({ isActive, notificationTypeID }) => notificationTypeID === alert.type && isActive,
              )}
            />
          ))}
        </List>
      </RowsContainer>
      {shell && (
        <Button fullWidth size="large" variant="contained" onClick={() => shell?.app.openSettings()}>
          <FormattedMessage id="Push_Notification_Settings" />
        </Button>
      )}
    </>
  )
}

interface AlertProps {
  readonly type: number
  readonly textId: MessageId
  readonly isActive: boolean
}

function AlertSwitch({ isActive, textId, type }: AlertProps) {
  const { isSending, toggle } = useNotificationSwitch(type)
  return (
    <ListItem disablePadding>
      <SwitchRow
        checked={isActive}
        isBusy={isSending}
        label={<FormattedMessage id={textId} />}
        detail={<FormattedMessage id="global.Email" />}
        onChange={() => void toggle(!isActive)}
      />
    </ListItem>
  )
}

export default withPageDefaults()(NotificationSettingsMain)
