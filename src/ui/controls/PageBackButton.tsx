import { PageExitButton } from './PageExitButton'

export const PageBackButton = () => <PageExitButton look="back" />
