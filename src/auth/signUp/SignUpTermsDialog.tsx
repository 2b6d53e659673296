/*
 * Asks for agreement to the terms during a sign-up. The message is one translated sentence whose
 * `terms` slot is filled with a link to the user agreement and, for countries listed in
 * `furtherAgreements`, a second link wrapped in a translated phrase of its own. The parent owns
 * `open` and learns of the choice through the two callbacks.
 */
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { Button } from '../../ui/controls/Button'
import { LinkText } from '../../ui/controls/LinkText'
import { MessageDialog } from '../../ui/controls/MessageDialog'
import { useHasPage } from '../../ui/pages/HasPageContext'
import type { Path } from '../../ui/pages/Path'
import type { Route } from '../../ui/pages/Route'
import { expressRouteReverse } from '../../ui/pages/routes'

interface Props {
  readonly countryCode: string
  readonly open: boolean
  readonly onRequestCancel: () => void
  readonly onRequestComplete: () => void
}

/**
 * Narrows the routes to those below '/legal/:countryCode/', so a table entry from elsewhere does
 * not compile. A route added to the table must need no other parameter, since `countryCode` is the
 * only one filled in.
 */
type AgreementRoute = Extract<Route, `/legal/:countryCode/${string}`>

/** What some countries have users agree to beside the terms. */
const furtherAgreements: Readonly<Record<string, { route: AgreementRoute; textId: string }>> = {
  MX: { route: '/legal/:countryCode/enrollment-contract/:printPage?', textId: 'global.Enrollment_Contract' },
  PH: {
    route: '/legal/:countryCode/consent-to-electronic-disclosures',
    textId: 'global.Electronic Disclosures Consent',
  },
}

/** Nobody becomes a user without agreeing to the terms; only its buttons close the dialog. */
export function SignUpTermsDialog({ countryCode, onRequestCancel, onRequestComplete, open }: Props) {
  // Undefined for a country without an entry, which leaves out the second half of the sentence:
  // 'MX' gets two links, 'CA' just the one to the user agreement.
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
                  path={expressRouteReverse('/legal/:countryCode/user-agreement/:printPage?', {
                    countryCode,
                  })}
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
                            path={expressRouteReverse(further.route, { countryCode })}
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

/**
 * Shows the name of an agreement as a link if the check from `useHasPage` accepts the path, and as
 * plain text if not, so the sentence around it stays whole either way.
 */
function AgreementLink({ path, textId }: { readonly path: Path; readonly textId: string }) {
  const text = <FormattedMessage id={textId} />
  return useHasPage()(path) ? <LinkText to={path}>{text}</LinkText> : text
}
