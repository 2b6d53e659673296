import editionLooks from 'virtual:editions'
import { useContext } from 'react'
import { MetadataContext, UserContext } from '../../../core/contexts/contexts'
import { EditionCardPicture } from '../../../locale/editions/EditionCardPicture'
import { formatMoney } from '../../../locale/formats/formatMoney'
import { useFormattingLocale } from '../../../locale/messages/MessagesContext'
import { Balance } from '../balances/Balance'
import { AccountSwitch } from './AccountSwitch'
import { nameOnCard } from './nameOnCard'

/** The debit card with its balance. */
export function DebitCardHeader() {
  const { appId } = useContext(MetadataContext)
  const { activeAccount, auth, name } = useContext(UserContext)
  const locale = useFormattingLocale()
  const dollars = activeAccount.balances.find(({ currencyCode }) => currencyCode === 'USD')?.available ?? 0
  return (
    <>
      <div>
        <AccountSwitch />
        {/* Only the general card picture has room for the balance. Editions with a picture of their own show the
            balance here. */}
        {editionLooks[appId].cardPicture && (
          <Balance hidesCode amount={dollars} currencyCode="USD" fontSize={48} isLocked={auth.locked} />
        )}
      </div>
      <EditionCardPicture
        balance={formatMoney(locale, dollars, 'USD')}
        currencyCode="USD"
        name={nameOnCard(name)}
        // The card may have the same colour as its background.
        style={{
          display: 'block',
          width: '100%',
          height: 'auto',
          filter: 'drop-shadow(0 0 1px rgb(255 255 255 / 0.6)) drop-shadow(0 6px 14px rgb(0 0 0 / 0.35))',
        }}
      />
    </>
  )
}
