import { css } from '@/kit/css'
import { IconCheckCircleFilled } from '@/kit/icons/IconCheckCircleFilled'
import { IconCloseCircleFilled } from '@/kit/icons/IconCloseCircleFilled'
import { IconInfoCircleFilled } from '@/kit/icons/IconInfoCircleFilled'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { ReorganizeTicketItem } from '@/services/apis/types'
import { taskTexts } from './ticketTexts'

const looks = {
  open: { Icon: IconCloseCircleFilled, color: 'text-danger' },
  fine: { Icon: IconCheckCircleFilled, color: 'text-success' },
  faulty: { Icon: IconInfoCircleFilled, color: 'text-warning' },
} as const

/** How far a task is. */
export function ItemStatus({ item }: { item: ReorganizeTicketItem }) {
  const { state, text } = taskTexts(item)
  const { Icon, color } = looks[state]
  return (
    <View style="row items-center gap-4">
      <Icon width={14} height={14} style={css(color)} />
      <Text style="text-12 text-2">{text}</Text>
    </View>
  )
}
