import { createInputContext, useStepInput } from '../../../ui/forms/InputContext'
import type { SignUpRecord } from './SignUpRecord'

export const SignUpInput = createInputContext<SignUpRecord>()

export const useSignUpInput = () => useStepInput(SignUpInput)
