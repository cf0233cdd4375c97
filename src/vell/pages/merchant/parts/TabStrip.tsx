import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'

type Props<Key extends string> = {
  tabs: readonly { key: Key; title: string }[]
  active: Key
  onChange: (key: Key) => void
  style?: StylePart
}

/** Tabs that stand in a header or a sheet, where no navigator fits. */
export function TabStrip<Key extends string>({ tabs, active, onChange, style }: Props<Key>) {
  return (
    <View role="tablist" style={css('row height-44', style)}>
      {tabs.map(({ key, title }) => (
        <Touchable
          key={key}
          role="tab"
          aria-selected={key === active}
          style="flex-1 items-center justify-center"
          onPress={() => onChange(key)}
        >
          <Text numberOfLines={1} style={key === active ? 'text-15 text-500' : 'text-15 text-2'}>
            {title}
          </Text>
          {key === active ? <View style="absolute bottom-0 width-20 height-3 rounded-2 bg-primary" /> : null}
        </Touchable>
      ))}
    </View>
  )
}
