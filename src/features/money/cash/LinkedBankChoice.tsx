/*
 * Merges the user's banks and paycards into one list and shows it as radio rows. `MethodStep`
 * reads the same hook to decide whether it shows its Next button or a button to link a bank, so
 * the rows and the buttons agree. Choosing a row stores the bank's id in `partnerReference`
 * together with the method it belongs to.
 */
import Box from '@mui/material/Box'
import { BANK_ACCOUNT_TYPE, LINKED_ACCOUNT_STATUS, TRANS_SUB_TYPE } from '../../../../contract/enumerations'
import { BankIcon, CardIcon } from '../../../ui/controls/icons'
import { RadioGroupField } from '../../../ui/forms/RadioGroupField'
import { BankVerifyNowButton } from '../../banks/BankVerifyNowButton'
import { LinkedAccountsAnswer } from '../../banks/LinkedAccountsAnswer'
import { useUserBanks } from '../../banks/useUserBanks'
import type { MethodChoiceProps } from './MethodStep'

const { HIDDEN, LINKED } = LINKED_ACCOUNT_STATUS

/** The user's banks, including those that are not verified yet, and activated paycards. */
export const useLinkedBanks = () => {
  const known = useUserBanks()
  const banks = [
    ...known.banks.filter(({ accountStatus }) => accountStatus !== HIDDEN),
    ...known.payCards.filter(({ accountStatus }) => accountStatus === LINKED),
  ]
  // During loading or after a failure, an empty list proves nothing, so `isMissing` stays false
  // and `canBeUsed` stays true. Once the list is known, a single bank that is not LINKED gives
  // false for both: there is a row to show, but nothing to go on with.
  const isKnown = !known.isLoading && !known.hasFailed
  return {
    banks,
    isMissing: isKnown && banks.length === 0,
    canBeUsed: !isKnown || banks.some(({ accountStatus }) => accountStatus === LINKED),
  }
}

/** The user can't choose a bank that is not verified yet. Instead, its row has a button to verify it. */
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
              // Sets `partner` back to null, so that one chosen earlier in `PartnerChoice` doesn't
              // stay with the ACH sub-type. `cashMethodAt` finds the bank method only without a
              // partner.
              form.setValues({ subType: TRANS_SUB_TYPE.ACH, partner: null })
              field.onChange(userBankID || null)
            }}
          />
        )
      }}
    </LinkedAccountsAnswer>
  )
}
