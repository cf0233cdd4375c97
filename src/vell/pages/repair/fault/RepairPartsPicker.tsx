import { FilterBar } from '@/components/business/filter/FilterBar'
import type { ValuesOf } from '@/components/business/filter/types'
import { useFilterValues } from '@/components/business/filter/useFilterValues'
import { Cascader } from '@/kit/Cascader'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { Apis } from '@/services/apis'
import type { PartsTreeNode } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import type { ScreenProps } from '@/services/routes'
import { useStore } from '@/services/store'

/** The parts that fit a machine, as a tree. */
export default function RepairPartsPicker({ navigation, route }: ScreenProps<'/repair/parts-picker'>) {
  const { bomType = 1, deviceModel, ...scope } = route.params ?? {}
  const { withCost, isRepairTypeInnerOnly, deviceInstanceId, cityCode } = scope
  const { merchantId } = useStore().state.userExtra ?? {}
  const [{ keyword }, follow] = useFilterValues<ValuesOf<object>>()
  const searchKey = keyword?.value.trim() || undefined
  const { data, phase, refresh } = useRequest(Apis.repair.getParts, {
    query: { bomType, deviceModel, deviceInstanceId, merchantId, cityCode, searchKey },
  })
  const nodes = listOf(data)

  const choose = (node?: PartsTreeNode) => {
    if (!node || Number(node.type) === 1 || listOf(node.subNode).length) return
    const { id, name } = node
    navigation.navigate('/repair/parts-form', {
      ...node,
      withCost,
      isRepairTypeInnerOnly,
      bomId: id,
      bomName: name,
      repairPartManagerId: id,
      repairPartName: name,
      bomType,
      deviceInstanceId,
      cityCode,
    })
  }
  return (
    <Page>
      <Header />
      <FilterBar searchable placeholder="请输入故障部件/耗材" onChange={follow} />
      {nodes.length ? (
        <Cascader
          data={nodes}
          labelKey="name"
          valueKey="id"
          childrenKey="subNode"
          isUnfolded={Boolean(searchKey)}
          onChange={({ value }) => choose(value.at(-1))}
        />
      ) : (
        <EmptyStatus shape="rows" phase={phase} retry={refresh} />
      )}
      <Footer />
    </Page>
  )
}
