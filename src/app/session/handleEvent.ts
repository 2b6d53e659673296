import { pinTries } from '../../../contract/inputLimits'
import type { User } from '../../../contract/records'
import { applyMoneyAnswer, applyUpdate } from '../../core/graphql/cacheUpdates'
import { type AppEvent, isMoneyResult, type UserPatch } from '../../core/services/AppEvent'
import { currentSession } from '../../core/services/currentSession'
import { persistentStorage } from '../../core/services/persistentStorage'
import { shell } from '../../core/services/shell'
import { blockBiometric, unblockBiometric } from '../../features/auth/biometrics/biometricBlock'
import { checkAuthentication } from '../../features/auth/biometrics/credentials'
import { rememberHandle, rememberProfiles } from '../../features/auth/signIn/presumedHandle'
import type { Path } from '../../ui/pages/Path'
import type { AppController } from '../startup/AppController'
import { AccountNotApproved, fetchAccount, reloadUser, selectAccount } from './accountOperations'
import type { Session } from './useSession'

export interface Root {
  readonly controller: AppController
  readonly navigate: (path: Path) => void
  readonly session: Session
  readonly user: User
}

const forgetBiometricSignIn = () => {
  void persistentStorage.remove('biometric.active.user')
  void persistentStorage.remove('biometric.dirty')
}

/**
 * Applies an event to the data that screens share, and then calls its `onUpdate`. This happens exactly once, even after
 * an error, because a screen is waiting for it. After an error `onUpdate` gets the error.
 */
export async function handleEvent(event: AppEvent, root: Root) {
  let { onUpdate: proceed } = event as { onUpdate?: ((result?: unknown) => void) | undefined }
  const onUpdate = (result?: unknown) => {
    const once = proceed
    proceed = undefined
    once?.(result)
  }
  const { captureError, graphqlClient } = root.controller
  try {
    await applyEvent({ ...event, onUpdate } as AppEvent, root)
  } catch (error) {
    captureError(error)
    // The money has moved anyway, so the new state is loaded from the host.
    if (isMoneyResult(event)) {
      await reloadUser(graphqlClient, root.user, root.session.base.accountID).catch(captureError)
    }
    onUpdate(error)
  }
}

async function applyEvent(event: AppEvent, { controller, navigate, session, user }: Root) {
  const { captureError, events$: events, graphqlClient: client } = controller
  const { userID } = session.base
  const update = (patch: UserPatch) => applyUpdate(client.cache, 'DefaultSubscription', patch, userID)

  switch (event.name) {
    case 'user.sign-in.success':
    case 'user.sign-up.success':
    case 'user.reset-password.success': {
      const { handle, user: signedIn } = event.data
      void rememberHandle(signedIn.profiles, handle)
      unblockBiometric()
      // Biometric sign-in belongs to the user who turned it on. If that user signs in with the password, it can be used
      // again.
      const biometricUser = Number(await persistentStorage.get('biometric.active.user', true))
      const isSameUser = event.name === 'user.sign-in.success' && biometricUser === signedIn.id
      if (isSameUser) void persistentStorage.remove('biometric.dirty')
      else if (event.name !== 'user.reset-password.success') forgetBiometricSignIn()
      await session.signIn(event.data)
      event.onUpdate?.()
      return
    }

    case 'user.sign-out.request':
      // Otherwise the phone would recognise the user's face and sign the user in again.
      blockBiometric()
      await session.signOut(event)
      return

    case 'user.session.refused': {
      if (userID === 0) return
      const { changes } = currentSession
      const outcome = await checkAuthentication(client)
      const isOver =
        outcome.kind === 'refused' || (outcome.kind === 'done' && outcome.value.user?.id !== userID)
      if (isOver && changes === currentSession.changes) {
        events.next({ name: 'user.sign-out.request', reason: 'over' })
      }
      return
    }

    case 'user.auth.lock.pass':
      if (user.auth.locked) {
        update({ auth: { locked: false, ...(event.hasPin && { attemptsRemaining: pinTries }) } })
      } else if (event.data?.user) await session.signIn(event.data)
      return

    case 'cache.fetch.account':
      await fetchAccount(client, user, event.data).then(
        async () => {
          if (event.isWanted()) {
            selectAccount(client, userID, event.data)
            await session.switchAccount(event.data)
          }
          event.onUpdate?.(null)
        },
        (error) => {
          if (error instanceof AccountNotApproved) navigate('/wallet/debit/request')
          event.onUpdate?.(error)
        },
      )
      return

    // There are no live events for what happened before the connection, or while it was lost.
    case 'socket.connected':
    case 'cache.fetch.user':
      // Not for a user who is being signed out.
      if (userID !== 0 && userID === currentSession.userID) {
        await reloadUser(client, user, session.base.accountID)
      }
      break

    case 'user.account.select': {
      const { accountID } = event.data
      if (!user.accounts.some((account) => account.accountID === accountID)) break
      selectAccount(client, userID, accountID)
      await session.switchAccount(accountID)
      break
    }

    case 'user.biometric.dirty.update':
      if (!shell) break
      if (event.data.isDirty) void persistentStorage.set('biometric.dirty', true)
      else void persistentStorage.remove('biometric.dirty')
      break

    case 'user.security.toggle.biometric':
      update({ auth: { biometric: { active: event.data.shouldToggleOn } } })
      if (event.data.shouldToggleOn) {
        void persistentStorage.set('biometric.active.user', userID)
        void persistentStorage.remove('biometric.dirty')
      }
      break

    case 'user.update':
      rememberProfiles(event.data.profiles)
      update(event.data)
      break
    case 'user.pin.create.success':
      update({ auth: { pin: { created: true } } })
      break
    case 'user.pin.manage.success':
      update({ auth: { pin: { status: event.data.pinState } } })
      break
    case 'user.pin.lock.activate':
      update({ auth: { locked: true } })
      break
    case 'user.password.change.success':
      update({ needsPasswordUpdate: false })
      break

    case 'wallet.banks.add.success':
    case 'wallet.banks.verify.success':
      applyUpdate(client.cache, 'BankCreated', [event.data], userID)
      break
    case 'wallet.banks.remove.success':
      applyUpdate(client.cache, 'BankRemoved', [event.data], userID)
      break
    case 'wallet.paycards.activate.success':
      applyUpdate(client.cache, 'PayCardActivated', { payCards: [event.data] }, userID)
      break
    case 'wallet.paycards.remove.success':
      applyUpdate(client.cache, 'PayCardRemoved', { payCards: [event.data] }, userID)
      break
    case 'wallet.subaccounts.add.success':
    case 'wallet.subaccounts.update.success': {
      const account = 'account' in event.data ? event.data.account : event.data
      applyUpdate(client.cache, 'AccountCreated', [account], userID)
      break
    }
    case 'wallet.transaction.update':
      applyUpdate(client.cache, 'TransactionStateUpdated', event.data, userID)
      break

    default:
      if (isMoneyResult(event)) {
        const { mustAsk } = applyMoneyAnswer(client.cache, event.data, userID, event.updatesBefore)
        // The screen doesn't wait for this.
        if (mustAsk) reloadUser(client, user, session.base.accountID).catch(captureError)
      }
  }
  event.onUpdate?.()
}
