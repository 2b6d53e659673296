import Box from '@mui/material/Box'
import { LINKED_ACCOUNT_STATUS, TRANS_SUB_TYPE } from '../../../contract/enumerations'
import { BankVerifyNowButton } from '../../banks/BankVerifyNowButton'
import { LinkBankButton } from '../../banks/LinkBankButton'
import { LinkedAccountsAnswer } from '../../banks/LinkedAccountsAnswer'
import { BankIcon } from '../../ui/controls/icons'
import { RadioGroupField } from '../../ui/forms/RadioGroupField'
import type { MethodChoiceProps } from './MethodStep'

const longestName = 20

const shortened = (name: string) =>
  name.length > longestName ? `${name.slice(0, longestName - 3)}...` : name

/** The user's own banks. One that has yet to be verified can't be chosen, but says what to do about it. */
export const LinkedBankChoice = ({ form, label }: MethodChoiceProps) => (
  <LinkedAccountsAnswer list="banks">
    {(accounts) => {
      const banks = accounts.filter(({ accountStatus }) => accountStatus !== LINKED_ACCOUNT_STATUS.HIDDEN)
      if (banks.length === 0) return <LinkBankButton />
      const field = form.field('partnerReference', { errorKeys: ['subType', 'partnerReference'] })
      return (
        <RadioGroupField
          {...field}
          label={label}
          options={banks.map(({ accountNumber, accountStatus, customerName, userBankID }) => {
            const isLinked = accountStatus === LINKED_ACCOUNT_STATUS.LINKED
            return {
              value: userBankID,
              label: shortened(customerName.trim()),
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
              picture: <BankIcon />,
              disabled: !isLinked,
            }
          })}
          value={field.value ?? ''}
          onChange={(userBankID) => {
            form.setValues({ subType: TRANS_SUB_TYPE.ACH })
            field.onChange(userBankID || null)
          }}
        />
      )
    }}
  </LinkedAccountsAnswer>
)
