import { useFormatMessage } from '../../../locale/messages/MessagesContext'
import { AddressCountrySelectField } from '../../../ui/addresses/AddressCountrySelectField'
import { AddressSubdivisionSelectField } from '../../../ui/addresses/AddressSubdivisionSelectField'
import { BirthDateField } from '../../../ui/forms/BirthDateField'
import { SelectField } from '../../../ui/forms/SelectField'
import { TextField } from '../../../ui/forms/TextField'
import { useErrorText } from '../../../ui/forms/useErrorText'
import { firstErrorOf } from '../../../ui/forms/validationErrors'
import { IdentityNumberField } from '../IdentityNumberField'
import { useNamedOptions } from '../useNamedOptions'
import { valuesOfBirthCountry } from './birthplace'
import { type KycForm, kycField } from './KycForm'
import { fundSources, natureOfWorkNeedsPositionLevel, workNatures, workPositionLevels } from './kycOptions'

interface Props {
  readonly form: KycForm
}

export function KycGenderAndBirthDateFields({ form }: Props) {
  const formatMessage = useFormatMessage()
  const options = [
    { value: 'M', label: formatMessage('Male') },
    { value: 'F', label: formatMessage('Female') },
  ] as const
  return (
    <>
      <SelectField label="Gender" autoComplete="sex" options={options} {...kycField(form, 'gender')} />
      <BirthDateField {...kycField(form, 'dateOfBirth')} />
    </>
  )
}

export function KycCountryOfBirthField({ form }: Props) {
  const field = kycField(form, 'countryOfBirth')
  const state = kycField(form, 'stateOfBirth')
  return (
    <AddressCountrySelectField
      label="Country_Of_Birth"
      {...field}
      onChange={(country) => {
        const { countryOfBirth, stateOfBirth } = valuesOfBirthCountry(country, form.values.stateOfBirth)
        field.onChange(countryOfBirth)
        state.onChange(stateOfBirth)
      }}
    />
  )
}

export const KycStateOfBirthField = ({ form }: Props) => {
  const field = kycField(form, 'stateOfBirth')
  return (
    <AddressSubdivisionSelectField
      label="State_Of_Birth"
      countryCode="MX"
      includeForeignerAsOption
      {...field}
      disabled={field.disabled || form.values.countryOfBirth !== 'MX'}
    />
  )
}

/** The kind of work that the user does. In Mexico the question is about the occupation. */
export function KycNatureOfWorkField({ form }: Props) {
  const isMexican = form.values.countryCode === 'MX'
  const textOf = useErrorText('sign-up')
  const error = firstErrorOf(form.validationErrors, ['kyc.natureOfWork'])
  const offered = workNatures.filter(({ isFormer }) => !isFormer)
  return (
    <SelectField
      label={isMexican ? 'Occupation' : 'Nature_Of_Work'}
      options={useNamedOptions('natureOfWork', offered)}
      {...kycField(form, 'natureOfWork')}
      errorText={error && textOf(isMexican ? { ...error, path: ['kyc', 'occupation'] } : error)}
    />
  )
}

export function KycEmploymentFields({ form }: Props) {
  const levels = useNamedOptions('workPositionLevel', workPositionLevels)
  const { natureOfWork } = form.values
  return (
    <>
      <TextField label="Employer_Field_PH" autoComplete="organization" {...kycField(form, 'employerName')} />
      <KycNatureOfWorkField form={form} />
      {natureOfWorkNeedsPositionLevel(natureOfWork) && (
        <SelectField label="Work_Position_Level" options={levels} {...kycField(form, 'workPositionLevel')} />
      )}
    </>
  )
}

export const KycSourceOfFundsField = ({ form }: Props) => (
  <SelectField
    label="General_Source_Of_Funds"
    options={useNamedOptions('sourceOfFund', fundSources)}
    {...kycField(form, 'sourceOfFunds')}
  />
)

export function KycTaxIdField({ form }: Props) {
  const { countryCode } = form.values
  return (
    <IdentityNumberField
      label="SSN_PH"
      countryCode={countryCode}
      {...form.field('ssn', { errorKeys: ['kyc.ssn'], checkOnLeave: true })}
    />
  )
}
