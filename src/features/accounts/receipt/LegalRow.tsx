import Box from '@mui/material/Box'
import { useContext } from 'react'
import type { User } from '../../../../contract/records'
import { MetadataContext } from '../../../core/contexts/contexts'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { LinkText } from '../../../ui/controls/LinkText'
import { withHash } from '../../../ui/pages/Path'
import { expressRouteReverse } from '../../../ui/pages/routes'
import { userAgreementOf } from '../../../ui/pages/userAgreementOf'

/** The company that runs the service, and where users can complain. */
export function LegalRow({ user }: { readonly user: Pick<User, 'address'> }) {
  const { isHelpedByPhone, isTolvanaLicensee } = useContext(MetadataContext)
  const { countryCode } = user.address
  const isMexican = countryCode === 'MX'
  // In Mexico, the refunds are described in the contract and not in the terms.
  const refundsPath = isMexican
    ? withHash(
        expressRouteReverse('/legal/:countryCode/enrollment-contract/:printPage?', { countryCode }),
        'reembolso',
      )
    : userAgreementOf(countryCode || 'US')
  return (
    <Box
      sx={{
        mt: 3,
        mb: 2,
        color: 'text.secondary',
        textAlign: 'center',
        textWrap: 'balance',
        typography: 'body2',
        lineHeight: 1.7,
        '@media print': { my: 0, breakInside: 'avoid' },
      }}
    >
      <Box sx={{ color: 'text.primary', typography: 'subtitle2' }}>
        <FormattedMessage
          id={`${isTolvanaLicensee ? 'Powered_' : ''}${isMexican ? 'MX_' : ''}App_Name_Long`}
        />
      </Box>
      <div>
        <FormattedMessage id={isMexican ? 'MX_Full_Address_Line' : 'Regular_Full_Address_Line'} />
      </div>
      <div>
        <FormattedMessage
          id="global.To_Request_A_Refund"
          values={{
            refundProcedures: (
              <LinkText to={refundsPath}>
                <FormattedMessage id="global.Refund_Procedures" />
              </LinkText>
            ),
          }}
        />
      </div>
      <div>
        {/* The numbers of mobile carriers are not toll-free. */}
        <FormattedMessage
          id={isHelpedByPhone ? 'global.Call Us With Number' : 'global.Toll_Free_Number_Line'}
        />
      </div>
    </Box>
  )
}
