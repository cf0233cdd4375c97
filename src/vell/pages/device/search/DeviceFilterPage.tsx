import { useLayoutEffect, useState } from 'react'
import { Animated } from 'react-native'
import { QRCodeScanner } from '@/components/business/scanner/QRCodeScanner'
import { Button } from '@/kit/Button'
import { css, unit } from '@/kit/css'
import { Header } from '@/kit/Header'
import { IconChevronLeft } from '@/kit/icons/IconChevronLeft'
import { List } from '@/kit/List'
import { Page } from '@/kit/Page'
import { pagesOf } from '@/kit/pagesOf'
import { wantsLessMotion } from '@/kit/motion/lessMotion'
import { EmptyStatus } from '@/kit/ListStatus'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { afterPaint } from '@/services/afterPaint'
import { Apis } from '@/services/apis'
import { contentOf } from '@/services/contentOf'
import { DeviceSearch, SCENE_PARAMS_KEYS } from '@/services/deviceSearch'
import { numberOf } from '@/services/numberOf'
import { omega } from '@/services/omega'
import type { ScreenProps } from '@/services/routes'
import { openFound } from '../openFound'
import { conditionsOf, searchConditionsOf } from './conditions'
import { DeviceFilerWareBar } from './DeviceFilerWareBar'
import { DeviceFilterListCard } from './DeviceFilterListCard'
import { SearchEntry } from './SearchEntry'
import { useFleetFilters } from './useFleetFilters'

const scene = 'BING_CODE_REPEATABLE'

/** Shows for a moment how many machines were found. It lowers the list meanwhile, which then glides back. */
function CountBanner({ count, shift }: { count: number; shift: Animated.Value }) {
  const [isShown, setIsShown] = useState(true)
  useLayoutEffect(() => {
    if (!isShown) return
    shift.setValue(unit(24))
    const timer = setTimeout(setIsShown, 2000, false)
    return () => {
      clearTimeout(timer)
      const duration = wantsLessMotion() ? 0 : 200
      Animated.timing(shift, { toValue: 0, duration, useNativeDriver: false }).start()
    }
  }, [isShown, shift])
  return isShown ? (
    <View
      role="status"
      style="absolute top-0 left-0 right-0 height-36 justify-center items-center bg-warning-6"
    >
      <Text style="text-12 text-warning">符合条件的设备共{count}台</Text>
    </View>
  ) : null
}

/** The merchant's machines, one by one, narrowed by model, place, brand and status. */
export default function DeviceFilterPage({ navigation, route }: ScreenProps<'/device/filter-search'>) {
  const { spuId: presetId, warehouseId, statusItem } = route.params ?? {}
  const [isAnswered, setIsAnswered] = useState(false)
  const { spuId, choices, choose, ask, offers, waiting } = useFleetFilters({
    spuId: presetId,
    statusItem,
    isAnswered,
  })
  const asked = { ...choices, spuId, warehouseId }
  const conditions = conditionsOf(asked)
  const content = contentOf(conditions)
  const [found, setFound] = useState({ content: '', count: 0, load: 0 })
  const [shift] = useState(() => new Animated.Value(0))

  const load = async (query: { page: number; size: number }) => {
    const reply = await Apis.device
      .getSearchDeviceList(query)
      .finally(() => afterPaint(() => setIsAnswered(true)))
    const count = numberOf(reply?.totalElements)
    if (query.page === 1) setFound(({ load }) => ({ content, count, load: load + 1 }))
    return reply
  }
  const scan = () => {
    omega.onEvent('bus_dev_scan_ck')
    void QRCodeScanner.scan({ scene, onSuccess: openFound })
  }
  const search = () =>
    void DeviceSearch.search({
      scene,
      onSuccess: openFound,
      emptyText: '商户无该设备',
      [SCENE_PARAMS_KEYS[scene]]: searchConditionsOf(asked),
    })

  return (
    <Page>
      <Header mode="safeArea" />
      <View style="row items-center bg-white pr-12 pv-4">
        <Button type="flat" aria-label="返回" style="width-44 height-36" onPress={() => navigation.goBack()}>
          <IconChevronLeft width={24} height={24} style={css('text-1')} />
        </Button>
        <SearchEntry placeholder="请输入自编号或二维码或出厂编号" onSearch={search} onScan={scan} />
      </View>
      <DeviceFilerWareBar
        {...offers}
        value={choices}
        sureAction={choose}
        searhTap={(name) => {
          ask()
          navigation.push(name, { spuId: presetId, warehouseId })
        }}
      />
      <View style="flex-1">
        <Animated.View style={[css('flex-1'), { transform: [{ translateY: shift }], marginBottom: shift }]}>
          {waiting ? (
            <EmptyStatus phase={waiting.phase} shape="cards" retry={waiting.refresh} />
          ) : (
            <List
              query={conditions}
              onRequest={pagesOf(load)}
              reloadOn={['refresh:list:device']}
              keyExtractor={({ id }) => String(id)}
              renderItem={({ item }) => <DeviceFilterListCard detail={item} navigation={navigation} />}
            />
          )}
        </Animated.View>
        {found.content === content && found.count > 0 ? (
          <CountBanner key={found.load} count={found.count} shift={shift} />
        ) : null}
      </View>
    </Page>
  )
}
