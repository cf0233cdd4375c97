import { Component, type ReactNode } from 'react'
import { crashReporter } from '@/phone/crashReporter'

type Props = { record: object; children: ReactNode }
type State = { failed?: object }

/** Leaves out a card whose record it cannot draw; its neighbours stay, and a newer record is tried again. */
export class CardGuard extends Component<Props, State> {
  state: State = {}

  componentDidCatch(error: Error) {
    crashReporter.captureException(error)
  }

  static getDerivedStateFromError = (): State => ({ failed: {} })

  componentDidUpdate({ record }: Props) {
    if (this.state.failed && record !== this.props.record) this.setState({ failed: undefined })
  }

  render() {
    return this.state.failed ? null : this.props.children
  }
}
