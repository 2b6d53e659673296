import { PageBackButton } from '../../../ui/controls/PageBackButton'
import { PageBackButtonLink } from '../../../ui/controls/PageBackButtonLink'
import { PageCloseButtonLink } from '../../../ui/controls/PageCloseButtonLink'
import type { PageDefinition } from '../../../ui/pages/PageDefinition'
import { pageUserLoginAndSecurityRoute } from '../security/securityPages'

export const pageUserPinCreateRoute = '/user/pin/create'
export const pageUserPinCreateConfirmRoute = '/user/pin/create/confirm'
export const pageUserPinEditRoute = '/user/pin/edit'
export const pageUserPinEditConfirmRoute = '/user/pin/edit/confirm'

const importCreate = () => import('./PinFlowPage').then(({ PinCreatePage }) => ({ default: PinCreatePage }))
const importEdit = () => import('./PinFlowPage').then(({ PinEditPage }) => ({ default: PinEditPage }))

/** A PIN is typed twice, so each flow has two pages. */
export const pinPages: readonly PageDefinition[] = [
  {
    route: pageUserPinCreateRoute,
    title: 'global.Create_Pin_Begin_Title',
    importMain: importCreate,
    AppBarIconElementLeft: () => <PageCloseButtonLink to={pageUserLoginAndSecurityRoute} />,
  },
  {
    route: pageUserPinCreateConfirmRoute,
    title: 'global.Create_Pin_Confirm_Title',
    importMain: importCreate,
    AppBarIconElementLeft: () => <PageBackButtonLink to={pageUserPinCreateRoute} />,
  },
  {
    route: pageUserPinEditRoute,
    title: 'global.Edit_Pin_Begin_Title',
    importMain: importEdit,
    AppBarIconElementLeft: PageBackButton,
  },
  {
    route: pageUserPinEditConfirmRoute,
    title: 'global.Edit_Pin_Confirm_Title',
    importMain: importEdit,
    AppBarIconElementLeft: () => <PageBackButtonLink to={pageUserPinEditRoute} />,
  },
]
