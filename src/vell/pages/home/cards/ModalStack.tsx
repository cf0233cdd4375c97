import { Fragment, useState } from 'react'
import type { ReactElement } from 'react'
import { ViewDelayed } from '@/components/business/session/ViewDelayed'
import { plant } from './plant'

/** What a dialog of the stack is given: it has nothing to show, and hands over to the next one. */
export type StackProps = { showNext: () => void }

const WAIT = 2000

/** Dialogs of which at most one shows: the first that has something to say. */
export function ModalStack({ dialogs }: { dialogs: ((stack: StackProps) => ReactElement)[] }) {
  const [current, setCurrent] = useState(0)
  const showNext = () => {
    plant('modal_stack_show_next', undefined, { index: current })
    // A dialog that hands over twice takes no other one's turn.
    setCurrent((now) => (now === current ? now + 1 : now))
  }
  const dialog = dialogs[current]
  return (
    <ViewDelayed waitBeforeShow={WAIT}>
      {dialog ? <Fragment key={current}>{dialog({ showNext })}</Fragment> : null}
    </ViewDelayed>
  )
}
