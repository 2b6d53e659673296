import { Component, type ContextType, type ErrorInfo, type ReactNode } from 'react'
import { CaptureErrorContext } from '../../core/contexts/contexts'

interface Props {
  readonly children: ReactNode
  readonly fallback: ReactNode
  /** When this changes, the children are drawn again. */
  readonly resetKey?: string
}

/**
 * Shows the fallback if the children can't be drawn, and reports the error. React catches errors only in class
 * components.
 */
export class ExceptionBoundary extends Component<Props, { hasError: boolean }> {
  static override contextType = CaptureErrorContext
  declare context: ContextType<typeof CaptureErrorContext>
  override state = { hasError: false }

  static getDerivedStateFromError = () => ({ hasError: true })

  override componentDidCatch(error: Error, { componentStack }: ErrorInfo) {
    this.context(error, { componentStack })
  }

  override componentDidUpdate({ resetKey }: Props) {
    if (this.state.hasError && resetKey !== this.props.resetKey) this.setState({ hasError: false })
  }

  override render() {
    return this.state.hasError ? this.props.fallback : this.props.children
  }
}
