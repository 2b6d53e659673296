import { renderToStaticMarkup } from 'react-dom/server'
import { expect, test } from 'vitest'
import { TRANS_STATE, TRANS_TYPE } from '../../../contract/enumerations'
import { HasPageContext } from '../../ui/pages/HasPageContext'
import { exampleTransaction } from './exampleTransaction'
import { useTransactionPage } from './useTransactionPage'

const waiting = exampleTransaction({ transTypeID: TRANS_TYPE.DEPOSIT, transStateID: TRANS_STATE.INITIATED })
const Page = () => useTransactionPage(waiting)

test.each([
  { there: /confirm|order/, leadsTo: '/wallet/deposit/id/1/confirm' },
  { there: /order/, leadsTo: '/wallet/deposit/id/1/order' },
  { there: /convert/, leadsTo: '' },
])('with the pages $there a waiting deposit leads to "$leadsTo"', ({ leadsTo, there }) =>
  expect(
    renderToStaticMarkup(
      <HasPageContext value={(path) => there.test(path)}>
        <Page />
      </HasPageContext>,
    ),
  ).toBe(leadsTo),
)
