import type { ComponentType } from 'react'
import { AddressCountrySelectField } from '../../../ui/addresses/AddressCountrySelectField'
import { FormSectionHeader } from '../../../ui/forms/FormSectionHeader'
import { TextField } from '../../../ui/forms/TextField'
import { type KycForm, kycField } from './KycForm'
import { KycPermanentAddressFields } from './KycPermanentAddressFields'
import {
  KycCountryOfBirthField,
  KycEmploymentFields,
  KycGenderAndBirthDateFields,
  KycNatureOfWorkField,
  KycSourceOfFundsField,
  KycStateOfBirthField,
  KycTaxIdField,
} from './kycFields'

interface Props {
  readonly form: KycForm
}

const KycFieldSetMX = ({ form }: Props) => (
  <>
    <FormSectionHeader textId="Birth_Record" />
    <KycGenderAndBirthDateFields form={form} />
    <KycStateOfBirthField form={form} />
    <KycCountryOfBirthField form={form} />
    <FormSectionHeader textId="Work_Income" />
    <KycNatureOfWorkField form={form} />
  </>
)

const KycFieldSetPH = ({ form }: Props) => (
  <>
    <FormSectionHeader textId="Birth_Record" />
    <KycCountryOfBirthField form={form} />
    <AddressCountrySelectField id="nationality" label="Nationality" {...kycField(form, 'nationality')} />
    <TextField label="City_Of_Birth" {...kycField(form, 'cityOfBirth')} />
    <KycGenderAndBirthDateFields form={form} />
    <TextField label="Mothers_Maiden_Full_Name" {...kycField(form, 'motherMaidenName')} />
    <FormSectionHeader textId="Work_Income" />
    <KycEmploymentFields form={form} />
    <KycSourceOfFundsField form={form} />
    <KycTaxIdField form={form} />
    <FormSectionHeader textId="Permanent_Address" />
    <KycPermanentAddressFields form={form} />
  </>
)

/** The questions for users in each country. Other countries have none. */
export const kycFieldSetsByCountry: Readonly<Record<string, ComponentType<Props>>> = {
  MX: KycFieldSetMX,
  PH: KycFieldSetPH,
}
