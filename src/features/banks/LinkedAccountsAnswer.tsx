import type { ReactNode } from 'react'
import type { UserBank } from '../../../contract/records'
import { CenteredSpinner } from '../../ui/controls/CenteredSpinner'
import { ErrorIcon } from '../../ui/controls/icons'
import { MessageWithButton } from '../../ui/controls/MessageWithButton'
import { useMarkSubmitting } from '../../ui/pages/VisitContext'
import type { LinkedAccountKind } from './linkedAccountKinds'
import { useUserBanks } from './useUserBanks'

interface Props {
  readonly list: LinkedAccountKind['list']
  readonly children: (accounts: readonly UserBank[]) => ReactNode
}

/** Passes the user's linked accounts to `children`. Until they are loaded, shows a spinner or a Retry button. */
export function LinkedAccountsAnswer({ children, list }: Props) {
  const { hasFailed, isLoading, retry, [list]: accounts } = useUserBanks()
  const markSubmitting = useMarkSubmitting()
  if (isLoading) return <CenteredSpinner />
  if (!hasFailed) return children(accounts)
  return (
    <MessageWithButton
      icon={<ErrorIcon />}
      labelId="global.Retry"
      messageId="global.Loading_Error"
      onClick={() => {
        markSubmitting(true)
        void retry().finally(() => markSubmitting(false))
      }}
    />
  )
}
