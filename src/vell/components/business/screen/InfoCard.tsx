import { Card } from '@/kit/Card'
import { LabelValueList } from '@/kit/LabelValueList'
import type { LabelValueListProps } from '@/kit/LabelValueList'
import { Separator } from '@/kit/Separator'
import { Title } from '@/kit/Title'

const line = <Separator style="mv-12" />

type Props = Pick<LabelValueListProps, 'labelStyle' | 'valueStyle'> & {
  title?: string
  rows: LabelValueListProps['data']
}

/** A part of a record to be read: each value stands under its label. */
export const InfoCard = ({ title, rows, ...styles }: Props) => (
  <Card>
    {title ? (
      <>
        <Title role="heading">{title}</Title>
        {line}
      </>
    ) : null}
    <LabelValueList {...styles} alignment="vertical" data={rows} separator={line} />
  </Card>
)
