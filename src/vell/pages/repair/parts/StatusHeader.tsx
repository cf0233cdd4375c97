import { StatusBand } from '@/components/business/screen/StatusBand'
import { useRequest } from '@/kit/hooks/useRequest'
import { Text } from '@/kit/Text'
import { Apis } from '@/services/apis'
import type { RepairWorkOrder } from '@/services/apis/types'
import { approvalLines, approvalOf } from './approval'

const lookUp = ({ processInstanceId }: { processInstanceId?: string; status?: string | null }) =>
  Apis.repair.approvalDetail({ processInstanceId })

/** Where an order stands, and whose word it waits for. */
export function StatusHeader({ detailData }: { detailData: RepairWorkOrder }) {
  const { status, statusDesc, newestNode, repairMerchantInfo } = detailData
  const processInstanceId = approvalOf(detailData)
  // The status belongs to the question: an answer that comes after the order has moved on is dropped.
  const { data } = useRequest(lookUp, {
    query: { processInstanceId, status },
    manual: !processInstanceId,
    refreshOnWindowFocus: true, // several people may have to approve, one after another
    isQuiet: true, // without the approval the header says no more than the order does
  })
  const isDone = status === 'FINISHED'
  const remark = isDone || status === 'WAIT_COMMUNICATION' ? undefined : newestNode?.remark
  return (
    <StatusBand
      isDone={isDone}
      status={statusDesc}
      aside={isDone ? undefined : repairMerchantInfo?.statusDesc}
    >
      {remark ? (
        <Text numberOfLines={1} style="text-12 text-white">
          {remark}
        </Text>
      ) : null}
      {approvalLines(status, data?.nodeInstances).map((line) => (
        <Text key={line} style="text-12 text-white">
          {line}
        </Text>
      ))}
    </StatusBand>
  )
}
