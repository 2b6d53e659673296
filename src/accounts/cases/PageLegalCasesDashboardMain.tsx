/*
 * Decides by the edition's `appId` between a panel on the user's case and a redirect to the
 * dashboard. The panel reads `lawData` from the user context and passes each value to `Detail`,
 * which fills in for missing ones.
 */
import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { type ReactNode, useContext } from 'react'
import { MetadataContext, UserContext } from '../../app/contexts/contexts'
import { APP_ID_CASEVAULT } from '../../locale/editions/appIds'
import { EditionLogo } from '../../locale/editions/EditionLogo'
import { EditionLogoContainer } from '../../locale/editions/EditionLogoContainer'
import { WhiteWordmarkLogo } from '../../locale/editions/WhiteWordmarkLogo'
import { formatMoney } from '../../locale/formats/formatMoney'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { useFormattingLocale } from '../../locale/messages/MessagesContext'
import { pageDashboardTransactionsAllRoute } from '../../ui/pages/dashboardRoutes'
import { Redirect } from '../../ui/pages/router'
import { withPageDefaults } from '../../ui/pages/withPageDefaults'

/** The home of the legal-services edition. Whoever comes here in another one goes to the dashboard. */
function PageLegalCasesDashboardMain() {
  const { appId } = useContext(MetadataContext)
  // `replace` keeps this page out of the history; otherwise going back from the dashboard would
  // land here and be redirected again.
  return appId === APP_ID_CASEVAULT ? (
    <CaseDetails />
  ) : (
    <Redirect replace to={pageDashboardTransactionsAllRoute} />
  )
}

function CaseDetails() {
  const user = useContext(UserContext)
  const locale = useFormattingLocale()
  // Without `lawData` the three texts are undefined and the amount is 0. The default covers
  // undefined only, not null.
  const { caseName, exCaseID, firmName, settlementAmount = 0 } = user.lawData ?? {}
  // The balance depends on the case ID: without one, `&&` passes the missing ID on and the row
  // reads N/A instead of $0.00. A case that has an ID but no amount does show zero dollars.
  return (
    <Box
      component="section"
      sx={{ p: 3, borderRadius: '20px', color: 'primary.contrastText', bgcolor: 'primary.main' }}
    >
      <EditionLogoContainer>
        <EditionLogo />
      </EditionLogoContainer>
      <Box component="dl" sx={{ m: 0, mt: 3, pt: 1, borderTop: 1, borderColor: 'rgb(255 255 255 / 0.35)' }}>
        <Detail labelId="Case_Name" value={caseName} />
        <Detail labelId="Case_ID" value={exCaseID} />
        <Detail labelId="Representation" value={firmName} />
        <Detail
          labelId="Settlement_Balance"
          value={exCaseID && formatMoney(locale, settlementAmount, 'USD')}
        />
      </Box>
      <WhiteWordmarkLogo style={{ display: 'block', width: 85, height: 20, marginLeft: 'auto' }} />
    </Box>
  )
}

/**
 * `||` replaces an empty string as well as undefined. It would replace the number 0 too, so
 * amounts have to come in as formatted text.
 */
const Detail = ({ labelId, value }: { readonly labelId: string; readonly value: ReactNode }) => (
  <Box sx={{ mt: 2 }}>
    <Typography component="dt" variant="body2">
      <FormattedMessage id={labelId} />
    </Typography>
    <Typography component="dd" noWrap variant="h5" sx={{ m: 0 }}>
      {value || 'N/A'}
    </Typography>
  </Box>
)

export default withPageDefaults()(PageLegalCasesDashboardMain)
