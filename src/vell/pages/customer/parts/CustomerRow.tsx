import { css, styleVariables } from '@/kit/css'
import { IconCheckBox } from '@/kit/icons/IconCheckBox'
import { IconCheckBoxFilled } from '@/kit/icons/IconCheckBoxFilled'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import type { CustomerRecord } from '@/services/apis/types'

export type ListedCustomer = CustomerRecord & { disabled?: boolean }

type Props = {
  customer: ListedCustomer
  /** The searched text, which is highlighted in the row. */
  search: string
  /** Draws a tick box; without it a tap chooses the customer alone. */
  isChosen?: boolean
  onPress: () => void
}

export function CustomerRow({ customer: { name, phone, disabled }, search, isChosen, onPress }: Props) {
  const marks = search ? [search] : undefined
  const row = 'row items-center bg-white ph-12 pv-12 min-height-56'
  if (isChosen === undefined) {
    return (
      <Touchable style={row} onPress={onPress}>
        <Text style="text-16 min-width-56 mr-12" highlightedTexts={marks}>
          {name || '-'}
        </Text>
        <Text style="flex-1 text-14 text-2" highlightedTexts={marks}>
          {phone}
        </Text>
      </Touchable>
    )
  }
  const Mark = isChosen ? IconCheckBoxFilled : IconCheckBox
  return (
    <Touchable
      role="checkbox"
      aria-checked={isChosen}
      style={css(row, disabled && 'opacity-0.5')}
      onPress={onPress}
    >
      <Mark
        width={20}
        height={20}
        patternColor={isChosen ? styleVariables.colorWhite : styleVariables.color1}
        style={css('mr-12', isChosen ? 'text-primary' : 'text-3')}
      />
      <Text style="flex-1 text-16" highlightedTexts={marks}>
        {`${name || '-'}${phone ? `（${phone}）` : ''}`}
      </Text>
    </Touchable>
  )
}
