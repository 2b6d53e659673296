import { useContext, useEffect, useEffectEvent, useMemo, useRef } from 'react'
import { USER_TYPE } from '../../../contract/enumerations'
import type { MessageId } from '../../../contract/MessageId'
import { EventsContext, MetadataContext, UserContext } from '../../core/contexts/contexts'
import { publish } from '../../core/services/AppEvent'
import { useHostAnswer } from '../../core/services/useHostAnswer'
import { useLocale } from '../../locale/messages/MessagesContext'
import { useForm } from '../../ui/forms/useForm'
import { useLocation } from '../../ui/pages/router'
import { expressRouteReverse } from '../../ui/pages/routes'
import { followProfile, type ProfileValues, profileOf, profileValuesOf } from './ProfileValues'
import { saveProfile } from './profileCalls'
import { pageUserSettingsProfileRoute } from './profilePages'
import type { ProfileRequest } from './validateProfile'

const reportNameLabels: Readonly<Record<number, MessageId>> = {
  [USER_TYPE.BUSINESS]: 'global.Business Name',
  [USER_TYPE.GOVERNMENT]: 'global.Organization Name',
}

/** The form of the profile. It follows changes of the profile from elsewhere. */
export function useProfile() {
  const events = useContext(EventsContext)
  const canEditPerson = !useContext(MetadataContext).disableProfileEditing
  const user = useContext(UserContext)
  const locale = useLocale()
  const [, navigate] = useLocation()
  const answer = useHostAnswer<{ readonly reportName?: string | null }>('/server/user/getReportName')
  const reportName = (answer?.kind === 'done' && answer.value.reportName) || ''
  const reportNameLabel = reportNameLabels[user.userTypeID]

  const stored = useMemo(() => {
    // Until the user has chosen a language, this is the browser's. Saving it lets the host write in it too.
    const localesPreferred = user.localesPreferred.length > 0 ? user.localesPreferred : [locale]
    return profileValuesOf({ ...user, localesPreferred }, reportName)
  }, [locale, reportName, user])
  const form = useForm<ProfileValues, ProfileRequest>({
    name: 'settings',
    values: stored,
    validate: async (values) =>
      (await import('./validateProfile')).validateProfile(values, {
        canEditPerson,
        hasReportName: reportNameLabel !== undefined,
        storedName: user.name,
        storedPhoto: stored.photo,
      }),
    submit: async (request, requestID) => {
      const outcome = await saveProfile(user.id, request, requestID)
      // If the answer was lost, the host may have saved the profile.
      if (outcome.kind === 'unanswered') events.next({ name: 'cache.fetch.user' })
      if (outcome.kind !== 'done') return outcome
      // Leaves out the accounts in the answer, because another account may be active in this window.
      await publish(events, { name: 'user.update', data: profileOf(outcome.value) })
      navigate(expressRouteReverse(pageUserSettingsProfileRoute, { complete: 'complete' }), { replace: true })
      return undefined
    },
  })

  const shown = useRef(stored)
  const follow = useEffectEvent(() => {
    form.setValues(followProfile(form.values, shown.current, stored))
    shown.current = stored
  })
  useEffect(() => {
    // The user object changes often, but only changes of the profile matter here.
    if (JSON.stringify(stored) !== JSON.stringify(shown.current)) follow()
  }, [stored])

  return { canEditPerson, form, hasReportNameAnswer: answer !== undefined, reportNameLabel }
}
