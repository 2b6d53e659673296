import { View } from '@react-pdf/renderer'
import type { UserInfo } from '../../../../contract/UserInfo'
import { Block } from '../../../ui/pdf/Block'
import { Heading } from '../../../ui/pdf/Heading'
import { Line } from '../../../ui/pdf/Line'
import { Section } from '../../../ui/pdf/Section'
import { WrappedLine } from '../../../ui/pdf/WrappedLine'
import { partnerReferenceOf } from '../../accounts/receipt/partnerTexts'
import { fundSources, workNatures } from '../../identity/kyc/kycOptions'
import {
  addressLines,
  commonReceiptProps,
  countryNameOf,
  joined,
  monthDayYear,
  type ReceiptSource,
  regionNameOf,
} from './commonReceiptProps'
import { box, column, MembershipRows, ReceiptFrame, type ReceiptPDFProps, small } from './ReceiptFrame'

/** The details that the partner needs from a user who sends money. */
const senderPersonalDetailsOf = async (userInfo: UserInfo, { messages }: ReceiptSource) => {
  const optionText = (
    family: 'natureOfWork' | 'sourceOfFund',
    options: readonly { readonly id: number; readonly name: string }[],
    id: number,
  ) => {
    const option = options.find((one) => one.id === id)
    return option ? messages.textOr(`${family}.${option.name}`, option.name) : ''
  }
  return {
    birthCountry: countryNameOf(userInfo.birthCountry),
    birthDate: monthDayYear(userInfo.birthDate),
    employer: userInfo.employer ?? '',
    fundSource: optionText('sourceOfFund', fundSources, userInfo.fundSource),
    nationality: countryNameOf(userInfo.nationality),
    permanentAddress: addressLines(
      [userInfo.permanentStreet, userInfo.permanentNeighborhood],
      [
        userInfo.permanentLocality,
        await regionNameOf(userInfo.permanentCountry, userInfo.permanentRegion),
        userInfo.permanentPostCode,
      ],
    ),
    tin: userInfo.TIN ?? '',
    workNature: optionText('natureOfWork', workNatures, userInfo.workNature),
  }
}

/** For cash that the user sends to another person through Western Union. */
export const getReceiptProps = async (source: ReceiptSource) => {
  const { transaction, user, userInfo } = source
  const reference = partnerReferenceOf(transaction)
  const { phone } = user.profiles.local
  return {
    ...(await commonReceiptProps(source)),
    documentExpirationDate: monthDayYear(userInfo.documentExpirationDate),
    mobileNo: joined('-', phone.countryCallingCode, phone.number),
    receiverMessage: reference.receiverMessage,
    receiverName: joined(' ', reference.receiverName1, reference.receiverName2, reference.receiverName3),
    relationshipToSender: reference.relationshipToSender,
    senderName: joined(' ', ...user.name),
    senderPersonalDetails: await senderPersonalDetailsOf(userInfo, source),
  }
}

type ReceiptProps = Awaited<ReturnType<typeof getReceiptProps>>

export function ReceiptPDF({ messages, receipt }: ReceiptPDFProps<ReceiptProps>) {
  const details = receipt.senderPersonalDetails
  return (
    <ReceiptFrame
      messages={messages}
      receipt={receipt}
      titleID="global.To_Pay-Agent_Copy"
      senderBox={
        <View style={box}>
          <Heading id="global.Sender's_Name" />
          <Line id="global.Full_Name_as_per_ID" value={receipt.senderName} />
        </View>
      }
    >
      <Section style={[box, column]}>
        <Block style={column}>
          <Heading id="global.Receiver_Name" />
          <Line id="global.Full_Name_as_per_ID" value={receipt.receiverName} />
          <MembershipRows myWUNumber={receipt.myWUNumber} />
          <Heading id="global.Mandatory" />
          <Line id="global.ID Type" value={receipt.idType} />
          <Line id="global.ID Number" value={receipt.idNumber} />
          <Line id="global.ID Expiration Date" value={receipt.documentExpirationDate} />
          <Line id="global.Occupation" value={details.workNature} />
          <Line id="global.Name_of_Employer/Business" value={details.employer} />
          <Line id="global.Date_of_Birth" value={details.birthDate} />
          <Line id="global.Country_of_Birth" value={details.birthCountry} />
          <Line id="global.Nationality" value={details.nationality} />
          <WrappedLine id="global.Present_Address" lines={receipt.presentAddress} />
          <Line id="global.Landline" value="" />
        </Block>
        <Block style={column}>
          <Heading id="WU.My_WU_Points_Earned" style={{ marginTop: 45 }} />
          <Line id="WU.My_WU_Points_Earned" style={small} value={receipt.myWuPointsEarned} />
          <Heading id="WU.Total_My_WU_Points" />
          <Line id="WU.Total_My_WU_Points" style={small} value={receipt.totalPointsEarned} />
          <Line id="global.Subject_to_terms_and_conditions" style={small} />
          <Line id="WU.Visit_or_Call" style={small} />
          <Line text="TIN" style={{ marginTop: 30 }} value={details.tin} />
          <Line id="global.SSS/GSIS_Number" value="" />
          <Line
            id="global.Purpose_of_transaction"
            style={{ marginTop: 40 }}
            value={receipt.transactionReason}
          />
          <Line id="global.Source_of_funds" value={details.fundSource} />
          <Line id="global.Relationship_with_Sender" value={receipt.relationshipToSender} />
          <WrappedLine
            id="global.Permanent_Address"
            lines={details.permanentAddress}
            style={{ fontWeight: 700 }}
          />
          <Line id="global.Mobile Number" value={receipt.mobileNo} />
        </Block>
      </Section>
    </ReceiptFrame>
  )
}
