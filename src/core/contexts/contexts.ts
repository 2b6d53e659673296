import type { ClientConfig, EditionMetadata } from '../../../contract/pageConfig'
import type { User } from '../../../contract/records'
import type { AppEvents } from '../services/AppEvent'
import type { CaptureError } from '../services/captureError'
import { providedContext } from './providedContext'

// Filled by the providers root.
export const MetadataContext = providedContext<EditionMetadata>()
export const ConfigContext = providedContext<ClientConfig>()
export const EventsContext = providedContext<AppEvents>()
export const CaptureErrorContext = providedContext<CaptureError>()
/** The current user; `id` is 0 while nobody is signed in. */
export const UserContext = providedContext<User>()
/** The user's languages by rank, for the mails and text messages that the host writes: "es-MX; q=1,en; q=0.99". */
export const LocalesContext = providedContext<string>()
