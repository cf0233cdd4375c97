import { positionOf } from '@/components/business/map/places'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import { IconNavigationCircleFilled } from '@/kit/icons/IconNavigationCircleFilled'
import { NameLine } from '@/kit/NameLine'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { RepairWorkOrder } from '@/services/apis/types'
import { devices } from '@/services/devices'
import { omega } from '@/services/omega'
import { Toast } from '@/services/overlays'
import { addressText } from './addressText'

/** Where the machine stands, and the way there. */
export function CardAddress({ detailData: { projectInfo } }: { detailData: RepairWorkOrder }) {
  const { projectName, areaAddress } = projectInfo ?? {}
  const address = addressText(areaAddress)
  const guide = () => {
    omega.onEvent('rizad_otcrepair_detail_navi_ck')
    if (!positionOf(areaAddress)) return Toast.show('该项目没有地址信息，无法导航')
    devices.geo({ lat: areaAddress?.lat, lng: areaAddress?.lng, address, addressTitle: address })
  }
  return (
    <Card style="row items-center gap-12">
      <View style="flex-1 gap-4">
        <NameLine style="text-16 text-500">{projectName || '-'}</NameLine>
        <Text numberOfLines={2} style="text-12 text-2">
          {address || '-'}
        </Text>
      </View>
      <Button type="flat" aria-label="导航" hitSlop={8} onPress={guide}>
        <IconNavigationCircleFilled width={32} height={32} style={css('text-primary')} />
      </Button>
    </Card>
  )
}
