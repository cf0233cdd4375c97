import { Fragment } from 'react'
import { demandTags } from '@/components/business/machine/demandTags'
import { DeviceTags } from '@/components/business/machine/DeviceTags'
import { skuOf } from '@/components/business/machine/skuOf'
import { SPUName } from '@/components/business/machine/SPUName'
import { Card } from '@/kit/Card'
import { Chevron } from '@/kit/Chevron'
import { css } from '@/kit/css'
import { useBriefly } from '@/kit/hooks/useLasting'
import { useRequest } from '@/kit/hooks/useRequest'
import { Image } from '@/kit/Image'
import { EmptyStatus } from '@/kit/ListStatus'
import { Row } from '@/kit/Row'
import { Separator } from '@/kit/Separator'
import { Title } from '@/kit/Title'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { ExcavatorOrder } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import type { ScreenNavigation } from '@/services/routes'

type Props = { order: ExcavatorOrder; navigation: ScreenNavigation }

/** The excavators that the order's contract names. */
export function ContractDevices({ order: { contractId, businessId }, navigation }: Props) {
  const { data, phase, isSettled, refresh } = useRequest(Apis.excavator.contract.listDevices, {
    query: { contractId },
    manual: !contractId,
  })
  const isHeld = useBriefly(phase === 'loading' && !isSettled)
  return (
    <Card style="gap-12">
      <Title>预计租赁设备及台量</Title>
      {data || !contractId ? null : (
        // As high as two machines while they are on their way.
        <View style={css(phase === 'loading' && 'height-144 mb-30 overflow-hidden')}>
          <EmptyStatus phase={phase} retry={refresh} />
        </View>
      )}
      {listOf(data).map((line, index) => {
        const sku = skuOf(line.spuMapping)
        return (
          <Fragment key={line.id ?? index}>
            <Touchable
              style="row items-center gap-12"
              onPress={() =>
                navigation.navigate('/device/form-detail', { readOnly: true, defaultValue: line })
              }
            >
              <Image source={line.coverImageUrl} style="width-48 height-48 rounded-8" />
              <View style="flex-1 gap-8">
                <SPUName name={sku?.skuName} serialNumber={sku?.preDeviceInstanceSN} number={line.num} />
                <DeviceTags data={demandTags(line)} />
              </View>
              <Chevron />
            </Touchable>
            <Separator />
          </Fragment>
        )
      })}
      {isHeld ? null : (
        <Row
          label="租赁意向信息"
          style="min-height-24 pv-0"
          onPress={() => navigation.navigate('/business/info', { id: businessId, readOnly: true })}
        >
          查看
        </Row>
      )}
    </Card>
  )
}
