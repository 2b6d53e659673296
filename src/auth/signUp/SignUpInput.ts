import { useContext, useEffect } from 'react'
import { createInputContext } from '../../ui/forms/InputContext'
import type { SignUpRecord } from './SignUpRecord'

export const SignUpInput = createInputContext<SignUpRecord>()

/** The record for a step's form. Errors don't follow from step to step. */
export const useSignUpInput = () => {
  const input = useContext(SignUpInput)
  useEffect(() => input.setErrors([]), [input])
  return input
}
