import { useHasPage } from '../../app/contexts/HasPageContext'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { Button } from '../../ui/controls/Button'
import { LinkText } from '../../ui/controls/LinkText'
import { MessageDialog } from '../../ui/controls/MessageDialog'

interface Props {
  readonly countryCode: string
  readonly open: boolean
  readonly onRequestCancel: () => void
  readonly onRequestComplete: () => void
}

/** What some countries have users agree to beside the terms. */
const furtherAgreements: Readonly<Record<string, { path: string; textId: string }>> = {
  MX: { path: 'enrollment-contract', textId: 'global.Enrollment_Contract' },
  PH: { path: 'consent-to-electronic-disclosures', textId: 'global.Electronic Disclosures Consent' },
}

/** Nobody becomes a user without agreeing to the terms; only its buttons close the dialog. */
export function SignUpTermsDialog({ countryCode, onRequestCancel, onRequestComplete, open }: Props) {
  const further = furtherAgreements[countryCode]
  return (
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
                  path={`/legal/${countryCode}/user-agreement`}
                  textId="global.Terms_of_service_and_conditions"
                />
                {further && (
                  <>
                    {' '}
                    <FormattedMessage
                      id="global.and_agreement"
                      values={{
                        agreement: (
                          <AgreementLink
                            path={`/legal/${countryCode}/${further.path}`}
                            textId={further.textId}
                          />
                        ),
                      }}
                    />
                  </>
                )}
              </>
            ),
          }}
        />
      }
      actions={
        <>
          <Button id="cancel" onClick={onRequestCancel}>
            <FormattedMessage id="global.Cancel" />
          </Button>
          <Button id="agree" variant="contained" onClick={onRequestComplete}>
            <FormattedMessage id="global.Agree" />
          </Button>
        </>
      }
    />
  )
}

function AgreementLink({ path, textId }: { readonly path: string; readonly textId: string }) {
  const text = <FormattedMessage id={textId} />
  return useHasPage()(path) ? <LinkText to={path}>{text}</LinkText> : text
}
