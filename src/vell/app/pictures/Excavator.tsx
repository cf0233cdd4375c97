/*
 * Draws the machine as a bare group, so it has to stand inside an Svg of the caller's. The
 * transform moves first and scales second, which keeps x and y in the caller's units while only
 * the drawing shrinks.
 */
import { Circle, G, Path, Rect } from '@/kit/svg'
import { styleVariables } from '@/kit/css'

const { color1, colorBrand4, colorBrand5, colorSecondary, colorTagWarning } = styleVariables

/**
 * x and y place the top left corner. The ground line moves with the scale: with y 36 and scale
 * 0.29 it lies at 36 + 90 * 0.29 = 62.1.
 */
type Props = { x: number; y: number; scale?: number }

/** 130 by 90 units, standing on the line y + 90. */
export const Excavator = ({ x, y, scale = 1 }: Props) => (
  <G transform={`translate(${x} ${y}) scale(${scale})`}>
    <Path
      d="M72 54 90 16 118 36 112 62"
      stroke={colorSecondary}
      strokeWidth={8}
      strokeLinecap="round"
      strokeLinejoin="round"
      fill="none"
    />
    <Path d="M78 52 92 30M96 17l18 10" stroke={colorTagWarning} strokeWidth={3} strokeLinecap="round" />
    <Path d="M101 59h18l-1 13c-5 6-14 6-19 0Z" fill={color1} fillOpacity={0.8} />
    <Path d="M12 46q0-6 6-6h34v26H18q-6 0-6-6Z" fill={colorSecondary} />
    <Path d="M18 48h20M18 54h20" stroke={colorTagWarning} strokeWidth={2.5} strokeLinecap="round" />
    <Path d="M46 26q0-4 4-4h15q3 0 4 3l9 23v14q0 4-4 4H46Z" fill={colorSecondary} />
    <Path d="M52 28h11l8 20H52Z" fill={colorBrand5} />
    <Rect x={36} y={66} width={24} height={6} fill={color1} fillOpacity={0.6} />
    <Rect x={12} y={71} width={70} height={18} rx={9} fill={color1} fillOpacity={0.8} />
    {[22, 40, 56, 73].map((wheel) => (
      <Circle key={wheel} cx={wheel} cy={80} r={4.5} fill={colorBrand4} />
    ))}
  </G>
)
