import { Component, type ErrorInfo, type ReactNode } from 'react'
import { CaptureErrorContext } from '../contexts/contexts'
import { withContextProp } from '../contexts/withContextProp'
import type { CaptureError } from '../services/captureError'

interface Props {
  readonly children: ReactNode
  readonly fallback: ReactNode
  /** The children get another chance when it changes. */
  readonly resetKey?: string
}

/** React catches errors in class components only. */
class Boundary extends Component<Props & { captureError: CaptureError }, { hasError: boolean }> {
  override state = { hasError: false }

  static getDerivedStateFromError = () => ({ hasError: true })

  override componentDidCatch(error: Error, { componentStack }: ErrorInfo) {
    this.props.captureError(error, { componentStack })
  }

  override componentDidUpdate({ resetKey }: Props) {
    if (this.state.hasError && resetKey !== this.props.resetKey) this.setState({ hasError: false })
  }

  override render() {
    return this.state.hasError ? this.props.fallback : this.props.children
  }
}

/** Shows the fallback in place of what could not be drawn, and reports the error. */
export const ExceptionBoundary = withContextProp(CaptureErrorContext, 'captureError')(Boundary)
