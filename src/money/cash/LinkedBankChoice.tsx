import Box from '@mui/material/Box'
import { BANK_ACCOUNT_TYPE, LINKED_ACCOUNT_STATUS, TRANS_SUB_TYPE } from '../../../contract/enumerations'
import { BankVerifyNowButton } from '../../banks/BankVerifyNowButton'
import { LinkBankButton } from '../../banks/LinkBankButton'
import { LinkedAccountsAnswer } from '../../banks/LinkedAccountsAnswer'
import { useUserBanks } from '../../banks/useUserBanks'
import { BankIcon, CardIcon } from '../../ui/controls/icons'
import { RadioGroupField } from '../../ui/forms/RadioGroupField'
import type { MethodChoiceProps } from './MethodStep'

const { HIDDEN, LINKED } = LINKED_ACCOUNT_STATUS

/**
 * The user's own banks and activated paycards. A bank that has yet to be verified can't be chosen, but says what to do
 * about it.
 */
export function LinkedBankChoice({ form, label }: MethodChoiceProps) {
  const payCards = useUserBanks().payCards.filter(({ accountStatus }) => accountStatus === LINKED)
  return (
    <LinkedAccountsAnswer list="banks">
      {(accounts) => {
        const banks = [...accounts.filter(({ accountStatus }) => accountStatus !== HIDDEN), ...payCards]
        if (banks.length === 0) return <LinkBankButton />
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
                        <BankVerifyNowButton bankID={userBankID} leadsBack />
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
