import { useState } from 'react'
import { css } from '@/kit/css'
import { EmptyStatus } from '@/kit/ListStatus'
import { View } from '@/kit/View'
import { cascader } from '@/services/baseUtils'
import { listOf } from '@/services/listOf'
import { pathsOf } from './chosen'
import { FilterGrid } from './FilterGrid'
import { FilterList } from './FilterList'
import { FilterRegion } from './FilterRegion'
import type { FilterConfig, FilterValue } from './types'

const panels: { [type: string]: typeof FilterGrid | undefined } = { region: FilterRegion, grid: FilterGrid }

type Props = { config: FilterConfig; value?: FilterValue; onChange: (value: FilterValue) => void }

/** What opens under a filter button. */
export function FilterPanel({ config: { source, ...config }, ...props }: Props) {
  if (source && source.phase !== 'idle' && !listOf(config.options).length) {
    return (
      <View style="max-height-300 hidden">
        <EmptyStatus phase={source.phase} retry={() => void source.refresh()} />
      </View>
    )
  }
  return <Choices {...props} config={config} />
}

function Choices({ config, value, onChange }: Props) {
  const { name: _, type = '', style, ...options } = config
  const Panel = panels[type] ?? FilterList
  // A screen may start the bar with a bare value: its path is looked up.
  const [chosen] = useState(() => {
    const path =
      value?.value === undefined ? [] : cascader.getPathsByValue(options.options ?? [], value.value, options)
    return pathsOf(value) ?? (path.length ? [path] : [])
  })
  return <Panel {...options} value={chosen} style={css('max-height-370', style)} onChange={onChange} />
}
