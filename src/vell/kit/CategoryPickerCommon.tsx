import { useState } from 'react'
import type { ComponentType, ReactNode } from 'react'
import { listOf } from '@/services/listOf'
import { css } from './css'
import type { StylePart } from './css'
import { ChoiceMark } from './ChoiceMark'
import { read, readText } from './shared/read'
import { ScrollArea } from './ScrollArea'
import { Text } from './Text'
import { Touchable } from './Touchable'
import { View } from './View'

export type CategoryRowProps<Item> = {
  item: Item
  value: readonly Item[]
  labelKey: string
  valueKey: string
  multiple: boolean
  onChange: (change: { value: Item; item: Item }) => void
}

export type CategoryPickerCommonProps<Item extends object> = {
  /** A first-level category may carry a `mark`, drawn in its corner. */
  data?: readonly (Item & { mark?: ReactNode })[] | null
  /** The chosen categories of the second level. */
  value?: readonly Item[] | null
  multiple?: boolean
  labelKey?: string
  valueKey?: string
  childrenKey?: string
  /** The row of a second-level category. */
  LastItem?: ComponentType<CategoryRowProps<Item>>
  /** Tells the pressed category; its owner puts it in or takes it out. */
  onChange?: CategoryRowProps<Item>['onChange']
  style?: StylePart
}

/** Categories at the left, and beside them what belongs to the current one. */
export function CategoryPickerCommon<Item extends object>({
  data,
  value,
  multiple = false,
  labelKey = 'label',
  valueKey = 'value',
  childrenKey = 'children',
  LastItem = CategoryRow,
  onChange,
  style,
}: CategoryPickerCommonProps<Item>) {
  const [currentValue, setCurrentValue] = useState<unknown>()
  const categories = listOf(data)
  const current = categories.find((item) => read(item, valueKey) === currentValue) ?? categories[0]
  const rows = listOf(read(current, childrenKey) as readonly Item[] | null)
  return (
    <View style={css('row flex-1 bg-white', style)}>
      <ScrollArea style="flex-none width-112 bg-fill-1">
        {categories.map((item, index) => {
          const isCurrent = item === current
          return (
            <Touchable
              key={index}
              role="tab"
              aria-selected={isCurrent}
              style={css('min-height-52 ph-12 pv-8 justify-center', isCurrent && 'bg-white')}
              onPress={() => setCurrentValue(read(item, valueKey))}
            >
              <Text style={isCurrent ? 'text-primary text-500' : 'text-2'}>{readText(item, labelKey)}</Text>
              {item.mark ? <View style="absolute top-0 right-0">{item.mark}</View> : null}
            </Touchable>
          )
        })}
      </ScrollArea>
      <ScrollArea style="flex-1" contentContainerStyle="ph-12">
        {rows.map((item, index) => (
          <LastItem
            key={`${String(read(item, valueKey))}-${index}`}
            item={item}
            value={listOf(value)}
            labelKey={labelKey}
            valueKey={valueKey}
            multiple={multiple}
            onChange={(change) => onChange?.(change)}
          />
        ))}
      </ScrollArea>
    </View>
  )
}

function CategoryRow<Item extends object>({
  item,
  value,
  labelKey,
  valueKey,
  multiple,
  onChange,
}: CategoryRowProps<Item>) {
  const isChecked = value.some((chosen) => read(chosen, valueKey) === read(item, valueKey))
  return (
    <Touchable
      role={multiple ? 'checkbox' : 'radio'}
      aria-checked={isChecked}
      style="row items-center min-height-52 border-bottom-0.5 border-line-1"
      onPress={() => onChange({ value: item, item })}
    >
      <Text style="flex-1">{readText(item, labelKey)}</Text>
      <ChoiceMark isChecked={isChecked} />
    </Touchable>
  )
}
