import type { ReactNode } from 'react'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { useHasPage } from '../pages/HasPageContext'
import type { Path } from '../pages/Path'
import { expressRouteReverse } from '../pages/routes'
import { Button } from './Button'
import { LinkText } from './LinkText'
import { MessageDialog } from './MessageDialog'

interface Props {
  /** Whose terms they are. */
  readonly countryCode: string
  /** What there is to agree to beside the terms. */
  readonly further?: ReactNode
  readonly open: boolean
  readonly onAgree: () => void
  readonly onCancel: () => void
}

/** Asks for the agreement to the terms of service; only its buttons close the dialog. */
export const AgreementDialog = ({ countryCode, further, onAgree, onCancel, open }: Props) => (
  <MessageDialog
    open={open}
    titleId="global.Terms_of_Service"
    text={
      <FormattedMessage
        id="global.By_clicking_the_AGREE_button_you_agree_to_the_Terms_of_Service"
        values={{
          terms: (
            <>
              <AgreementLink
                path={expressRouteReverse('/legal/:countryCode/user-agreement/:printPage?', { countryCode })}
                textId="global.Terms_of_service_and_conditions"
              />
              {further}
            </>
          ),
        }}
      />
    }
    actions={
      <>
        <Button id="cancel" onClick={onCancel}>
          <FormattedMessage id="global.Cancel" />
        </Button>
        <Button id="agree" variant="contained" onClick={onAgree}>
          <FormattedMessage id="global.Agree" />
        </Button>
      </>
    }
  />
)

export function AgreementLink({ path, textId }: { readonly path: Path; readonly textId: string }) {
  const text = <FormattedMessage id={textId} />
  return useHasPage()(path) ? <LinkText to={path}>{text}</LinkText> : text
}
