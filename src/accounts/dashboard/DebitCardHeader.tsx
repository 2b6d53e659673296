/*
 * Draws the edition's card picture with the holder's name and the dollars available on the active
 * account. The picture's `viewBox` depends on the edition, as the two drawings differ in their
 * coordinates.
 */
import Box from '@mui/material/Box'
import { useContext } from 'react'
import { MetadataContext, UserContext } from '../../app/contexts/contexts'
import { APP_ID_CASEVAULT } from '../../locale/editions/appIds'
import { EditionCardPicture } from '../../locale/editions/EditionCardPicture'
import { formatMoney } from '../../locale/formats/formatMoney'
import { useFormattingLocale } from '../../locale/messages/MessagesContext'
import { nameOnCard } from './nameOnCard'

/** The card with what is on it. */
export function DebitCardHeader() {
  const { appId } = useContext(MetadataContext)
  const { activeAccount, name } = useContext(UserContext)
  const locale = useFormattingLocale()
  // Undefined when the account has no USD balance; the card then shows zero dollars. Balances in
  // other currencies are not added.
  const dollars = activeAccount.balances.find(({ currencyCode }) => currencyCode === 'USD')
  return (
    <Box sx={{ textAlign: 'center' }}>
      <EditionCardPicture
        balance={formatMoney(locale, dollars?.available ?? 0, 'USD')}
        currencyCode="USD"
        name={nameOnCard(name)}
        style={{ width: '85%', maxHeight: 230 }}
        viewBox={appId === APP_ID_CASEVAULT ? '0 0 823 535' : '0 0 250 160'}
      />
    </Box>
  )
}
