import { useHistoryState } from 'wouter/use-browser-location'
import type { ErrorDetails } from '../../../contract/ValidatedError'
import { useErrorText } from '../../ui/forms/useErrorText'

/**
 * Why a confirmation ended at the receipt without moving money. It came along with the navigation, so the next receipt
 * knows nothing of it.
 */
export const useOrderErrorText = (formName: string) => {
  const textOf = useErrorText(formName)
  const error = useHistoryState<ErrorDetails | null>()
  return error?.path && textOf(error)
}
