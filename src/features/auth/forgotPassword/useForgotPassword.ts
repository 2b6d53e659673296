import { useContext, useState } from 'react'
import { serverError } from '../../../../contract/ValidatedError'
import { MetadataContext, UserContext } from '../../../core/contexts/contexts'
import { outcomeOf } from '../../../core/services/outcomeOf'
import { request } from '../../../core/services/request'
import { isPhoneShell } from '../../../core/services/shell'
import { countryCodeToPhoneCode } from '../../../locale/addresses/countryCodeToPhoneCode'
import { useForm } from '../../../ui/forms/useForm'
import type { ForgotPasswordValues } from './validateForgotPassword'

interface Answer {
  readonly user?: {
    readonly userID: number
    readonly profiles: {
      readonly local: Partial<Record<'email' | 'phone', { readonly value: string }>>
    }
  }
}

/** Requests a link by e-mail or a code by text message. `sent` says where it was sent. */
export function useForgotPassword(method: ForgotPasswordValues['method'], knownCallingCode = '') {
  const { appId } = useContext(MetadataContext)
  const { address, profiles } = useContext(UserContext)
  const [sent, setSent] = useState<{ readonly to: string; readonly userID: number } | null>(null)

  const form = useForm<ForgotPasswordValues, object>({
    name: 'forgot-password',
    values: {
      method,
      email: profiles.local.email.value,
      phoneCountryCallingCode: knownCallingCode || (countryCodeToPhoneCode(address.countryCode) ?? ''),
      phoneNumber: '',
    },
    validate: async (values) => (await import('./validateForgotPassword')).validateForgotPassword(values),
    submit: async (handle, requestID) => {
      const outcome = await outcomeOf<Answer>(
        request
          .post('/server/user/forgot-password')
          .requestID(requestID)
          .send({ ...handle, appId, platform: isPhoneShell || 'browser' })
          .timeout(30_000),
      )
      if (outcome.kind !== 'done') return outcome
      const { user } = outcome.value
      const to = user?.profiles.local[method]?.value
      if (!user?.userID || !to) return { kind: 'refused', error: serverError }
      setSent({ to, userID: user.userID })
      return undefined
    },
  })
  return { form, sent }
}
