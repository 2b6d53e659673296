import Box from '@mui/material/Box'
import Typography from '@mui/material/Typography'
import { type ReactNode, useContext } from 'react'
import type { MessageId } from '../../../../contract/MessageId'
import { MetadataContext, UserContext } from '../../../core/contexts/contexts'
import { EditionLogo } from '../../../locale/editions/EditionLogo'
import { WhiteWordmarkLogo } from '../../../locale/editions/WhiteWordmarkLogo'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { tileOnColour } from '../../../ui/layout/onColour'
import { PlaceFrame } from '../../../ui/layout/PlaceFrame'
import { pageDashboardTransactionsAllRoute } from '../../../ui/pages/dashboardRoutes'
import { Redirect } from '../../../ui/pages/router'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'
import { Balance } from '../balances/Balance'
import { CaseHistory } from './CaseHistory'

/** The home page of the legal-services edition. Other editions show the dashboard instead. */
function PageLegalCasesDashboardMain() {
  const { hasLegalCases } = useContext(MetadataContext)
  return hasLegalCases ? <CaseDetails /> : <Redirect replace to={pageDashboardTransactionsAllRoute} />
}

function CaseDetails() {
  const user = useContext(UserContext)
  const { caseHistory, caseName, exCaseID, firmName, settlementAmount = 0 } = user.lawData ?? {}
  return (
    <PlaceFrame
      header={
        <>
          <EditionLogo
            style={{
              display: 'block',
              width: '100%',
              maxWidth: 220,
              height: 'auto',
              // The firms' logos are made for white backgrounds, so this one is turned white.
              filter: 'brightness(0) invert(1)',
            }}
          />
          <Box sx={{ mt: 2 }}>
            <FormattedMessage id="Settlement_Balance" />
            {exCaseID ? (
              <Balance hidesCode amount={settlementAmount} currencyCode="USD" fontSize={48} />
            ) : (
              <Typography variant="h3">N/A</Typography>
            )}
          </Box>
          <Box component="dl" sx={{ m: 0, px: 2, py: 0.75, borderRadius: 1, bgcolor: tileOnColour }}>
            <Detail labelId="Case_Name" value={caseName} />
            <Detail labelId="Case_ID" value={exCaseID} />
            <Detail labelId="Representation" value={firmName} />
          </Box>
          <WhiteWordmarkLogo style={{ display: 'block', width: 85, height: 20, marginLeft: 'auto' }} />
        </>
      }
    >
      {caseHistory?.length ? <CaseHistory events={caseHistory} /> : null}
    </PlaceFrame>
  )
}

const Detail = ({ labelId, value }: { readonly labelId: MessageId; readonly value: ReactNode }) => (
  <Box sx={{ py: 0.75 }}>
    <Typography component="dt" variant="body2">
      <FormattedMessage id={labelId} />
    </Typography>
    <Typography component="dd" variant="subtitle1" sx={{ m: 0 }}>
      {value || 'N/A'}
    </Typography>
  </Box>
)

export default withPageDefaults({ containerWrap: false })(PageLegalCasesDashboardMain)
