/*
 * Makes stamp icons whose canvas is as large as the wanted size, with the stamp scaled to fill it.
 */
import { memo } from 'react'
import { G } from '@/kit/svg'
import { Drawing } from './Drawing'
import type { IconProps } from './Drawing'
import { Stamp } from './Stamp'

/** A round stamp with a text. */
export function stampIcon(words: string, size: number, color = '#CBCACA') {
  // The stamp is drawn on 70 units: a size of 105 scales it by 1.5.
  const stamp = (
    <G transform={`scale(${size / 70})`}>
      <Stamp color={color} words={words} />
    </G>
  )
  return memo(function Icon(props: IconProps) {
    return (
      <Drawing canvas={size} {...props}>
        {stamp}
      </Drawing>
    )
  })
}
