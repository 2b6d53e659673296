import { formatAgo } from '../../../locale/formats/formatAgo'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { useLocale } from '../../../locale/messages/MessagesContext'
import { useRouteParams } from '../../../ui/pages/RouteParamsContext'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'
import { ResendLinkForm } from './ResendLinkForm'

function EmailTokenExpiredMain() {
  const { date = '' } = useRouteParams()
  const locale = useLocale()
  const expiredAt = Date.parse(date)
  return (
    <ResendLinkForm>
      {expiredAt <= Date.now() ? (
        <FormattedMessage
          id="global.Your_email_verification_code_expired_Ago"
          values={{ ago: formatAgo(locale, expiredAt) }}
        />
      ) : (
        <FormattedMessage id="Email_Link_Expired" />
      )}
    </ResendLinkForm>
  )
}

export default withPageDefaults({ userAuthentication: null })(EmailTokenExpiredMain)
