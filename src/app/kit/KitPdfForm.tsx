import { View } from '@react-pdf/renderer'
import type { AppId } from '../../../editions/editions'
import type { Messages } from '../../locale/messages/Messages'
import { Block } from '../../ui/pdf/Block'
import { Heading } from '../../ui/pdf/Heading'
import { Line } from '../../ui/pdf/Line'
import { Logo } from '../../ui/pdf/Logo'
import { PageNumber } from '../../ui/pdf/PageNumber'
import { PdfDocumentIntl } from '../../ui/pdf/PdfDocumentIntl'
import { Section } from '../../ui/pdf/Section'
import { Table } from '../../ui/pdf/Table'
import { WrappedLine } from '../../ui/pdf/WrappedLine'

const box = { border: '1 solid #C0C0C0', borderRadius: 10, flexGrow: 1, padding: 4 }

interface Props {
  readonly appId: AppId
  readonly messages: Messages
}

/** A form with all components of the PDF kit. */
export const KitPdfForm = ({ appId, messages }: Props) => (
  <PdfDocumentIntl
    messages={messages}
    style={{ fontSize: 10, padding: 30 }}
    titleID="global.Account_Statement"
  >
    <Logo appId={appId} width={150} />
    <Section style={{ flexGrow: 0, marginVertical: 20 }}>
      <View style={box}>
        <Heading id="global.Account" />
        <Line id="global.Description" value="Lucía Nuñez ₱ Łódź" />
        <WrappedLine id="global.Date" lines={['2 Lantern Street', ['San Antonio', 'TX 78205']]} />
      </View>
      <Block>
        <Heading id="global.Amount" value="PHP 12.50" />
        <Line text="TIN" value="" />
      </Block>
    </Section>
    <Line id="global.wallet.bank.deposit_agreement" />
    <Table
      data={[
        ['1', '12.50'],
        ['2', '8.00'],
      ]}
      headings={['No.', 'PHP']}
    />
    <PageNumber style={{ bottom: 30, fontSize: 8, position: 'absolute', right: 30 }} />
  </PdfDocumentIntl>
)
