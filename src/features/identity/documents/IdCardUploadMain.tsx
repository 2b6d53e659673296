import InputAdornment from '@mui/material/InputAdornment'
import { useState } from 'react'
import { longestDocumentNumber, plainDocumentNumber } from '../../../../contract/inputLimits'
import type { MessageId } from '../../../../contract/MessageId'
import { calendarDayOf } from '../../../locale/formats/calendarDay'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { AddressCountrySelectField } from '../../../ui/addresses/AddressCountrySelectField'
import { DonePanel } from '../../../ui/controls/DonePanel'
import { InfoButton } from '../../../ui/controls/InfoButton'
import { SubmitButton } from '../../../ui/controls/SubmitButton'
import { DateField } from '../../../ui/forms/DateField'
import { Form } from '../../../ui/forms/Form'
import { PictureField } from '../../../ui/forms/PictureField'
import { SelectField } from '../../../ui/forms/SelectField'
import { TextField } from '../../../ui/forms/TextField'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'
import { useNamedOptions } from '../useNamedOptions'
import { useIdCardUpload } from './useIdCardUpload'

function IdCardUploadMain() {
  const [isSent, setSent] = useState(false)
  return isSent ? (
    <DonePanel>
      <FormattedMessage id="global.ID_Card_Upload_Success" />
    </DonePanel>
  ) : (
    <IdCardForm onSent={() => setSent(true)} />
  )
}

function IdCardForm({ onSent }: { readonly onSent: () => void }) {
  const { chooseType, form, type, types } = useIdCardUpload(onSent)
  const today = calendarDayOf(new Date())
  const number = form.field('documentNumber', { checkOnLeave: true })
  const country = form.field('documentCountryIssuer')

  const dateField = (name: 'documentExpirationDate' | 'documentIssueDate', textId: MessageId) => ({
    ...form.field(name),
    openTo: 'year' as const,
    label: type?.optional?.includes(name) ? (
      <span>
        <FormattedMessage id={textId} /> (<FormattedMessage id="Optional" />)
      </span>
    ) : (
      textId
    ),
  })

  return (
    <Form form={form} actions={<SubmitButton />}>
      <SelectField
        {...form.field('typeOfDocument')}
        value={type?.id ?? ''}
        label="User_ID_Type"
        options={useNamedOptions('userIdType', types)}
        onChange={chooseType}
      />
      <TextField
        {...number}
        label="ID_Document_Number"
        autoComplete="off"
        onChange={(typed) => {
          const text = plainDocumentNumber(typed)
          if (text.length <= longestDocumentNumber) number.onChange(text)
        }}
        endAdornment={
          <InputAdornment position="end">
            <InfoButton>
              <FormattedMessage id="Enter_ID_Document_Number" />
            </InfoButton>
          </InputAdornment>
        }
      />
      <DateField {...dateField('documentExpirationDate', 'ID_Expiration_Date')} minDate={today} />
      <DateField {...dateField('documentIssueDate', 'ID_Issue_Date')} maxDate={today} />
      <AddressCountrySelectField
        {...country}
        label="ID_Issuing_Country"
        disabled={country.disabled || type?.issuer !== undefined}
      />
      <PictureField {...form.field('frontImage', { checkOnLeave: true })} label="Upload_Front_of_ID" />
      <PictureField {...form.field('backImage', { checkOnLeave: true })} label="Upload_Back_of_ID" />
    </Form>
  )
}

export default withPageDefaults()(IdCardUploadMain)
