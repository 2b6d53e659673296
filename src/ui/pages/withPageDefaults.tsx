import { type ComponentType, Fragment, type ReactNode, useContext, useMemo } from 'react'
import { UserContext } from '../../core/contexts/contexts'
import { signedOutUser } from '../../core/graphql/signedOutUser'
import { PageMainContainer } from '../layout/PageMainContainer'
import type { AuthState } from './gate/authState'
import { useUserAuthentication } from './gate/useUserAuthentication'

interface Options {
  /** Who may see the page: signed-in users if not given, everyone with null. */
  readonly userAuthentication?: AuthState | readonly AuthState[] | null
  /** Off for a screen that fills the page by itself. */
  readonly containerWrap?: boolean
}

const everyone: readonly AuthState[] = [true, false, 'LOCKED', 'NEEDS_PASSWORD_UPDATE']

/** Gives a page's screen what all pages share: the gate and the container. */
export const withPageDefaults =
  ({ containerWrap = true, userAuthentication = true }: Options = {}) =>
  (Screen: ComponentType) => {
    const allowed = [userAuthentication ?? everyone].flat()
    const Container = containerWrap ? PageMainContainer : Fragment
    const Reader = userAuthentication === null ? AnyReader : Fragment
    return function Page() {
      const { blockUX } = useUserAuthentication(...allowed)
      return blockUX ? null : (
        <Reader>
          <Container>
            <Screen />
          </Container>
        </Reader>
      )
    }
  }

/** Whoever holds a locked phone may read what is for everyone, as a visitor: nothing there tells whose phone it is. */
function AnyReader({ children }: { readonly children: ReactNode }) {
  const user = useContext(UserContext)
  const reader = useMemo(() => (user.auth.locked ? signedOutUser(user.address.countryCode) : user), [user])
  return <UserContext value={reader}>{children}</UserContext>
}
