import type { PageConfig } from '../contract/pageConfig.ts'
import { type EditionName, editions } from '../editions/editions.ts'

const {
  HELP_VIDEOS = '',
  IDENTITY_ORIGIN = '',
  MAPS_KEY = '',
  PLAID_SCRIPT = '',
  SENTRY_DSN,
  TWILIO_REGION = '',
} = process.env
const reports = SENTRY_DSN ? new URL(SENTRY_DSN) : null

/** Reads an environment variable with values for some editions, such as "tolvana=ID obrin=ID". */
const byEdition = (setting: string) => {
  const values: Partial<Record<EditionName, string>> = {}
  for (const part of (process.env[setting] ?? '').split(/\s+/).filter(Boolean)) {
    const [edition, value] = part.split('=')
    const name = editions.find((known) => known.name === edition)?.name
    if (!name || !value) throw new Error(`${setting}: "${part}" is not like "${editions[0]?.name}=ID".`)
    values[name] = value
  }
  return values
}

/** Settings that are different for each edition. */
export const editionServices = {
  /** The app's package name. */
  androidApp: byEdition('ANDROID_APP'),
  /** The measurement id of a Google Analytics property. */
  analytics: byEdition('ANALYTICS_ID'),
  /** The app's id at the push service. */
  pushApp: byEdition('PUSH_APP_ID'),
}

type Settings = Pick<PageConfig, 'apiKeys'> &
  Pick<PageConfig['config'], 'chat' | 'helpVideos' | 'identityOrigin' | 'maps' | 'plaid' | 'sentry'>

/**
 * Each service is off until its environment variable is set. The page and its content policy both use these settings.
 */
export const outsideServices: Settings = {
  apiKeys: { google: { geocode: MAPS_KEY } },
  chat: { region: TWILIO_REGION },
  helpVideos: HELP_VIDEOS.split(/\s+/).filter(Boolean),
  identityOrigin: IDENTITY_ORIGIN,
  maps: {
    // Google's script calls `onMapsReady` in `loadMaps.ts` when it has loaded completely.
    script:
      MAPS_KEY &&
      `https://maps.googleapis.com/maps/api/js?key=${encodeURIComponent(MAPS_KEY)}&loading=async&callback=onMapsReady`,
  },
  plaid: { script: PLAID_SCRIPT },
  sentry: reports
    ? { host: reports.host, projectId: reports.pathname.slice(1), publicKey: reports.username }
    : { disabled: true },
}
