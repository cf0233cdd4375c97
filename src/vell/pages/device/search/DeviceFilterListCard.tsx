import { openDescribed } from '@/components/business/hooks/openDescribed'
import { Badge } from '@/kit/Badge'
import type { BadgeProps } from '@/kit/Badge'
import { Card } from '@/kit/Card'
import { Chevron } from '@/kit/Chevron'
import { useSingleFlight } from '@/kit/hooks/useSingleFlight'
import { PressBox } from '@/kit/PressBox'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { DeviceModel, FleetMachine } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { omega } from '@/services/omega'
import { recordIn } from '@/services/recordIn'
import type { ScreenNavigation } from '@/services/routes'
import { GoodsPicture } from '../goods/GoodsPicture'
import { extraLine } from './extraLine'

export const ServerBadges = ({ badges }: { badges: DeviceModel['badgeList'] }) => (
  <View style="row wrap gap-4">
    {listOf(badges).map(({ value, color, size }, index) => (
      <Badge key={index} type="pure" color={color ?? 'grey'} size={(size ?? 'xs') as BadgeProps['size']}>
        {value}
      </Badge>
    ))}
  </View>
)

type Props = { detail: FleetMachine; navigation: ScreenNavigation }

/** One machine of the fleet; the line below it opens the page that the server names for it. */
export function DeviceFilterListCard({ detail, navigation }: Props) {
  const { id, selfNo, factoryNo, nameParamValueAndUnit, brand, picture, badgeList, pageJumpUrl } = detail
  const line = extraLine(detail)
  const guarded = useSingleFlight()
  const open = () => {
    omega.onEvent('bus_dev_model_ck')
    navigation.navigate('/device/instance-detail', { deviceInstanceId: id })
  }
  const follow = () => {
    const { pageName, params } = recordIn(pageJumpUrl)
    const target = { pageName: typeof pageName === 'string' ? pageName : undefined, params: recordIn(params) }
    void guarded(() => openDescribed(target, navigation))
  }
  return (
    <Card>
      <Touchable throttleTime={300} style="row gap-12" onPress={open}>
        <GoodsPicture url={picture?.url} />
        <View style="flex-1 gap-6">
          <Text numberOfLines={2} style="text-16 text-500">
            {selfNo || '-'}
          </Text>
          <Text style="text-12 text-2">
            {[factoryNo, nameParamValueAndUnit, brand].filter(Boolean).join('/')}
          </Text>
          <ServerBadges badges={badgeList} />
        </View>
      </Touchable>
      {line ? (
        <>
          <Separator style="mt-12" />
          <PressBox
            style="row items-center gap-8 min-height-44 mb--12"
            onPress={line.leadsOn ? follow : undefined}
          >
            <Text numberOfLines={1} style="flex-1 text-12 text-2">
              {line.text}
            </Text>
            {line.leadsOn ? (
              <>
                <Text style="text-12 text-2">查看</Text>
                <Chevron />
              </>
            ) : null}
          </PressBox>
        </>
      ) : null}
    </Card>
  )
}
