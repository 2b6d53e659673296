import { useContext, useState } from 'react'
import { MetadataContext, UserContext } from '../../core/contexts/contexts'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { Button } from '../../ui/controls/Button'
import { MessageDialog } from '../../ui/controls/MessageDialog'
import { useLocation } from '../../ui/pages/router'
import { expressRouteReverse } from '../../ui/pages/routes'
import { balanceActions } from '../accounts/balances/balanceActions'

const currencyCode = 'MXN'

/**
 * Opens with the list of Mexican companies if the user has no pesos. Says that they are needed, and offers to convert
 * money.
 */
export function MoneyRequiredDialog() {
  const metadata = useContext(MetadataContext)
  const user = useContext(UserContext)
  const [, navigate] = useLocation()
  const { activeAccount: account } = user
  const [isOpen, setOpen] = useState(() => {
    const balance = account.balances.find((one) => one.currencyCode === currencyCode)
    const canConvert = balanceActions({ account, currencyCode, metadata, user }).some(
      ({ id }) => id === 'convert',
    )
    return canConvert && (balance?.available ?? 0) === 0
  })
  const convert = () => {
    const route = '/wallet/convert/currency/:currencyCode/flip/:flipDefault'
    navigate(expressRouteReverse(route, { currencyCode, flipDefault: 1 }))
  }
  const close = () => setOpen(false)
  return (
    <MessageDialog
      open={isOpen}
      onBack={close}
      titleId="Money_Required"
      titleValues={{ currencyCode }}
      text={
        <FormattedMessage
          id="Money_Req_Body_Text"
          values={{ currencyCode, countryName: <FormattedMessage key="country" id="countries.MX" /> }}
        />
      }
      actions={
        <>
          <Button onClick={close}>
            <FormattedMessage id="Close" />
          </Button>
          <Button autoFocus onClick={convert}>
            <FormattedMessage id="global.Convert" />
          </Button>
        </>
      }
    />
  )
}
