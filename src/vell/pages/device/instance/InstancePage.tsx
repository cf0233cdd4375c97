/*
 * Loads one machine and lays out its picture, codes, location, state, ownership, parameters and
 * documents. A `Variant` from the calling screen supplies the ownership rows and documents, and
 * its `isManaged` switches the lending badge, the archive button and the action footer together.
 * Until there is data, a waiting page with a retry stands in for the content. The operating
 * condition that came with the machine is also handed on to the location screen.
 */
import { useEffect, useEffectEvent } from 'react'
import { waitingPage } from '@/components/business/screen/waitingPage'
import { Badge } from '@/kit/Badge'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { Header } from '@/kit/Header'
import { useFocus } from '@/kit/hooks/useFocus'
import { useRequest } from '@/kit/hooks/useRequest'
import { IconAddressFilled } from '@/kit/icons/IconAddressFilled'
import { Image } from '@/kit/Image'
import { LabelValueList } from '@/kit/LabelValueList'
import type { LabelValueRow } from '@/kit/LabelValues'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { Title } from '@/kit/Title'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { DeviceInstance, HeldId } from '@/services/apis/types'
import { Farm } from '@/services/farm'
import { listOf } from '@/services/listOf'
import { omega } from '@/services/omega'
import type { ScreenProps } from '@/services/routes'
import type { MachineDocument } from './documents'
import { DocumentsCard } from './DocumentsCard'
import { MachineActions } from './MachineActions'
import { locationTexts, paramText } from './readings'
import { StateCards } from './StateCards'

/**
 * What a screen must decide for itself. The two functions run during render, after the machine has
 * loaded, so they get a complete `DeviceInstance` and should stay free of side effects.
 */
export type Variant = {
  /** Whose the machine is and where it belongs. */
  ownership: (machine: DeviceInstance) => LabelValueRow[]
  documents: (machine: DeviceInstance) => MachineDocument[]
  /** The store's staff lend, move and report machines. */
  isManaged: boolean
}

/**
 * Turns a missing id and an empty answer into errors, so that both end as a failed request and the
 * page below can rely on `data` being a machine.
 */
async function load({ deviceInstanceId }: { deviceInstanceId: HeldId }) {
  // Checked before the call, so a screen opened without an id sends no request for a machine.
  if (!deviceInstanceId) throw new Error('设备实例ID不能为空')
  const machine = await Apis.device.instanceDetail({ deviceInstanceId })
  if (!machine) throw new Error('没有找到这台设备')
  return machine
}

/**
 * Keyed by `lendDeviceCode`. A code outside the map gives undefined and so no badge.
 */
const lending = new Map([
  [1, '借入'],
  [2, '借出'],
])

/**
 * Shared by the three titled blocks of label and value, which keeps their spacing and alignment
 * alike.
 */
const Rows = ({ title, data }: { title: string; data: LabelValueRow[] }) => (
  <Card>
    <Title style="mb-12">{title}</Title>
    <LabelValueList alignment="justify" data={data} />
  </Card>
)

type Props = ScreenProps<'/device/instance-detail'> & { variant: Variant }

/** One machine: where it is, how it is, whose it is, its measures and documents. */
export function InstancePage({ navigation, route, variant }: Props) {
  // Params can be absent, so the id may be undefined here; `load` and `reportMissingId` both deal
  // with that case.
  const { deviceInstanceId } = route.params ?? {}
  // `refresh` serves the retry on the waiting page, while `renew` goes to the actions, to be used
  // after the machine was moved.
  const { data, phase, refresh, renew } = useRequest(load, {
    query: { deviceInstanceId },
    reloadOn: ['H5_REFRESH_REPAIR'], // a fault was reported
  })
  useFocus(() => omega.onEvent('rizad_devcode_sw'))

  // As an effect event it reads the current navigation and params without being a dependency of
  // the effect that calls it.
  const reportMissingId = useEffectEvent(() => {
    if (deviceInstanceId) return
    // The last route is normally this screen, so index -2 is the one beneath it, which tells who
    // opened the page without an id. With a single route in the stack the name is undefined.
    const previousRouteName = navigation.getState()?.routes.at(-2)?.name
    const params = { previousRouteName, params: route.params ?? {} }
    Farm.plant({ key: 'vell_app_device_detail_missing_id', params })
  })
  // Runs once on mount, so a missing id is reported one time and not again on later renders or
  // retries.
  useEffect(() => reportMissingId(), [])

  // Has to come after the hooks above, since React needs them called in the same order on each
  // render. Everything below may take `data` as present.
  if (!data) return waitingPage({ phase, retry: refresh })

  const { merchantGoodImageUrl, merchantGoodName, selfNo, qrcodeNo, operatingCondition } = data
  // A missing code becomes 0, which the map does not hold. Code 1 shows 借入 and code 2 shows 借出,
  // and an unmanaged variant shows no badge whatever the code.
  const lent = variant.isManaged ? lending.get(data.lendDeviceCode ?? 0) : undefined
  const { caption, place } = locationTexts(operatingCondition)
  // The condition travels along with the id, so the map can show the known position at once;
  // `ViewLocation` asks by itself just when it gets none.
  const showPlace = () => {
    omega.onEvent('rizad_devcode_location_ck')
    navigation.navigate('/device/view-location', { deviceInstanceId, operatingCondition })
  }
  return (
    <Page>
      <Header />
      <ScrollArea style="flex-1">
        <View style="bg-white items-center justify-center height-200">
          {merchantGoodImageUrl ? <Image source={merchantGoodImageUrl} style="width-180 height-180" /> : null}
        </View>
        <View style="bg-white ph-12 pb-12 gap-8">
          <View style="row items-center gap-8">
            <Text role="heading" numberOfLines={2} style="text-18 text-500">
              {[selfNo || qrcodeNo, merchantGoodName].filter(Boolean).join(' ')}
            </Text>
            {lent ? (
              <Badge type="pure" color="orange">
                {lent}
              </Badge>
            ) : null}
          </View>
          <Button type="flat" style="self-start min-height-40 gap-4" onPress={showPlace}>
            <Text style="text-12 text-2">
              {caption}
              <Text style="text-12 text-primary">{place}</Text>
            </Text>
            <IconAddressFilled width={12} height={12} style={css('text-primary')} />
          </Button>
        </View>
        <Rows
          title="设备编码"
          data={[
            { label: '自编号', value: selfNo },
            { label: '二维码', value: qrcodeNo },
          ]}
        />
        <StateCards condition={operatingCondition} />
        <Rows title="设备归属" data={variant.ownership(data)} />
        <Rows
          title="设备参数"
          data={[
            { label: '出厂编号', value: data.factoryNo },
            { label: '设备品牌', value: data.brandName },
            { label: '出厂型号', value: data.machineType },
            ...listOf(data.params).map((row) => ({ label: row.deviceParamName, value: paramText(row) })),
          ]}
        />
        <DocumentsCard
          id={deviceInstanceId}
          documents={variant.documents(data)}
          hasArchive={variant.isManaged}
        />
      </ScrollArea>
      {variant.isManaged ? <MachineActions machine={data} navigation={navigation} onMoved={renew} /> : null}
    </Page>
  )
}
