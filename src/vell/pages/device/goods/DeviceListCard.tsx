/*
 * Draws one goods model as a pressable card: picture, name, model text and two counts. A press
 * records an event and then opens the detail screen, which finds the model again by the
 * `deviceMerchantGoodsId` handed over here.
 */
import { Badge } from '@/kit/Badge'
import { Card } from '@/kit/Card'
import type { StylePart } from '@/kit/css'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { DeviceGoods } from '@/services/apis/types'
import { navigate } from '@/services/context'
import { omega } from '@/services/omega'
import { GoodsPicture } from './GoodsPicture'

/** A model of an excavator merchant's fleet, with how many there are. */
export function DeviceListCard({ detail = {}, style }: { detail?: DeviceGoods; style?: StylePart }) {
  // The two texts fall back through `||`, so an empty string also becomes a dash. The counts use
  // `??`, so a `total` of 0 is shown as 0台 and just null or undefined becomes a dash.
  const { deviceMerchantGoodsId, goodName, deviceModel, mainPictureUrl, total, leaveUnusedTotal } = detail
  const open = () => {
    omega.onEvent('bus_dev_model_ck')
    void navigate('/device/detail', { deviceMerchantGoodsId })
  }
  return (
    <Card effectless style={style} onPress={open}>
      <View style="row gap-12">
        <GoodsPicture url={mainPictureUrl} />
        <View style="flex-1 min-height-80 justify-between gap-4">
          <View>
            <Text numberOfLines={2} style="text-16 text-500">
              {goodName || '-'}
            </Text>
            <Text style="text-12 text-2">{deviceModel || '-'}</Text>
          </View>
          <View style="row wrap gap-8">
            <Badge size="sm" type="pure">
              总数:{total ?? '-'}台
            </Badge>
            <Badge size="sm" type="pure" color="green">
              待租:{leaveUnusedTotal ?? '-'}台
            </Badge>
          </View>
        </View>
      </View>
    </Card>
  )
}
