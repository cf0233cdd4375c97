/*
 * Draws a still picture in layers, each shape over those before it: phone body, screen, arrow on
 * its disc, and last the dot at the phone's corner. The screen lies 5 units inside the body at the
 * sides and 6 at top and bottom, so a change to one Rect needs the same change to the other. The
 * dot's white disc of radius 11 under the coloured one of 8 leaves a rim of 3 that parts it from
 * the phone.
 */
import Svg, { Circle, Path, Rect } from '@/kit/svg'
import { css, styleVariables } from '@/kit/css'

const { colorBrand1, colorBrand2, colorBrand3, colorBrand4, colorBrand5, colorSecondary, colorWhite } =
  styleVariables

/** A phone that gets something new. */
export const UpgradePicture = () => (
  <Svg viewBox="0 0 200 150" style={css('width-200 height-150')} aria-hidden>
    <Circle cx={100} cy={75} r={70} fill={colorBrand5} />
    <Circle cx={22} cy={46} r={5} fill={colorBrand4} />
    <Circle cx={180} cy={112} r={4} fill={colorBrand4} />
    <Path
      d="M172 34v10m-5-5h10M34 108v8m-4-4h8"
      stroke={colorBrand3}
      strokeWidth={2.5}
      strokeLinecap="round"
    />
    <Rect x={66} y={18} width={68} height={118} rx={12} fill={colorBrand1} />
    <Rect x={71} y={24} width={58} height={106} rx={7} fill={colorWhite} />
    <Rect x={90} y={27} width={20} height={4} rx={2} fill={colorBrand4} />
    <Rect x={79} y={104} width={42} height={5} rx={2.5} fill={colorBrand4} />
    <Rect x={79} y={114} width={28} height={5} rx={2.5} fill={colorBrand5} />
    <Circle cx={100} cy={68} r={22} fill={colorBrand2} />
    <Path
      d="M100 79V58m-9 8 9-9 9 9"
      stroke={colorWhite}
      strokeWidth={5}
      strokeLinecap="round"
      strokeLinejoin="round"
      fill="none"
    />
    <Circle cx={134} cy={26} r={11} fill={colorWhite} />
    <Circle cx={134} cy={26} r={8} fill={colorSecondary} />
  </Svg>
)
