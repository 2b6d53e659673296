import { useEffect, useState } from 'react'
import { type Outcome, outcomeOf } from './outcomeOf'
import { request } from './request'

/** Asks the host once for something that only this screen shows. Undefined until that has ended. */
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
