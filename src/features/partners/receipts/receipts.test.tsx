import { renderToBuffer } from '@react-pdf/renderer'
import { expect, test } from 'vitest'
import { TRANS_TYPE } from '../../../../contract/enumerations'
import type { UserInfo } from '../../../../contract/UserInfo'
import { editionNamed } from '../../../../editions/editions'
import { signedOutUser } from '../../../core/graphql/signedOutUser'
import { getLocales } from '../../../locale/messages/getLocales'
import { textOfPdf } from '../../../ui/pdf/textOfPdf'
import { exampleTransaction } from '../../accounts/transactions/exampleTransaction'
import { getReceiptProps } from './cashOutReceipt'
import { receiptDocument } from './receiptDocument'

const { metadata } = editionNamed('obrin')

const nobody = signedOutUser('PH')
const user = {
  ...nobody,
  name: ['Ana', '', 'Santos'],
  address: { ...nobody.address, countryCode: 'PH', line1: '27 Narra Street', locality: 'Quezon City' },
}

/** A user about whom the host knows little. */
const userInfo: UserInfo = {
  appID: metadata.appId,
  addressCountryCode: 'PH',
  userIdTypeDesc: 'Passport',
  IdNumber: 'X0101',
  documentExpirationDate: '2027-08-31',
  birthDate: '1991-04-12T12:00:00.000Z',
  birthCountry: 'PH',
  nationality: '',
  fundSource: 7,
  workNature: 0,
  permanentStreet: '',
  permanentNeighborhood: '',
  permanentLocality: '',
  permanentRegion: '',
  permanentPostCode: '',
  permanentCountry: '',
}

const order = (response: object, changes: Parameters<typeof exampleTransaction>[0] = {}) =>
  exampleTransaction({
    transTypeID: TRANS_TYPE.WITHDRAWAL,
    currencyCode: 'PHP',
    fee: 0,
    createDate: Date.UTC(2024, 2, 5, 7, 8, 9),
    partnerResponseMessage: JSON.stringify({ mtcn: '5550142718', ...response }),
    partnerReference: JSON.stringify({
      receiverName1: 'Ramon',
      receiverName2: '',
      receiverName3: 'Aquino',
      senderName1: 'Marites',
      senderName3: 'Aquino',
      senderAddress1: '8 Harbour Row',
      senderCity: 'Singapore',
      senderPostalCode: '018956',
      receiverMessage: 'Para sa tuition',
      transactionReason: 'Goods &amp; Services payment',
    }),
    ...changes,
  })

const source = async (transaction: ReturnType<typeof order>, language = 'en') => ({
  transaction,
  user,
  userInfo,
  messages: await getLocales(metadata, language, 'PH'),
})

test.each([
  {
    of: 'amounts as strings, without our fee',
    order: order({ amount: '10000', charges: '150', messageCharge: '0', grossTotalAmount: '10150' }),
    says: { amount: '₱100.00', fee: '₱1.50', grossTotalAmount: '₱101.50' },
  },
  {
    of: 'amounts in cents and our fee in pesos',
    order: order({ amount: 10000, charges: 150, messageCharge: 50, grossTotalAmount: 10200 }, { fee: -2.5 }),
    says: { amount: '₱100.00', fee: '₱4.50', grossTotalAmount: '₱104.50' },
  },
  {
    of: 'our fee without currency and amounts',
    order: order({ amount: '100.00' }, { currencyCode: '', fee: -2.5 }),
    says: { amount: '', fee: '₱2.50', grossTotalAmount: '' },
  },
  {
    of: 'dates, names and the reason',
    order: order({}),
    says: {
      transactionCreateDateTime: 'Tue, 05 Mar 2024 07:08:09 GMT',
      documentExpirationDate: '08-31-2027',
      senderPersonalDetails: expect.objectContaining({
        birthDate: '04-12-1991',
        employer: '',
        workNature: '',
      }),
      receiverName: 'Ramon Aquino',
      senderName: 'Ana Santos',
      transactionReason: 'Goods & Services payment',
    },
  },
])('a receipt shows $of', async ({ order, says }) => {
  expect(await getReceiptProps(await source(order))).toMatchObject(says)
})

test('a receipt shows an occupation that the sign-up no longer offers', async () => {
  const receipt = await getReceiptProps({
    ...(await source(order({}))),
    userInfo: { ...userInfo, workNature: 12 },
  })
  expect(receipt.senderPersonalDetails.workNature).toBe('Laborer: Construction')
})

test.each([
  {
    transTypeID: TRANS_TYPE.WITHDRAWAL,
    title: 'PARA PAGAR - COPIA DEL AGENTE',
    lines: [
      'Nombre completo (como en tu identificación):\u00a0Ramon Aquino',
      'MENSAJE IMPORTANTE PARA TI:\u00a0PARA SA TUITION',
      'Origen del dinero:\u00a0Salario o ingresos',
      'Ocupación:\u00a0',
    ],
  },
  {
    transTypeID: TRANS_TYPE.DEPOSIT,
    title: 'PARA RECIBIR - COPIA DEL CLIENTE',
    lines: [
      'Nombre completo (como en tu identificación):\u00a0Marites Aquino',
      'Singapore, 018956',
      'MENSAJE IMPORTANTE PARA TI:\u00a0',
    ],
  },
])('$title has all its lines, with space for missing values', async ({ lines, title, transTypeID }) => {
  const document = await receiptDocument(await source(order({}, { transTypeID }), 'es'))
  // Long lines are broken in the document.
  const text = textOfPdf(await renderToBuffer(document)).replace(/[ \n]+/g, ' ')
  for (const line of [title, 'MTCN:\u00a05550142718', 'Firma del cliente', ...lines])
    expect(text).toContain(line)
  expect(text).not.toMatch(/undefined|null|NaN|global\./)
})
