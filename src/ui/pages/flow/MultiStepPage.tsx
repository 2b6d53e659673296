import Box from '@mui/material/Box'
import { keyframes } from '@mui/material/styles'
import { type ComponentType, useMemo, useState } from 'react'
import type { Route } from '../Route'
import { useLocation } from '../router'
import { makeRouteTable } from '../routes'
import { FlowContext } from './FlowContext'

export interface FlowStep {
  readonly route: Route
  readonly Step: ComponentType
}

const duration = 375
const slideFrom = (x: string, y: string) => keyframes`from { transform: translate(${x}, ${y}); }`
const slideDown = keyframes`to { transform: translateY(100%); }`
const entrances = { up: slideFrom('0', '100%'), next: slideFrom('100%', '0'), back: slideFrom('-100%', '0') }

const timing = `${duration}ms cubic-bezier(0.4, 0, 0.2, 1)`

/** The way from one step to another decides from which side the next one comes. */
const entranceOf = (from: number, to: number): keyof typeof entrances => (to > from ? 'next' : 'back')

/**
 * One mounted page for all steps of a flow: what the flow knows lives as long as the user stays in it.
 * `steps` is a constant of the flow's module.
 */
export function MultiStepPage({ steps }: { readonly steps: readonly FlowStep[] }) {
  const [path, navigate] = useLocation()
  const stepAt = useMemo(
    () => makeRouteTable(steps.map(({ route }, index) => [route, index] as const)),
    [steps],
  )
  const index = stepAt(path)?.entry ?? 0
  const [shown, setShown] = useState<{ index: number; entrance: keyof typeof entrances }>({
    index,
    entrance: 'up',
  })
  if (shown.index !== index) setShown({ index, entrance: entranceOf(shown.index, index) })

  const [isLeaving, setLeaving] = useState(false)
  const flow = useMemo(() => {
    const leave = () => {
      setLeaving(true)
      const isCalm = matchMedia('(prefers-reduced-motion: reduce)').matches
      setTimeout(() => navigate('/dashboard', { replace: true }), isCalm ? 0 : duration)
    }
    return { leave }
  }, [navigate])

  const Step = steps[index]?.Step
  return (
    <FlowContext value={flow}>
      <Box sx={{ height: 'calc(100dvh - var(--keyboard-height, 0px))', overflow: 'hidden' }}>
        <Box
          key={index}
          sx={{
            height: '100%',
            '@media (prefers-reduced-motion: no-preference)': {
              animation: isLeaving
                ? `${slideDown} ${timing} forwards`
                : `${entrances[shown.entrance]} ${timing}`,
            },
          }}
        >
          {Step && <Step />}
        </Box>
      </Box>
    </FlowContext>
  )
}
