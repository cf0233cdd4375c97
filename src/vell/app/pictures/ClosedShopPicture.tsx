/*
 * Draws a still picture in a 200 by 150 view box, with aria-hidden keeping it from screen readers.
 * SVG paints in source order, so the white slats must follow the shutter panel and the warning
 * badge comes last, over the shop's lower right corner. The four awning strips are 28 wide and
 * start at 44, 72, 100 and 128; they end at 156, just where the roof's lower edge ends.
 */
import Svg, { Circle, Path, Rect } from '@/kit/svg'
import { css, styleVariables } from '@/kit/css'

/**
 * Read once, as the module loads. The awning takes colorBrand2 for strips 0 and 2, colorBrand4 for
 * 1 and 3.
 */
const { colorBrand2, colorBrand3, colorBrand4, colorBrand5, colorWhite, colorWarning } = styleVariables

/** A shop with its shutter down. */
export const ClosedShopPicture = () => (
  <Svg viewBox="0 0 200 150" style={css('width-200 height-150')} aria-hidden>
    <Circle cx={100} cy={74} r={70} fill={colorBrand5} />
    <Circle cx={24} cy={38} r={4} fill={colorBrand4} />
    <Circle cx={182} cy={96} r={5} fill={colorBrand4} />
    <Path d="M168 30v10m-5-5h10" stroke={colorBrand3} strokeWidth={2.5} strokeLinecap="round" />
    <Rect x={50} y={62} width={100} height={66} rx={4} fill={colorWhite} />
    <Rect x={62} y={76} width={76} height={52} rx={2} fill={colorBrand4} />
    <Path d="M62 86h76M62 96h76M62 106h76M62 116h76" stroke={colorWhite} strokeWidth={2} />
    <Rect x={94} y={119} width={12} height={4} rx={2} fill={colorBrand2} />
    <Path d="M56 34h88l12 28H44Z" fill={colorBrand3} />
    {[44, 72, 100, 128].map((x, index) => (
      <Path key={x} d={`M${x} 62h28v4a14 10 0 0 1-28 0Z`} fill={index % 2 ? colorBrand4 : colorBrand2} />
    ))}
    <Path d="M36 129h128" stroke={colorBrand3} strokeWidth={4} strokeLinecap="round" />
    <Circle cx={148} cy={110} r={22} fill={colorWhite} />
    <Circle cx={148} cy={110} r={18} fill={colorWarning} />
    <Path d="M148 100v11M148 118.5v.1" stroke={colorWhite} strokeWidth={4.5} strokeLinecap="round" />
  </Svg>
)
