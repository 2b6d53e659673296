import type { HostTextId, MessageId } from '../contract/MessageId.ts'

// The id on the left shows the text of the id on the right.

/** Editions with only cash say "cash in" and "cash out" instead of "deposit" and "withdraw". */
export const cashWordingIdOverrides: Readonly<Partial<Record<MessageId, MessageId>>> = {
  'global.Deposit': 'global.Cash In',
  'global.Withdraw': 'global.Cash Out',
  // These editions have no linked accounts.
  Deposit_Money_Linked_Account: 'global.Cash In',
  Withdraw_Money_Linked_Account: 'global.Cash Out',
  'global.Bank Deposit': 'global.Bank Cash In',
  'global.Bank Withdrawal': 'global.Bank Cash Out',
  'global.Enter an amount to deposit': 'global.Enter an amount to cash in',
  'global.Enter an amount to withdraw': 'global.Enter an amount to cash out',
  'global.Choose a deposit source': 'global.Choose a cash in source',
  'global.Choose a withdraw method': 'global.Choose a cash out method',
  'global.Confirm Deposit': 'global.Confirm Cash In',
  'global.Confirm Withdrawal': 'global.Confirm Cash Out',
  'constants.transType.1': 'global.Cash In',
  'constants.transType.2': 'global.Cash Out',
  'global.Funding method': 'global.Cash In Method',
  'global.Withdraw method': 'global.Cash Out Method',
  'global.wallet.bank.deposit_agreement': 'global.wallet.bank.cash_in_agreement',
  'global.wallet.bank.withdrawal_agreement': 'global.wallet.bank.cash_out_agreement',
  'global.Deposit Order': 'global.Cash In Order',
  'global.Withdrawal Order': 'global.Cash Out Order',
  Trans_Row_INITIATED_DEPOSIT: 'Cash_In_Row',
  Trans_Row_PENDING_DEPOSIT: 'Cash_In_Row',
  Trans_Row_COMPLETE_DEPOSIT: 'Cash_In_Row',
  Trans_Row_CANCELED_DEPOSIT: 'Cancelled_Cash_In_Row',
  Trans_Row_INITIATED_WITHDRAWAL: 'Cash_Out_Row',
  Trans_Row_PENDING_WITHDRAWAL: 'Cash_Out_Row',
  Trans_Row_COMPLETE_WITHDRAWAL: 'Cash_Out_Row',
  Trans_Row_CANCELED_WITHDRAWAL: 'Cancelled_Cash_Out_Row',
  'global.validation.wallet.deposit.subType.number.base':
    'global.validation.wallet.deposit.subType.number.base.asCash',
  'global.validation.wallet.withdraw.subType.number.base':
    'global.validation.wallet.withdraw.subType.number.base.asCash',
}

/** The same for e-mails, which only the host sends. */
export const cashMailIdOverrides: Readonly<Partial<Record<HostTextId, HostTextId>>> = {
  Email_Subject_Withdrawal_Bank_Confirmed: 'Email_Subject_Withdrawal_Cash_Confirmed',
  Email_Subject_Withdrawal_Bank_Pending: 'Email_Subject_Withdrawal_Cash_Pending',
  Email_Deposit_Complete: 'Email_Cash_In_Complete',
  Email_Deposit_Bank_Pending: 'Email_Cash_In_Bank_Pending',
  Email_Deposit_Cash_Pending: 'Email_Cash_In_Cash_Pending',
  Email_Withdrawal_Cash_Confirmed: 'Email_Cash_Out_Cash_Confirmed',
  Email_Withdrawal_Cash_Pending: 'Email_Cash_Out_Cash_Pending',
  Email_Withdrawal_Bank_Confirmed: 'Email_Cash_Out_Bank_Confirmed',
  Email_Withdrawal_Bank_Pending: 'Email_Cash_Out_Bank_Pending',
}

/** Law firms give their clients debit cards instead of paycards. */
export const lawFirmMailIdOverrides: Readonly<Partial<Record<HostTextId, HostTextId>>> = {
  'Email_Body_New_Card_App_Account_Created.end': 'casevault.Email_Body_New_Card_App_Account_Created.end',
  'Email_Body_New_Card_App_Account_Created.main': 'casevault.Email_Body_New_Card_App_Account_Created.main',
  'Email_Body_Paycard_Activation_Instructions.end':
    'casevault.Email_Body_Paycard_Activation_Instructions.end',
  'Email_Body_Paycard_Activation_Instructions.main':
    'casevault.Email_Body_Paycard_Activation_Instructions.main',
  Email_Subject_Pay_Card_Link_Request: 'Email_Subject_Debit_Card_Link_Request',
  Email_Subject_Paycard_Activation_Instructions: 'Email_Subject_Debit_Card_Activation_Instructions',
}
