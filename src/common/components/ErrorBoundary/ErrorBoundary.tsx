import { Component, type ReactNode } from 'react'
import { crashReporter } from '@/phone/crashReporter'
import { onFatalError } from '@/phone/shell'
import { ErrorPage } from './ErrorPage'

type Props = { children: ReactNode }
type State = { hasError: boolean; error?: Error }

/** The last line of failure handling: only a restart leads out of the error page. */
export class ErrorBoundary extends Component<Props, State> {
  state: State = { hasError: false }

  static getDerivedStateFromError = (error: Error): State => ({ hasError: true, error })

  componentDidMount() {
    onFatalError((error) => this.setState({ hasError: true, error }))
  }

  componentDidCatch(error: Error) {
    crashReporter.captureException(error)
  }

  render() {
    return this.state.hasError ? <ErrorPage error={this.state.error} /> : this.props.children
  }
}
