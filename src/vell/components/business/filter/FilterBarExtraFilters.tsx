import { useState } from 'react'
import { css } from '@/kit/css'
import { ScrollArea } from '@/kit/ScrollArea'
import { Selector } from '@/kit/Selector'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { FilterActions } from './FilterActions'
import type { CriteriaConfigs, FilterValues } from './types'

type Props = { configs: CriteriaConfigs; value: FilterValues; onChange: (values: FilterValues) => void }

/** Further criteria, which count once they are confirmed. */
export function FilterBarExtraFilters({ configs, value, onChange }: Props) {
  const [draft, setDraft] = useState(value)
  return (
    <View style={css('bg-white', { flexShrink: 1 })}>
      <ScrollArea style="max-height-370" contentContainerStyle="ph-12 pt-16 pb-8">
        {Object.entries(configs).map(([key, { name, ...selector }]) => (
          <View key={key} style="mb-16">
            <Text style="text-16 text-500 mb-12">{name}</Text>
            <Selector
              aria-label={name ?? undefined}
              {...selector}
              value={draft[key]?.value}
              onChange={({ value: chosen, label, data }) =>
                setDraft((before) => ({ ...before, [key]: { value: chosen, label, data } }))
              }
            />
          </View>
        ))}
      </ScrollArea>
      <FilterActions confirmText="确定" onReset={() => setDraft({})} onConfirm={() => onChange(draft)} />
    </View>
  )
}
