import { css } from '@/kit/css'
import { Figure } from '@/kit/Figure'
import type { Phase } from '@/kit/ListStatus'
import { IconInfoCircleFilled } from '@/kit/icons/IconInfoCircleFilled'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import { isComputed, salesIndexes } from './salesIndexes'
import type { SalesType, ShownIndex } from './salesIndexes'

type Props = {
  indexes: ShownIndex[]
  /** Of the request that brings the figures. */
  phase: Phase
  selected?: SalesType
  /** The name of the period that the figures are compared with. */
  before?: string
  onSelect: (type: SalesType) => void
}

const box = 'min-height-88 rounded-8 pa-8 gap-4 border-0.5'

function FailedCard({ type }: ShownIndex) {
  return (
    <View style={css(box, 'bg-white border-white')}>
      <View style="row items-center gap-4">
        <IconInfoCircleFilled width={16} height={16} style={css('text-danger')} />
        <Text style="flex-1 text-12 text-danger">{`${salesIndexes[type].title}/个`}</Text>
      </View>
      <View style="width-64 height-20 rounded-4 bg-fill-1 mt-4" />
      <View style="width-48 height-12 rounded-4 bg-fill-1" />
    </View>
  )
}

/** How much was added of each kind; a press lists it. */
export function IndexCards({ indexes, phase, selected, before, onSelect }: Props) {
  return (
    <View style="row wrap mh-8 mt-4">
      {indexes.map((index) => {
        const { type, currentValue, compareValue } = index
        const { title, Icon } = salesIndexes[type]
        const isSelected = type === selected
        const tint = isSelected ? 'text-primary' : 'text-2'
        return (
          <View key={type} style="width-33.33% pa-4">
            {isComputed(index) ? (
              <Touchable
                role="radio"
                aria-checked={isSelected}
                style={css(box, isSelected ? 'bg-brand-5 border-primary' : 'bg-white border-white')}
                onPress={() => onSelect(type)}
              >
                <View style="row items-center gap-4">
                  <Icon width={16} height={16} />
                  <Text style={css('flex-1 text-12', tint)}>{`${title}/个`}</Text>
                </View>
                <Figure
                  value={currentValue}
                  phase={phase}
                  style={css('text-24 text-600', isSelected && 'text-primary')}
                />
                {before ? (
                  <Text style={css('text-12', tint)}>
                    {`${before} `}
                    <Figure value={compareValue} phase={phase} style={css('text-12', tint)} />
                  </Text>
                ) : null}
              </Touchable>
            ) : (
              <FailedCard {...index} />
            )}
          </View>
        )
      })}
    </View>
  )
}
