import type { FilterPath } from '@/kit/hooks/useFilter'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'

export type FilterShortcut = { label: string; value: FilterPath }

type Props = { title?: string; shortcuts: FilterShortcut[]; onPress: (path: FilterPath) => void }

/** Chips that open the columns at a path, without choosing it. */
export function FilterShortcuts({ title, shortcuts, onPress }: Props) {
  return (
    <View style="ph-12 pt-12 pb-16 border-bottom-0.5 border-line-1">
      <Text style="text-14 text-3 mb-8">{title}</Text>
      <View style="row gap-8 min-height-32">
        {shortcuts.map(({ label, value }) => (
          <Touchable
            key={label}
            hitSlop={{ top: 6, bottom: 6 }}
            onPress={() => onPress(value)}
            style="flex-1 height-32 rounded-16 bg-brand-5 items-center justify-center"
          >
            <Text style="text-primary">{label}</Text>
          </Touchable>
        ))}
      </View>
    </View>
  )
}
