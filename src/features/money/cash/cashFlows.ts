/** Deposits and withdrawals share one flow. This is what differs. */
export const cashFlows = {
  deposit: {
    direction: 'deposit',
    name: 'wallet.deposit',
    base: '/wallet/deposit',
    texts: {
      form: 'global.Deposit',
      confirm: 'global.Confirm Deposit',
      order: 'global.Deposit Order',
      amount: 'global.Enter an amount to deposit',
      choice: 'global.Choose a deposit source',
      method: 'global.Funding method',
      agreement: 'global.wallet.bank.deposit_agreement',
      atCounter: 'Cash_Arrives_Once_Handed_In',
      business: 'global.Cash_In_Business_Name: {name}',
      begin: 'global.Next',
    },
  },
  withdraw: {
    direction: 'withdraw',
    name: 'wallet.withdraw',
    base: '/wallet/withdraw',
    texts: {
      form: 'global.Withdraw',
      confirm: 'global.Confirm Withdrawal',
      order: 'global.Withdrawal Order',
      amount: 'global.Enter an amount to withdraw',
      choice: 'global.Choose a withdraw method',
      method: 'global.Withdraw method',
      agreement: 'global.wallet.bank.withdrawal_agreement',
      atCounter: 'Cash_Ready_For_Pickup',
      business: 'global.Payout Business Name: {name}',
      begin: 'Submit_And_Continue',
    },
  },
} as const

/**
 * Follows from the object, so a changed text or path needs no second edit here. `as const` keeps
 * the literal types: `direction` is 'deposit' or 'withdraw' and not just a string, which lets it
 * be passed as a `CashDirection`. `base` stays literal as well, so the route patterns built from
 * it with `as const` have exact types.
 */
export type CashFlow = (typeof cashFlows)[keyof typeof cashFlows]
