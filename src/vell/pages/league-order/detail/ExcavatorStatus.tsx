import { OrderParty } from '@/components/business/order/OrderParty'
import { OrderStatus } from '@/components/business/order/OrderStatus'
import { PlaceLine } from '@/components/business/map/PlaceLine'
import { openDescribed } from '@/components/business/hooks/openDescribed'
import { Badge } from '@/kit/Badge'
import { Card } from '@/kit/Card'
import { Chevron } from '@/kit/Chevron'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import type { ExcavatorOrder } from '@/services/apis/types'
import type { ScreenNavigation } from '@/services/routes'

const joined = (...names: (string | null | undefined)[]) => names.filter(Boolean).join('-')

type Props = { order: ExcavatorOrder; navigation: ScreenNavigation }

/** How far an excavator merchant's order is, what comes next, and between whom it is. */
export function ExcavatorStatus({ order, navigation }: Props) {
  const { status, statusDesc, statusPrompt, basic, construction } = order
  const { content, button } = statusPrompt ?? {}
  const customerType = order.orderCustomerInfoVo?.customerType
  return (
    <>
      <OrderStatus status={status === 'COMPLETED_SIGN' ? status : undefined} statusDesc={statusDesc} />
      {content ? (
        <Touchable
          disabled={!button}
          style="row items-center gap-4 ph-16 min-height-40"
          onPress={() => void (button && openDescribed(button, navigation))}
        >
          <Text style="text-14 text-white">{content}</Text>
          {button ? <Chevron style="text-white" /> : null}
        </Touchable>
      ) : null}
      <Card style="gap-8">
        {typeof customerType === 'string' ? (
          <Badge
            color="purple"
            size="sm"
            style="absolute top-0 right-0 ph-8 rounded-top-right-8 rounded-bottom-left-8"
          >
            {customerType}
          </Badge>
        ) : null}
        <Text style="text-18 text-600 mt-8">{construction?.projectName || '-'}</Text>
        <OrderParty side="承租" name={joined(basic?.partyBName, basic?.partyBContacts) || '-'} />
        <OrderParty side="出租" name={joined(basic?.partyAName, basic?.partyAContacts) || '-'} />
        <PlaceLine place={construction?.projectAddr} />
      </Card>
    </>
  )
}
