import { Component, type ReactNode } from 'react'
import { crashReporter } from '@/phone/crashReporter'

type Props = {
  screen: ReactNode
  /** The same screen without params, shown when `screen` fails: every screen can do without them. */
  children: ReactNode
}

/** Keeps params that came from outside from taking the whole app down with the screen that cannot read them. */
export class OddParams extends Component<Props, { hasFailed: boolean }> {
  state = { hasFailed: false }

  static getDerivedStateFromError = () => ({ hasFailed: true })

  componentDidCatch(error: Error) {
    crashReporter.captureException(error)
  }

  render() {
    return this.state.hasFailed ? this.props.children : this.props.screen
  }
}
