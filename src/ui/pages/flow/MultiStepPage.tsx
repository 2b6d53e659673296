import Box from '@mui/material/Box'
import { type ComponentType, type ReactNode, type RefObject, useLayoutEffect, useMemo, useRef } from 'react'
import type { Route } from '../Route'
import { useLocation } from '../router'
import { makeRouteTable } from '../routes'
import { Visit } from '../Visit'
import { FlowContext } from './FlowContext'
import { moveIn, moveOut, type Picture, pictureOf } from './motion'

export interface FlowStep {
  readonly route: Route
  readonly Step: ComponentType
}

/** The previous step. It slides out while the next one slides in. */
type LastStep = RefObject<{ readonly index: number; readonly picture: Picture } | null>

/**
 * One mounted page for all steps of a flow, so the flow's state lasts until the user leaves. `steps` must be a constant
 * of the flow's module.
 */
export function MultiStepPage({ steps }: { readonly steps: readonly FlowStep[] }) {
  const [path, navigate] = useLocation()
  const stepAt = useMemo(
    () => makeRouteTable(steps.map(({ route }, index) => [route, index] as const)),
    [steps],
  )
  const index = stepAt(path)?.entry ?? 0
  const page = useRef<HTMLDivElement>(null)
  const last: LastStep = useRef(null)

  useLayoutEffect(() => {
    if (page.current) moveIn(page.current, '0 100%')
  }, [])
  const flow = useMemo(() => {
    const leave = () => {
      const picture = page.current && pictureOf(page.current)
      navigate('/dashboard', { replace: true })
      moveOut(picture, '0 100%')
    }
    return { leave }
  }, [navigate])

  const Step = steps[index]?.Step
  return (
    <FlowContext value={flow}>
      <Box ref={page} sx={{ height: 'calc(100dvh - var(--keyboard-height, 0px))', overflow: 'clip' }}>
        <Visit key={index}>
          <MovingStep index={index} last={last}>
            {Step && <Step />}
          </MovingStep>
        </Visit>
      </Box>
    </FlowContext>
  )
}

interface MovingStepProps {
  readonly index: number
  readonly last: LastStep
  readonly children: ReactNode
}

/** The old and the new step slide side by side, forward or back. Their app bars and buttons don't move. */
function MovingStep({ children, index, last }: MovingStepProps) {
  const step = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    const content = step.current?.querySelector<HTMLElement>('[data-step-content]') ?? step.current
    if (!content) return
    if (last.current && last.current.index !== index) {
      const isForward = index > last.current.index
      moveIn(content, isForward ? '100% 0' : '-100% 0')
      moveOut(last.current.picture, isForward ? '-100% 0' : '100% 0')
    }
    return () => {
      last.current = { index, picture: pictureOf(content) }
    }
  }, [index, last])
  return (
    <Box ref={step} sx={{ height: '100%' }}>
      {children}
    </Box>
  )
}
