/*
 * Shows one radio row for each method it gets, with the partner's id as the row's value. A choice
 * writes `partner` and `subType` together, because the details URL needs both to find the method
 * again.
 */
import { PARTNER_TYPE } from '../../../../contract/enumerations'
import { partners } from '../../../../contract/partners'
import { FormattedMessage } from '../../../locale/messages/FormattedMessage'
import { CashIcon } from '../../../ui/controls/icons'
import { RadioGroupField } from '../../../ui/forms/RadioGroupField'
import type { MethodChoiceProps } from './MethodStep'

/** Partners that accept or pay out cash. The next step asks for the counter. */
export function PartnerChoice({ form, label, methods }: MethodChoiceProps) {
  const field = form.field('partner', { errorKeys: ['subType', 'partner'] })
  return (
    <RadioGroupField
      {...field}
      label={label}
      options={methods.map(({ partner = 0 }) => ({
        value: partner,
        label:
          partner === PARTNER_TYPE.WESTERN_UNION_OBRIN ? (
            <FormattedMessage id="Western_Union_Transfer" />
          ) : (
            <FormattedMessage
              id="global.{partner} affiliates locations"
              values={{ partner: partners.get(partner)?.name }}
            />
          ),
        picture: <CashIcon />,
      }))}
      value={field.value ?? ''}
      onChange={(partner) => {
        // The row only knows the partner, so the sub-type is looked up. `partnerReference` is
        // cleared because the banks use the same field: a bank's id left there would pass for a
        // chosen place.
        const method = methods.find((one) => one.partner === partner)
        form.setValues({ subType: method?.subType ?? null, partnerReference: null })
        field.onChange(partner || null)
      }}
    />
  )
}
