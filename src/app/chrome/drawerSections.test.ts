import { expect, test } from 'vitest'
import type { EditionMetadata } from '../../../contract/pageConfig'
import { signedOutUser } from '../../core/graphql/signedOutUser'
import { CheckCircleIcon, WarningIcon } from '../../ui/controls/icons'
import { drawerSections } from './drawerSections'

test.each([
  { value: '', verified: false, Icon: WarningIcon, disabled: true },
  { value: 'ana@example.com', verified: false, Icon: WarningIcon, disabled: false },
  { value: 'ana@example.com', verified: true, Icon: CheckCircleIcon, disabled: true },
])('verifying $value (verified: $verified) is disabled: $disabled', ({ value, verified, ...shown }) => {
  const user = signedOutUser('US')
  const local = { ...user.profiles.local, email: { ...user.profiles.local.email, value, verified } }
  const sections = drawerSections({ ...user, profiles: { ...user.profiles, local } }, {} as EditionMetadata)
  const entries = sections.flatMap((section) => section.entries)
  expect(entries.find(({ to }) => to === '/user/settings/email-address/send-verification')).toMatchObject(
    shown,
  )
})
