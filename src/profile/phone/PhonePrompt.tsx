import { lazy, Suspense, useContext, useEffect, useEffectEvent, useState } from 'react'
import { awaitsApproval } from '../../accounts/isUserVerified'
import { EventsContext, MetadataContext, UserContext } from '../../app/contexts/contexts'
import { loadPatiently } from '../../app/services/loadPatiently'
import { persistentStorage } from '../../app/services/persistentStorage'

const UserSMSVerificationDialog = lazy(() => loadPatiently(() => import('./UserSMSVerificationDialog')))

/** Asks whoever the gate leads to a dashboard to prove their number: once for each sign-in. */
export function PhonePrompt() {
  const events = useContext(EventsContext)
  const { id } = useContext(UserContext)
  const [isLedHome, setLedHome] = useState(false)
  useEffect(() => {
    const subscription = events.subscribe((event) => {
      if (event.name === 'user.sign-out.request') setLedHome(false)
      if (event.name === 'user.show-sms-modal' && event.data.includes('dashboard')) setLedHome(true)
    })
    return () => subscription.unsubscribe()
  }, [events])
  return isLedHome && id !== 0 && <Offer key={id} />
}

function Offer() {
  const edition = useContext(MetadataContext)
  const user = useContext(UserContext)
  const { auth, id, ofacLocked, profiles } = user
  const { preverified, value, verified } = profiles.local.phone
  const isUnproved = value !== '' && !verified && !preverified
  // Whoever waits for an approval is asked for documents first.
  const isDue = isUnproved && !ofacLocked && !awaitsApproval(user, edition)
  const [isOpen, setOpen] = useState(false)
  const decide = useEffectEvent((answer: unknown) => setOpen(answer === null && isDue))
  useEffect(() => void persistentStorage.get(`sms.verify.ask.${id}`).then(decide), [id])

  // Proved in another window.
  if (isOpen && !isDue) setOpen(false)
  return (
    <Suspense>
      {isOpen && <UserSMSVerificationDialog open={!auth.locked} onClose={() => setOpen(false)} />}
    </Suspense>
  )
}
