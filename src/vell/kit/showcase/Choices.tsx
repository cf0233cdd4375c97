/*
 * Turns the options into pairs of code and name, draws a button for each pair and hands the
 * pressed one's code to `onChange`. It keeps no choice itself: the owner has to pass the new
 * `value` back.
 */
import { Button } from '../Button'
import type { ButtonSize } from '../Button'

type Props = {
  /** Names, or codes with their names. */
  options: readonly string[] | Record<string, string>
  value: string
  onChange: (value: string) => void
  size?: ButtonSize
}

/** Buttons of which one is chosen. */
export function Choices({ options, value, onChange, size = 'xs' }: Props) {
  // A name in a list is its own code: ['a'] gives [['a', 'a']], while { x: 'One' } gives [['x',
  // 'One']]. Keys of a record that are whole numbers come first, in rising order, wherever they
  // were written.
  const entries = Array.isArray(options) ? options.map((name) => [name, name]) : Object.entries(options)
  return entries.map(([code, name]) => (
    <Button
      key={code}
      size={size}
      type={code === value ? 'secondary' : 'tertiary'}
      onPress={() => onChange(code)}
    >
      {name}
    </Button>
  ))
}
