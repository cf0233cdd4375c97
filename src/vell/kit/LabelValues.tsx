import { Fragment } from 'react'
import type { ReactNode } from 'react'
import { listOf } from '@/services/listOf'
import { LabelValue } from './LabelValue'
import type { LabelValueProps } from './LabelValue'

export type LabelValueRow = LabelValueProps | false | null | undefined

type Props = LabelValueProps & {
  /** The other properties are for every row; a row's own ones win. False entries are left out. */
  data?: readonly LabelValueRow[] | null
  separator?: ReactNode
}

/** Rows that whatever is around them lays out; `LabelValueList` has a box and gaps of its own. */
export const LabelValues = ({ data, separator, ...shared }: Props) =>
  listOf(data)
    .filter((row) => row !== false)
    .map((row, index) => (
      <Fragment key={index}>
        {index ? separator : null}
        <LabelValue {...shared} {...row} />
      </Fragment>
    ))
