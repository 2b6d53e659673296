import type { ComponentProps, ReactNode } from 'react'
import type { MessageId } from '../../../contract/MessageId'
import { addToLeftPage } from '../../core/services/leftPages'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import type { Path } from '../pages/Path'
import { userAgreementOf } from '../pages/userAgreementOf'
import { type AgreementProps, AuthorizationDialog } from './AuthorizationDialog'
import { LinkText } from './LinkText'

interface Props extends AgreementProps {
  /** The country whose terms the user must accept. */
  readonly countryCode: string
  /** Further documents that the user must accept, as `AndAgreement`. */
  readonly further?: ReactNode
}

/** Asks the user to accept the terms of service. */
export const AgreementDialog = ({ countryCode, further, ...agreement }: Props) => (
  <AuthorizationDialog {...agreement} titleId="global.Terms_of_Service">
    <FormattedMessage
      id="global.By_clicking_the_AGREE_button_you_agree_to_the_Terms_of_Service"
      values={{
        terms: (
          <>
            <AgreementLink
              path={userAgreementOf(countryCode)}
              textId="global.Terms_of_service_and_conditions"
            />
            {further}
          </>
        ),
      }}
    />
  </AuthorizationDialog>
)

/** Continues the sentence after the terms: " and the Cardholder Agreement". */
export const AndAgreement = (props: ComponentProps<typeof AgreementLink>) => (
  <>
    {' '}
    <FormattedMessage id="global.and_agreement" values={{ agreement: <AgreementLink {...props} /> }} />
  </>
)

const AgreementLink = ({ path, textId }: { readonly path: Path; readonly textId: MessageId }) => (
  <LinkText to={path} onClick={() => addToLeftPage(location.href, { isLeftToRead: true })}>
    <FormattedMessage id={textId} />
  </LinkText>
)
