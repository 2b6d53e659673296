/*
 * Draws the splash screen: logo, tagline, a list of features and the buttons for signing in and
 * signing up. The app's id is looked at first, and two editions get a redirect to the onboarding
 * in place of the screen. For the others, `leaveFor` makes the click handler of both buttons,
 * which calls `skipSplash` and then puts the chosen page in place of this one.
 */
import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { useContext } from 'react'
import { MetadataContext } from '../../app/contexts/contexts'
import { APP_ID_CASEVAULT, APP_ID_ORVEL } from '../../locale/editions/appIds'
import { EditionLogo } from '../../locale/editions/EditionLogo'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { Button } from '../../ui/controls/Button'
import { BillsIcon, CardIcon, GlobeIcon, SendIcon } from '../../ui/controls/icons'
import { PageFullscreenSplash } from '../../ui/layout/PageFullscreenSplash'
import type { Path } from '../../ui/pages/Path'
import { Redirect, useLocation } from '../../ui/pages/router'
import { pageOnboardingUserRoute, pageUserSignInRoute, pageUserSignUpRoute } from '../authRoutes'
import { skipSplash } from './splashSkip'

/**
 * Shown in this order in a grid of two columns, so four entries fill two rows. `textId` serves as
 * the React key as well and must not occur twice.
 */
const features = [
  { Icon: SendIcon, textId: 'Money_Transfers' },
  { Icon: CardIcon, textId: 'Debit_And_Pay_Cards' },
  { Icon: BillsIcon, textId: 'Bill_Payments' },
  { Icon: GlobeIcon, textId: 'Crossborder_Remittances' },
] as const

/**
 * The logo fills its box up to a width of 200 pixels and a height of 64.
 */
const logoStyle = { display: 'block', height: 'auto', maxHeight: 64, maxWidth: 200, width: '100%' }

/** Greets whoever opens the app for the first time. Where others open the accounts, it leads to the onboarding. */
export default function PageSplashMain() {
  // A tagline key in `appSettings` takes the place of 'Tagline_Main'. Only null or undefined lead
  // to the default; an empty key would be used as it is.
  const { appId, appSettings } = useContext(MetadataContext)
  const [, navigate] = useLocation()

  // Stands after the hooks, which must run on every render. This way out doesn't call
  // `skipSplash`, and `replace` keeps Back from landing here just to be redirected again.
  if (appId === APP_ID_CASEVAULT || appId === APP_ID_ORVEL)
    return <Redirect to={pageOnboardingUserRoute} replace />

  // Takes the route during rendering and returns the handler, so nothing happens before the click.
  const leaveFor = (route: Path) => () => {
    // Not awaited: the navigation starts at once, whether or not this has finished.
    void skipSplash()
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
          py: 5,
        }}
      >
        <Box
          sx={{
            alignSelf: 'center',
            px: 3,
            py: 2,
            borderRadius: 1,
            bgcolor: 'common.white',
            color: 'primary.main',
          }}
        >
          <EditionLogo style={logoStyle} />
        </Box>
        <Typography component="h1" variant="h4" sx={{ textAlign: 'center' }}>
          <FormattedMessage id={appSettings.ONBOARDING_TAGLINE_KEY ?? 'Tagline_Main'} />
        </Typography>
        <Box
          component="ul"
          sx={{ display: 'grid', gridTemplateColumns: '1fr 1fr', gap: 3, m: 0, my: 'auto', p: 0 }}
        >
          {features.map(({ Icon, textId }) => (
            <Box component="li" key={textId} sx={{ listStyle: 'none', textAlign: 'center' }}>
              <Icon sx={{ display: 'block', mx: 'auto', mb: 1, fontSize: 36 }} />
              <FormattedMessage id={textId} />
            </Box>
          ))}
        </Box>
        <Box sx={{ display: 'flex', gap: 2, '& > button': { flex: 1, px: 1 } }}>
          <Button color="secondary" onClick={leaveFor(pageUserSignInRoute)} size="large" variant="contained">
            <FormattedMessage id="global.Sign_In" />
          </Button>
          <Button color="secondary" onClick={leaveFor(pageUserSignUpRoute)} size="large" variant="contained">
            <FormattedMessage id="global.Sign_Up" />
          </Button>
        </Box>
      </Box>
    </PageFullscreenSplash>
  )
}
