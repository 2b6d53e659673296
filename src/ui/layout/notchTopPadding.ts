import { isAndroid, isIos } from '../../core/services/shell'

/** How far the content must stay below the top edge of the screen. */
export const notchTopPadding = isIos ? 'env(safe-area-inset-top, 24px)' : isAndroid ? '20px' : '0px'
