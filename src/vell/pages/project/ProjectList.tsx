import { useRef, useState } from 'react'
import { FilterBar } from '@/components/business/filter/FilterBar'
import type { Region } from '@/components/business/filter/regionOf'
import type { FilterConfigs, ValuesOf } from '@/components/business/filter/types'
import { useFilterValues } from '@/components/business/filter/useFilterValues'
import { positionOf } from '@/components/business/map/places'
import { ProjectCard } from '@/components/business/project/ProjectCard'
import { Authenticator } from '@/components/business/session/Authenticator'
import { css } from '@/kit/css'
import { Header } from '@/kit/Header'
import { useFocus } from '@/kit/hooks/useFocus'
import { IconAddCircle } from '@/kit/icons/IconAddCircle'
import { IconList } from '@/kit/icons/IconList'
import { IconLocation } from '@/kit/icons/IconLocation'
import { List } from '@/kit/List'
import type { Position } from '@/kit/map/projection'
import { Page } from '@/kit/Page'
import { pagesOf } from '@/kit/pagesOf'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { ProjectRecord } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { omega } from '@/services/omega'
import type { IconComponent } from '@/services/overlays'
import type { ScreenProps } from '@/services/routes'
import { ProjectMapView } from './map/ProjectMapView'
import { useKeyMark } from './useKeyMark'

const configs = { region: { name: '工程所在地', type: 'region' } } satisfies FilterConfigs

/** The picker's "all" option has a name but no code, and must not restrict the search. */
function regionIn(region: Region = {}): Region {
  const { provinceCode, provinceName, cityCode, cityName, districtCode, districtName } = region
  return {
    ...(provinceCode && { provinceCode, provinceName }),
    ...(cityCode && { cityCode, cityName }),
    ...(districtCode && { districtCode, districtName }),
  }
}

type HeaderButtonProps = { Icon: IconComponent; text: string; onPress: () => void }

const HeaderButton = ({ Icon, text, onPress }: HeaderButtonProps) => (
  <Touchable throttleTime={300} hitSlop={8} style="items-center" onPress={onPress}>
    <Icon width={20} height={20} style={css('text-1')} />
    <Text style="text-10 line-height-14">{text}</Text>
  </Touchable>
)

/** The store's construction projects, one under the other or on the map. */
export default function ProjectList({ navigation, route }: ScreenProps<'/project/list'>) {
  const salesName = listOf(route.params?.initBds)[0]?.name
  const start: ValuesOf<typeof configs> = salesName ? { keyword: { value: salesName } } : {}
  const [filters, follow] = useFilterValues(start)
  const [isMap, setIsMap] = useState(false)
  /** Where the map may begin when the phone does not know its place. */
  const firstSite = useRef<Position>(undefined)
  const mark = useKeyMark()
  useFocus(() => omega.onEvent('rizad_crm_project_list_sw'))

  const search = filters.keyword?.value || undefined
  const region = regionIn(filters.region?.value)
  const draw = ({ item, index }: { item: ProjectRecord; index: number }) => {
    if (index === 0) firstSite.current = positionOf(item.areaAddress)
    return <ProjectCard data={item} onMark={() => void mark(item)} />
  }

  return (
    <Page>
      <Header
        Right={
          <View style="row gap-16">
            {isMap ? (
              <HeaderButton Icon={IconList} text="列表" onPress={() => setIsMap(false)} />
            ) : (
              <HeaderButton Icon={IconLocation} text="地图" onPress={() => setIsMap(true)} />
            )}
            <Authenticator code="PROJECT_ADD">
              <HeaderButton
                Icon={IconAddCircle}
                text="添加"
                onPress={() => navigation.push('/project/form')}
              />
            </Authenticator>
          </View>
        }
      />
      <FilterBar
        searchable
        placeholder="搜索工程名称"
        configs={configs}
        defaultValue={start}
        onChange={follow}
      />
      {isMap ? (
        <ProjectMapView conditions={{ ...region, keyword: search }} fallback={firstSite} />
      ) : (
        <List
          query={{
            projectName: search,
            addressTitle: search,
            address: search,
            salesBdName: search,
            ...region,
          }}
          onRequest={pagesOf(Apis.project.listProject)}
          reloadOn={['change:project']}
          keyExtractor={({ id }, index) => String(id ?? index)}
          renderItem={draw}
        />
      )}
    </Page>
  )
}
