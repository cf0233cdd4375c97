import { useContext } from 'react'
import { PixelRatio, Text as BaseText } from 'react-native'
import type { TextProps as BaseProps } from 'react-native'
import type { KeyboardEvent, ReactNode, Ref } from 'react'
import { isAndroid, isBrowser } from '@/phone/platform'
import { css } from './css'
import type { StylePart } from './css'
import { boxRole } from './parts/boxRole'
import { drawable } from './parts/drawable'
import { splitHighlights } from './parts/highlight'
import { InsideText } from './parts/nesting'
import { plainText } from './parts/plainText'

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

/** How far letters grow with the phone's text size. */
const mostGrowth = 1.3

/**
 * Chinese text wants air: without a line height of its own a text gets one and a half times its size.
 * Android lets lines grow on where `maxFontSizeMultiplier` holds the letters back.
 */
function withLineHeight(style: ReturnType<typeof css>, isGrowing = true) {
  const lineHeight = style.lineHeight ?? (style.fontSize && Math.round(style.fontSize * 1.5))
  const share = isAndroid && !isBrowser && isGrowing ? Math.min(1, mostGrowth / PixelRatio.getFontScale()) : 1
  if (lineHeight === undefined || (share === 1 && style.lineHeight !== undefined)) return style
  return { ...style, lineHeight: lineHeight * share }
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
  ...props
}: TextProps) {
  const isNested = useContext(InsideText)
  const text = plainText(children)
  const parts = highlightedTexts?.filter((part) => part != null)
  const content =
    text !== undefined && parts?.length
      ? splitHighlights(text, parts).map((run, index) =>
          run.isHighlighted ? (
            <BaseText key={index} style={withLineHeight(css('text-primary', highlightedStyle))}>
              {run.text}
            </BaseText>
          ) : (
            run.text
          ),
        )
      : drawable(children)

  return (
    <BaseText
      maxFontSizeMultiplier={mostGrowth}
      {...(props.onPress && pressable)}
      aria-hidden={visible ? undefined : true}
      {...props}
      // Phones let a long text run out of its row, browsers don't.
      style={withLineHeight(
        css(!isNested && 'text-1 text-14 shrink-1', style, !visible && 'opacity-0'),
        props.allowFontScaling !== false,
      )}
    >
      {text === undefined ? <InsideText value={true}>{content}</InsideText> : content}
    </BaseText>
  )
}
