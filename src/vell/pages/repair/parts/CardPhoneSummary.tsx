import { NoteCard } from '@/components/business/repair/NoteCard'
import { Text } from '@/kit/Text'
import type { RepairWorkOrder } from '@/services/apis/types'
import { shownCards } from './orderState'
import { PersonLine } from './PersonLine'

/** What was said when the customer was called. */
export function CardPhoneSummary({ detailData }: { detailData: RepairWorkOrder }) {
  if (!shownCards(detailData).phoneSummary) return null
  const { phoneSummary, creator, creatorPhone, createTime } = detailData.repairPhoneSummary ?? {}
  const lessor = detailData.lessorMerchantInfo?.merchantName
  return (
    <NoteCard title="电话沟通纪要" text={phoneSummary} time={createTime}>
      {lessor ? <Text style="text-500">{lessor}</Text> : null}
      <PersonLine label="提交人" name={creator} phone={creatorPhone} />
    </NoteCard>
  )
}
