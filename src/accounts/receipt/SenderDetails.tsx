import { type ReactNode, useContext, useEffect, useState } from 'react'
import type { AccountTransaction, User } from '../../../contract/records'
import type { UserInfo } from '../../../contract/UserInfo'
import { ConfigContext } from '../../app/contexts/contexts'
import { outcomeOf } from '../../app/services/outcomeOf'
import { request } from '../../app/services/request'
import { FormattedMessage } from '../../locale/messages/FormattedMessage'
import { FormSubmittingSpinner } from '../../ui/controls/FormSubmittingSpinner'
import { PhoneNumber } from '../../ui/controls/PhoneNumber'
import { LineRow } from '../../ui/layout/LineRow'
import { FactGroup, FactRow } from './partnerRows'
import { partnerResponseOf } from './partnerTexts'

const noInfo: UserInfo = { userIdTypeDesc: '', IdNumber: '' }

/** Undefined until the host has answered. Without an answer nothing is known. */
const useUserInfo = () => {
  const { url } = useContext(ConfigContext).location
  const [info, setInfo] = useState<UserInfo>()
  useEffect(() => {
    let isCurrent = true
    void outcomeOf<UserInfo>(request.get(`${url}/server/user/userInfo`).withCredentials()).then((outcome) => {
      if (isCurrent) setInfo(outcome.kind === 'done' ? outcome.value : noInfo)
    })
    return () => {
      isCurrent = false
    }
  }, [url])
  return info
}

interface Props {
  readonly senderDetailsTitle: ReactNode
  readonly transaction: AccountTransaction
  readonly user: Pick<User, 'profiles'>
}

/** What Western Union knows of the user. */
export function SenderDetails({ senderDetailsTitle, transaction, user }: Props) {
  const info = useUserInfo()
  if (!info) return <FormSubmittingSpinner />
  const { myWUNumber, myWuPointsEarned } = partnerResponseOf(transaction)
  const { phone } = user.profiles.local
  return (
    <FactGroup title={senderDetailsTitle}>
      {myWUNumber && <FactRow label="MyWU_Number" value={myWUNumber} />}
      {myWuPointsEarned && <FactRow label="MyWU_Points_Earned" value={myWuPointsEarned} />}
      <FactRow label="global.ID Type" value={info.userIdTypeDesc} />
      <LineRow left={<FormattedMessage id="global.ID Number" />} right={info.IdNumber} />
      <FactRow label="global.Phone" value={phone.value && <PhoneNumber phone={phone.value} />} />
    </FactGroup>
  )
}
