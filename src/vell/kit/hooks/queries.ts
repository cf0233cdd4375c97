import { notifyManager, QueryCache, QueryClient } from '@tanstack/react-query'
import { contentOf } from '@/services/contentOf'
import { eventEmitter } from '@/services/events'
import { showFailure } from '@/services/overlays'
import { changesSoFar } from '@/services/request/endpoint'
import { currentSession } from '@/services/session'

// An answer is drawn at once, not a timer later.
notifyManager.setScheduler((draw) => draw())

declare module '@tanstack/react-query' {
  interface Register {
    queryMeta: {
      /** Whether the user is on the screen. */
      isStillFocused?: () => boolean
      /** Whether a failure is toasted. */
      isTold?: { readonly current: boolean }
      /** The screen whose buttons act on the answer, and whether the user has changed something since it was asked for. */
      screen?: object
      isBeforeChange?: (answer: unknown) => boolean
    }
  }
}

const queryCache = new QueryCache({
  onError(error, { observers, state }) {
    const isTold = observers.some(({ options: { meta } }) => meta?.isStillFocused?.() && meta.isTold?.current)
    // A reload mostly follows something that the user did: its failure waits until he has read the toast about that.
    if (isTold) showFailure(error, { waits: state.data !== undefined })
  },
})

/**
 * The cache of the server's answers. It holds them for as long as somebody shows them: each opening asks anew. Records
 * stay as they came: they may hold functions, and callers may change them.
 */
export const queries = new QueryClient({
  queryCache,
  defaultOptions: {
    queries: {
      gcTime: 0,
      retry: false,
      networkMode: 'always',
      structuralSharing: false,
      refetchOnWindowFocus: false,
    },
  },
})

// Code tables stay cached after their screens have closed: the next user must not see them.
eventEmitter.addListener('session:next', () =>
  queries.removeQueries({ predicate: ({ gcTime }) => gcTime === Infinity }),
)

export type Load<Data, Query> = ((query: Query) => Promise<Data>) & { url?: string }

/**
 * Single flight for reading: whoever asks an endpoint the same while it has not answered yet waits for that answer,
 * unless something was written since, which would make it stale.
 */
export async function askOnce<Data, Query>(load: Load<Data, Query>, query: Query): Promise<Data> {
  if (!load.url) return load(query)
  const { data } = await queries.fetchQuery({
    queryKey: [load.url, contentOf(query), currentSession(), changesSoFar()],
    queryFn: async () => ({ data: await load(query) }),
  })
  return data
}
