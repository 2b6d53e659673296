/*
 * A home tile whose text and target depend on whether the user has linked banks. With two of them
 * it leads to their list and ends in (2); with none it leads to linking and shows no count.
 */
import Box from '@mui/material/Box'
import { useUserBanks } from '../../banks/useUserBanks'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { BankIcon, ChevronRightIcon } from '../../ui/controls/icons'
import { ListItemTappableLink } from '../../ui/layout/ListItemTappableLink'
import { tileOnColour } from '../../ui/layout/onColour'
import { useHasPage } from '../../ui/pages/HasPageContext'

/** Leads to the linked bank accounts, or to linking the first one. */
export function ExternalBankTile() {
  const hasPage = useHasPage()
  const { banks } = useUserBanks()
  const hasBanks = banks.length > 0
  const route = hasBanks ? '/wallet/banks' : '/wallet/banks/link/plaid'
  // Asks about the route just chosen, so an edition with only one of the two pages shows the tile
  // only in the matching case.
  if (!hasPage(route)) return null
  return (
    <Box component="ul" sx={{ m: 0, p: 0, borderRadius: 1, bgcolor: tileOnColour }}>
      <ListItemTappableLink to={route} sx={{ gap: 2, borderRadius: 1 }}>
        <BankIcon />
        <span>
          <FormattedMessage id={hasBanks ? 'Manage_linked_bank' : 'Link_external_bank'} />
          {hasBanks && `\u00A0\u00A0(${banks.length})`}
        </span>
        <ChevronRightIcon sx={{ ml: 'auto' }} />
      </ListItemTappableLink>
    </Box>
  )
}
