import { useContext, useEffect, useState } from 'react'
import { type Outcome, outcomeOf } from '../services/outcomeOf'
import { request } from '../services/request'
import { ConfigContext } from './contexts'

/** Asks the host once for something that only this screen shows. Undefined until that has ended. */
export function useHostAnswer<Value>(path: `/server/${string}`) {
  const { url } = useContext(ConfigContext).location
  const [outcome, setOutcome] = useState<Outcome<Value>>()
  useEffect(() => {
    let isCurrent = true
    void outcomeOf<Value>(request.get(url + path).withCredentials()).then((answer) => {
      if (isCurrent) setOutcome(answer)
    })
    return () => {
      isCurrent = false
    }
  }, [path, url])
  return outcome
}
