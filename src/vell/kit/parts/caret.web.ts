import type { TextInput } from 'react-native'

const boxOf = (input: TextInput | null) => input as unknown as HTMLInputElement | null

/** Null for the few kinds of input that don't tell their caret, such as those for e-mail addresses. */
export const readCaret = (input: TextInput | null, _reckoned: number) => boxOf(input)?.selectionEnd ?? null

/** Waits until React has put the owner's text into the box, since that moves the caret to the end. */
export const placeCaret = (input: TextInput | null, caret: number) =>
  queueMicrotask(() => boxOf(input)?.setSelectionRange(caret, caret))

/** What the keyboard is composing at the caret; undefined when it composes nothing. */
export function composedIn(event: unknown) {
  const { isComposing, data } = event as InputEvent
  return isComposing ? (data ?? '') : undefined
}

/** Tells what the keyboard has composed, also when the user leaves the box meanwhile. */
export function onComposed(input: TextInput | null, tell: (text: string) => void) {
  const box = boxOf(input)
  const end = () => tell(box?.value ?? '')
  box?.addEventListener('compositionend', end)
  return () => box?.removeEventListener('compositionend', end)
}
