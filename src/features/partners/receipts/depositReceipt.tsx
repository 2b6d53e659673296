import { View } from '@react-pdf/renderer'
import { Heading } from '../../../ui/pdf/Heading'
import { Line } from '../../../ui/pdf/Line'
import { WrappedLine } from '../../../ui/pdf/WrappedLine'
import { partnerReferenceOf } from '../../accounts/receipt/partnerTexts'
import { addressLines, commonReceiptProps, joined, type ReceiptSource } from './commonReceiptProps'
import { box, column, MembershipRows, ReceiptFrame, type ReceiptPDFProps, small } from './ReceiptFrame'

/** For money that another person has sent to the user through Western Union. */
export const getReceiptProps = async (source: ReceiptSource) => {
  const reference = partnerReferenceOf(source.transaction)
  const { senderName1, senderName2, senderName3 } = reference
  return {
    ...(await commonReceiptProps(source)),
    receiverName: joined(' ', ...source.user.name),
    receiverMessage: '',
    senderName:
      joined(' ', senderName1, senderName2, senderName3) ||
      joined(' ', reference.firstName, reference.middleName, reference.lastName),
    senderAddress: addressLines(
      [reference.senderAddress1, reference.senderAddress2],
      [joined(', ', reference.senderCity, reference.senderRegion, reference.senderPostalCode)],
    ),
  }
}

type ReceiptProps = Awaited<ReturnType<typeof getReceiptProps>>

export const ReceiptPDF = ({ messages, receipt }: ReceiptPDFProps<ReceiptProps>) => (
  <ReceiptFrame hasPurpose messages={messages} receipt={receipt} titleID="global.To_Receive-Customer_Copy">
    <View style={[box, column]}>
      <Heading id="global.Receiver" />
      <Line id="global.Full_Name_as_per_ID" value={receipt.receiverName} />
      <MembershipRows myWUNumber={receipt.myWUNumber} />
      <Line id="WU.Total_My_WU_Points" style={small} value={receipt.totalPointsEarned} />
      <Line id="WU.My_WU_Points_Earned" style={small} value={receipt.myWuPointsEarned} />
      <Line id="global.Subject_to_terms_and_conditions" style={small} />
      <WrappedLine id="global.Present_Address" lines={receipt.presentAddress} />
      <Line id="global.ID Type" value={receipt.idType} />
      <Line id="global.ID Number" value={receipt.idNumber} />
    </View>
    <View style={[box, column]}>
      <Heading id="global.Sender" />
      <Line id="global.Full_Name_as_per_ID" value={receipt.senderName} />
      <WrappedLine id="global.Present_Address" lines={receipt.senderAddress} style={{ fontWeight: 700 }} />
    </View>
  </ReceiptFrame>
)
