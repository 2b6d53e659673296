import { BANK_ACCOUNT_TYPE, LINKED_ACCOUNT_STATUS } from '../../contract/enumerations.ts'

const routingNum = '000000518'

/** The data for linking a verified bank account. */
export const exampleBank = (userID: number) => ({
  userID,
  accountNumber: '5550144417',
  routingNum,
  customerName: 'Cedar Valley Bank',
  accountType: BANK_ACCOUNT_TYPE.CHECKING,
  accountStatus: LINKED_ACCOUNT_STATUS.LINKED,
})

/** The data for linking a paycard of the user's employer, ready to use. */
export const examplePayCard = (userID: number, employer = 'Mesquite Ridge Catering') => ({
  ...exampleBank(userID),
  accountNumber: '5550140926',
  customerName: employer,
  accountType: BANK_ACCOUNT_TYPE.PAYCARD,
})
