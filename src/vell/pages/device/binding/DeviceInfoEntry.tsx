import { useState } from 'react'
import { useAsking } from '@/components/business/fields/useAsking'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { Chevron } from '@/kit/Chevron'
import { css } from '@/kit/css'
import { Field } from '@/kit/Field'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { IconAddCircleFilled } from '@/kit/icons/IconAddCircleFilled'
import { Modal } from '@/kit/overlays/Modal'
import { Page } from '@/kit/Page'
import { ScrollArea } from '@/kit/ScrollArea'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Tile } from '@/kit/Tile'
import { UploaderImage } from '@/kit/UploaderImage'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { FileRecord, UnlabelledDevice } from '@/services/apis/types'
import type { ScanResult } from '@/services/deviceSearch'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { Toast } from '@/services/overlays'
import type { ScreenProps } from '@/services/routes'
import { bindingOf, factoryNoOf, isComplete } from './binding'

/** The warehouses, the nearest first if the scan's location is known. */
const loadWarehouses = ({ latitude, longitude }: NonNullable<ScanResult['location']>) =>
  latitude && longitude
    ? Apis.device.getWarehousesByUserIdWithLocation({ lat: latitude, lng: longitude })
    : Apis.device.getWarehousesByUserId()

function Machine({ machine }: { machine: Pick<UnlabelledDevice, 'factoryNo' | 'machineType' | 'extra'> }) {
  return (
    <>
      <Text style="text-12 text-2">设备出厂编号</Text>
      <View style="row items-center gap-8 mt-4">
        <Text numberOfLines={1} style="flex-1 text-20 text-500">
          {factoryNoOf(machine) || '-'}
        </Text>
        <Chevron />
      </View>
      <Separator style="mv-12" />
      {machine.machineType ? <Text style="mb-4">{machine.machineType}</Text> : null}
      <Text style="text-12 text-2">出场日期：{machine.extra?.factoryDate || '-'}</Text>
    </>
  )
}

/** Puts a scanned label on a machine that has none. */
export default function DeviceInfoEntry({ navigation, route }: ScreenProps<'/device/info-entry'>) {
  const { qrcode, boundData, location } = route.params ?? {}
  const { latitude, longitude } = location ?? {}
  const { data } = useRequest(loadWarehouses, { query: { latitude, longitude } })
  const warehouses = listOf(data)
  const [picked, setPicked] = useState<UnlabelledDevice>()
  const [images, setImages] = useState<FileRecord[]>([])
  const askMachine = useAsking('SELECT_FACTORY', setPicked)

  const machine = picked ?? boundData
  const form = bindingOf({ qrcode, boundData, picked, warehouses, images })
  const warehouse = warehouses.find(({ id }) => isSameId(id, form.warehouseId))
  const { submit } = useSubmit(Apis.device.bindDeviceInstance, {
    events: ['refresh:list:device'],
    onDone: (isBound) => isBound && navigation.replace('/device/binding-result'),
  })

  const confirm = () =>
    Modal.confirm({
      text: '二维码绑定设备后不可更改，请确认是否继续',
      onConfirm: () => void submit(form),
    })

  return (
    <Page>
      <Header />
      <ScrollArea style="flex-1">
        <View style="ph-16 pt-12 gap-4">
          <Text role="heading" style="text-24 text-500">
            设备绑码
          </Text>
          <Text style="text-2">请把当前的二维码编号与对应的设备出厂编号绑定</Text>
        </View>
        <Card>
          <Text style="text-12 text-2">二维码编号</Text>
          <Text style="text-20 text-500 mt-4">{qrcode?.qrcodeNo || '-'}</Text>
        </Card>
        <Card>
          <Tile
            onPress={() => {
              askMachine()
              navigation.push('/device/num-list', { factoryNo: boundData?.extra?.factoryNo ?? undefined })
            }}
          >
            {machine?.id ? (
              <Machine machine={machine} />
            ) : (
              <View style="row items-center justify-center gap-8 pv-12">
                <IconAddCircleFilled width={20} height={20} style={css('text-primary')} />
                <Text style="text-16 text-primary">请选择设备出厂编号</Text>
              </View>
            )}
          </Tile>
          <Field label="归属仓库" required layout="horizontal" style="pv-16">
            <Text style="text-right">{machine?.id ? warehouse?.name || form.warehouseId || '-' : '-'}</Text>
          </Field>
          <Separator />
          <Field label="设备铭牌照片" required style="pt-16">
            <UploaderImage
              value={images}
              sources={['camera']}
              maxFiles={1}
              onChange={({ value }) => setImages(value)}
            />
          </Field>
        </Card>
      </ScrollArea>
      <Footer>
        <Button
          size="xxl"
          disabled={!isComplete(form)}
          onPress={confirm}
          onPressDisabled={() => Toast.show('请确认绑码信息已填写完善')}
        >
          立即绑定
        </Button>
      </Footer>
    </Page>
  )
}
