import { useRef, useState } from 'react'
import { View } from '@/kit/View'
import type { ViewHandle } from '@/kit/View'
import { FilterButton } from '../filter/FilterButton'
import { FilterDrop } from '../filter/FilterDrop'
import { FilterSearch } from '../filter/FilterSearch'
import { EnterExitListFilterView } from './EnterExitListFilterView'
import type { StatusChoice, StatusOption } from './EnterExitListFilterView'

/** The option that filters nothing. */
const ALL = { label: '全部', value: 'ALL' }

type Props = {
  data?: readonly StatusOption[] | null
  selectedTap?: (choice: StatusChoice) => void
  /** Gets what was typed, when the user leaves the search box. */
  searchTap?: (text?: string) => void
  isEnterList?: boolean
}

/** The strip over an excavator merchant's notices: their state, and a search box. */
export function EnterExitListFilterBar({ data, selectedTap, searchTap, isEnterList = true }: Props) {
  const bar = useRef<ViewHandle>(null)
  const [choice, setChoice] = useState<StatusChoice>(null)
  const [text, setText] = useState<string>()
  const [isOpen, setIsOpen] = useState(false)
  const chosen = choice && choice.label !== ALL.label ? choice.label : undefined

  const choose = (next: StatusChoice) => {
    setIsOpen(false)
    setChoice(next)
    selectedTap?.(next)
  }
  return (
    <View ref={bar} style="row items-center bg-white min-height-48">
      <FilterButton
        label={chosen || (isEnterList ? '进场状态' : '退场状态')}
        hasSelected={Boolean(chosen)}
        active={isOpen}
        style="flex-none pl-16 pr-12"
        onPress={() => setIsOpen(!isOpen)}
      />
      <FilterSearch
        value={text ?? ''}
        clearable={false}
        placeholder="工程名、客户名、签约人、自编号、出厂编号"
        style="mr-12"
        onChange={({ value }) => {
          setIsOpen(false)
          setText(value)
        }}
        onDone={() => searchTap?.(text)}
      />
      <FilterDrop isOpen={isOpen} anchorRef={bar} onHide={() => setIsOpen(false)}>
        <EnterExitListFilterView
          listData={data}
          selectedTap={choose}
          defaultValue={choice?.value ?? ALL.value}
        />
      </FilterDrop>
    </View>
  )
}
