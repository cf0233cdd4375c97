import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { InputProps } from '../InputText'
import { readText } from './read'
import { noteSurprise } from './strayPress'

export type Suggestion = Record<string, unknown>

export type SuggestingInputProps = Omit<InputProps, 'value'> & {
  value?: string | null
  /** Loads the suggestions for a text. */
  request: (text: string) => Promise<readonly Suggestion[] | null | undefined>
  /** The entry of a record that is shown and taken as the value. */
  titleKey?: string
  /** From how many characters on; 0 only for an empty text, a negative number always. */
  triggerLength?: number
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
    value,
    onChange,
    onFocus,
    onBlur,
    ...props
  }: SuggestingInputProps,
  focusDelay: number,
) {
  const text = value ?? ''
  const [records, setRecords] = useState(none)
  const [isFocused, setIsFocused] = useState(false)
  const latestCall = useRef(0)
  /** The text is what was chosen, or what its form has made of that: nobody has typed since. */
  const isChosen = useRef(false)

  const close = () => {
    latestCall.current++
    setRecords(none)
  }
  const load = async () => {
    const call = ++latestCall.current
    // Suggestions are a help only: without them the user goes on writing.
    const found = (await request(text).catch(() => none)) ?? none
    if (call !== latestCall.current) return
    // They come where the next field was: a thumb on its way there would choose one unseen.
    if (found.length && !records.length) noteSurprise()
    setRecords(found)
  }

  const follow = useEffectEvent(() => {
    const isWanted = triggerLength > 0 ? text.length >= triggerLength : triggerLength < 0 || !text
    if (isFocused && isWanted && !isChosen.current) void load()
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
  const choose = (record: Suggestion) => {
    isChosen.current = true
    close()
    onChange?.({ value: titleOf(record), data: record })
  }
  const inputProps: InputProps = {
    ...props,
    value: text,
    onChange: (change) => {
      isChosen.current = false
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
  }
  return { text, records, titleOf, choose, close, inputProps }
}
