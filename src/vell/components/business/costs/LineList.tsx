import { Fragment } from 'react'
import type { ReactNode } from 'react'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { IconAdd } from '@/kit/icons/IconAdd'
import { keysOf } from '@/kit/shared/keysOf'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Money } from './Money'

type Props<Line> = {
  lines: readonly Line[]
  children: (line: Line, index: number) => ReactNode
  /** In yuan. It stands at the end of the field's label, or above the list when there is none. */
  total?: string
  hasLabel?: boolean
  hint?: string
  emptyText: string
  addText?: string
  onAdd?: () => void
  /** Tells why nothing can be added; the button looks disabled. */
  onAddRefused?: () => void
  disabled?: boolean
}

/** Lines with what they cost together, and the button that adds one. */
export function LineList<Line>({
  lines,
  children,
  total,
  hasLabel,
  hint,
  emptyText,
  addText = '添加',
  onAdd,
  onAddRefused,
  disabled = false,
}: Props<Line>) {
  const isEmpty = !lines.length
  const keys = keysOf(lines.map((line) => JSON.stringify(line)))
  const add = (
    <Button
      type="secondary"
      size="sm"
      IconLeft={IconAdd}
      style="min-width-92"
      disabled={disabled || Boolean(onAddRefused)}
      onPress={onAdd}
      onPressDisabled={onAddRefused}
    >
      {addText}
    </Button>
  )
  return (
    <View>
      {total === undefined ? null : (
        <View style={css('row justify-end items-center', hasLabel ? styles.besideLabel : 'mb-8')}>
          <Money amount={total} style="text-danger text-500" />
        </View>
      )}
      {hint ? <Text style="text-12 text-2 mb-8">{hint}</Text> : null}
      {isEmpty ? (
        <View style="items-center gap-12 pv-16 border-0.5 border-line-2 rounded-8">
          <Text style="text-3">{emptyText}</Text>
          {add}
        </View>
      ) : (
        <>
          {lines.map((line, index) => (
            <Fragment key={keys[index]}>
              {children(line, index)}
              <Separator />
            </Fragment>
          ))}
          <View style="items-center pt-12">{add}</View>
        </>
      )}
    </View>
  )
}

const styles = css.create({
  // Lifts the total onto the line of the field's label, which ends 8 above the list.
  besideLabel: css('absolute right-0 min-height-22 bottom-100% mb-8'),
})
