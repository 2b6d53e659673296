import { createInputContext, useStepInput } from '../../../ui/forms/InputContext'

/** The values that the steps share. */
export interface Onboarding {
  readonly name1: string
  readonly name2: string
  readonly name3: string
  /** As "1990-03-31". */
  readonly dateOfBirth: string
  readonly handle: string
  /** The temporary password. */
  readonly password: string
  readonly newPassword: string
  readonly confirmPassword: string
  /** From the host's last answer. Each answer has a new token. */
  readonly token: string
  readonly userId: number
  readonly ssnPassed: boolean
}

export const newOnboarding: Onboarding = {
  name1: '',
  name2: '',
  name3: '',
  dateOfBirth: '',
  handle: '',
  password: '',
  newPassword: '',
  confirmPassword: '',
  token: '',
  userId: 0,
  ssnPassed: false,
}

export const OnboardingInput = createInputContext<Onboarding>()

export const useOnboardingInput = () => useStepInput(OnboardingInput)
