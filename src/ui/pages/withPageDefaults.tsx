import { type ComponentType, Fragment, type ReactNode, useContext, useMemo } from 'react'
import { UserContext } from '../../core/contexts/contexts'
import { signedOutUser } from '../../core/graphql/signedOutUser'
import { PageMainContainer } from '../layout/PageMainContainer'
import type { AuthState } from './gate/authState'
import { useUserAuthentication } from './gate/useUserAuthentication'

interface Options {
  /** Who may see the page: by default signed-in users, with null everyone. */
  readonly userAuthentication?: AuthState | readonly AuthState[] | null
  /** Set this to false if the screen itself fills the page. */
  readonly containerWrap?: boolean
}

const everyone: readonly AuthState[] = [true, false, 'LOCKED', 'NEEDS_PASSWORD_UPDATE']

/** Adds what all pages have in common: the gate and the container. */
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

/** If the phone is locked, public pages are shown as to a visitor. So nothing on them says whose phone it is. */
function AnyReader({ children }: { readonly children: ReactNode }) {
  const user = useContext(UserContext)
  const reader = useMemo(() => (user.auth.locked ? signedOutUser(user.address.countryCode) : user), [user])
  return <UserContext value={reader}>{children}</UserContext>
}
