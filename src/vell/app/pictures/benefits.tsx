/*
 * Draws a set of small pictures from shared pieces. Picture gives the larger ones their 144 by 96
 * frame, while AvatarsPicture brings its own Svg of 60 by 24. The pieces are placed in the units
 * of that frame and painted in source order, so whatever lies on a sheet must come after it.
 */
import type { ReactNode } from 'react'
import Svg, { Circle, G, Path, Rect } from '@/kit/svg'
import { css, styleVariables, type StylePart } from '@/kit/css'
import { Excavator } from './Excavator'

const {
  colorBrand1,
  colorBrand2,
  colorBrand3,
  colorBrand4,
  colorBrand5,
  colorWhite,
  colorSecondary,
  colorTagWarning,
  colorSuccess,
} = styleVariables

type PictureProps = { style?: StylePart }

/**
 * The view box stays fixed, so the children keep their coordinates whatever size the caller's
 * style gives. That style is handed to css after the default size.
 */
const Picture = ({ style, children }: PictureProps & { children: ReactNode }) => (
  <Svg viewBox="0 0 144 96" style={css('width-144 height-96', style)} aria-hidden>
    {children}
  </Svg>
)

/**
 * The shadow is the same shape, 2 units lower and painted first, so only its bottom edge shows. A
 * sheet therefore needs height + 2 units of room: one at y 78 with height 14 reaches 94 of the
 * frame's 96.
 */
const Sheet = ({ x, y, width, height }: { x: number; y: number; width: number; height: number }) => (
  <>
    <Rect x={x} y={y + 2} width={width} height={height} rx={7} fill={colorBrand1} fillOpacity={0.1} />
    <Rect x={x} y={y} width={width} height={height} rx={7} fill={colorWhite} />
  </>
)

/**
 * Stands for a line of text, with y as its top edge. The radius is half the height of 5, which
 * makes the ends round; change both together.
 */
const Line = ({ x, y, width, strong }: { x: number; y: number; width: number; strong?: boolean }) => (
  <Rect x={x} y={y} width={width} height={5} rx={2.5} fill={strong ? colorBrand3 : colorBrand4} />
)

/**
 * Drawn around the point 0,0, so that Call can centre it by moving its group. It has to stay
 * within the disc's radius of 11, as nothing clips it.
 */
const handset = 'M-4.6-5.2-2.4-5.6-1-2.6-2.4-1.4a7 7 0 0 0 3.6 3.7L2.5 1l3 1.3-.4 2.3C4.7 6-5.8 2-4.6-5.2Z'

/**
 * x and y are the centre, unlike those of Sheet and Line. In CallsPicture the centre 122,80 lies
 * on the sheet's right edge (22 + 100), so half of the button hangs over it.
 */
const Call = ({ x, y, color = colorBrand1 }: { x: number; y: number; color?: string }) => (
  <G transform={`translate(${x} ${y})`}>
    <Circle r={11} fill={color} />
    <Path d={handset} fill={colorWhite} />
  </G>
)

/** Demands for machines, each with a button that calls. */
export const LeadsPicture = (props: PictureProps) => (
  <Picture {...props}>
    <G opacity={0.7}>
      <Sheet x={24} y={6} width={96} height={30} />
      <Line x={34} y={15} width={40} />
    </G>
    <Sheet x={10} y={24} width={124} height={48} />
    <Rect x={18} y={32} width={42} height={32} rx={5} fill={colorBrand5} />
    <Excavator x={20.5} y={36} scale={0.29} />
    <Line x={68} y={35} width={34} strong />
    <Line x={68} y={46} width={26} />
    <Rect x={68} y={56} width={18} height={8} rx={4} fill={colorTagWarning} />
    <Call x={118} y={48} />
    <G opacity={0.7}>
      <Sheet x={24} y={78} width={96} height={14} />
    </G>
  </Picture>
)

/**
 * A plain function called in place, not a component, so a list needs its key on an element around
 * it, as in AvatarsPicture. x and y are the centre of a disc of radius 10. The shoulders' lower
 * arc reaches down to 8.4, which leaves a rim of colour beneath them.
 */
const person = (x: number, y: number, color: string) => (
  <G transform={`translate(${x} ${y})`}>
    <Circle r={10} fill={color} />
    <Circle cy={-2.5} r={3.4} fill={colorWhite} />
    <Path d="M-6 6.4a6.2 6.2 0 0 1 12 0A10 10 0 0 1-6 6.4Z" fill={colorWhite} />
  </G>
)

/** The calls that came in and went out. */
export const CallsPicture = (props: PictureProps) => (
  <Picture {...props}>
    <Sheet x={22} y={6} width={100} height={84} />
    <Line x={32} y={15} width={30} strong />
    {[34, 58].map((y, index) => (
      <G key={y}>
        {person(42, y + 5, index ? colorBrand2 : colorSecondary)}
        <Line x={58} y={y - 1} width={30} strong />
        <Line x={58} y={y + 8} width={20} />
        <Path
          d={index ? `M104 ${y + 9}l8-8m0 6v-6h-6` : `M112 ${y + 1}l-8 8m0-6v6h6`}
          stroke={index ? colorBrand1 : colorSuccess}
          strokeWidth={2.4}
          strokeLinecap="round"
          strokeLinejoin="round"
          fill="none"
        />
      </G>
    ))}
    <Rect x={32} y={78} width={80} height={3} rx={1.5} fill={colorBrand5} />
    <Call x={122} y={80} color={colorSuccess} />
  </Picture>
)

/** A shop whose page travels to other people. */
export const ShopPicture = (props: PictureProps) => (
  <Picture {...props}>
    <Path
      d="M84 46 116 20M86 54h32M84 62l32 24"
      stroke={colorBrand3}
      strokeWidth={2}
      strokeDasharray="3 4"
      strokeLinecap="round"
    />
    <Rect x={18} y={40} width={66} height={46} rx={4} fill={colorWhite} />
    <Rect x={26} y={56} width={20} height={30} rx={2} fill={colorBrand4} />
    <Circle cx={42} cy={72} r={1.6} fill={colorBrand1} />
    <Rect x={52} y={56} width={25} height={17} rx={2} fill={colorBrand5} />
    <Excavator x={54} y={58} scale={0.16} />
    <Path d="M20 18h62l8 22H12Z" fill={colorBrand1} />
    {[12, 38, 64].map((x) => (
      <Path key={x} d={`M${x} 40h13v3a6.5 6.5 0 0 1-13 0Z`} fill={colorBrand1} />
    ))}
    {[25, 51, 77].map((x) => (
      <Path key={x} d={`M${x} 40h13v3a6.5 6.5 0 0 1-13 0Z`} fill={colorBrand3} />
    ))}
    <Path d="M10 87h82" stroke={colorBrand3} strokeWidth={3} strokeLinecap="round" />
    {person(124, 17, colorSuccess)}
    {person(128, 54, colorSecondary)}
    {person(124, 86, colorBrand2)}
  </Picture>
)

/**
 * x and y are the top left corner of a sheet of 46 by 38. The icons are drawn around 0,0 and moved
 * to the sheet's centre, for the first 22 + 23 = 45 and 6 + 19 = 25, then scaled by 0.8.
 * ToolsPicture uses fill as the React key too, so no two tools may share a colour.
 */
const tools = [
  { x: 22, y: 6, fill: colorBrand1, icon: 'M-2-8a6.5 6.5 0 1 0 .1 0M3 3l5 5' },
  { x: 78, y: 6, fill: colorSecondary, icon: 'M0-8 8-5v5c0 5-4 8-8 9-4-1-8-4-8-9v-5ZM-3 0l2.5 2.5L4-2.5' },
  { x: 22, y: 52, fill: colorSuccess, icon: 'M-8 8H9M-6 3v-4M0 3v-9M6 3v-6' },
  { x: 78, y: 52, fill: colorBrand2, icon: 'M-7-9H7V9H-7ZM-3-4h6M-3 1v.1M3 1v.1M-3 5v.1M3 5v.1' },
]

/** Four tools: search, credit check, prices, calculator. */
export const ToolsPicture = (props: PictureProps) => (
  <Picture {...props}>
    {tools.map(({ x, y, fill, icon }) => (
      <G key={fill}>
        <Sheet x={x} y={y} width={46} height={38} />
        <Circle cx={x + 23} cy={y + 19} r={14} fill={fill} />
        <G transform={`translate(${x + 23} ${y + 19}) scale(0.8)`}>
          <Path
            d={icon}
            stroke={colorWhite}
            strokeWidth={2.4}
            strokeLinecap="round"
            strokeLinejoin="round"
            fill="none"
          />
        </G>
      </G>
    ))}
  </Picture>
)

/** Some of those who are on board. */
export const AvatarsPicture = () => (
  <Svg viewBox="0 0 60 24" style={css('width-60 height-24')} aria-hidden>
    {[colorSecondary, colorSuccess, colorBrand2].map((color, index) => (
      <G key={color}>
        <Circle cx={12 + index * 18} cy={12} r={12} fill={colorWhite} />
        {person(12 + index * 18, 12, color)}
      </G>
    ))}
  </Svg>
)
