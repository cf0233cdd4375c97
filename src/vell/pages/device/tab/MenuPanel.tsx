import { useAuth } from '@/components/business/session/useAuth'
import { Badge } from '@/kit/Badge'
import { Card } from '@/kit/Card'
import { IconMenuLending } from '@/kit/icons/IconMenuLending'
import { IconMenuReorganized } from '@/kit/icons/IconMenuReorganized'
import { IconMenuRepairOrange } from '@/kit/icons/IconMenuRepairOrange'
import { IconMenuReturn } from '@/kit/icons/IconMenuReturn'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { ReadyTicketCounts } from '@/services/apis/types'
import { numberOf } from '@/services/numberOf'
import { omega } from '@/services/omega'
import { openTarget } from '@/services/openTarget'
import type { IconComponent } from '@/services/overlays'
import type { RouteTarget } from '@/services/routes'

type Entry = {
  /** The right that shows it. */
  code: string
  label: string
  Icon: IconComponent
  target: RouteTarget
  event?: string
  count?: keyof ReadyTicketCounts
}

const shared: Entry[] = [
  {
    code: 'REORGANIZED_ORDER',
    label: '整备',
    Icon: IconMenuReorganized,
    target: ['/reorganized-order/list'],
    event: 'bus_dev_rog_ck',
    count: 'waitProcessCount',
  },
  {
    code: 'REPAIR_ORDER',
    label: '维修',
    Icon: IconMenuRepairOrange,
    target: ['/repair/repair-list'],
    count: 'repairCount',
  },
]

/** Machines lent between stores. */
const lending: Entry[] = [
  {
    code: 'ACN_LENDING_ORDER',
    label: '拆借',
    Icon: IconMenuLending,
    target: ['/single-webview', { uri: '/v2/pages/acn-lending/lending-list' }],
    event: 'rizad_devhome_lending_ck',
  },
  {
    code: 'ACN_RETURN_ORDER',
    label: '归还',
    Icon: IconMenuReturn,
    target: ['/single-webview', { uri: '/v2/pages/acn-lending/return-list' }],
    event: 'rizad_devhome_return_ck',
  },
]

type Props = { counts?: ReadyTicketCounts | null; hasLending?: boolean }

/** What else is done with machines, as far as the user may. */
export function MenuPanel({ counts, hasLending }: Props) {
  const { checkAuthority } = useAuth()
  const entries = [...shared, ...(hasLending ? lending : [])].filter(({ code }) => checkAuthority(code))
  const open = ({ event, target: [pageName, params] }: Entry) => {
    if (event) omega.onEvent(event)
    void openTarget({ pageName }, { params })
  }
  if (!entries.length) return null
  return (
    <Card style="row ph-0 pv-8">
      {entries.map((entry) => {
        const count = entry.count && numberOf(counts?.[entry.count])
        return (
          <Touchable
            key={entry.code}
            throttleTime={500}
            style="width-25% items-center gap-4 pv-4"
            onPress={() => open(entry)}
          >
            <View>
              <entry.Icon width={40} height={40} />
              {count ? (
                <Badge floating type="reverse" color="red" shape="round" size="xs">
                  {count}
                </Badge>
              ) : null}
            </View>
            <Text style="text-12">{entry.label}</Text>
          </Touchable>
        )
      })}
    </Card>
  )
}
