/*
 * Shows the welcome page with the logo, a tagline, the features of the edition and two buttons,
 * for signing in and signing up. The metadata decides which features are listed, and whether the
 * page is shown at all. Either button stores that the splash was seen before it leaves, which
 * `hasSkippedSplash` reads later.
 */
import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { useContext } from 'react'
import type { EditionMetadata } from '../../../../contract/pageConfig'
import { MetadataContext } from '../../../core/contexts/contexts'
import { EditionLogo } from '../../../locale/editions/EditionLogo'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { KnownText } from '../../../locale/messages/KnownText'
import { Button } from '../../../ui/controls/Button'
import { BillsIcon, CardIcon, GlobeIcon, SendIcon } from '../../../ui/controls/icons'
import { PageFullscreenSplash } from '../../../ui/layout/PageFullscreenSplash'
import type { Path } from '../../../ui/pages/Path'
import { Redirect, useLocation } from '../../../ui/pages/router'
import { skipSplash } from './splashSkip'

/**
 * Transfers and remittances are listed in each edition, cards and bills only where the edition has
 * them. With `canHaveDebitCard` false and `disablePayBills` true, two entries remain.
 */
const featuresOf = ({ canHaveDebitCard, disablePayBills }: EditionMetadata) => [
  { Icon: SendIcon, textId: 'Money_Transfers' as const },
  ...(canHaveDebitCard ? [{ Icon: CardIcon, textId: 'Debit_And_Pay_Cards' as const }] : []),
  ...(disablePayBills ? [] : [{ Icon: BillsIcon, textId: 'Bill_Payments' as const }]),
  { Icon: GlobeIcon, textId: 'Crossborder_Remittances' as const },
]

/**
 * The logo fills the width it is given up to 184 pixels. The automatic height keeps its
 * proportions.
 */
const logoStyle = { display: 'block', height: 'auto', maxHeight: 64, maxWidth: 184, width: '100%' }

/**
 * The doubled '&&' raises the specificity of the selector, so that these colours win over those of
 * the 'contained' variant, also on hover.
 */
const signUpStyle = {
  '&&': {
    color: 'text.primary',
    bgcolor: 'secondary.secondary',
    '&:hover': { bgcolor: 'common.white' },
  },
}

/**
 * Greets users who open the app for the first time. In editions where others open the accounts, the onboarding opens
 * instead.
 */
export default function PageSplashMain() {
  const metadata = useContext(MetadataContext)
  const { accountsOpenedBy, appSettings } = metadata
  const [, navigate] = useLocation()

  // Stands below the hooks, which must run on each render. `replace` keeps the splash out of the
  // history, otherwise going back would only redirect again.
  if (accountsOpenedBy) return <Redirect to="/onboarding/user" replace />

  // Returns a handler instead of navigating at once, so each button can bind its own route while
  // rendering.
  const leaveFor = (route: Path) => () => {
    // Deliberately not awaited: the navigation does not wait for the storage.
    void skipSplash()
    // Replaces the splash in the history, so that going back from sign-in or sign-up does not
    // return to it.
    navigate(route, { replace: true })
  }
  return (
    <PageFullscreenSplash>
      <Box
        sx={{
          display: 'flex',
          flexDirection: 'column',
          flexGrow: 1,
          gap: 4,
          width: '100%',
          maxWidth: 420,
          mx: 'auto',
          px: 3,
          pt: 6,
          pb: 3,
        }}
      >
        <EditionLogo style={logoStyle} />
        <Typography component="h1" variant="h1" sx={{ fontSize: 'min(2.75rem, 20vw)' }}>
          <KnownText id={appSettings.ONBOARDING_TAGLINE_KEY ?? 'Tagline_Main'} otherwise="" />
        </Typography>
        <Box
          component="ul"
          sx={{
            display: 'grid',
            gridTemplateColumns: 'repeat(auto-fit, minmax(8.5rem, 1fr))',
            columnGap: 2,
            rowGap: 3,
            m: 0,
            mt: 'auto',
            p: 0,
            listStyle: 'none',
          }}
        >
          {featuresOf(metadata).map(({ Icon, textId }) => (
            <li key={textId}>
              <Icon sx={{ display: 'block', mb: 1 }} />
              <FormattedMessage id={textId} />
            </li>
          ))}
        </Box>
        <Box sx={{ display: 'flex', flexWrap: 'wrap', gap: 1.5, '& > button': { flex: '1 1 0', px: 1.5 } }}>
          <Button onClick={leaveFor('/user/sign-in')} variant="contained">
            <FormattedMessage id="global.Sign_In" />
          </Button>
          <Button onClick={leaveFor('/user/sign-up')} variant="contained" sx={signUpStyle}>
            <FormattedMessage id="global.Sign_Up" />
          </Button>
        </Box>
      </Box>
    </PageFullscreenSplash>
  )
}
