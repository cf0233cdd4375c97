/*
 * Lays out a dialog's card: title, body and whatever buttons the caller passes as children. The
 * title and body are left out when empty. The body is drawn as `Text` if `plainText` can read it
 * as text, and otherwise as a `Node`.
 */
import type { ReactNode } from 'react'
import { ScrollView } from 'react-native'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { Node } from '@/kit/Node'
import { plainText } from '@/kit/shared/plainText'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'

type DialogCardProps = {
  title?: ReactNode
  text?: ReactNode
  textStyle?: StylePart
  highlightedTexts?: string[]
  highlightedStyle?: StylePart
  style?: StylePart
  /** What stands under the text: the buttons. */
  children: ReactNode
}

/**
 * A plain falsy check would also drop the number 0, which counts as content here. Leaving empty
 * parts out also spares their margins.
 */
const isEmpty = (node: ReactNode) => node == null || node === false || node === ''

export const DialogTitle = ({ children }: { children: ReactNode }) => (
  <View style="mb-16 ph-16">
    <Node style="text-1 text-18 text-500 text-center">{children}</Node>
  </View>
)

/** The white card of a question or message; a long body scrolls between title and buttons. */
export function DialogCard(props: DialogCardProps) {
  const { title, text, textStyle, highlightedTexts, highlightedStyle, style, children } = props
  const bodyStyle = css('text-2 text-16 text-400', textStyle)
  // Reaches only a body that is plain text; one made of elements is drawn without highlights.
  const highlight = css('text-warning text-16 text-500', highlightedStyle)
  // The card ends at 85% of the height, and only the body is inside the scroll view, so the
  // buttons don't scroll away with a long text.
  return (
    <Card style={css('pa-24 ma-16 rounded-12 max-height-85%', style)}>
      {!isEmpty(title) && <DialogTitle>{title}</DialogTitle>}
      {!isEmpty(text) && (
        <ScrollView
          keyboardShouldPersistTaps="handled"
          style={css('flex-auto mb-24')}
          alwaysBounceVertical={false}
        >
          {plainText(text) === undefined ? (
            <Node style={bodyStyle}>{text}</Node>
          ) : (
            <Text style={bodyStyle} highlightedTexts={highlightedTexts} highlightedStyle={highlight}>
              {text}
            </Text>
          )}
        </ScrollView>
      )}
      {children}
    </Card>
  )
}
