import { css } from '@/kit/css'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'

type Props = {
  groups: { name?: string | null; isMarked?: boolean }[]
  current: number
  onChange: (index: number) => void
}

/** The groups at the left of a filter's panel; the others' rows show beside it. */
export const GroupColumn = ({ groups, current, onChange }: Props) => (
  <ScrollArea role="tablist" style="flex-none width-25% bg-fill-1" contentContainerStyle="pb-0">
    {groups.map(({ name, isMarked }, index) => (
      <Touchable
        key={index}
        role="tab"
        aria-selected={index === current}
        style={css('min-height-44 justify-center ph-8 pv-8', index === current && 'bg-white')}
        onPress={() => onChange(index)}
      >
        <Text style={css('text-14', (isMarked || index === current) && 'text-primary text-500')}>{name}</Text>
      </Touchable>
    ))}
  </ScrollArea>
)
