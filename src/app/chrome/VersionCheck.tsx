import { lazy, Suspense, useContext, useEffect, useState } from 'react'
import { ConfigContext } from '../../core/contexts/contexts'
import { importWithRetry } from '../../core/services/importWithRetry'
import { isOlderVersion } from './isOlderVersion'

const VersionCheckModal = lazy(() => importWithRetry(() => import('./VersionCheckModal')))

/** Asks the host once which versions of the client it still supports. Without an answer nothing is shown. */
export function VersionCheck() {
  const { location, version } = useContext(ConfigContext)
  const [minimum, setMinimum] = useState<string | null>(null)

  useEffect(() => {
    fetch(`${location.url}/server/version/min`)
      .then((answer) => answer.json())
      .then(
        (answer: { version?: unknown }) =>
          setMinimum(typeof answer.version === 'string' ? answer.version : null),
        () => {},
      )
  }, [location.url])

  return minimum && isOlderVersion(version, minimum) ? (
    <Suspense>
      <VersionCheckModal localVersion={version} serverVersion={minimum} />
    </Suspense>
  ) : null
}
