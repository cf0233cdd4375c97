import { Card } from '@/kit/Card'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { DeviceModel } from '@/services/apis/types'
import { GoodsPicture } from '../goods/GoodsPicture'
import { ServerBadges } from '../search/DeviceFilterListCard'

type Props = { detail: DeviceModel; onPress: () => void }

/** One type of machine, with how many there are. */
export const DeviceListCardWareHouse = ({ detail, onPress }: Props) => (
  <Card onPress={onPress}>
    <View style="row gap-12">
      <GoodsPicture url={detail.mainPictureUrl} />
      <View style="flex-1 min-height-80 justify-between gap-8">
        <Text numberOfLines={2} style="text-16 text-500">
          {detail.spuName || '-'}
        </Text>
        <ServerBadges badges={detail.badgeList} />
      </View>
    </View>
  </Card>
)
