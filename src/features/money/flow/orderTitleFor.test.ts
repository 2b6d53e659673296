import { expect, test } from 'vitest'
import { TRANS_STATE, TRANS_TYPE } from '../../../../contract/enumerations'
import type { User } from '../../../../contract/records'
import { readCatalogue } from '../../../../scripts/messageTexts'
import { exampleTransaction } from '../../accounts/transactions/exampleTransaction'
import { orderTitleFor } from './orderTitleFor'

const texts = readCatalogue('app')
const { CANCELED, REJECTED } = TRANS_STATE
const { MONEY_REQUEST, TRANSFER } = TRANS_TYPE

test.each([
  [TRANSFER, CANCELED, 'Cancelled Transfer', 'Cancelled Request', 'Envío cancelado'],
  [TRANSFER, REJECTED, 'Rejected Transfer', 'Rejected Request', 'Envío rechazado'],
  [MONEY_REQUEST, CANCELED, 'Cancelled Transfer', 'Cancelled Request', 'Solicitud cancelada'],
  [MONEY_REQUEST, REJECTED, 'Rejected Transfer', 'Rejected Request', 'Solicitud rechazada'],
])('a receipt of type %i in state %i has the title "%s" or "%s"', (...row) => {
  const [transTypeID, transStateID, out, incoming, spanish] = row
  const titles = [-1, 1].map((amount) => {
    const transaction = exampleTransaction({ amount, transStateID, transTypeID })
    return texts[orderTitleFor('global.Send_Money')({} as User, {}, transaction)]
  })
  expect(titles).toMatchObject([
    { en: out, es: spanish },
    { en: incoming, es: spanish },
  ])
})
