import Box from '@mui/material/Box'
import { BANK_ACCOUNT_TYPE, LINKED_ACCOUNT_STATUS, TRANS_SUB_TYPE } from '../../../../contract/enumerations'
import { BankIcon, CardIcon } from '../../../ui/controls/icons'
import { RadioGroupField } from '../../../ui/forms/RadioGroupField'
import { BankVerifyNowButton } from '../../banks/BankVerifyNowButton'
import { LinkedAccountsAnswer } from '../../banks/LinkedAccountsAnswer'
import { useUserBanks } from '../../banks/useUserBanks'
import type { MethodChoiceProps } from './MethodStep'

const { HIDDEN, LINKED } = LINKED_ACCOUNT_STATUS

/** What of the user's own can take and give money: banks, also those that have yet to be verified, and paycards. */
export const useLinkedBanks = () => {
  const known = useUserBanks()
  const banks = [
    ...known.banks.filter(({ accountStatus }) => accountStatus !== HIDDEN),
    ...known.payCards.filter(({ accountStatus }) => accountStatus === LINKED),
  ]
  const isKnown = !known.isLoading && !known.hasFailed
  return {
    banks,
    isMissing: isKnown && banks.length === 0,
    canBeUsed: !isKnown || banks.some(({ accountStatus }) => accountStatus === LINKED),
  }
}

/**
 * The user's own banks and activated paycards. A bank that has yet to be verified can't be chosen, but says what to do
 * about it.
 */
export function LinkedBankChoice({ form, label }: MethodChoiceProps) {
  const { banks } = useLinkedBanks()
  return (
    <LinkedAccountsAnswer list="banks">
      {() => {
        const field = form.field('partnerReference', { errorKeys: ['subType', 'partnerReference'] })
        return (
          <RadioGroupField
            {...field}
            label={label}
            options={banks.map(({ accountNumber, accountStatus, accountType, customerName, userBankID }) => {
              const isLinked = accountStatus === LINKED
              return {
                value: userBankID,
                label: customerName.trim(),
                detail: (
                  <>
                    {`# ${accountNumber}`}
                    {!isLinked && (
                      <Box sx={{ ml: -2 }}>
                        <BankVerifyNowButton
                          bankID={userBankID}
                          leadsBack
                          variant={banks.length === 1 ? 'contained' : 'text'}
                        />
                      </Box>
                    )}
                  </>
                ),
                picture: accountType === BANK_ACCOUNT_TYPE.PAYCARD ? <CardIcon /> : <BankIcon />,
                disabled: !isLinked,
              }
            })}
            value={field.value ?? ''}
            onChange={(userBankID) => {
              form.setValues({ subType: TRANS_SUB_TYPE.ACH, partner: null })
              field.onChange(userBankID || null)
            }}
          />
        )
      }}
    </LinkedAccountsAnswer>
  )
}
