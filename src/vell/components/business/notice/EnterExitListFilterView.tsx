import { useState } from 'react'
import { css } from '@/kit/css'
import { ScrollArea } from '@/kit/ScrollArea'
import { Selector } from '@/kit/Selector'
import { Text } from '@/kit/Text'
import { listOf } from '@/services/listOf'
import { FilterActions } from '../filter/FilterActions'

export type StatusOption = { label: string; value: string | number }
/** Null: the user wants no filter. */
export type StatusChoice = (StatusOption & { data: StatusOption }) | null

type Props = {
  listData?: readonly StatusOption[] | null
  selectedTap?: (choice: StatusChoice) => void
  /** The state that is marked at first, and stays chosen unless another is tapped. */
  defaultValue?: StatusOption['value'] | null
}

/** The states to choose from, of which one is confirmed. */
export function EnterExitListFilterView({ listData, selectedTap, defaultValue = null }: Props) {
  const [value, setValue] = useState(defaultValue)
  const options = listOf(listData)
  const confirm = () => {
    const data = options.find((option) => option.value === value)
    selectedTap?.(data ? { ...data, data } : null)
  }
  return (
    <>
      <ScrollArea style={{ flexGrow: 0, flexShrink: 1 }} contentContainerStyle="ph-16 pt-4 pb-12">
        <Selector<StatusOption, StatusOption['value']>
          aria-label="状态"
          appearance="list"
          options={options}
          value={value}
          onChange={(change) => setValue(change.value)}
        >
          {({ label, checked }) => (
            <Text style={css('text-14', checked && 'text-primary text-500')}>{label}</Text>
          )}
        </Selector>
      </ScrollArea>
      <FilterActions confirmText="确认" onReset={() => selectedTap?.(null)} onConfirm={confirm} />
    </>
  )
}
