import { listOf } from '@/services/listOf'
import { Button } from './Button'
import type { ButtonProps } from './Button'
import { css } from './css'
import { openActionSheet } from './overlays/dialogs'
import { plainText } from './shared/plainText'
import { View } from './View'
import type { ViewProps } from './View'

export type ButtonGroupProps = Pick<ViewProps, 'style'> &
  Pick<ButtonProps, 'size' | 'type'> & {
    data?: readonly (ButtonProps | false | null | undefined)[] | null
    /** More buttons than these are folded behind "更多". */
    collapseThreshold?: number | string
  }

/** A row of buttons about the record on a card, aligned to the right. */
export function ButtonGroup({
  data,
  size = 'md',
  type = 'tertiary',
  collapseThreshold = 3,
  style,
}: ButtonGroupProps) {
  const buttons = listOf(data).filter((button) => button !== false)
  const threshold = Number(collapseThreshold) || buttons.length
  const shown = buttons.length > threshold ? buttons.slice(0, threshold) : buttons
  const folded = buttons.slice(shown.length)

  const showFolded = () =>
    openActionSheet({
      actions: folded.map(({ children, onPress }) => ({
        text: plainText(children) ?? '',
        onPress: () => void onPress?.(),
      })),
    })

  return (
    <View style={css('row wrap items-center justify-end gap-8', style)}>
      {folded.length ? (
        <Button type="flat" size={size} hitSlop={12} textStyle="text-1" onPress={showFolded}>
          更多
        </Button>
      ) : null}
      {shown.map((button, index) => (
        <Button key={index} size={size} type={type} {...button} />
      ))}
    </View>
  )
}
