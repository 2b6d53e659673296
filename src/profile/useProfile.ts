import { useContext, useEffect, useEffectEvent, useMemo, useRef } from 'react'
import { USER_TYPE } from '../../contract/enumerations'
import type { MessageId } from '../../contract/MessageId'
import { EventsContext, MetadataContext, UserContext } from '../app/contexts/contexts'
import { useHostAnswer } from '../app/contexts/useHostAnswer'
import { useForm } from '../ui/forms/useForm'
import { useLocation } from '../ui/pages/router'
import { expressRouteReverse } from '../ui/pages/routes'
import { followProfile, type ProfileValues, profileValuesOf } from './ProfileValues'
import { saveProfile } from './profileCalls'
import { pageUserSettingsProfileRoute } from './profilePages'
import type { ProfileRequest } from './validateProfile'

const reportNameLabels: Readonly<Record<number, MessageId>> = {
  [USER_TYPE.BUSINESS]: 'global.Business Name',
  [USER_TYPE.GOVERNMENT]: 'global.Organization Name',
}

/** The form of the profile, which follows the profile itself, and what its user can change. */
export function useProfile() {
  const events = useContext(EventsContext)
  const canEditPerson = !useContext(MetadataContext).disableProfileEditing
  const user = useContext(UserContext)
  const [, navigate] = useLocation()
  const answer = useHostAnswer<{ readonly reportName?: string | null }>('/server/user/getReportName')
  const reportName = (answer?.kind === 'done' && answer.value.reportName) || ''
  const reportNameLabel = reportNameLabels[user.userTypeID]

  const stored = useStoredProfile(reportName)
  const form = useForm<ProfileValues, ProfileRequest>({
    name: 'settings',
    values: stored,
    validate: async (values) =>
      (await import('./validateProfile')).validateProfile(values, {
        canEditPerson,
        hasReportName: reportNameLabel !== undefined,
        storedPhoto: stored.photo,
      }),
    submit: async (request, requestID) => {
      const outcome = await saveProfile(user.id, request, requestID)
      // It may be saved all the same.
      if (outcome.kind === 'unanswered') events.next({ name: 'cache.fetch.user' })
      if (outcome.kind !== 'done') return outcome
      // Not the accounts that come with the answer: another one may be open here.
      const { address, currency, localesPreferred, name, profiles } = outcome.value
      events.next({
        name: 'user.update',
        data: { address, currency, localesPreferred, name, profiles },
        onUpdate: () =>
          navigate(expressRouteReverse(pageUserSettingsProfileRoute, { complete: 'complete' }), {
            replace: true,
          }),
      })
      return undefined
    },
  })

  const shown = useRef(stored)
  const follow = useEffectEvent(() => {
    form.setValues(followProfile(form.values, shown.current, stored))
    shown.current = stored
  })
  useEffect(() => {
    if (stored !== shown.current) follow()
  }, [stored])

  return { canEditPerson, form, hasReportNameAnswer: answer !== undefined, reportNameLabel }
}

/** The same object until the profile changes: the rest of the user does so all the time. */
const useStoredProfile = (reportName: string) => {
  const { address, currency, localesPreferred, name, profiles } = useContext(UserContext)
  return useMemo(
    () => profileValuesOf({ address, currency, localesPreferred, name, profiles }, reportName),
    [address, currency, localesPreferred, name, profiles, reportName],
  )
}
