import { useRef, useState } from 'react'
import { Banner } from '@/kit/Banner'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { DatePicker } from '@/kit/overlays/DatePicker'
import { ModalBottom } from '@/kit/overlays/ModalBottom'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { RecordButton } from '@/kit/RecordButton'
import type { DeviceBilling } from '@/services/apis/types'
import { dayOf, todayText } from '@/services/dates'

type Day = string | null | undefined

/** What is to be known before the day is changed. */
type DayFacts = { billing?: DeviceBilling | null; earliest?: Day; latest?: Day }

type Props = {
  /** What the day is called. */
  title: string
  day: Day
  ask: () => Promise<DayFacts>
  save: (day: string) => Promise<unknown>
  success?: string
}

/** The machine's day, or today; never one that the server would refuse. */
function startingDay(held: Day, facts: DayFacts) {
  const day = dayOf(held) ?? todayText()
  const [earliest = day, latest = day] = [dayOf(facts.earliest), dayOf(facts.latest)]
  return day < earliest ? earliest : day > latest ? latest : day
}

function warningFor(title: string, billing?: DeviceBilling | null) {
  if (!billing?.hasBilling) return `修改${title}，该设备的费用将会重新计算`
  return billing.hasConfirmed
    ? `该设备费用已账单确认，修改${title}，该设备的费用将会重新计算，并需重新确认账单`
    : `该设备费用已生成账单，修改${title}，该设备的费用将会重新计算，并更新账单`
}

/** Changes a day from which, or until which, one machine is billed, and says what that does to its bill. */
export function ChangeMachineDay({ title, day, ask, save, success }: Props) {
  const sheet = useRef<ModalHandle>(null)
  const [facts, setFacts] = useState<DayFacts>({})
  const [chosen, setChosen] = useState('')

  const { submit: open } = useSubmit(ask, {
    onDone(reply) {
      setFacts(reply)
      setChosen(startingDay(day, reply))
      sheet.current?.show()
    },
  })
  const { submit: update } = useSubmit(save, { success, events: ['ENTER_NOTICE_DETAIL_REFRESH'] })

  return (
    <>
      <RecordButton type="flat" hitSlop={12} onPress={() => open()}>
        修改
      </RecordButton>
      <ModalBottom ref={sheet} type="confirm" title={title} gestureDisabled onSubmit={() => update(chosen)}>
        <Banner type="warning" noIcon>
          {warningFor(title, facts.billing)}
        </Banner>
        <DatePicker
          value={chosen}
          afterDate={facts.earliest ?? undefined}
          beforeDate={facts.latest ?? undefined}
          onChange={({ formattedValue }) => setChosen(formattedValue)}
        />
      </ModalBottom>
    </>
  )
}
