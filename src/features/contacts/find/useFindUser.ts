import { useContext, useEffect, useState } from 'react'
import { MetadataContext, UserContext } from '../../../core/contexts/contexts'
import type { FormStore } from '../../../ui/forms/FormStore'
import type { FormOutcome } from '../../../ui/forms/submitForm'
import { useForm } from '../../../ui/forms/useForm'
import { VisitContext } from '../../../ui/pages/VisitContext'
import { findUser, foundIn } from './findUser'
import type { RecipientValues } from './Recipient'

export interface FoundUser extends Pick<RecipientValues, 'counterParty' | 'counterPartyList'> {
  /** As the host keeps it: the e-mail address in lower case, or calling code and number. */
  readonly handle: string
}

/** Somebody who has no account yet. */
interface UnknownUser {
  readonly handleType: 'email' | 'phone'
  readonly handle: string
}

export interface FindUserOptions {
  /** The values of the flow, which keep whom the user chose. */
  readonly values: FormStore<RecipientValues>
  /** Leads on. When it asks the host for more, the form waits, and shows how that ended. */
  readonly onFound: (found: FoundUser) => FormOutcome | Promise<FormOutcome>
  /** Off where only people of the user's own edition count. */
  readonly allowAcrossApps?: boolean
}

/** Looks up whose e-mail address or mobile number was typed. */
export function useFindUser({ allowAcrossApps = true, onFound, values: store }: FindUserOptions) {
  const { appId } = useContext(MetadataContext)
  const user = useContext(UserContext)
  const sessionUserId = user.id
  const visit = useContext(VisitContext)
  const [unknownUser, setUnknownUser] = useState<UnknownUser | null>(null)

  // The errors of a later step say nothing here.
  useEffect(() => store.setErrors([]), [store])

  const form = useForm<RecipientValues, Pick<RecipientValues, 'contact' | 'handle'>>({
    name: 'find-user',
    values: store,
    canBeLeft: true,
    validate: async ({ contact, handle: typed }) => {
      const { validateUserHandle } = await import('./validateUserHandle')
      const { error, value: handle } = validateUserHandle(typed, user)
      return error ? { error } : { error: null, value: { contact, handle } }
    },
    submit: async ({ contact, handle }) => {
      // Whoever an earlier search found is forgotten, however this one ends.
      store.setValues({ counterParty: null, counterPartyList: [] })
      const knownCounterpartyAppID = allowAcrossApps ? (contact?.appID ?? null) : null
      const query = { allowAcrossApps, handle, knownCounterpartyAppID, sessionUserId }
      const found = foundIn(await findUser(query), { ...query, appId })
      if (visit.isLeft) return undefined
      if (found.kind === 'unknown') setUnknownUser({ handleType: found.handleType, handle })
      if (found.kind === 'refused' || found.kind === 'unanswered') return found
      if (found.kind === 'found') {
        const { counterParty, counterPartyList } = found
        store.setValues({ counterParty, counterPartyList })
        return onFound({ handle, counterParty, counterPartyList })
      }
      return undefined
    },
  })
  return { form, unknownUser, forgetUnknownUser: () => setUnknownUser(null) }
}
