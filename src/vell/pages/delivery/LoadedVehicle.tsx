import type { IconProps } from '@/kit/icons/parts/Drawing'
import { Drawing } from '@/kit/icons/parts/Drawing'
import { Ellipse, Path, Rect } from '@/kit/svg'

const wheels: [x: number, y: number][] = [
  [158, 210],
  [182, 205],
  [206, 200],
  [274, 184],
]

/** A low-loader with an excavator on it, seen from behind and from its side, its number plate in the frame. */
export const LoadedVehicle = (props: IconProps) => (
  <Drawing canvas={[320, 280]} strokeLinejoin="round" strokeLinecap="round" {...props}>
    <Rect width={320} height={280} fill="#D9E8FF" />
    <Path d="M0 120h74v-26h62v26h184v60H0z" fill="#B4CDF5" />
    <Path d="M0 172h320v108H0z" fill="#D0D4DE" />
    <Path d="M52 224 134 236 306 196 306 206 134 248 52 236z" fill="#626879" opacity={0.35} />
    {wheels.map(([x, y]) => (
      <Ellipse key={x} cx={x} cy={y} rx={10} ry={14} fill="#1B1E2B" stroke="#FFF" strokeWidth={2} />
    ))}
    <Path d="M256 92l30-7 20 12v80l-30 8-20-8z" fill="#5548CC" />
    <Path d="M264 100l20-5v30l-20 5z" fill="#D9E8FF" />
    <Path d="M56 168 222 140l48 12-136 30z" fill="#7C72DC" />
    <Path d="M134 182 270 152v22L134 212z" fill="#5548CC" />
    <Path d="M56 168l78 14v30l-78-13z" fill="#4036A3" />
    <Path d="M60 172l14 3v7l-14-3zM116 182l14 3v7l-14-3z" fill="#C62A2A" />
    <Path d="M78 181l34 6v14l-34-6z" fill="#F5C542" stroke="#1B1E2B" strokeWidth={1.5} />
    <Path
      d="M84 188v5M90 189v5M96 190v5M102 191v5M108 192v5"
      fill="none"
      stroke="#1B1E2B"
      strokeWidth={1.8}
    />
    <Path d="M96 160l84-16 30 8v10l-84 18-30-8z" fill="#1B1E2B" />
    <Path d="M104 118l52-10 28 8v30l-54 12-26-9z" fill="#F5A623" />
    <Path d="M130 90l28-5 16 6v24l-30 6-14-5z" fill="#4F5568" />
    <Path d="M146 98l24-5v18l-24 5z" fill="#D9E8FF" />
    <Path d="M180 122 214 62 252 108" fill="none" stroke="#F5A623" strokeWidth={11} />
    <Path d="M242 106l18-4 2 22q-12 8-22-2z" fill="#4F5568" />
    <Path
      d="M20 52V28h24M276 28h24v24M300 228v24h-24M44 252H20v-24"
      fill="none"
      stroke="#FFF"
      strokeWidth={5}
    />
    <Rect x={68} y={171} width={54} height={40} rx={8} fill="none" stroke="#DD6418" strokeWidth={3} />
  </Drawing>
)
