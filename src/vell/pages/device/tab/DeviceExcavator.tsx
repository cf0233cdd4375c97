import { useState } from 'react'
import { Animated } from 'react-native'
import { FilterBar } from '@/components/business/filter/FilterBar'
import { filtersOf, searchMapOf } from '@/components/business/machine/deviceFilters'
import { QRCodeScanner } from '@/components/business/scanner/QRCodeScanner'
import { RetryBanner } from '@/components/business/screen/RetryBanner'
import { Button } from '@/kit/Button'
import { css, unit } from '@/kit/css'
import { Header } from '@/kit/Header'
import { useFocus } from '@/kit/hooks/useFocus'
import { useRequest } from '@/kit/hooks/useRequest'
import { IconScanColorful } from '@/kit/icons/IconScanColorful'
import { List } from '@/kit/List'
import { Page } from '@/kit/Page'
import { pagesOf } from '@/kit/pagesOf'
import { EmptyStatus } from '@/kit/ListStatus'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { HeldId } from '@/services/apis/types'
import { constants, DEVICE_FILTER_TYPE } from '@/services/constants'
import { listOf } from '@/services/listOf'
import { omega } from '@/services/omega'
import { openFound } from '../openFound'
import { DeviceListCard } from '../goods/DeviceListCard'
import { excavatorGroups } from './statusGroups'
import { MenuPanel } from './MenuPanel'
import { StatusPanel } from './StatusPanel'
import { useMenuCounts } from './useMenuCounts'

const { businessGroup, businessType } = constants.common
const scope = { bizGroupCode: businessGroup.RENTALS, bizTypeCode: businessType.EXCAVATOR }

const loadCounts = async ({ warehouseId }: { warehouseId: HeldId }) =>
  warehouseId ? Apis.device.count({ warehouseId, ...scope }) : {}

const loadGoods = pagesOf(Apis.device.list)

const scan = () => {
  omega.onEvent('bus_dev_scan_ck')
  void QRCodeScanner.scan({ scene: 'BING_CODE_REPEATABLE', onSuccess: openFound })
}

/** The excavators of a merchant's first yard: how many do what, and their models. */
export default function DeviceExcavator() {
  // Without it the tab shows all machines, and neither counts nor filters.
  const dictionary = useRequest(Apis.device.getDeivceDictionary, { isQuiet: true })
  const isThere = dictionary.phase === 'idle'
  const filters = filtersOf(dictionary.data)
  const hasFilters = Object.keys(filters).length > 0
  const [warehouse] = listOf(dictionary.data?.[DEVICE_FILTER_TYPE.WAREHOUSE.id])
  const warehouseId = warehouse?.typeValueId
  const [chosen, setChosen] = useState<ReturnType<typeof searchMapOf>>({})
  const figures = useRequest(loadCounts, { query: { warehouseId }, staysFresh: true })
  const menu = useMenuCounts()

  // The bar lies under the panels and stays at the top once they have gone out of sight.
  const [top, setTop] = useState(0)
  const [offset] = useState(() => new Animated.Value(0))
  const follow = offset.interpolate({
    inputRange: [0, Math.max(top, 1)],
    outputRange: [top, 0],
    extrapolateLeft: 'extend',
    extrapolateRight: 'clamp',
  })

  useFocus(() => {
    omega.onEvent('rizad_devhome_sw')
    // The platform may have given him a yard since. What has failed to load asks anew by itself.
    if (isThere && !warehouseId) void dictionary.renew()
  })
  const countAgain = () => {
    if (!warehouseId) void dictionary.renew()
    void figures.renew()
    void menu.renew()
  }

  const panels = (
    <View style="pb-12" onLayout={({ nativeEvent }) => setTop(nativeEvent.layout.height)}>
      <StatusPanel
        groups={excavatorGroups}
        counts={isThere ? figures.data : undefined}
        askedAt={figures.askedAt}
        phase={isThere ? figures.phase : dictionary.phase}
      />
      <MenuPanel counts={menu.data} />
    </View>
  )
  return (
    <Page>
      <Header
        title={warehouse?.typeValueName || (dictionary.isSettled ? '设备' : '')}
        Left={null}
        Right={
          <Button type="flat" aria-label="扫码" hitSlop={12} throttleTime={500} onPress={scan}>
            <IconScanColorful width={20} height={20} />
          </Button>
        }
      />
      {dictionary.isSettled && !isThere ? (
        <RetryBanner retry={dictionary.refresh} action={dictionary.phase === 'loading' ? '加载中' : '重试'}>
          仓库和筛选项加载失败
        </RetryBanner>
      ) : null}
      {dictionary.isSettled ? (
        <View style="flex-1 overflow-hidden">
          <List
            query={{
              deviceSearchDictionaryMap: {
                ...chosen,
                ...(warehouseId && { [DEVICE_FILTER_TYPE.WAREHOUSE.id]: [warehouseId] }),
              },
            }}
            onRequest={loadGoods}
            staysFresh
            onRefresh={countAgain}
            keyExtractor={({ deviceMerchantGoodsId }) => String(deviceMerchantGoodsId)}
            scrollOffset={offset}
            ListHeaderComponent={<View style={{ paddingBottom: hasFilters ? unit(48) : 0 }}>{panels}</View>}
            renderItem={({ item }) => <DeviceListCard detail={item} />}
          />
          {hasFilters && top ? (
            <Animated.View
              style={[css('absolute top-0 left-0 right-0'), { transform: [{ translateY: follow }] }]}
            >
              <FilterBar configs={filters} onChange={(values) => setChosen(searchMapOf(values))} />
            </Animated.View>
          ) : null}
        </View>
      ) : (
        <View style="flex-1 overflow-hidden">
          {panels}
          <View style="pt-48">
            <EmptyStatus phase="loading" shape="cards" retry={dictionary.refresh} />
          </View>
        </View>
      )}
    </Page>
  )
}
