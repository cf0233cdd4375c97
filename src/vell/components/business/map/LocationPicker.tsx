import { openSettings } from '@/phone/permissions'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { Chevron } from '@/kit/Chevron'
import { css } from '@/kit/css'
import { IconAddress } from '@/kit/icons/IconAddress'
import { IconInfoCircleFilled } from '@/kit/icons/IconInfoCircleFilled'
import { Skeleton } from '@/kit/Skeleton'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { AddressRecord, Amount } from '@/services/apis/types'
import { distance } from '@/services/geo'
import { MapView } from './MapView'
import { positionOf } from './places'

type Place = { lat?: Amount | null; lng?: Amount | null }

/** Kilometres. */
const REACH = 2

/** Whether the user stands near enough to check in. */
export function isInReach(location?: Place | null, target?: Place | null) {
  const [from, to] = [positionOf(location), positionOf(target)]
  return Boolean(from && to && distance(from, to) < REACH)
}

type Props = {
  /** Null when it can't be told; not there yet while the phone looks for it. */
  location?: AddressRecord | null
  target?: Place | null
  hasBanner: boolean
  /** Permission and the phone's own switch. */
  canLocate: boolean
  refresh: () => void
}

function Banner({ location, target, canLocate, refresh }: Omit<Props, 'hasBanner'>) {
  const isKnown = positionOf(location) && location?.address
  if (!isKnown && !canLocate) {
    return (
      <Button type="flat" style="row justify-center min-height-40" onPress={openSettings}>
        <Text style="text-14 text-2">请前往设置中开启定位权限</Text>
        <Chevron style="text-2 ml-6" />
      </Button>
    )
  }
  if (location === undefined) return <Skeleton style="width-50% bg-border self-center mv-12" />
  const isTooFar = isKnown && target && !isInReach(location, target)
  const text = isTooFar
    ? '当前所在位置不在打卡范围内'
    : isKnown
      ? `位置：${location.districtName ?? ''}${location.address}`
      : '当前无法获取你的位置，请刷新重试'
  const Icon = isTooFar ? IconInfoCircleFilled : IconAddress
  const colour = isTooFar ? 'text-danger' : 'text-2'
  return (
    <View style="row items-center justify-center pv-8 gap-6">
      <Icon width={14} height={14} style={css(colour)} />
      <Text numberOfLines={1} style={css('text-14', colour, { flexShrink: 1 })}>
        {text}
      </Text>
      <Button type="flat" hitSlop={10} onPress={refresh}>
        刷新
      </Button>
    </View>
  )
}

/** Where the user is, in a line; with a place to check in at also on a small map. */
export function LocationPicker({ hasBanner, ...props }: Props) {
  const { location, target } = props
  const own = positionOf(location)
  const banner = hasBanner ? <Banner {...props} /> : null
  if (!target || !own || !location?.address) return banner && <View style="ph-12">{banner}</View>
  return (
    <Card>
      <Text style="text-16 text-500 mb-8">打卡定位</Text>
      <View style="height-108 rounded-4 overflow-hidden">
        <MapView scene="view_region" data={{ target: own, region: positionOf(target) }} />
      </View>
      {banner}
    </Card>
  )
}
