import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/parts/ListStatus'
import type { Phase } from '@/kit/parts/ListStatus'

type Waiting = {
  /** The route's own when left out. */
  title?: string | null
  phase: Phase
  retry: () => void
}

/**
 * What a screen is while its record has not come: its bar, and grey cards or why there are none. No component, so that
 * the bar stays when the record comes: a press on it would be lost with it.
 */
export const waitingPage = ({ title, phase, retry }: Waiting) => (
  <Page>
    <Header title={title} />
    <EmptyStatus shape="cards" phase={phase} retry={retry} />
  </Page>
)
