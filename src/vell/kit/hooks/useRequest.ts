import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { contentOf } from '@/services/contentOf'
import { automatically, isAutomatic } from '@/services/events'
import { Loading, showFailure } from '@/services/overlays'
import { currentSession } from '@/services/session'
import { useAskedAgain } from '../parts/askAgain'
import type { Phase } from '../parts/ListStatus'
import { useIsInSight } from './useFocus'

type Options<Query> = {
  /** What `load` gets. Once its content changes, what came for the older one is gone and the new is loaded. */
  query?: Query
  /** Loads only when it is told to. */
  manual?: boolean
  /** Loads each time the screen comes into sight, in place of once. */
  refreshOnWindowFocus?: boolean
  /** Lies under the loading overlay until the answer is there: for screens without grey bars of their own. */
  isLoading?: boolean
  /** Once a load has failed there is nothing, until one succeeds: for sums and states by which people act. */
  onlyNewest?: boolean
  /** A code table, by which something else is asked: what it said last counts until its new answer is there. */
  isTable?: boolean
}

/** What the code tables said last, by login and question. */
const lastAnswers = new Map<string, unknown>()

type Kept<Data> = { asks: string; answer?: { data?: Data }; phase: Phase; isOutdated?: boolean }

/**
 * What a screen or part shows of the server: loaded when it appears, kept when a later load fails. The latest call
 * wins; a failure is toasted to whoever still waits for it.
 */
export function useRequest<Data, Query = void>(
  load: ((query: Query) => Promise<Data>) & { url?: string },
  {
    query,
    manual = false,
    refreshOnWindowFocus = false,
    isLoading = false,
    onlyNewest = false,
    isTable = false,
  }: Options<Query> = {},
) {
  const asks = `${load.url ?? ''} ${contentOf(query)}`
  const table = `${currentSession()} ${asks}`
  const nothing: Kept<Data> = {
    asks,
    phase: manual ? 'idle' : 'loading',
    answer: isTable && lastAnswers.has(table) ? { data: lastAnswers.get(table) as Data } : undefined,
  }
  const [kept, setKept] = useState(nothing)
  const { answer, phase, isOutdated = false } = kept.asks === asks ? kept : nothing
  const shown = isOutdated && onlyNewest ? undefined : answer
  const latestCall = useRef(0)
  const isAsking = useRef(false)

  const ask = () => load(query as Query)
  const update = (change: Partial<Kept<Data>>) =>
    setKept((old) => ({ ...(old.asks === asks ? old : nothing), ...change }))
  // Whoever kept an older `refresh`, while a form was being sent, means the record that is in sight now.
  const newest = useRef({ ask, update })
  const hasAnswer = useRef(false)
  useLayoutEffect(() => {
    newest.current = { ask, update }
    hasAnswer.current = shown !== undefined
  })

  /** Loads again and hands result and failure to its caller. */
  const runAsync = () => {
    const call = ++latestCall.current
    const { ask, update } = newest.current
    const settle = (change: Partial<Kept<Data>>) => {
      if (call !== latestCall.current) return
      isAsking.current = change.phase === 'loading'
      update(change)
    }
    settle({ phase: 'loading' })
    const result = ask()
    result.then(
      (data) => {
        if (isTable) lastAnswers.set(table, data)
        settle({ answer: { data }, phase: 'idle', isOutdated: false })
      },
      () => settle({ phase: 'failed', isOutdated: true }),
    )
    return result
  }

  /** Loads again; yields nothing after a failure, which it shows unless nobody has asked and the old answer stays. */
  const refresh = () => {
    const isSilent = isAutomatic() && hasAnswer.current
    const result = runAsync()
    const call = latestCall.current
    return result.catch((error: unknown) => {
      if (call === latestCall.current && !isSilent) showFailure(error)
      return undefined
    })
  }

  const start = useEffectEvent(() => {
    const release = isLoading ? Loading.hold({ delay: 500 }) : undefined
    automatically(() => void refresh().finally(release))
    return () => {
      latestCall.current++
      release?.()
    }
  })
  useAskedAgain(isOutdated, () => {
    if (!isAsking.current) runAsync().catch(() => undefined)
  })
  const isInSight = useIsInSight(refreshOnWindowFocus)
  useEffect(() => {
    if (!manual && isInSight) return start()
  }, [manual, isInSight, asks])

  return {
    data: shown?.data,
    setData: (data?: Data) => update({ answer: { data } }),
    /** For `EmptyStatus`: "loading" and "failed" only while there is nothing to show, so that no reload flashes. */
    phase: shown ? 'idle' : phase,
    /** A load has failed and none has succeeded since: `data` may be no longer true. Nothing should be done by it. */
    isOutdated,
    refresh,
    runAsync,
  }
}
