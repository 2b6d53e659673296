import editionLooks from 'virtual:editions'
import { useContext } from 'react'
import { MetadataContext, UserContext } from '../../../core/contexts/contexts'
import { EditionCardPicture } from '../../../locale/editions/EditionCardPicture'
import { formatMoney } from '../../../locale/formats/formatMoney'
import { useFormattingLocale } from '../../../locale/messages/MessagesContext'
import { Balance } from '../balances/Balance'
import { AccountSwitch } from './AccountSwitch'
import { nameOnCard } from './nameOnCard'

/** The card with what is on it. */
export function DebitCardHeader() {
  const { appId } = useContext(MetadataContext)
  const { activeAccount, auth, name } = useContext(UserContext)
  const locale = useFormattingLocale()
  const dollars = activeAccount.balances.find(({ currencyCode }) => currencyCode === 'USD')?.available ?? 0
  return (
    <>
      <div>
        <AccountSwitch />
        {/* Only everybody's card has room for its balance. */}
        {editionLooks[appId].cardPicture && (
          <Balance hidesCode amount={dollars} currencyCode="USD" fontSize={48} isLocked={auth.locked} />
        )}
      </div>
      <EditionCardPicture
        balance={formatMoney(locale, dollars, 'USD')}
        currencyCode="USD"
        name={nameOnCard(name)}
        // A card may have the very colour that it lies on.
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
