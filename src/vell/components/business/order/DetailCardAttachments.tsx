import { Card } from '@/kit/Card'
import { useSingleFlight } from '@/kit/hooks/useSingleFlight'
import { Row } from '@/kit/Row'
import { Text } from '@/kit/Text'
import { Title } from '@/kit/Title'
import type { LeaseOrder } from '@/services/apis/types'
import { openOrderPdf } from './openOrderPdf'
import { orderPapers } from './orderPapers'

type Props = { detailData?: LeaseOrder | null; overflowOrder?: boolean }

/** The documents that an order offers; nothing while there are none. */
export function DetailCardAttachments({ detailData, overflowOrder }: Props) {
  const guarded = useSingleFlight()
  const papers = orderPapers(detailData ?? {}, overflowOrder)
  if (!papers.length) return null
  return (
    <Card type="rows">
      <Title style="min-height-48">附件</Title>
      {papers.map((paper, selectedIndex) => (
        <Row
          key={paper.fileName}
          label={<Text style="text-14 text-primary">{paper.fileName}</Text>}
          onPress={() =>
            void guarded(() => openOrderPdf({ ...paper, selectedIndex, pdfAttachments: papers }))
          }
        />
      ))}
    </Card>
  )
}
