import type { PageConfig } from '../contract/pageConfig.ts'

const {
  HELP_VIDEOS = '',
  IDENTITY_ORIGIN = '',
  MAPS_KEY = '',
  PLAID_SCRIPT = '',
  PUSH_APP_ID = '',
  SENTRY_DSN,
  TWILIO_REGION = '',
} = process.env
const reports = SENTRY_DSN ? new URL(SENTRY_DSN) : null

type Settings = Pick<PageConfig, 'apiKeys'> &
  Pick<
    PageConfig['config'],
    'chat' | 'helpVideos' | 'identityOrigin' | 'maps' | 'oneSignal' | 'plaid' | 'sentry'
  >

/** Each service is off until the environment names it; the page and its content policy both follow from here. */
export const outsideServices: Settings = {
  apiKeys: { google: { geocode: MAPS_KEY } },
  chat: { region: TWILIO_REGION },
  helpVideos: HELP_VIDEOS.split(/\s+/).filter(Boolean),
  identityOrigin: IDENTITY_ORIGIN,
  maps: {
    // Google's script calls `onMapsReady` of `loadMaps.ts` once all of it is there.
    script:
      MAPS_KEY &&
      `https://maps.googleapis.com/maps/api/js?key=${encodeURIComponent(MAPS_KEY)}&loading=async&callback=onMapsReady`,
  },
  oneSignal: { appId: PUSH_APP_ID },
  plaid: { script: PLAID_SCRIPT },
  sentry: reports
    ? { host: reports.host, projectId: reports.pathname.slice(1), publicKey: reports.username }
    : { disabled: true },
}
