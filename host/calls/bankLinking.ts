/**
 * Links a bank account by its numbers, and verifies it with two trial deposits. Also takes requests for an employer's
 * paycard.
 */

import { randomInt } from 'node:crypto'
import { BANK_ACCOUNT_TYPE, LINKED_ACCOUNT_STATUS } from '../../contract/enumerations.ts'
import {
  addLinkedAccount,
  changeLinkedAccount,
  earlierLinks,
  requireNewBank,
} from '../money/linkedAccounts.ts'
import { readingOf } from '../outbox/Outbox.ts'
import { refuse, refuseAs } from '../transport/Refusal.ts'
import type { SignedInCall, SignedInCalls } from '../transport/restCalls.ts'
import { requireVerified } from './moneyCall.ts'

/** The banks that can be linked, by routing number. */
const bankNames: Readonly<Record<string, string>> = {
  '000000518': 'Cedar Valley Bank',
  '005550101': 'Harbor & Pine Credit Union',
  '995550102': 'First Prairie Savings',
}

/**
 * Counts wrong guesses of the trial amounts, not calls. The third wrong guess locks the account.
 */
const maximalFailures = 3

export const bankLinkingCalls: SignedInCalls = {
  'GET /server/wallet/account/bank/:routingNumber': ({ path }) => ({
    customerName: bankNameOf(path.text('routingNumber')),
  }),

  'POST /server/wallet/account': (call) => {
    const { body, host, user } = call
    requireVerified(call)
    const accountType = body.integer('accountType')
    if (accountType !== BANK_ACCOUNT_TYPE.CHECKING && accountType !== BANK_ACCOUNT_TYPE.SAVINGS) {
      refuseAs(['accountType'], { type: 'any.only' })
    }
    // The bank's name comes from the table, not from the request, so an unlisted number is refused
    // before the account number is looked at.
    const routingNum = body.text('routingNum')
    const customerName = bankNameOf(routingNum)
    const accountNumber = body.text('accountNumber')
    if (!/^\d{4,17}$/.test(accountNumber)) refuseAs(['accountNumber'], { type: 'string.min' })
    if (body.text('confirmAccountNumber') !== accountNumber) {
      refuseAs(['confirmAccountNumber'], { type: 'any.only' })
    }

    const account = { userID: user.id, accountNumber, accountType, customerName, routingNum }
    // Runs before anything is stored or drawn, so a refusal here leaves no account and no trial
    // deposits behind.
    requireNewBank(host, account)

    const { trialDeposits } = host.records
    // An account that is removed and linked again gets no new attempts.
    const failures = earlierLinks(host, account).map((id) => trialDeposits.get(id)?.failures ?? 0)
    const bank = addLinkedAccount(host, { ...account, accountStatus: LINKED_ACCOUNT_STATUS.UNVERIFIED })
    // The upper bound of randomInt is exclusive, so each amount is between 1 and 99 cents. Both
    // may be equal.
    const cents = [randomInt(1, 100), randomInt(1, 100)] as const
    // The highest earlier count carries over: after links with 1 and 3 failures, the new one
    // starts at 3 and is already locked. The leading 0 covers a first link, because Math.max of
    // nothing is -Infinity.
    trialDeposits.set(bank.id, { userID: user.id, cents, failures: Math.max(0, ...failures) })
    tellOfDeposits(call, customerName, cents)
    return bank
  },

  'PUT /server/wallet/account/:bankID/verify': (call) => {
    const { body, host, path, user } = call
    // The search covers only the user's own banks, so another user's id gets the same refusal as
    // an unknown one.
    const bank = user.banks.find(({ id }) => id === path.integer('bankID')) ?? refuse('accountId')
    if (body.integer('accountId') !== bank.id) refuse('accountId')
    // Repeating the request after success returns the account unchanged and counts no failure,
    // whatever the amounts.
    if (bank.accountStatus === LINKED_ACCOUNT_STATUS.LINKED) return bank
    requireVerified(call)
    const deposits = host.records.trialDeposits.get(bank.id) ?? refuse('accountId')
    // Checked before the amounts are compared, so a locked account refuses even the right ones.
    if (deposits.failures >= maximalFailures) refuse('accountLocked')

    const [one, other] = [body.cents('verifyAmount1'), body.cents('verifyAmount2')]
    const [first, second] = deposits.cents
    // The order doesn't matter: for deposits of 12 and 47 cents, both 12, 47 and 47, 12 pass, but
    // 12, 12 fails.
    if ((one === first && other === second) || (one === second && other === first)) {
      return changeLinkedAccount(host, bank, LINKED_ACCOUNT_STATUS.LINKED)
    }
    const failures = deposits.failures + 1
    // Must be stored before the refusal, which ends the call. Counts 1 and 2 answer that the
    // amounts are wrong; count 3 answers that the account is locked.
    host.records.trialDeposits.set(bank.id, { ...deposits, failures })
    return refuse(failures < maximalFailures ? 'incorrectVerifyAmount' : 'accountLocked')
  },

  'POST /server/wallet/account/paycard/link/request': (call) => {
    const { body, host, user } = call
    requireVerified(call)
    body.text('employerCity')
    body.text('payCardCoordinatorName')
    if (!/^\S+@\S+\.\S+$/.test(body.text('payCardCoordinatorEmail'))) {
      refuseAs(['payCardCoordinatorEmail'], { type: 'string.email' })
    }
    // Keeps one entry per user, holding just the employer. The city and the coordinator's details
    // are read but not stored.
    host.records.payCardRequests.set(user.id, body.text('employer'))
  },
}

/**
 * The keys are strings, so leading zeros count.
 */
const bankNameOf = (routingNumber: string) => bankNames[routingNumber] ?? refuse('invalidRoutingNumber')

/** Sends the user the amounts of the trial deposits, which in real life are on the bank statement. */
const tellOfDeposits = (
  { edition, host, user }: SignedInCall,
  bank: string,
  [one, other]: readonly [number, number],
) => {
  const { email, phone } = user.profiles.local
  // An empty phone number falls through to the email address.
  const to = phone.value || email.value
  host.outbox.text({ edition, to, ...readingOf(user) }, 'Trial_Deposits', {
    bank,
    amount1: { cents: one, currencyCode: 'USD' },
    amount2: { cents: other, currencyCode: 'USD' },
  })
}
