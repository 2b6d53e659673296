/*
 * Draws nothing until the presumed handle has been read, because the form starts from it.
 */
import { useEffect, useState } from 'react'
import { withPageDefaults } from '../../ui/pages/withPageDefaults'
import { type PresumedHandle, readPresumedHandle } from './presumedHandle'
import { SignInForm } from './SignInForm'

function PageUserSignInMain() {
  const [presumedHandle, setPresumedHandle] = useState<PresumedHandle | null>(null)
  // The void keeps the promise from React, which expects an effect to return a cleanup or nothing.
  useEffect(() => void readPresumedHandle().then(setPresumedHandle), [])
  return presumedHandle && <SignInForm presumedHandle={presumedHandle} />
}

export default withPageDefaults({ userAuthentication: false })(PageUserSignInMain)
