/*
 * A white play triangle on a black disc of 45 per cent opacity, so that a picture beneath shows
 * through.
 */
import { Circle, Path } from '@/kit/svg'
import { Drawing } from './parts/Drawing'
import type { IconProps } from './parts/Drawing'

export function IconArticleVideo(props: IconProps) {
  return (
    <Drawing {...props}>
      <Circle cx={12} cy={12} r={12} fill="#000" fillOpacity={0.45} />
      <Path d="M9.5 7.8v8.4l7-4.2z" fill="#FFF" stroke="#FFF" strokeWidth={1.6} strokeLinejoin="round" />
    </Drawing>
  )
}
