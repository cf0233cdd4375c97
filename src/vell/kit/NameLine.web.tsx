import { css } from './css'
import type { NameLineProps } from './shared/NameLineProps'
import { Text } from './Text'

/** Shorter names fit, or lose no more than their last letter or two. */
const shortest = 12
const kept = 5

/** Browsers drop a blank at either end of a text: beside the cut a no-break one keeps the words apart. */
const part = (letters: string[]) => letters.join('').replace(/^ | $/g, '\u00a0')

/** Browsers shorten a text at its end only: the end is a text of its own that does not shrink. */
export function NameLine({ children, style, ...props }: NameLineProps) {
  // Servers write a name of digits as a number.
  const letters = [...String(children ?? '')]
  if (letters.length < shortest) {
    return (
      <Text {...props} numberOfLines={1} style={style}>
        {children}
      </Text>
    )
  }
  return (
    <Text aria-label={children ?? ''} {...props} style={css(style, 'hidden', { display: 'flex' })}>
      <Text numberOfLines={1} style="shrink-1">
        {part(letters.slice(0, -kept))}
      </Text>
      <Text numberOfLines={1} style="flex-none">
        {part(letters.slice(-kept))}
      </Text>
    </Text>
  )
}
