/*
 * Shows choice, switch, text and picture fields in several states: with an error, with a disabled
 * option, with pictures and while submitting. One state object holds all the values, and `field`
 * ties a control to one key of it. Controls given the same key therefore move together, as both
 * "agreed" checkboxes do. The submitting state from the visit context disables all the controls
 * that are tied in this way.
 */
import InputAdornment from '@mui/material/InputAdornment'
import Stack from '@mui/material/Stack'
import { useState } from 'react'
import { MiniLogo } from '../../locale/editions/MiniLogo'
import { InfoButton } from '../../ui/controls/InfoButton'
import { BankIcon, StoreIcon } from '../../ui/controls/icons'
import { SwitchRow } from '../../ui/controls/SwitchRow'
import { BareSelect } from '../../ui/forms/BareSelect'
import { CheckboxField } from '../../ui/forms/CheckboxField'
import { PictureField } from '../../ui/forms/PictureField'
import { RadioGroupField } from '../../ui/forms/RadioGroupField'
import { TextField } from '../../ui/forms/TextField'
import { useSubmitting } from '../../ui/pages/VisitContext'
import { KitSection } from './KitSection'

/**
 * The keys are the field names and the values set the types, so a new sample starts with an entry
 * here. 'first', 'YES' and 'USD' match options below, while the empty `place` matches none and
 * leaves that group without a choice.
 */
const initialValues = {
  bank: 'first',
  place: '',
  answer: 'YES',
  currency: 'USD',
  agreed: false,
  mtcn: '',
  front: '',
  alerts: true,
}

/** Choices, switches, hidden digits, long texts and pictures. */
export function KitChoices() {
  const disabled = useSubmitting()
  const [values, setValues] = useState(initialValues)
  // Returns the props that the form fields have in common. The type parameter links name and
  // value: `field('agreed')` takes a boolean, `field('currency')` a string.
  const field = <Name extends keyof typeof initialValues>(name: Name) => ({
    name,
    disabled,
    value: values[name],
    // Builds on the state before it, not on the `values` of this render, so two changes made in
    // one go are both kept. Choosing "MXN" under `currency` replaces that key and copies the
    // others.
    onChange: (value: (typeof initialValues)[Name]) => setValues((before) => ({ ...before, [name]: value })),
  })
  // Props written after a `field` spread win over it. The second picture field thus has the name
  // `backImage` but shares its value and handler with `front`, so a picture chosen in either one
  // is passed to both.
  return (
    <KitSection title="Choices">
      <Stack sx={{ gap: 2, width: '100%' }}>
        <RadioGroupField
          {...field('bank')}
          label="global.Currency"
          options={[
            { value: 'first', label: 'Cedar Valley Bank', detail: '#•••• 4821', picture: <BankIcon /> },
            { value: 'second', label: 'Banco del Lago', detail: '#•••• 0007', picture: <BankIcon /> },
            {
              value: 'third',
              label: 'Harbor Savings',
              detail: 'Not verified yet',
              picture: <BankIcon />,
              disabled: true,
            },
          ]}
        />
        <RadioGroupField
          {...field('place')}
          errorText="Choose a place"
          label="global.Country"
          options={[
            { value: 'obrin', label: 'Obrin', picture: <MiniLogo alt="" appID={2} /> },
            { value: 'store', label: 'Abarrotes Don Chuy', picture: <StoreIcon /> },
          ]}
        />
        <RadioGroupField
          {...field('answer')}
          label="global.Confirm"
          options={[
            { value: 'YES', label: 'Yes' },
            { value: 'NO', label: 'No' },
          ]}
        />
        <BareSelect
          {...field('currency')}
          isLoading={disabled}
          label="Currency shown"
          options={[
            { value: 'USD', label: 'USD' },
            { value: 'MXN', label: 'MXN' },
          ]}
        >
          Shown in {values.currency}
        </BareSelect>
        <CheckboxField {...field('agreed')} label="Copy_From_Current_Address" />
        <CheckboxField
          {...field('agreed')}
          errorText="Please confirm the address"
          label={<>12 Mesquite Lane, San Antonio, TX 78207</>}
        />
        <SwitchRow
          checked={values.alerts}
          detail="An e-mail for each transfer"
          disabled={disabled}
          label="Send money"
          onChange={field('alerts').onChange}
        />
        <SwitchRow checked={false} detail="Not on this device" disabled label="Face ID" onChange={() => {}} />
        <TextField
          {...field('mtcn')}
          label="global.MTCN"
          endAdornment={
            <InputAdornment position="end">
              <InfoButton>The number stands on the sender's receipt.</InfoButton>
            </InputAdornment>
          }
        />
        <PictureField {...field('front')} label="Upload_Front_of_ID" />
        <PictureField
          {...field('front')}
          errorText="Please upload a valid image of your ID."
          name="backImage"
          label="Upload_Back_of_ID"
        />
      </Stack>
    </KitSection>
  )
}
