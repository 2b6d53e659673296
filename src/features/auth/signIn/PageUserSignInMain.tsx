import { lazy, Suspense, useContext, useEffect, useState } from 'react'
import { MetadataContext } from '../../../core/contexts/contexts'
import { importWithRetry } from '../../../core/services/importWithRetry'
import { isWeb, shell } from '../../../core/services/shell'
import { Redirect } from '../../../ui/pages/router'
import { withPageDefaults } from '../../../ui/pages/withPageDefaults'
import { useClearSignUpStore } from '../signUp/signUpStore'
import { hasSkippedSplash } from '../splash/splashSkip'
import { type PresumedHandle, readPresumedHandle } from './presumedHandle'
import { SignInForm } from './SignInForm'
import { SignInHelp } from './SignInHelp'

const BiometricSignIn = shell && lazy(() => importWithRetry(() => import('../biometrics/BiometricSignIn')))

function PageUserSignInMain() {
  useClearSignUpStore()
  const { accountsOpenedBy } = useContext(MetadataContext)
  const [visitor, setVisitor] = useState<{ isNew: boolean; presumedHandle: PresumedHandle } | null>(null)
  useEffect(() => {
    void Promise.all([hasSkippedSplash(), readPresumedHandle()]).then(([hasSkipped, presumedHandle]) =>
      setVisitor({ isNew: !hasSkipped, presumedHandle }),
    )
  }, [])
  if (!visitor) return null
  // Most users who come for the first time still have to take over their account.
  if (isWeb && accountsOpenedBy === 'lawFirm' && visitor.isNew) {
    return <Redirect to="/onboarding/user" replace />
  }
  return (
    <>
      <SignInForm presumedHandle={visitor.presumedHandle} />
      <SignInHelp />
      <Suspense>{BiometricSignIn && <BiometricSignIn />}</Suspense>
    </>
  )
}

export default withPageDefaults({ userAuthentication: false })(PageUserSignInMain)
