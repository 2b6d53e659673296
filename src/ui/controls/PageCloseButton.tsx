import { PageExitButton } from './PageExitButton'

export const PageCloseButton = () => <PageExitButton look="close" />
