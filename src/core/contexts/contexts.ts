import type { ClientConfig, EditionMetadata } from '../../../contract/pageConfig'
import type { User } from '../../../contract/records'
import type { AppEvents } from '../services/AppEvent'
import type { CaptureError } from '../services/captureError'
import { providedContext } from './providedContext'

// `ProvidersRoot` provides these.
export const MetadataContext = providedContext<EditionMetadata>()
export const ConfigContext = providedContext<ClientConfig>()
export const EventsContext = providedContext<AppEvents>()
export const CaptureErrorContext = providedContext<CaptureError>()
/** The current user. `id` is 0 if nobody is signed in. */
export const UserContext = providedContext<User>()
/**
 * The user's languages in order of preference, such as "es-MX; q=1,en; q=0.99". The host writes mails and text messages
 * in them.
 */
export const LocalesContext = providedContext<string>()
