/*
 * Makes map pins in a fixed colour: a drop with a white rim, a white disc on it, and the mark on
 * top.
 */
import { memo } from 'react'
import { Circle, Path } from '@/kit/svg'
import { Drawing } from './Drawing'
import type { IconProps } from './Drawing'

/** A large pin for the map; its mark is centred on 21 21. */
export function mapPin(color: string, mark: string) {
  // Built once per icon. The rim reaches 1 beyond the path, from 1 to 41 across the canvas of 42.
  const pin = (
    <>
      <Path
        d="M21 2a19 19 0 0 1 19 19c0 9.5-10 18-17 26.2a2.6 2.6 0 0 1-4 0C12 39 2 30.5 2 21A19 19 0 0 1 21 2z"
        fill={color}
        stroke="#FFF"
        strokeWidth={2}
      />
      <Circle cx={21} cy={21} r={13.5} fill="#FFF" />
      <Path d={mark} fill={color} />
    </>
  )
  return memo(function Icon(props: IconProps) {
    return (
      <Drawing canvas={[42, 50]} {...props}>
        {pin}
      </Drawing>
    )
  })
}
