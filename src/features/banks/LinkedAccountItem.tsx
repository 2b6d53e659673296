import Avatar from '@mui/material/Avatar'
import Box from '@mui/material/Box'
import ListItemButton from '@mui/material/ListItemButton'
import { BANK_ACCOUNT_TYPE, LINKED_ACCOUNT_STATUS } from '../../../contract/enumerations'
import type { UserBank } from '../../../contract/records'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { KnownText } from '../../locale/messages/KnownText'
import { BankIcon, CardIcon } from '../../ui/controls/icons'
import { withClickSound } from '../../ui/controls/withClickSound'
import { besidePicture } from '../../ui/layout/besidePicture'
import type { Path } from '../../ui/pages/Path'
import { Link } from '../../ui/pages/router'
import type { LinkedAccountKind } from './linkedAccountKinds'

interface Props {
  readonly account: UserBank
  readonly kind: LinkedAccountKind
  /** The page that a tap opens. Left out on the account's own page. */
  readonly to?: Path
}

// In rem, so that with large text the button beside this item moves below it.
const style = {
  flex: '1 1 14rem',
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: 2,
  px: 2.5,
  py: 1.5,
} as const

export function LinkedAccountItem({ account, kind, to }: Props) {
  const { accountNumber, accountStatus, accountType, customerName } = account
  const isLinked = accountStatus === LINKED_ACCOUNT_STATUS.LINKED
  const isPayCard = accountType === BANK_ACCOUNT_TYPE.PAYCARD
  const content = (
    <>
      <Avatar sx={{ width: 44, height: 44, color: 'primary.main', bgcolor: 'primary.secondary' }}>
        {isPayCard ? <CardIcon /> : <BankIcon />}
      </Avatar>
      <Box sx={besidePicture}>
        <Box sx={{ typography: 'subtitle1' }}>{customerName}</Box>
        <Box sx={{ typography: 'body2', fontWeight: 600 }}>
          {isPayCard ? (
            accountNumber
          ) : (
            <>
              <Box component="span" sx={{ mr: 0.5 }}>
                <KnownText id={`accountTypes.${accountType}`} otherwise="" />
              </Box>
              <Box component="span" sx={{ display: 'inline-block' }}>{`(${accountNumber})`}</Box>
            </>
          )}
        </Box>
        <Box sx={{ color: isLinked ? 'success.main' : 'error.main', typography: 'body2' }}>
          <FormattedMessage id={isLinked ? kind.texts.linked : kind.texts.pending} />
        </Box>
      </Box>
    </>
  )
  return to ? (
    <ListItemButton component={Link} to={to} onClick={withClickSound()} sx={style}>
      {content}
    </ListItemButton>
  ) : (
    <Box sx={style}>{content}</Box>
  )
}
