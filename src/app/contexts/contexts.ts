import { createContext } from 'react'
import type { ClientConfig, EditionMetadata } from '../../../contract/pageConfig'
import type { User } from '../../../contract/records'
import type { AppEvents } from '../services/AppEvent'
import type { CaptureError } from '../services/captureError'

/** Filled by the providers root, which stands above every reader. */
const provided = <Value>() => createContext(undefined as Value)

export const MetadataContext = provided<EditionMetadata>()
export const ConfigContext = provided<ClientConfig>()
export const EventsContext = provided<AppEvents>()
export const CaptureErrorContext = provided<CaptureError>()
/** The current user; `id` is 0 while nobody is signed in. */
export const UserContext = provided<User>()
/** The user's languages by rank, for the mails and text messages that the host writes: "es-MX; q=1,en; q=0.99". */
export const LocalesContext = provided<string>()
