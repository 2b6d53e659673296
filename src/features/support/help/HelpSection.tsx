/*
 * Renders help subjects as a card of collapsible list items. HelpSections is the outer list and
 * draws a divider between neighbours, and a HelpSection inside it takes both its icon and its
 * title from one subject key.
 */
import Card from '@mui/material/Card'
import List from '@mui/material/List'
import type { ReactNode } from 'react'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import {
  ActivityIcon,
  BillsIcon,
  CardIcon,
  ConvertIcon,
  LockIcon,
  SendIcon,
  SettingsIcon,
} from '../../../ui/controls/icons'
import { CollapsibleListItem } from '../../../ui/layout/CollapsibleListItem'
import { IconWithText } from '../../../ui/layout/IconWithText'

/**
 * The keys are also part of message ids: "settings" is titled by "faqs.settings.title", so a new
 * key needs such a message too.
 */
const icons = {
  send_and_request_money: SendIcon,
  accounts_and_debit_card: CardIcon,
  balances_and_activity: ActivityIcon,
  bill_payments: BillsIcon,
  convert_currencies: ConvertIcon,
  settings: SettingsIcon,
  login_and_security: LockIcon,
}

/**
 * Derived from the table of icons, so a subject without an icon doesn't compile.
 */
export type HelpSubject = keyof typeof icons

export const HelpSections = ({ children }: { readonly children: ReactNode }) => (
  <Card component="ul" sx={{ m: 0, p: 0, '& > li + li': { borderTop: 1, borderColor: 'divider' } }}>
    {children}
  </Card>
)

interface Props {
  readonly subject: HelpSubject
  /** List items, which are shown once the section is opened. */
  readonly children: ReactNode
}

/** Everything about one subject. Closed until the user opens it. */
export function HelpSection({ children, subject }: Props) {
  const Icon = icons[subject]
  return (
    <CollapsibleListItem nested={<List disablePadding>{children}</List>}>
      <IconWithText icon={<Icon />} text={<FormattedMessage id={`faqs.${subject}.title`} />} />
    </CollapsibleListItem>
  )
}
