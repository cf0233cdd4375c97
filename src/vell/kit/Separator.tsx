import { css } from './css'
import type { Style } from './css'
import { View } from './View'
import type { ViewProps } from './View'

/** A thin line; "height-8" as its style makes it a band. */
export function Separator({ style, backgroundColor, ...props }: ViewProps) {
  const box = css('height-0.5 bg-line-1', backgroundColor ? { backgroundColor } : null, style)
  return <View {...props} style={isThin(box.height) ? asBorder(box) : box} />
}

const isThin = (height: unknown) => typeof height === 'number' && height < 1

/** Browsers round boxes to whole points: a thinner one may come out empty, a border never does. */
const asBorder = ({ height, backgroundColor, ...box }: Style): Style => ({
  ...box,
  height: 0,
  borderTopWidth: height as number,
  borderTopColor: backgroundColor,
})
