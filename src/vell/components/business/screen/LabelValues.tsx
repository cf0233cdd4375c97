import { Fragment } from 'react'
import type { ReactNode } from 'react'
import { LabelValue } from './LabelValue'
import type { LabelValueProps } from './LabelValue'

type Props = LabelValueProps & {
  /** The other properties are for every row; a row's own ones win. False entries are left out. */
  data?: readonly (LabelValueProps | false | null | undefined)[] | null
  separator?: ReactNode
}

export const LabelValues = ({ data, separator, ...shared }: Props) =>
  (data ?? [])
    .filter((row) => !!row)
    .map((row, index) => (
      <Fragment key={index}>
        {index ? separator : null}
        <LabelValue {...shared} {...row} />
      </Fragment>
    ))
