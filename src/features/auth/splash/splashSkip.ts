import { persistentStorage } from '../../../core/services/persistentStorage'

/** Whether the user has chosen a way in before. From then on, the client starts on the sign-in page. */
export const hasSkippedSplash = async () => {
  const value = await persistentStorage.get('splash.skip')
  return Boolean(value) && value !== 'false'
}

export const skipSplash = () => persistentStorage.set('splash.skip', true)
