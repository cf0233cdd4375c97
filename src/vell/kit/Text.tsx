import { isValidElement, useContext } from 'react'
import { Text as BaseText } from 'react-native'
import type { TextProps as BaseProps } from 'react-native'
import type { KeyboardEvent, ReactNode, Ref } from 'react'
import { isBrowser } from '@/phone/platform'
import { css } from './css'
import type { Style, StylePart } from './css'
import { boxRole } from './touch/boxRole'
import { drawable } from './shared/drawable'
import { splitHighlights } from './shared/highlight'
import { InsideText } from './shared/nesting'
import { plainText } from './shared/plainText'
import { PixelDensity, TextGrowth } from './TextSize'

export type TextProps = Omit<BaseProps, 'style' | 'children'> & {
  ref?: Ref<BaseText>
  style?: StylePart
  children?: ReactNode
  /** Every occurrence of these in the text shows in `highlightedStyle`. */
  highlightedTexts?: readonly (string | null | undefined)[]
  highlightedStyle?: StylePart
  /** False keeps the text's place and draws nothing. */
  visible?: boolean
}

/** Chinese text wants air: without a line height of its own a text gets one and a half times its size. */
const lineOf = ({ fontSize, lineHeight = fontSize && Math.round(fontSize * 1.5) }: Style) => lineHeight

/**
 * The highest line that any run of a text asks for. Browsers make room for each; a phone gives all lines the height of one
 * run, and cuts off what is larger.
 */
function highest({ style, highlightedStyle, children }: TextProps): number {
  const runs = [children].flat(Infinity).filter((child) => isValidElement<TextProps>(child))
  return Math.max(
    ...[style, highlightedStyle].map((part) => lineOf(css(part)) ?? 0),
    ...runs.map(({ props }) => highest(props)),
  )
}

const wider = (size: Style['margin'], by: number) => (typeof size === 'number' ? size + by : size)

/**
 * Phones take a text's size as the difference of two rounded numbers, 41.99999 for 42. An iPhone then leaves out the last line
 * (react-native 57920), and Android the end of a label. A hair more room within and as much less around it keep both, and
 * everything in its place.
 */
function spareRoom(style: Style) {
  if (style.height !== undefined) return undefined // it would be taken from the lines
  const { margin = 0, marginHorizontal = margin, marginVertical = margin } = style
  const { padding = 0, paddingHorizontal = padding, paddingVertical = padding } = style
  return {
    marginRight: wider(style.marginRight ?? marginHorizontal, -0.1),
    marginBottom: wider(style.marginBottom ?? marginVertical, -0.1),
    paddingRight: wider(style.paddingRight ?? paddingHorizontal, 0.1),
    paddingBottom: wider(style.paddingBottom ?? paddingVertical, 0.1),
  }
}

/** Both grow here: Android would let lines grow on where its `maxFontSizeMultiplier` holds the letters back. */
function sized(style: Style, growth: number, isRun: boolean) {
  const { fontSize } = style
  const lineHeight = isRun && !isBrowser ? undefined : lineOf(style)
  if (growth === 1 && lineHeight === style.lineHeight) return style
  return {
    ...style,
    ...(fontSize && { fontSize: fontSize * growth }),
    lineHeight: lineHeight && lineHeight * growth,
  }
}

/** A browser's text takes clicks only, no keys. */
const pressable = isBrowser
  ? {
      role: boxRole,
      tabIndex: 0,
      onKeyDown(event: KeyboardEvent<HTMLElement>) {
        if (event.key !== 'Enter' && event.key !== ' ') return
        event.preventDefault()
        event.stopPropagation() // a card around it would take the key for its own
        event.currentTarget.click()
      },
    }
  : { role: boxRole }

export function Text({
  style,
  children,
  highlightedTexts,
  highlightedStyle,
  visible = true,
  allowFontScaling = true,
  ...props
}: TextProps) {
  const phoneGrowth = useContext(TextGrowth)
  const outerGrowth = useContext(InsideText)
  const isRun = outerGrowth !== undefined
  const growth = outerGrowth ?? (allowFontScaling ? phoneGrowth : 1)
  const text = plainText(children)
  const parts = highlightedTexts?.filter((part) => part != null)
  // Phones let a long text run out of its row, browsers don't. Where an Android phone is set to bold letters, it measures a
  // text without a weight as a regular one, draws it in bold and leaves out its end.
  const look = css(!isRun && 'text-1 text-14 text-400 shrink-1', style, !visible && 'opacity-0')
  const line = !isBrowser &&
    !isRun && {
      lineHeight: highest({ style: look, highlightedStyle, children }),
      ...spareRoom(look),
    }
  const content =
    text !== undefined && parts?.length
      ? splitHighlights(text, parts).map((run, index) =>
          run.isHighlighted ? (
            <BaseText key={index} style={sized(css('text-primary', highlightedStyle), growth, true)}>
              {run.text}
            </BaseText>
          ) : (
            run.text
          ),
        )
      : drawable(children)

  return (
    <BaseText
      {...(props.onPress && pressable)}
      aria-hidden={visible ? undefined : true}
      {...props}
      allowFontScaling={false}
      maxFontSizeMultiplier={useContext(PixelDensity)}
      style={sized(css(look, line), growth, isRun)}
    >
      {text === undefined ? <InsideText value={growth}>{content}</InsideText> : content}
    </BaseText>
  )
}
