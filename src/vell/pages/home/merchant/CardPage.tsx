import { useState } from 'react'
import { EmptyStatus, type Phase } from '@/kit/ListStatus'
import { RefreshControl } from '@/kit/RefreshControl'
import { ScrollArea } from '@/kit/ScrollArea'
import type { TangramCard } from '@/services/apis/types'
import { Cards } from '../cards/Cards'

type Props = {
  cards?: readonly (TangramCard | null)[] | null
  phase: Phase
  tab: string
  load: () => Promise<unknown>
}

/** A tab's cards, which a pull loads anew. All of them stay drawn, so that none forgets what was done with it. */
export function CardPage({ cards, phase, tab, load }: Props) {
  const [isPulled, setIsPulled] = useState(false)
  const pull = async () => {
    setIsPulled(true)
    await load()
    setIsPulled(false)
  }
  return (
    <ScrollArea
      style="flex-1"
      refreshControl={<RefreshControl refreshing={isPulled} onRefresh={() => void pull()} />}
    >
      {cards?.length ? (
        <Cards cards={cards} tab={tab} />
      ) : (
        <EmptyStatus
          // The page shows as loading even before the first request has started.
          phase={phase === 'idle' && cards === undefined ? 'loading' : phase}
          shape="cards"
          retry={() => void load()}
        />
      )}
    </ScrollArea>
  )
}
