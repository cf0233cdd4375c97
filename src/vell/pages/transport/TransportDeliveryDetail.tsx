import { CarriedDevice } from '@/components/business/dispatch/CarriedDevice'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { Header } from '@/kit/Header'
import { useRequest } from '@/kit/hooks/useRequest'
import { IconCarCircleFilled } from '@/kit/icons/IconCarCircleFilled'
import { IconPhoneFilled } from '@/kit/icons/IconPhoneFilled'
import { LabelValueList } from '@/kit/LabelValueList'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { Title } from '@/kit/Title'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import { devices } from '@/services/devices'
import { listOf } from '@/services/listOf'
import type { ScreenProps } from '@/services/routes'

const joined = (...texts: (string | null | undefined)[]) => texts.filter(Boolean).join(' ')

/** One vehicle of a transport, to be read: who drives it and what is on board. */
export default function TransportDeliveryDetail({ route }: ScreenProps<'/transport/delivery-detail'>) {
  const { transportWorkOrderId } = route.params ?? {}
  const { data, phase, refresh } = useRequest(Apis.transport.detailForDriver, {
    query: { transportWorkOrderId },
    reloadOn: ['change:records'],
  })
  const { vehicleInfo, driverInfo } = data ?? {}
  return (
    <Page>
      <Header />
      {data ? (
        <ScrollArea style="flex-1">
          <View style="row items-center gap-8 bg-brand-5 ph-12 pv-10">
            <IconCarCircleFilled width={20} height={20} style={css('text-primary')} />
            <Text style="text-14">{`运输工单：${data.transportWorkOrderCode || '-'}`}</Text>
          </View>
          <Card style="gap-12">
            <View style="row items-center justify-between">
              <Title>车辆信息</Title>
              <Button
                type="flat"
                hitSlop={12}
                IconLeft={IconPhoneFilled}
                onPress={() => devices.tel(driverInfo?.phone)}
              >
                联系司机
              </Button>
            </View>
            <LabelValueList
              data={[
                { label: '车辆', value: joined(vehicleInfo?.vehicleType, vehicleInfo?.licensePlate) },
                { label: '司机', value: joined(driverInfo?.name, driverInfo?.phone) },
              ]}
            />
          </Card>
          <Card style="gap-12">
            <Title>运输设备</Title>
            {listOf(data.deviceCustomerSellItems).map((line, lineIndex) => (
              <View key={lineIndex} style="gap-4">
                <CarriedDevice line={line} />
                {listOf(line.deviceInstances).map(({ deviceNumber }, index) => (
                  <Text key={index} style="text-12 text-2 ml-48">{`设备编号：${deviceNumber ?? ''}`}</Text>
                ))}
              </View>
            ))}
          </Card>
        </ScrollArea>
      ) : (
        <EmptyStatus phase={phase} shape="cards" retry={() => void refresh()} />
      )}
    </Page>
  )
}
