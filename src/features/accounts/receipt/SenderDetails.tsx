import type { ReactNode } from 'react'
import type { AccountTransaction, User } from '../../../../contract/records'
import type { UserInfo } from '../../../../contract/UserInfo'
import { useHostAnswer } from '../../../core/services/useHostAnswer'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { FormSubmittingSpinner } from '../../../ui/controls/FormSubmittingSpinner'
import { PhoneNumber } from '../../../ui/controls/PhoneNumber'
import { LineRow } from '../../../ui/layout/LineRow'
import { FactGroup, FactRow } from './factRows'
import { partnerResponseOf } from './partnerTexts'

interface Props {
  readonly senderDetailsTitle: ReactNode
  readonly transaction: AccountTransaction
  readonly user: Pick<User, 'profiles'>
}

/** What Western Union knows about the user. */
export function SenderDetails({ senderDetailsTitle, transaction, user }: Props) {
  const answer = useHostAnswer<UserInfo>('/server/user/userInfo')
  if (!answer) return <FormSubmittingSpinner />
  const info = answer.kind === 'done' ? answer.value : null
  const { myWUNumber, myWuPointsEarned } = partnerResponseOf(transaction)
  const { phone } = user.profiles.local
  return (
    <FactGroup title={senderDetailsTitle}>
      {myWUNumber && <FactRow label="MyWU_Number" value={myWUNumber} />}
      {myWuPointsEarned && <FactRow label="MyWU_Points_Earned" value={myWuPointsEarned} />}
      <FactRow label="global.ID Type" value={info?.userIdTypeDesc} />
      <LineRow left={<FormattedMessage id="global.ID Number" />} right={info?.IdNumber ?? ''} />
      <FactRow label="global.Phone" value={phone.value && <PhoneNumber phone={`+${phone.value}`} />} />
    </FactGroup>
  )
}
