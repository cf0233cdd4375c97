import { useRequest } from '@/kit/hooks/useRequest'
import { EmptyStatus } from '@/kit/ListStatus'
import { Apis } from '@/services/apis'
import type { AreaNode } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { FilterListBase } from './FilterListBase'
import type { FilterPanelProps } from './types'

const frequentCities = [
  ['440000', '440100'],
  ['440000', '440300'],
  ['440000', '440600'],
  ['330000', '330100'],
]
const textsForAll = ['全国', '全部', '全部']
const keys = { labelKey: 'name', valueKey: 'code', childrenLabelKey: 'name', childrenValueKey: 'code' }

const find = (nodes: AreaNode[] | null | undefined, code?: string) =>
  listOf(nodes).find((node) => String(node.code) === code)

function shortcutsIn(regions: AreaNode[]) {
  return frequentCities.flatMap(([provinceCode, cityCode]) => {
    const province = find(regions, provinceCode)
    const city = find(province?.children, cityCode)
    return province && city ? [{ label: city.name?.slice(0, 2) ?? '', value: [province, city] }] : []
  })
}

/** The codes and names of a path; "全部" has the code null. */
const regionRecord = (path: AreaNode[]) =>
  Object.fromEntries(
    ['province', 'city', 'district'].flatMap((kind, at) => {
      const node = path[at]
      return node
        ? [
            [`${kind}Code`, node.code],
            [`${kind}Name`, node.name],
          ]
        : []
    }),
  )

/** Provinces, cities and districts. */
export function FilterRegion({ onChange, ...props }: FilterPanelProps) {
  const { data, phase, refresh } = useRequest(Apis.common.area.tree, { staleTime: Infinity })
  const regions = listOf(data)
  if (!regions.length) return <EmptyStatus phase={phase} retry={refresh} />
  return (
    <FilterListBase
      level={3}
      deselectionTexts={textsForAll}
      unrestricted
      {...props}
      {...keys}
      options={regions}
      shortcutTitle="常用城市"
      shortcuts={shortcutsIn(regions)}
      onChange={({ data }) => {
        const path = (data.at(-1) ?? []) as AreaNode[]
        onChange?.({ data, label: path.map(({ name }) => name).join(''), value: regionRecord(path) })
      }}
    />
  )
}
