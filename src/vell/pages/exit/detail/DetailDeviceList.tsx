import { LogisticsLink } from '@/components/business/notice/LogisticsLink'
import { RequirementLine } from '@/components/business/notice/RequirementLine'
import { Card } from '@/kit/Card'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Title } from '@/kit/Title'
import { View } from '@/kit/View'
import type { NoticeTicket } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { hasLogistics } from './progress'

/** The machines that are to leave, before it is known on which vehicles. */
export function DetailDeviceList(notice: NoticeTicket) {
  const { exitDeviceList, noticeId, transportId, note } = notice
  return (
    <Card style="gap-12">
      <View style="row items-center justify-between">
        <Title>退场设备</Title>
        {hasLogistics(notice, transportId) ? <LogisticsLink kind="EXIT_NOTICE" noticeId={noticeId} /> : null}
      </View>
      <Separator />
      {listOf(exitDeviceList).map((line, index) => (
        <RequirementLine key={index} line={line} />
      ))}
      {note ? <Text style="text-14 text-2">{`备注：${note}`}</Text> : null}
    </Card>
  )
}
