import { NoteCard } from '@/components/business/repair/NoteCard'
import type { RepairWorkOrder } from '@/services/apis/types'
import { shownCards } from './orderState'
import { PersonLine } from './PersonLine'

/** Why an order could end without a repair. */
export function CardSolutionFaultless({ detailData }: { detailData: RepairWorkOrder }) {
  if (!shownCards(detailData).faultless) return null
  const { solutionTypeDesc, issueTypeDesc, resultRemark, creator, creatorPhone, nodeTime } =
    detailData.solution ?? {}
  return (
    <NoteCard title={solutionTypeDesc} subject={issueTypeDesc} text={resultRemark} time={nodeTime}>
      <PersonLine label="提交人" name={creator} phone={creatorPhone} />
    </NoteCard>
  )
}
