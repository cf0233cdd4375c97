import { LogisticsLink } from '@/components/business/notice/LogisticsLink'
import { RequirementLine } from '@/components/business/notice/RequirementLine'
import { SPUName } from '@/components/business/machine/SPUName'
import { Card } from '@/kit/Card'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Title } from '@/kit/Title'
import { View } from '@/kit/View'
import type { NoticeTicket } from '@/services/apis/types'
import { constants } from '@/services/constants'
import { listOf } from '@/services/listOf'
import { isCollected } from './progress'

/** The machines that an entry is to bring, before it is known which ones they are. */
export function DetailDeviceList(notice: NoticeTicket) {
  const { enterDeviceList, noticeId, enterSiteRequirementNote, transportId } = notice
  return (
    <Card style="gap-12">
      <View style="row items-center justify-between">
        <Title>设备需求</Title>
        {transportId && !isCollected(notice) ? (
          <LogisticsLink kind="ENTER_NOTICE" noticeId={noticeId} />
        ) : null}
      </View>
      <Separator />
      {listOf(enterDeviceList).map((line, index) => (
        <RequirementLine
          key={index}
          line={line}
          name={
            <SPUName
              isCRM
              name={line.customerSellItemName || '-'}
              childrenNodes={listOf(line.spuMapping?.mappings)}
              childrenNameKey="spuName"
              partial={line.spuMapping?.selectSpuType === constants.spu.select.PARTIALLY}
            />
          }
        />
      ))}
      {enterSiteRequirementNote ? (
        <Text style="text-14 text-2">{`备注：${enterSiteRequirementNote}`}</Text>
      ) : null}
    </Card>
  )
}
