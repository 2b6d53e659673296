import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { Button } from '../../controls/Button'
import { SearchIcon } from '../../controls/icons'
import { MessagePanel } from '../../controls/MessagePanel'
import { useGoBack } from '../../controls/useGoBack'
import { useLocation } from '../router'

export default function PageNotFoundMain() {
  const [, navigate] = useLocation()
  const goBack = useGoBack()
  const actions = (
    <>
      <Button variant="contained" onClick={() => navigate('/', { replace: true })}>
        <FormattedMessage id="global.Home" />
      </Button>
      <Button variant="outlined" onClick={goBack}>
        <FormattedMessage id="global.Back" />
      </Button>
    </>
  )
  return (
    <MessagePanel icon={<SearchIcon />} actions={actions}>
      <FormattedMessage id="global.Page_not_found_message" />
    </MessagePanel>
  )
}
