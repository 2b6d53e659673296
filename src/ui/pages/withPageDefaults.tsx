import { type ComponentType, Fragment } from 'react'
import { PageMainContainer } from '../layout/PageMainContainer'
import type { AuthState } from './gate/authState'
import { useUserAuthentication } from './gate/useUserAuthentication'

interface Options {
  /** Who may see the page: signed-in users if not given, everyone with null. A locked phone shows its lock alone. */
  readonly userAuthentication?: AuthState | readonly AuthState[] | null
  /** Off for a screen that fills the page by itself. */
  readonly containerWrap?: boolean
}

const everyone: readonly AuthState[] = [true, false, 'NEEDS_PASSWORD_UPDATE']

/** Gives a page's screen what all pages share: the gate and the container. */
export const withPageDefaults =
  ({ containerWrap = true, userAuthentication = true }: Options = {}) =>
  (Screen: ComponentType) => {
    const allowed = [userAuthentication ?? everyone].flat()
    const Container = containerWrap ? PageMainContainer : Fragment
    return function Page() {
      const { blockUX } = useUserAuthentication(...allowed)
      return blockUX ? null : (
        <Container>
          <Screen />
        </Container>
      )
    }
  }
