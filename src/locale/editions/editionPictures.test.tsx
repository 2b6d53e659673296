import { renderToStaticMarkup } from 'react-dom/server'
import { expect, test } from 'vitest'
import { editions } from '../../../editions/editions'
import { MetadataContext } from '../../core/contexts/contexts'
import { AppIconAndName } from './AppIconAndName'
import { MiniLogo } from './MiniLogo'
import { OtherEdition } from './OtherEdition'

const inEdition = (appId: number, element: React.ReactNode) => {
  const edition = editions.find(({ metadata }) => metadata.appId === appId)
  if (!edition) throw new Error(`No edition ${appId}`)
  return renderToStaticMarkup(<MetadataContext value={edition.metadata}>{element}</MetadataContext>)
}

test.each([
  { appId: 1, element: <OtherEdition appID={2} />, markup: /obrin\/icon\.svg/ },
  { appId: 2, element: <OtherEdition appID={2} />, markup: /^$/ },
  { appId: 1, element: <MiniLogo appID={0} />, markup: /unknownIcon\.svg/ },
  { appId: 1, element: <AppIconAndName appID={8} />, markup: /<img.*Orvel Pay/ },
])('edition $appId draws $markup', ({ appId, element, markup }) => {
  expect(inEdition(appId, element)).toMatch(markup)
})
