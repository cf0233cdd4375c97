import { css } from '@/kit/css'
import { IconHelpCircle } from '@/kit/icons/IconHelpCircle'
import { Modal } from '@/kit/overlays/Modal'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { LeaseOrder } from '@/services/apis/types'
import { formatTime } from '@/services/dates'

const endOf = (date: string) => formatTime(date, 'YYYY年MM月DD日24点') ?? date

const dates = {
  expDate: {
    label: '租赁到期日',
    explain: (end: string) =>
      `根据租赁设备的最晚预计进场时间和租赁时长计算，本次租赁将在${end}到期，合同到期后，需要新签合同。`,
  },
  expectEndDate: {
    label: '租赁预计结束日',
    explain: (end: string) => `本次租赁的设备都已退场，${end}，无新的设备进场起租，本次租赁结束。`,
  },
}

function explain(name: keyof typeof dates, date: string) {
  const end = endOf(date)
  return Modal.alert({
    title: (
      <Text style="text-16 text-center" highlightedTexts={[end]}>
        {dates[name].explain(end)}
      </Text>
    ),
    confirmText: '我知道了',
  })
}

/** When the lease ends, each day with how it comes about. */
export function OrderDates({ order }: { order: LeaseOrder }) {
  const known = (['expDate', 'expectEndDate'] as const).filter((name) => order[name])
  if (!known.length) return null
  return (
    <>
      <Separator />
      <View>
        {known.map((name) => {
          const date = order[name] ?? ''
          return (
            <Touchable
              key={name}
              style="row items-center gap-4 min-height-40"
              onPress={() => explain(name, date)}
            >
              <Text style="text-14 text-2">{`${dates[name].label}：${date}`}</Text>
              <IconHelpCircle width={16} height={16} style={css('text-3')} />
            </Touchable>
          )
        })}
      </View>
    </>
  )
}
