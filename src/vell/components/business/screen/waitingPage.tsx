import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import type { Phase } from '@/kit/ListStatus'

type Waiting = {
  /** The route's own when left out. */
  title?: string | null
  phase: Phase
  retry: () => void
}

/**
 * A screen whose record is still loading: its bar, and grey cards or the reason for a failure. A function, not a
 * component: React then keeps the bar when the record comes, and a press on it is not lost.
 */
export const waitingPage = ({ title, phase, retry }: Waiting) => (
  <Page>
    <Header title={title} />
    <EmptyStatus shape="cards" phase={phase} retry={retry} />
  </Page>
)
