import { useEffect, useState } from 'react'
import { type Outcome, outcomeOf } from './outcomeOf'
import { request } from './request'

/** Loads data that only this screen needs. Undefined until the call has ended. */
export function useHostAnswer<Value>(path: `/server/${string}`) {
  const [outcome, setOutcome] = useState<Outcome<Value>>()
  useEffect(() => {
    let isCurrent = true
    void outcomeOf<Value>(request.get(path)).then((answer) => {
      if (isCurrent) setOutcome(answer)
    })
    return () => {
      isCurrent = false
    }
  }, [path])
  return outcome
}
