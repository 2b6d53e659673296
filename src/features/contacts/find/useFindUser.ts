import { useContext, useEffect, useState } from 'react'
import { MetadataContext, UserContext } from '../../../core/contexts/contexts'
import type { FormStore } from '../../../ui/forms/FormStore'
import type { FormOutcome } from '../../../ui/forms/submitForm'
import { useForm } from '../../../ui/forms/useForm'
import { VisitContext } from '../../../ui/pages/VisitContext'
import { findUser, foundIn } from './findUser'
import type { RecipientValues } from './Recipient'

export interface FoundUser extends Pick<RecipientValues, 'counterParty' | 'counterPartyList'> {
  /** In the form in which the host stores it: the e-mail address in lower case, or the calling code and number. */
  readonly handle: string
}

/** A person who has no account yet. */
interface UnknownUser {
  readonly handleType: 'email' | 'phone'
  readonly handle: string
}

export interface FindUserOptions {
  /** The values of the flow. The chosen person is stored in them. */
  readonly values: FormStore<RecipientValues>
  /** Opens the next step. If this needs a call to the host, the form waits for it and shows how it ended. */
  readonly onFound: (found: FoundUser) => FormOutcome | Promise<FormOutcome>
  /** False if only people of the user's own edition count. */
  readonly allowAcrossApps?: boolean
}

/** Looks up who has the typed e-mail address or mobile number. */
export function useFindUser({ allowAcrossApps = true, onFound, values: store }: FindUserOptions) {
  const { appId } = useContext(MetadataContext)
  const user = useContext(UserContext)
  const sessionUserId = user.id
  const visit = useContext(VisitContext)
  const [unknownUser, setUnknownUser] = useState<UnknownUser | null>(null)

  // Errors from a later step don't belong here.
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
      // Forget the person whom an earlier search found, whatever the result of this search.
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
