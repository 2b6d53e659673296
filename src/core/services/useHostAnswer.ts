import { useContext, useEffect, useState } from 'react'
import { EventsContext } from '../contexts/contexts'
import { type Outcome, outcomeOf } from './outcomeOf'
import { request } from './request'

/** Loads data that only this screen needs, again after an outage. Undefined until the first call has ended. */
export function useHostAnswer<Value>(path: `/server/${string}`) {
  const events = useContext(EventsContext)
  const [outcome, setOutcome] = useState<Outcome<Value>>()
  useEffect(() => {
    let isCurrent = true
    let isUnanswered = false
    const ask = async () => {
      const answer = await outcomeOf<Value>(request.get(path))
      if (!isCurrent) return
      isUnanswered = answer.kind === 'unanswered'
      setOutcome(answer)
    }
    void ask()
    const returns = events.subscribe(({ name }) => {
      if (isUnanswered && name === 'socket.connected') void ask()
    })
    return () => {
      isCurrent = false
      returns.unsubscribe()
    }
  }, [events, path])
  return outcome
}
