import { Card } from '@/kit/Card'
import { LabelValueList } from '@/kit/LabelValueList'
import type { LabelValueRow } from '@/kit/LabelValues'
import { Separator } from '@/kit/Separator'
import { Title } from '@/kit/Title'

const line = <Separator style="mv-12" />

/** A part of a record to be read: each value stands under its label. */
export const InfoCard = ({ title, rows }: { title?: string; rows: LabelValueRow[] }) => (
  <Card>
    {title ? (
      <>
        <Title role="heading">{title}</Title>
        {line}
      </>
    ) : null}
    <LabelValueList alignment="vertical" data={rows} separator={line} />
  </Card>
)
