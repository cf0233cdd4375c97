import { css } from '@/kit/css'
import { IconListSort } from '@/kit/icons/IconListSort'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import { nextSort, sortItems } from './receivableQuery'
import type { Sort } from './receivableQuery'

const marks = { 0: 'ascend', 1: 'descend' } as const

type Props = { sort: Sort; isExcavator: boolean; onChange: (sort: Sort) => void }

export const SortBar = ({ sort, isExcavator, onChange }: Props) => (
  <View style="row items-center justify-between bg-white ph-12 border-top-0.5 border-line-1">
    {sortItems(isExcavator).map(({ key, label }) => {
      const isChosen = sort.key === key
      const tint = isChosen ? 'text-primary' : 'text-2'
      return (
        <Touchable
          key={key}
          aria-pressed={isChosen}
          style="row items-center min-height-40"
          onPress={() => onChange(nextSort(sort, key))}
        >
          <Text style={css('text-12', tint)}>{label}</Text>
          <IconListSort type={isChosen ? marks[sort.value] : ''} style={css(tint)} />
        </Touchable>
      )
    })}
  </View>
)
