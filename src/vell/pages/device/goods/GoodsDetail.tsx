/*
 * Loads one goods model and lays out its card, its parameters and the list of its machines. The
 * list component comes in as `Machines`, so screens can differ in their machines and share the
 * rest. It is mounted from the first render and starts its own requests beside the one for the
 * goods, but it is kept out of sight while `isHeld` is true.
 */
import type { ComponentType } from 'react'
import { RetryBanner } from '@/components/business/screen/RetryBanner'
import { BandGround } from '@/components/business/screen/StatusBand'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { Header } from '@/kit/Header'
import { useFocus } from '@/kit/hooks/useFocus'
import { useBriefly } from '@/kit/hooks/useLasting'
import { useRequest } from '@/kit/hooks/useRequest'
import { LabelValueList } from '@/kit/LabelValueList'
import { Page } from '@/kit/Page'
import { SkeletonCards } from '@/kit/Skeleton'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { DeviceGoods, HeldId } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { omega } from '@/services/omega'
import type { ScreenProps } from '@/services/routes'
import { DeviceCard } from './DeviceCard'

function Parameters({ detail }: { detail: DeviceGoods }) {
  // Rows without `showDetail` are left out, and the card disappears if none remain. Value and unit
  // are joined without a space, so "20" and "m" read "20m"; a missing half becomes an empty
  // string.
  const rows = listOf(detail.deviceMerchantGoodsParamVOS).filter(({ showDetail }) => showDetail)
  if (!rows.length) return null
  return (
    <Card>
      <LabelValueList
        alignment="justify"
        data={rows.map(({ deviceParamName, strVal, deviceParamEnUnit }) => ({
          label: deviceParamName,
          value: `${strVal ?? ''}${deviceParamEnUnit ?? ''}`,
        }))}
      />
    </Card>
  )
}

type Props = ScreenProps<'/device/detail'> & {
  /**
   * Gets just the id from the route, which may be undefined when the screen was opened without
   * params.
   */
  Machines: ComponentType<{ deviceMerchantGoodsId: HeldId }>
}

/** A model that the merchant stocks, and its machines. */
export function GoodsDetail({ route, Machines }: Props) {
  const { deviceMerchantGoodsId } = route.params ?? {}
  // Once settled, a phase other than `idle` brings up the banner, whose action reads 加载中 during a
  // retry. The skeleton therefore belongs to a load that has not settled yet. Earlier `data` can
  // still supply the title and the parameters while the banner is shown.
  const { data, phase, isSettled, refresh } = useRequest(Apis.device.deviceDetail, {
    query: { deviceMerchantGoodsId },
    reloadOn: ['change:records'],
  })
  useFocus(() => omega.onEvent('rizad_devdetail_sw'))
  // While this is true the machines are transparent and take no touches, yet stay mounted.
  // Rendering them conditionally instead would delay their requests until the goods had arrived.
  const isHeld = useBriefly(!isSettled)
  return (
    <Page>
      <Header title={data?.goodName || '设备货品详情'} />
      {isSettled && phase !== 'idle' ? (
        <RetryBanner retry={refresh} action={phase === 'loading' ? '加载中' : '重试'}>
          设备货品详情加载失败
        </RetryBanner>
      ) : (
        <View>
          <BandGround style="height-126" />
          {phase === 'loading' ? (
            <SkeletonCards count={2} />
          ) : (
            <DeviceCard detail={data ?? undefined} page="detail" />
          )}
        </View>
      )}
      {data ? <Parameters detail={data} /> : null}
      {/* Asked for at once, but shown with the goods, whose parameters would push them down. */}
      <View
        collapsable={false} // as in a `RecordRow`
        style={css('flex-1', isHeld && 'opacity-0')}
        pointerEvents={isHeld ? 'none' : 'auto'}
      >
        <Machines deviceMerchantGoodsId={deviceMerchantGoodsId} />
      </View>
    </Page>
  )
}
