/*
 * Checks which paying and receiving account is suggested for six kinds of user. Each case lists
 * the user's accounts and the expected pair of ids, with the paying one first.
 */
import { expect, test } from 'vitest'
import { getSubAccountTransferList } from './getSubAccountTransferList'

/**
 * Status 1 is the default and counts as approved.
 */
const account = (accountID: number, accountTypeID: number, accountStatusID = 1) => ({
  accountID,
  accountStatusID,
  accountTypeID,
})
const [primary, savings, school] = [account(1, 1), account(2, 2), account(3, 4)]
/**
 * Both cards have id 5 and type 5. The second has status 4, which is not approved, so it must be
 * passed over for the savings account.
 */
const [card, cardOnItsWay] = [account(5, 5), account(5, 5, 4)]

test.each([
  { who: 'with a card', accounts: [primary, savings, card], ids: [1, 5] },
  { who: 'whose active account is the card', accounts: [primary, card], active: card, ids: [1, 5] },
  { who: 'whose card is not approved', accounts: [primary, cardOnItsWay, savings], ids: [1, 2] },
  { who: 'who has chosen another account', accounts: [primary, savings, school], to: 3, ids: [1, 3] },
  {
    who: 'who has chosen the active account',
    accounts: [primary, savings],
    active: savings,
    to: 2,
    ids: [2, 1],
  },
  { who: 'with only one account', accounts: [primary], ids: [1, 1] },
])('a user $who is offered the accounts $ids', ({ accounts, active = primary, ids, to = Number.NaN }) => {
  // Cases that leave out the chosen account pass NaN, as the page does when the address names
  // none.
  expect(getSubAccountTransferList({ accounts, activeAccount: active }, to)).toEqual(ids)
})
