/** Whether the change that the browser is telling of is still being composed. */
export const isComposing = () => (window.event as InputEvent | undefined)?.isComposing === true

/** Tells the text of the box once its keyboard has composed it, also when the user leaves the box meanwhile. */
export function onComposed(tell: (text: string) => void) {
  const end = ({ target }: Event) => tell((target as HTMLInputElement).value)
  addEventListener('compositionend', end)
  return () => removeEventListener('compositionend', end)
}
