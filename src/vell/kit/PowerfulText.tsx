import { useState } from 'react'
import { css } from './css'
import type { StylePart } from './css'
import { splitHighlights } from './shared/highlight'
import { Text } from './Text'
import type { TextProps } from './Text'

export type PowerfulTextProps = Omit<TextProps, 'children'> & {
  /** Runs in {braces} show highlighted, without the braces. */
  children?: string | null
  textStyle?: StylePart
  /** With `collapsable`: the lines shown while folded. */
  numberOfLine?: number
  collapsable?: boolean
}

const braced = /\{([^{}]*)\}/

/** A text whose highlighted runs come with it: "限{上海}线索可用". */
export function PowerfulText({
  children,
  style,
  textStyle,
  highlightedStyle,
  highlightedTexts,
  numberOfLine = 1,
  collapsable,
  ...props
}: PowerfulTextProps) {
  const [isFolded, setIsFolded] = useState(true)
  const wanted = highlightedTexts?.filter((part) => part != null) ?? []
  const runs = (children ?? '')
    .split(braced)
    .flatMap((text, index) => (index % 2 ? [{ text, isHighlighted: true }] : splitHighlights(text, wanted)))

  return (
    <Text
      {...props}
      // High enough for a thumb: negative margins take the added room back.
      style={css(collapsable && 'pv-11 mv--11', style, textStyle)}
      {...(collapsable && {
        numberOfLines: isFolded ? numberOfLine : undefined,
        onPress: () => setIsFolded(!isFolded),
      })}
    >
      {runs.map(({ text, isHighlighted }, index) => (
        <Text
          key={index}
          style={isHighlighted ? css(textStyle, 'text-primary', highlightedStyle) : textStyle}
        >
          {text}
        </Text>
      ))}
    </Text>
  )
}
