/*
 * Draws two failure illustrations on one shared background, a disc with two dots, each adding only
 * its own line drawing.
 */
import Svg, { Circle, Path } from '@/kit/svg'
import { css, styleVariables } from './css'
import type { StylePart } from './css'

type PictureProps = { width?: number; height?: number; style?: StylePart }

const { colorBrand3, colorBrand4, colorBrand5 } = styleVariables

/**
 * Paths are written in the 120 by 96 space of the viewBox, so width and height scale the picture
 * without touching the coordinates. The round line caps matter: they turn strokes as short as
 * `v.5` into visible dots.
 */
function Picture({ width = 120, height = 96, style, drawing }: PictureProps & { drawing: string }) {
  return (
    <Svg width={width} height={height} viewBox="0 0 120 96" fill="none" style={css(style)}>
      <Circle cx={60} cy={48} r={44} fill={colorBrand5} />
      <Circle cx={14} cy={22} r={3} fill={colorBrand4} />
      <Circle cx={108} cy={70} r={4} fill={colorBrand4} />
      <Path d={drawing} stroke={colorBrand3} strokeWidth={5} strokeLinecap="round" strokeLinejoin="round" />
    </Svg>
  )
}

/** A warning triangle. */
export const ErrorPicture = (props: PictureProps) => (
  <Picture {...props} drawing="M60 25 85 67H35ZM60 41v11M60 59v.5" />
)

/** Waves of a lost signal, struck through. */
export const NetworkPicture = (props: PictureProps) => (
  <Picture
    {...props}
    drawing="M34 42a38 38 0 0 1 52 0M43 52a25 25 0 0 1 34 0M52 62a12 12 0 0 1 16 0M60 71v.5M38 72 82 26"
  />
)
