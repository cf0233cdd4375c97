import { useRef, useState } from 'react'
import { FilterButton } from '@/components/business/filter/FilterButton'
import { QRCodeScanner } from '@/components/business/scanner/QRCodeScanner'
import { Header } from '@/kit/Header'
import { useFocus } from '@/kit/hooks/useFocus'
import { useRequest } from '@/kit/hooks/useRequest'
import { List } from '@/kit/List'
import { ModalBottom } from '@/kit/overlays/ModalBottom'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { Page } from '@/kit/Page'
import { pagesOf } from '@/kit/pagesOf'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { Id, ModelCategory } from '@/services/apis/types'
import { constants } from '@/services/constants'
import { DeviceSearch } from '@/services/deviceSearch'
import { omega } from '@/services/omega'
import type { ScreenProps } from '@/services/routes'
import { openFound } from '../openFound'
import { DeviceFilterView } from '../search/DeviceFilterView'
import { SearchEntry } from '../search/SearchEntry'
import { DeviceListCardWareHouse } from './DeviceListCardWareHouse'
import { MenuPanel } from './MenuPanel'
import { storeGroups } from './statusGroups'
import { StatusPanel } from './StatusPanel'
import { useMenuCounts } from './useMenuCounts'

const { businessGroup, businessType } = constants.common
const scope = { bizGroupCode: businessGroup.RENTALS, bizTypeCode: businessType.FRANCHISING }
const scene = 'BING_CODE_REPEATABLE'
const fresh = { staysFresh: true, reloadOn: ['refresh:list:device'] } as const

const loadTypes = pagesOf(Apis.device.getHomeDeviceList)

/** The chosen ids under the number of their dictionary. */
function searchMapOf(models: ModelCategory[]) {
  const map: Record<string, Id[]> = {}
  for (const { type, typeValueId } of models) {
    if (typeValueId) (map[String(type ?? '')] ??= []).push(typeValueId)
  }
  return map
}

const scan = () => {
  omega.onEvent('bus_dev_scan_ck')
  void QRCodeScanner.scan({ scene, onSuccess: openFound })
}
const search = () => void DeviceSearch.search({ scene, onSuccess: openFound, emptyText: '商户无该设备' })

/** The store's fleet: how many machines do what, and its types of machine. */
export default function Device({ navigation }: ScreenProps) {
  const sheet = useRef<ModalHandle>(null)
  const [models, setModels] = useState<ModelCategory[]>([])
  const figures = useRequest(Apis.device.getHomeStatusCount, { query: scope, ...fresh })
  const dictionary = useRequest(Apis.device.getDeviceModelDictionary, fresh)
  const menu = useMenuCounts()

  useFocus(() => omega.onEvent('rizad_devhome_sw'))
  const refreshAround = () => {
    void figures.renew()
    void dictionary.renew()
    void menu.renew()
  }

  const choose = (chosen: ModelCategory[] | null) => {
    sheet.current?.hide()
    setModels(chosen ?? [])
    refreshAround()
  }
  const names = models.map(({ typeValueName }) => typeValueName).join(',')

  return (
    <Page>
      <Header Left={null}>
        <View style="row pl-8">
          <SearchEntry placeholder="请输入自编号或二维码或出厂编号" onSearch={search} onScan={scan} />
        </View>
      </Header>
      <List
        query={{ deviceSearchDictionaryMap: searchMapOf(models) }}
        onRequest={loadTypes}
        {...fresh}
        onRefresh={refreshAround}
        keyExtractor={({ spuId }) => String(spuId)}
        ListHeaderComponent={
          <>
            <StatusPanel
              groups={storeGroups}
              counts={figures.data}
              askedAt={figures.askedAt}
              phase={figures.phase}
              onOpen={(status) =>
                navigation.push('/device/filter-search', {
                  warehouseId: null,
                  statusItem: { ...status, value: figures.data?.[status.key] },
                })
              }
            />
            <MenuPanel counts={menu.data} hasLending />
            <View style="row mh-12 mt-4">
              <FilterButton
                label={names || '型号'}
                innerSelected={Boolean(names)}
                disabled={!dictionary.data?.length}
                throttleTime={650}
                style="flex-none max-width-100%"
                onPress={() => sheet.current?.show()}
              />
            </View>
          </>
        }
        renderItem={({ item }) => (
          <DeviceListCardWareHouse
            detail={item}
            onPress={() => {
              omega.onEvent('bus_dev_model_ck')
              navigation.push('/device/filter-search', { spuId: item.spuId, warehouseId: null })
            }}
          />
        )}
      />
      <ModalBottom ref={sheet} title="型号">
        <DeviceFilterView data={dictionary.data} defaultValue={models} sureAction={choose} />
      </ModalBottom>
    </Page>
  )
}
