import { LabelValue } from '@/kit/LabelValue'
import type { ExcavatorExitApplyDevice } from '@/services/apis/types'

/** How long an excavator was there, and how long it ran. */
export function ExitMachineFacts({ machine }: { machine: ExcavatorExitApplyDevice }) {
  const { rentDays, runningTime, coordination } = machine
  return (
    <>
      <LabelValue alignment="justify" label="实际租赁时长" value={`${rentDays ?? '-'}天`} />
      {runningTime && !coordination ? (
        <LabelValue alignment="justify" label="项目运行小时数" value={`${runningTime}小时`} />
      ) : null}
    </>
  )
}
