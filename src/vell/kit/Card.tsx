import { Children, Fragment } from 'react'
import type { ReactNode } from 'react'
import { css } from './css'
import { PressBox } from './PressBox'
import { Separator } from './Separator'
import type { TouchableProps } from './Touchable'

const inPlace = 'mh-12 mt-12 rounded-8'

const boxes = {
  block: `${inPlace} pa-12`,
  rows: `${inPlace} ph-12`,
  flat: 'pa-12',
}

export type CardProps = TouchableProps & {
  /** "rows" holds a `Row` for each child, with lines between them. "flat" spans the page, without corners. */
  type?: Exclude<keyof typeof boxes, 'block'>
}

const withLines = (children: ReactNode) =>
  Children.toArray(children).map((row, index) => (
    <Fragment key={index}>
      {index ? <Separator /> : null}
      {row}
    </Fragment>
  ))

/**
 * A white block for grouped content. It brings its place on the page: 12 from the edges and from what stands above.
 * With `onPress` all of it is one target.
 */
export const Card = ({ type, style, children, ...props }: CardProps) => (
  <PressBox activeOpacity={0.8} {...props} style={css('bg-white', boxes[type ?? 'block'], style)}>
    {type === 'rows' ? withLines(children) : children}
  </PressBox>
)
