import type { AppSettings } from '../../../contract/pageConfig'
import { appSettingsKeys } from '../../../editions/brandSettings'
import { editions } from '../../../editions/editions'

/** A key that nobody filled in shows its own name. */
const defaultAppSettings: AppSettings = Object.fromEntries(appSettingsKeys.map((key) => [key, key]))

/**
 * The brand texts of any edition, for what speaks of another one than the running. It brings those of all
 * editions along: for the running edition read `appSettings` of `MetadataContext`.
 */
export const getAppSettings = (appId: number): AppSettings => ({
  ...defaultAppSettings,
  ...editions.find(({ metadata }) => metadata.appId === appId)?.metadata.appSettings,
})
