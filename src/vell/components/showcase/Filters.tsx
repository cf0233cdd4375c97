import { useRef, useState } from 'react'
import { FilterBar } from '@/components/business/filter/FilterBar'
import type { FilterBarHandle } from '@/components/business/filter/FilterBar'
import { optionsFrom } from '@/components/business/filter/optionsFrom'
import { staffFilter } from '@/components/business/filter/staffFilter'
import type { FilterValues } from '@/components/business/filter/types'
import { Button } from '@/kit/Button'
import { useRequest } from '@/kit/hooks/useRequest'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'

const options = (...labels: string[]) => labels.map((label, value) => ({ label, value }))

const criteria = {
  entryDate: { name: '进场日期', options: options('今日', '本周', '本月'), appearance: 'button', columns: 3 },
  rent: {
    name: '月租金',
    options: options('2千以下', '2千至5千', '5千以上'),
    multiple: true,
    appearance: 'button',
    columns: 3,
  },
} as const

export function Filters() {
  const bar = useRef<FilterBarHandle>(null)
  const [values, setValues] = useState<FilterValues>({})
  const models = useRequest(() => Apis.device.enableTreeSpu())
  const staff = useRequest(() => Apis.user.getFilterBdList())

  return (
    <ScrollArea contentContainerStyle="gap-12 pb-24">
      <FilterBar
        ref={bar}
        configs={{
          region: { name: '地区', type: 'region' },
          model: {
            name: '机型',
            ...optionsFrom(models),
            level: 3,
            childrenKey: 'subNode',
            labelKey: 'name',
            valueKey: 'id',
            childrenLabelKey: 'name',
            childrenValueKey: 'id',
          },
          ...staffFilter('维护BD', staff),
        }}
        extraConfigs={criteria}
        onChange={setValues}
      />
      <FilterBar
        configs={{
          status: { name: '状态', type: 'grid', column: 3, options: options('待签约', '服务中', '已完成') },
        }}
        defaultValue={{ keyword: { value: '高空' }, status: { value: 1 } }}
        searchable
        placeholder="搜索客户姓名"
        onChange={setValues}
      />
      <FilterBar searchable placeholder="请输入BD姓名/手机号进行搜索" onChange={setValues} />
      <FilterBar
        alignLeft
        configs={{ stage: { name: '阶段', options: options('待提交', '待确认', '已进场') } }}
        onChange={setValues}
      />
      <Button type="tertiary" style="mh-16" onPress={() => bar.current?.press('region')}>
        打开地区
      </Button>
      <View style="bg-white ph-16 pv-12 gap-4">
        <Text style="text-500">报告的条件</Text>
        {Object.entries(values).map(([key, value]) => (
          <Text key={key} style="text-2">
            {`${key}：${value?.label ?? ''} ${JSON.stringify(value?.value, ['id', 'name', 'value', 'provinceName', 'cityName', 'districtName', 'districtCode'])}`}
          </Text>
        ))}
      </View>
    </ScrollArea>
  )
}
