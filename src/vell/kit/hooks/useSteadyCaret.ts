import { useEffectEvent, useLayoutEffect, useRef, useState, type RefObject } from 'react'
import type { TextInput, TextInputChangeEvent, TextInputSelectionChangeEvent } from 'react-native'
import { composedIn, onComposed, placeCaret, readCaret } from '../parts/caret'
import { caretIn, isWordOrCode, withoutBlank, type Typed } from '../parts/caretRules'

type Options = {
  input: RefObject<TextInput | null>
  /** The owner's text: what was typed, maybe in another form. */
  text: string
  onChangeText: (text: string) => void
  /** The digits stand in groups with blanks between them, which nobody types or deletes. */
  isGrouped?: boolean
}

/** `written` is the text in the box; `isOpen` is true until the owner has answered it with a text of his own. */
type Change = Typed & { before: string; written: string; isOpen: boolean }

/** `written` is the text in the box; `isTold` is true while the owner knows it and has not answered yet. */
type Composition = { written: string; before: string; isTold: boolean }

/**
 * For inputs whose owner writes the typed text in another form, or draws it late, as dialogs do: the caret stays behind
 * what was just typed. Chinese that is still being composed is no text yet: the owner hears of the finished one.
 */
export function useSteadyCaret({ input, text, onChangeText, isGrouped = false }: Options) {
  const selectionEnd = useRef(text.length)
  const typing = useRef<{ caret: number | null; isForward: boolean; isUnfinished: boolean }>(undefined)
  const [composed, setComposed] = useState<Composition>()
  const [change, setChange] = useState<Change>()
  if (change?.isOpen && text !== change.before) setChange({ ...change, isOpen: false })
  // A new text that is no answer to typing, such as a chosen suggestion, replaces what is being composed.
  if (composed && text !== composed.before)
    setComposed(composed.isTold ? { ...composed, before: text, isTold: false } : undefined)

  const settle = useEffectEvent((last: Change) => {
    // An owner whose text is still the same after this drawing has refused what was typed.
    if (last.isOpen)
      queueMicrotask(() => setChange((newest) => (newest === last ? { ...last, isOpen: false } : newest)))
    else if (last.written !== text && composed === undefined && input.current?.isFocused())
      placeCaret(input.current, caretIn(text, last, last.before))
  })
  useLayoutEffect(() => {
    if (change) settle(change)
  }, [change])

  const tell = (typed: string, caret: number | null, isForward = false) => {
    if (caret === null) return onChangeText(typed)
    const meant = withoutBlank({ text: typed, caret }, isGrouped ? text : '', isForward)
    onChangeText(meant.text)
    setChange({ ...meant, before: text, written: typed, isOpen: true })
  }
  const endComposition = useEffectEvent((typed: string) => {
    setComposed(undefined)
    if (typed !== text) tell(typed, readCaret(input.current, typed.length))
  })
  const isBeingComposed = composed !== undefined
  useLayoutEffect(() => {
    if (isBeingComposed) return onComposed(input.current, (typed) => endComposition(typed))
  }, [isBeingComposed, input])

  return {
    value: composed?.written ?? (change?.isOpen ? change.written : text),
    onChange({ nativeEvent }: TextInputChangeEvent) {
      const typed = nativeEvent.text
      const composing = composedIn(nativeEvent)
      const isTold = composing === undefined || (!isGrouped && isWordOrCode(composing))
      const { selection } = nativeEvent as { selection?: { end: number } }
      typing.current = {
        // iPhones don't tell of a caret that the app has placed, and texts that the system fills in come with a 0:
        // then the caret is reckoned from how much longer the text has become.
        caret: readCaret(input.current, selection?.end || selectionEnd.current + typed.length - text.length),
        isForward: (nativeEvent as { inputType?: string }).inputType === 'deleteContentForward',
        isUnfinished: !isTold,
      }
      setComposed(composing === undefined ? undefined : { written: typed, before: text, isTold })
    },
    onChangeText(typed: string) {
      const { caret = null, isForward, isUnfinished } = typing.current ?? {}
      typing.current = undefined
      if (!isUnfinished) tell(typed, caret, isForward)
    },
    onSelectionChange({ nativeEvent }: TextInputSelectionChangeEvent) {
      selectionEnd.current = nativeEvent.selection.end
    },
  }
}
