import {
  LINKED_ACCOUNT_STATUS,
  SUB_ACCOUNT_TYPE,
  TRANS_STATE,
  TRANS_TYPE,
  USER_TYPE,
} from '../../contract/enumerations.ts'
import { type Edition, editions } from '../../editions/editions.ts'
import type { Name } from '../../editions/InventedPeople.ts'
import { offeredRate } from '../money/exchangeRates.ts'
import { addLinkedAccount } from '../money/linkedAccounts.ts'
import { moveMoney, primaryAccountOf } from '../money/movements.ts'
import type { Outbox } from '../outbox/Outbox.ts'
import { addAccount } from '../records/addAccount.ts'
import { type OAuthClient, Records, type UserRecord } from '../records/Records.ts'
import { addUser } from './addUser.ts'
import { addConversations } from './conversations.ts'
import { kycOf } from './kycOf.ts'
import { exampleBank, examplePayCard } from './linkedAccounts.ts'
import { addAccountsOpenedByOthers } from './openedByOthers.ts'
import { westernUnionTransfers } from './westernUnionTransfers.ts'
import { addYearOfMoney, type Money } from './yearOfMoney.ts'

const dollars: Money = {
  currency: 'USD',
  homeCurrency: 'MXN',
  homeRate: offeredRate('USD', 'MXN'),
  scale: 1,
  shops: [
    'La Espiga Market',
    'Corner Fresh Grocery',
    'Sunrise Gas & Go',
    'Plaza Pharmacy',
    'Taquería Los Pinos',
  ],
  bills: [
    ['Juniper Street Apartments', 640, 0],
    ['Brightwell Electric', 74, 0.2],
    ['Clearbell Mobile', 38, 0],
  ],
  homeBills: [
    { payer: 'demo', service: 'Luz del Valle', product: 'Recibo de luz', pesos: 170, number: '0418550142' },
    {
      payer: 'demo',
      service: 'Celular Cumbre',
      product: 'Recarga de 100 pesos',
      pesos: 100,
      number: '8185550102',
    },
    { payer: 'demo', service: 'Aguas del Roble', product: 'Recibo de agua', pesos: 85, number: 'R52064010' },
    {
      payer: 'mother',
      service: 'Gas del Altiplano',
      product: 'Recibo de gas',
      pesos: 260,
      number: '5501427',
    },
    {
      payer: 'mother',
      service: 'Tele Quetzal',
      product: 'Paquete básico 1 mes',
      pesos: 169,
      number: '310552',
    },
  ],
  homeMessage: 'Para la casa',
}

const pesos: Money = {
  currency: 'PHP',
  homeCurrency: 'PHP',
  homeRate: offeredRate('USD', 'PHP'),
  scale: 16,
  shops: [],
  bills: [
    ['Narra Street Residences', 860, 0],
    ['Isla Power Cooperative', 95, 0.2],
    ['Habagat Mobile', 30, 0],
  ],
  homeBills: [],
  homeMessage: 'Para sa bahay',
}

export const demoEmail = 'ana@example.com'

/** All users of the edition for legal services have this case. */
const lawCase = {
  __typename: 'LawData',
  caseName: 'Herrera v. Northgate Storage',
  exCaseID: 'HR-20418',
  firmName: 'Halvern & Roe',
  firmID: 1,
  settlementAmount: 18_400,
  caseHistory: null,
} as const

/** Only the demo user's case has a history. */
const caseHistory = [
  ['2026-03-14', 'The settlement was paid out to your wallet.'],
  ['2026-02-20', 'The court approved the settlement.'],
  ['2025-11-06', 'Northgate Storage agreed to settle.'],
  ['2025-04-29', 'Halvern & Roe filed the case for you.'],
].map(([date = '', description = '']) => ({ __typename: 'CaseEvent' as const, date, description }))

/** Creates the first data: a group of users for each edition. Apart from the dates, the data are always the same. */
export const seedRecords = (outbox: Outbox) => {
  const records = new Records()
  for (const edition of editions) {
    addCircle(records, edition)
    if (edition.metadata.accountsOpenedBy) addAccountsOpenedByOthers(records, outbox, edition)
  }
  addUnusualUsers(records)
  for (const transfer of westernUnionTransfers) records.westernUnionTransfers.set(transfer.mtcn, transfer)
  records.oauthClients.set(marketplace.id, marketplace)
  return records
}

const addCircle = (records: Records, edition: Edition) => {
  const { metadata, people: circle } = edition
  const isPhilippine = edition.homeCountry === 'PH'
  const money = isPhilippine ? pesos : dollars
  const here = isPhilippine ? 'PH' : 'US'
  const add = (name: Name, index: number, country: 'US' | 'MX' | 'PH' = here) =>
    addUser(records, {
      edition,
      name,
      country,
      currency: country === 'MX' ? 'MXN' : money.currency,
      // The mothers in Mexico are different people in each edition, so they need different numbers.
      phoneNumber:
        country === 'MX'
          ? `818555${String(100 + 10 * metadata.appId + index).padStart(4, '0')}`
          : `${circle.areaCode}555010${index}`,
      changes: {
        ...(metadata.hasLegalCases && { lawData: lawCase }),
        ...(isPhilippine && { kyc: kycOf(name) }),
      },
    }).id

  const demo = add(circle.demo, 1)
  if (metadata.hasLegalCases) records.changeUser(demo, { lawData: { ...lawCase, caseHistory } })
  if (metadata.canHaveDebitCard) addAccount(records, demo, SUB_ACCOUNT_TYPE.DEBIT_CARD)
  if (circle.hasLinkedAccounts) {
    addLinkedAccount({ records }, exampleBank(demo))
    const payCard = examplePayCard(demo, circle.employer)
    addLinkedAccount({ records }, { ...payCard, accountStatus: LINKED_ACCOUNT_STATUS.INACTIVE })
  }
  const mother = add(circle.mother, 2, isPhilippine ? 'PH' : 'MX')
  const brother = add(circle.brother, 3)
  const [friend = brother] = circle.friends.map((name, index) => add(name, 4 + index))
  // To pay from card to card, the demo user needs a friend with a card.
  if (metadata.canHaveDebitCard) addAccount(records, friend, SUB_ACCOUNT_TYPE.DEBIT_CARD)
  const family = [demo, mother, brother, friend]
  for (const userID of family) {
    const email = records.users.get(userID)?.profiles.local.email.value ?? ''
    for (const other of family) if (other !== userID) records.rememberHandle(other, email)
  }
  addYearOfMoney(records, { demo, mother, brother, friend, employer: circle.employer }, money)
  if (metadata.canHaveChat) addConversations(records, { demo, mother, brother, friend })
}

const marketplace: OAuthClient = {
  id: 'puesto-market',
  displayName: 'Puesto Market',
  domainURI: 'puesto.example',
  redirectURIs: ['https://puesto.example/wallet', 'puesto://wallet'],
}

/** Users for whom the sign-in or the first page behaves differently. */
const addUnusualUsers = (records: Records) => {
  const [edition] = editions
  if (!edition) return
  const common = { edition, country: 'US', currency: 'USD' } as const
  const add = (first: string, index: number, changes: Partial<UserRecord>, level?: number) =>
    addUser(records, {
      ...common,
      name: [first, '', 'Example'],
      phoneNumber: `210555012${index}`,
      changes,
      ...(level && { level }),
    })
  add('Closed', 1, { isArchived: true })
  add('Review', 2, { ofacLocked: true })
  add('Expired', 3, { needsPasswordUpdate: true })
  records.reportNames.set(add('Company', 4, { userTypeID: USER_TYPE.BUSINESS }).id, 'Mesquite Ridge Catering')

  const { id } = add('Newcomer', 5, {}, 1)
  const { accountID } = primaryAccountOf(records, id)
  const savings = {
    accountID,
    userID: id,
    cents: 6000_00,
    currencyCode: 'USD',
    transTypeID: TRANS_TYPE.DEPOSIT,
  }
  const lastYear = Date.now() - 366 * 86_400_000
  moveMoney(records, records.transactions.add(savings, lastYear), TRANS_STATE.COMPLETE, lastYear)
}
