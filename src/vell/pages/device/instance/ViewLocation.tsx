/*
 * Shows a machine's last known position on a map and lets the user ask for a newer one. The
 * position starts from the condition passed in the route, or is requested if there is none.
 * Reports with a usable place replace `shown`, and the map then moves to it once it has loaded.
 * Without a position, a banner tells a failed request from a machine that has not reported.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { MachinePin } from '@/components/business/map/MachineBubble'
import { placeOf } from '@/components/business/map/scenes'
import { RetryBanner } from '@/components/business/screen/RetryBanner'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { IconRefreshCircleFilled } from '@/kit/icons/IconRefreshCircleFilled'
import { Map as MapView } from '@/kit/Map'
import type { MapHandle } from '@/kit/Map'
import { Page } from '@/kit/Page'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { DeviceOperatingCondition, HeldId } from '@/services/apis/types'
import type { ScreenProps } from '@/services/routes'

/**
 * Used for the first view and for each later move, so a refresh also undoes the user's own
 * zooming.
 */
const closeUp = 16

/**
 * An empty answer is thrown as an error, so it counts as a failed request and the banner reads
 * 位置加载失败.
 */
async function load({ deviceInstanceId }: { deviceInstanceId: HeldId }) {
  const condition = await Apis.device.getDeviceInstanceOperatingCondition({ deviceInstanceId })
  if (!condition) throw new Error('请求异常')
  return condition
}

/** Zeros stand for a place that nobody knows. */
const positionOf = (condition?: DeviceOperatingCondition | null) =>
  Number(condition?.lat) && Number(condition?.lng)
    ? placeOf({ latitude: condition?.lat, longitude: condition?.lng })
    : undefined

/** Where a machine has last reported from. */
export default function ViewLocation({ route }: ScreenProps<'/device/view-location'>) {
  const { deviceInstanceId, operatingCondition } = route.params ?? {}
  // With a condition from the route the first request is left out; the refresh button and the
  // banner still send one.
  const { data, phase, refresh } = useRequest(load, {
    query: { deviceInstanceId },
    manual: Boolean(operatingCondition),
  })
  // A later report without a place leaves the last one in sight.
  const [shown, setShown] = useState(operatingCondition)
  // Sets state during render, which React allows under a condition: after the update `data` equals
  // `shown`, so it does not loop. A report without a place fails the last test and is ignored.
  if (data && data !== shown && positionOf(data)) setShown(data)

  const map = useRef<MapHandle>(null)
  const [isLoaded, setIsLoaded] = useState(false)
  // Undefined if either coordinate is missing, zero or not a number: latitude 31.2 with longitude
  // 0 gives no marker.
  const position = positionOf(shown)
  // An effect event, so it reads the position of the latest render. `position` is a new value on
  // each render and would rerun the effect if it were a dependency.
  const goThere = useEffectEvent(() => {
    if (position) map.current?.setZoomAndCenter(closeUp, position)
  })
  // Needs both triggers: a position that is known before the map has loaded is applied on load,
  // and one that arrives later is applied when `shown` changes.
  useEffect(() => {
    if (isLoaded) goThere()
  }, [isLoaded, shown])

  return (
    <Page>
      <Header />
      {position || phase === 'loading' ? null : (
        <RetryBanner retry={refresh}>
          {phase === 'failed' ? '位置加载失败' : '设备还没有上报位置'}
        </RetryBanner>
      )}
      <View style="flex-1">
        <MapView
          ref={map}
          located={false}
          defaultZoom={closeUp}
          defaultPosition={position}
          markers={
            position ? [{ position, children: <MachinePin state={shown} />, 'aria-label': '设备' }] : []
          }
          onLoad={() => setIsLoaded(true)}
        />
        <Button
          type="flat"
          aria-label="刷新位置"
          style="absolute right-16 bottom-72"
          onPress={() => void refresh()}
        >
          <IconRefreshCircleFilled width={48} height={48} style={css('text-1')} />
        </Button>
      </View>
    </Page>
  )
}
