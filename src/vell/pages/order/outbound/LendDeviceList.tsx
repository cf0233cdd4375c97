import { useRef, useState } from 'react'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { IconCheckCircleFilled } from '@/kit/icons/IconCheckCircleFilled'
import { IconCircle } from '@/kit/icons/IconCircle'
import { List } from '@/kit/List'
import type { ListHandle } from '@/kit/List'
import { Page } from '@/kit/Page'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import type { PageRequest } from '@/kit/hooks/usePagedList'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { HeldId, LentDevice } from '@/services/apis/types'
import { eventEmitter } from '@/services/events'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import { showFailure, Toast } from '@/services/overlays'
import type { ScreenProps } from '@/services/routes'
import { holds, stillOffered, toggled } from './lentChoice'

type RowProps = { device: LentDevice; isChosen: boolean; isTaken: boolean; onPress: () => void }

const Row = ({ device, isChosen, isTaken, onPress }: RowProps) => (
  <Touchable
    role="checkbox"
    aria-checked={isChosen || isTaken}
    disabled={isTaken}
    style="row items-center gap-12 ph-12 pv-12 bg-white"
    onPress={onPress}
  >
    <View style="flex-1 gap-4">
      <Text style="text-16 text-500">{`设备：${device.selfNo ?? ''}`}</Text>
      <Text style="text-14 text-2">{`二维码：${device.qrcodeNo ?? ''}`}</Text>
      <Text style="text-14 text-2">{`出厂编号：${device.factoryNo ?? ''}`}</Text>
    </View>
    {isChosen || isTaken ? (
      <IconCheckCircleFilled
        width={24}
        height={24}
        style={css('text-primary', device.signatoryFlag && { opacity: 0.2 })}
      />
    ) : (
      <IconCircle width={24} height={24} style={css('text-3')} />
    )}
  </Touchable>
)

type Query = Partial<Record<'firstSpuId' | 'skuId' | 'locationId' | 'locationType', HeldId>>

/** Borrowed machines to go out beside the store's own. */
export default function LendDeviceList({ navigation, route }: ScreenProps<'/order/lend-list'>) {
  const { ticketId, firstSpuId, skuId, locationId, locationType, ...params } = route.params ?? {}
  const room = numberOf(params.spuRequireCount)
  const taken = listOf(params.deviceList)
  const list = useRef<ListHandle>(null)
  const wasRefused = useRef(false)
  const [chosen, setChosen] = useState<readonly LentDevice[]>([])

  const load = async ({ page, query, setData, setHasMore }: PageRequest<LentDevice, Query>) => {
    const reply = await Apis.order.stock.lendDevicePage({ ...query, page, size: 999 })
    const offered = listOf(reply?.records)
    setData(offered)
    setHasMore(reply?.last === false)
    if (wasRefused.current) setChosen((devices) => stillOffered(devices, offered))
  }
  const choose = (device: LentDevice) => {
    const next = toggled(chosen, device, room)
    if (next) setChosen(next)
    else Toast.show(`设备可选数不得超过${room}台`)
  }

  const { submit, isSending } = useSubmit(
    () =>
      Apis.order.stock.chooseLendDevice({
        ticketId,
        deviceCheckRecordObjList: chosen.map((device) => ({
          ...device,
          sellItemId: firstSpuId,
          skuId,
          locationId,
          locationType,
        })),
      }),
    {
      validate: () => (chosen.length ? undefined : '未选中设备'),
      success: '操作成功~！',
      onDone() {
        navigation.goBack()
        eventEmitter.emit('refresh:exit-stock-device-list')
      },
      onFail(error) {
        showFailure(error)
        if (!chosen.length) return
        wasRefused.current = true
        list.current?.refresh()
      },
    },
  )

  return (
    <Page>
      <Header title={`选择借入设备（${chosen.length}/${room}）`} />
      <List
        ref={list}
        query={{ firstSpuId, locationId, locationType, skuId }}
        onRequest={load}
        keyExtractor={({ deviceInstanceId }, index) => String(deviceInstanceId ?? index)}
        ItemSeparatorComponent={Separator}
        renderItem={({ item }) => (
          <Row
            device={item}
            isChosen={holds(chosen, item)}
            isTaken={holds(taken, item)}
            onPress={() => choose(item)}
          />
        )}
      />
      <Footer>
        <Button size="xxl" loading={isSending} onPress={() => submit()}>
          确定
        </Button>
      </Footer>
    </Page>
  )
}
