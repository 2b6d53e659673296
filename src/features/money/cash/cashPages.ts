/*
 * Builds the page list of one cash flow from its base path and texts. Two redirects complete a URL
 * that stops before the form, and the form, details, confirm and order pages all come from the
 * same `step` helper, which holds the default params.
 */
import { stepsShownBy } from '../../../ui/pages/flow/stepsShownBy'
import type { ImportMain, PageDefinition } from '../../../ui/pages/PageDefinition'
import { expressRouteReverse } from '../../../ui/pages/routes'
import type { CashFlow } from './cashFlows'
import { cashMethodAt } from './cashMethods'

/** The pages for deposits or for withdrawals. A URL without a currency means dollars. */
export const cashPagesOf = (
  { base, direction, texts }: CashFlow,
  importMain: ImportMain,
): readonly PageDefinition[] => {
  const formRoute = `${base}/currency/:currencyCode/general` as const
  const step = stepsShownBy(importMain, { currencyCode: 'USD', subType: '14' })
  return [
    {
      ...step(formRoute, texts.form),
      redirects: [
        { from: base, to: expressRouteReverse(formRoute, { currencyCode: 'USD' }) },
        {
          from: `${base}/currency/:currencyCode`,
          // The default applies if the param is missing. With `EUR` in the URL, the redirect leads
          // to `/currency/EUR/general` under the base.
          to: ({ params: { currencyCode = 'USD' } }) => expressRouteReverse(formRoute, { currencyCode }),
        },
      ],
    },
    step(
      `${base}/currency/:currencyCode/details/type/:subType/:partner?`,
      (_, params) => cashMethodAt(direction, params)?.title ?? texts.form,
    ),
    step(`${base}/id/:transID/confirm`, texts.confirm),
    step(`${base}/id/:transID/order`, texts.order),
  ]
}
