import type { Amount } from '@/services/apis/types'
import { css, styleVariables } from './css'
import type { Style } from './css'
import type { Phase } from './ListStatus'
import { Text } from './Text'
import type { TextProps } from './Text'
import { View } from './View'

export type FigureProps = Omit<TextProps, 'children'> & {
  /** As the record has it; undefined until the record is there. */
  value?: Amount | null
  /** Of the request that brings the record. */
  phase?: Phase
  format?: (value: Amount) => string
  /** Stands for a figure that the record leaves empty. */
  missing?: string
  /** "元", "台": smaller than the figure, and only beside one. */
  unit?: string
}

/** As high as digits and as wide as a sum or a count, so that nothing moves when they come. */
function Bar({ style, isSum }: { style: Style; isSum: boolean }) {
  const size = typeof style.fontSize === 'number' ? style.fontSize : 14
  const box = {
    width: size * (isSum ? 4 : 1.7),
    height: size * 0.72,
    backgroundColor: style.color ?? styleVariables.color1,
  }
  return <View aria-hidden style={css('rounded-4 opacity-0.12', box)} />
}

/** No letter, and no place to break the line. A phone's line that holds only a box is as low as that. */
const joiner = '\u2060'

/** A sum or count. While it loads it is a bar; one that could not be loaded is "-", and never a zero. */
export function Figure({
  value,
  phase = 'idle',
  format = String,
  missing = '-',
  unit,
  style,
  numberOfLines,
  ...props
}: FigureProps) {
  const look = css('text-din', style)
  const isAbsent = value === undefined
  const isWaiting = isAbsent && phase === 'loading'
  const isEmpty = isAbsent || value === null || value === ''
  const text = isAbsent && phase === 'failed' ? '-' : isEmpty ? missing : format(value)
  return (
    // An iPhone hides a bar that is a hair wider than a text of one line, and later whatever it draws with the same view.
    <Text {...props} numberOfLines={isWaiting ? undefined : numberOfLines} style={look}>
      {isWaiting ? (
        <>
          {joiner}
          <Bar style={look} isSum={unit === '元'} />
        </>
      ) : (
        text
      )}
      {unit && !isWaiting && text !== '-' ? <Text style="text-12 text-400">{unit}</Text> : null}
    </Text>
  )
}
