import Typography from '@mui/material/Typography'
import { useContext, useState } from 'react'
import type { WholeNumber } from '../../../../contract/phoneNumbers'
import { EventsContext, LocalesContext, UserContext } from '../../../core/contexts/contexts'
import { outcomeOf } from '../../../core/services/outcomeOf'
import { request } from '../../../core/services/request'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { ButtonLink } from '../../../ui/controls/ButtonLink'
import { DonePanel } from '../../../ui/controls/DonePanel'
import { PhoneNumber } from '../../../ui/controls/PhoneNumber'
import { SubmitButton } from '../../../ui/controls/SubmitButton'
import { Form } from '../../../ui/forms/Form'
import { PhoneNumberInputGroup } from '../../../ui/forms/PhoneNumberInputGroup'
import { useForm } from '../../../ui/forms/useForm'
import { addToHistoryEntry, useHistoryEntry } from '../../../ui/pages/historyEntry'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'
import { PhoneCodeForm } from '../../auth/phoneCode/PhoneCodeForm'
import { CurrentPasswordField } from '../../auth/security/CurrentPasswordField'
import { useSettingsHome } from '../useSettingsHome'
import { pageUserSettingsMobileNumberVerifyRoute } from './phonePages'
import { useMobileCode } from './useMobileCode'

const errorKeys = [
  'newPhone',
  'newPhoneExists',
  'newPhoneNumber',
  'newPhoneNumberTooShort',
  'newPhoneNumberTooLong',
  'phoneNumberBlocked',
]

function UserChangePhoneMain() {
  const { countryCode, preverified, value, verified } = useContext(UserContext).profiles.local.phone
  const [wasProved] = useState(verified || preverified)
  const { form, sentTo } = useChangePhone()
  if (sentTo) return <NewNumber phone={`+${sentTo}`} formerSignsIn={wasProved} />
  return (
    <Form
      form={form}
      actions={
        <>
          <SubmitButton>
            <FormattedMessage id="global.Save" />
          </SubmitButton>
          {/* For users who went back before they entered the code. */}
          {value && !verified && (
            <ButtonLink to={pageUserSettingsMobileNumberVerifyRoute}>
              <FormattedMessage id="global.Verify_Mobile" />
            </ButtonLink>
          )}
        </>
      }
    >
      <PhoneNumberInputGroup
        callingCode={form.field('newPhoneCountryCallingCode')}
        countryCode={countryCode}
        number={form.field('newPhoneNumber', { errorKeys })}
      />
      <CurrentPasswordField {...form.field('password')} />
    </Form>
  )
}

/**
 * Asks for the code at once. Until the new number is verified, it can't be used to receive money or to reset the
 * password.
 */
function NewNumber({
  formerSignsIn,
  phone,
}: {
  readonly formerSignsIn: boolean
  readonly phone: WholeNumber
}) {
  const home = useSettingsHome()
  const code = useMobileCode()
  if (useContext(UserContext).profiles.local.phone.verified) {
    return (
      <DonePanel to={home}>
        <FormattedMessage id="global.User_Verified_Mobile_Number" />
      </DonePanel>
    )
  }
  return (
    <PhoneCodeForm
      {...code}
      intro={
        <div>
          <Typography>
            <FormattedMessage
              id="global.Sent a verification message to {phone}"
              values={{
                phone: (
                  <strong>
                    <PhoneNumber phone={phone} />
                  </strong>
                ),
              }}
            />
          </Typography>
          <Typography sx={{ my: 1.5, color: 'warning.main', fontWeight: 700 }}>
            <FormattedMessage id="New_Number_Unverified" />
          </Typography>
          {formerSignsIn && (
            <Typography sx={{ mb: 1.5 }}>
              <FormattedMessage id="Former_Number_Signs_In" />
            </Typography>
          )}
        </div>
      }
    />
  )
}

/** The host sends a code to the new number. The number only counts after the user has entered this code. */
const useChangePhone = () => {
  const events = useContext(EventsContext)
  const locales = useContext(LocalesContext)
  const { id: userId, profiles } = useContext(UserContext)
  const { countryCallingCode, number, value: oldPhone } = profiles.local.phone
  // After a reload, the page still shows the field for the code.
  const { newPhone } = useHistoryEntry()

  const form = useForm({
    name: 'change-phone',
    values: { newPhoneCountryCallingCode: countryCallingCode, newPhoneNumber: number, password: '' },
    validate: async (typed) => (await import('./validateChangePhone')).validateChangePhone(typed, oldPhone),
    submit: async (change, requestID) => {
      addToHistoryEntry({ newPhone: change.newPhone })
      const outcome = await outcomeOf(
        request
          .post('/server/user/change-phone')
          .requestID(requestID)
          .send({ ...change, localesPreferred: [locales], oldPhone: oldPhone || null, userId })
          .timeout(30_000),
      )
      // If the answer was lost, the number may have changed. If it came late, the user may already have verified the
      // number.
      if (outcome.kind !== 'refused') events.next({ name: 'cache.fetch.user' })
      if (outcome.kind !== 'done') return outcome
      const phone = {
        countryCallingCode: change.newPhoneCountryCallingCode,
        countryCode: change.newPhoneCountryCode,
        number: change.newPhoneNumber,
        preverified: false,
        value: change.newPhone,
        verified: false,
      }
      events.next({ name: 'user.update', data: { profiles: { local: { phone } } } })
      return undefined
    },
  })
  // The user's record shows the change, even if the answer was lost.
  return { form, sentTo: newPhone === oldPhone ? oldPhone : '' }
}

export default withPageDefaults()(UserChangePhoneMain)
