import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { View } from 'react-native'
import { sleep } from '@/services/sleep'
import type { InputProps } from '../InputText'
import { readText } from '../shared/read'
import { noteUncovered } from '../touch/strayPress'

export type Suggestion = Record<string, unknown>

export type SuggestingInputProps = Omit<InputProps, 'value'> & {
  value?: string | null
  /** Loads the suggestions for a text. */
  request: (text: string) => Promise<readonly Suggestion[] | null | undefined>
  /** The entry of a record that is shown and taken as the value. */
  titleKey?: string
  /** From how many characters on; 0 only for an empty text, a negative number always. */
  triggerLength?: number
  /** So many ms the user may go on typing before the suggestions show. */
  pause?: number
  /** The entry that names a record by itself: whoever writes the whole name of a single one has chosen it. */
  nameKey?: string
}

const none: readonly Suggestion[] = []

/**
 * Suggestions for the text that is being written; stale replies, for an older text, are dropped. For an empty text they
 * load `focusDelay` ms after the focus came.
 */
export function useSuggestions(
  {
    request,
    titleKey = 'name',
    triggerLength = 2,
    pause,
    nameKey,
    value,
    onChange,
    onFocus,
    onBlur,
    onDone,
    ...props
  }: SuggestingInputProps,
  focusDelay: number,
) {
  const text = value ?? ''
  const [records, setRecords] = useState(none)
  const [isFocused, setIsFocused] = useState(false)
  const list = useRef<View>(null)
  const latestCall = useRef(0)
  /** The newest that have come, also too late to be shown. */
  const offered = useRef({ call: 0, records: none })
  /** False once a record was chosen: what its form then makes of the text is nobody's typing. */
  const isTyped = useRef(false)

  const close = () => {
    latestCall.current++
    setRecords(none)
  }
  const load = async () => {
    const call = ++latestCall.current
    // Suggestions are a help only: without them the user goes on writing.
    const found = (await request(text).catch(() => none)) ?? none
    if (call > offered.current.call) offered.current = { call, records: found }
    // What is open already follows at once: a press must not meet what no longer fits.
    if (pause && !records.length) await sleep(pause)
    if (call !== latestCall.current) return
    setRecords(found)
  }

  const follow = useEffectEvent(() => {
    const isWanted = triggerLength > 0 ? text.length >= triggerLength : triggerLength < 0 || !text
    if (isFocused && isWanted && isTyped.current) void load()
    else close()
  })
  useEffect(() => follow(), [text, triggerLength])

  const suggestForEmpty = useEffectEvent(() => {
    if (!text) void load()
  })
  useEffect(() => {
    if (!isFocused || triggerLength > 0) return
    const timer = setTimeout(() => suggestForEmpty(), focusDelay)
    return () => clearTimeout(timer)
  }, [isFocused, triggerLength, focusDelay])

  const dropReplies = useEffectEvent(() => void latestCall.current++)
  useEffect(() => () => dropReplies(), [])

  const titleOf = (record: Suggestion) => readText(record, titleKey)
  const take = (record: Suggestion) => {
    isTyped.current = false
    close()
    onChange?.({ value: titleOf(record), data: record })
  }
  const choose = (record: Suggestion) => {
    noteUncovered(list.current) // a second tap would meet it
    take(record)
  }
  const inputProps: InputProps = {
    ...props,
    value: text,
    onChange: (change) => {
      isTyped.current = true
      onChange?.(change)
    },
    onFocus: (event) => {
      setIsFocused(true)
      onFocus?.(event)
    },
    onBlur: (event) => {
      setIsFocused(false)
      onBlur?.(event)
    },
    onDone: () => {
      const named =
        nameKey && text
          ? offered.current.records.filter((record) => readText(record, nameKey) === text)
          : none
      if (isTyped.current && named.length === 1) take(named[0]!)
      onDone?.()
    },
  }
  return { text, list, records, titleOf, choose, close, inputProps }
}
