import { useEffectEvent, useLayoutEffect, useRef, useState, type RefObject } from 'react'
import type { TextInput, TextInputChangeEvent, TextInputSelectionChangeEvent } from 'react-native'
import { isComposing, onComposed, placeCaret, readCaret } from '../parts/caret'
import { caretIn, withoutBlank, type Typed } from '../parts/caretRules'

type Options = {
  input: RefObject<TextInput | null>
  /** What the owner shows, in whatever form he gives it while the user types. */
  text: string
  onChangeText: (text: string) => void
  /** The digits stand in groups with blanks between them, which nobody types or deletes. */
  isGrouped?: boolean
}

/** `written` is what stands in the box until the owner's text takes its place. */
type Change = Typed & { before: string; written: string }

/**
 * For inputs whose owner writes the typed text in another form: the caret stays behind what was just typed, and a text
 * that the keyboard is still composing stays as it is until then.
 */
export function useSteadyCaret({ input, text, onChangeText, isGrouped = false }: Options) {
  const selectionEnd = useRef(text.length)
  const typing = useRef<{ caret: number; isForward: boolean }>(undefined)
  const [composed, setComposed] = useState<string>()
  const [change, setChange] = useState<Change>()

  const follow = useEffectEvent((last: Change) => {
    if (last.written !== text && composed === undefined && input.current?.isFocused())
      placeCaret(input.current, caretIn(text, last, last.before))
  })
  useLayoutEffect(() => {
    if (change) follow(change)
  }, [change])

  const endComposition = (typed: string) => {
    setComposed(undefined)
    const caret = readCaret(input.current, typed.length)
    if (caret !== null) setChange({ text: typed, caret, before: typed, written: typed })
  }

  return {
    value: composed ?? text,
    onChange({ nativeEvent }: TextInputChangeEvent) {
      const typed = nativeEvent.text
      const caret = readCaret(input.current, selectionEnd.current + typed.length - text.length)
      const isForward = (nativeEvent as { inputType?: string }).inputType === 'deleteContentForward'
      typing.current = caret === null ? undefined : { caret, isForward }
      if (!isComposing(nativeEvent)) return setComposed(undefined)
      setComposed(typed)
      if (composed === undefined) onComposed(input.current, endComposition)
    },
    onChangeText(typed: string) {
      const { caret, isForward } = typing.current ?? {}
      typing.current = undefined
      if (caret === undefined) return onChangeText(typed)
      const meant = withoutBlank({ text: typed, caret }, isGrouped ? text : '', isForward === true)
      onChangeText(meant.text)
      setChange({ ...meant, before: text, written: typed })
    },
    onSelectionChange({ nativeEvent }: TextInputSelectionChangeEvent) {
      selectionEnd.current = nativeEvent.selection.end
    },
  }
}
