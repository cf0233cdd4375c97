import type { TextInput } from 'react-native'

/** For a number's box that has got the focus. The returned clean-up is for when it loses it. */
export function startNumber(
  input: TextInput | null,
  isSelected: boolean,
  isTaken: (typed: string, before: string) => boolean,
) {
  const box = input as unknown as HTMLInputElement
  // Safari selects nothing before the focus event is over. On a busy page a key may come first: selected, what it has
  // written would go with the next one.
  const selecting = isSelected ? setTimeout(() => box.select()) : undefined
  const keep = () => clearTimeout(selecting)
  // Taken back later, a key would take the browser's undo with it. And pasted line breaks become blanks in the box.
  const judge = (event: InputEvent | ClipboardEvent) => {
    const given = 'data' in event ? event.data : event.clipboardData?.getData('text')
    const text = given?.trim() // a table's cell brings its line's end along
    const { value, selectionStart, selectionEnd } = box
    const typed = value.slice(0, selectionStart ?? 0) + text + value.slice(selectionEnd ?? 0)
    if (text && !isTaken(typed, value)) event.preventDefault()
  }
  box.addEventListener('input', keep)
  box.addEventListener('beforeinput', judge)
  box.addEventListener('paste', judge)
  return () => {
    keep()
    box.removeEventListener('input', keep)
    box.removeEventListener('beforeinput', judge)
    box.removeEventListener('paste', judge)
  }
}
