import dayjs from 'dayjs'
import { useState } from 'react'
import { useInterval } from '@/kit/hooks/useInterval'
import { Text } from '@/kit/Text'
import { countdown } from './timeTexts'

type Time = string | null | undefined

type Props = {
  /** By when the customer should be called. */
  targetTime?: Time
  /** The server's time when it sent `targetTime`. */
  currentTime?: Time
  /** The longer text. */
  inDetail?: boolean
}

/** When each reply came, by this phone's clock: a row that scrolls out and in again goes on counting from there. */
const arrivals = new Map<string, number>()

function arrivalOf(serverTime: string) {
  const arrival = arrivals.get(serverTime) ?? Date.now()
  arrivals.set(serverTime, arrival)
  const [oldest] = arrivals.keys()
  if (oldest !== undefined && arrivals.size > 200) arrivals.delete(oldest)
  return arrival
}

/** Counts the time that has really passed, also while the phone slept. */
function useTimeLeft(targetTime: Time, currentTime: Time) {
  const [now, setNow] = useState(Date.now)
  const passed = currentTime ? Math.max(now - arrivalOf(currentTime), 0) : 0
  const left = targetTime ? dayjs(targetTime).diff(currentTime ?? now) - passed : 0
  useInterval(() => setNow(Date.now()), left > 0 ? 1000 : undefined)
  return left
}

/** By when a customer wants to be called, and how long that still is. */
export function ContactTimeReminder({ targetTime, currentTime, inDetail }: Props) {
  const left = useTimeLeft(targetTime, currentTime)
  if (!(left > 0)) return <Text style="text-12 text-2">请尽快联系，抢占成单先机</Text>
  const time = dayjs(targetTime).format('HH:mm')
  const rest = countdown(left)
  return (
    <Text style="text-12 text-2" highlightedTexts={[time, rest]}>
      {`建议在${time}前联系客户（剩余${rest}）${inDetail ? '，抢占成单先机' : ''}`}
    </Text>
  )
}
