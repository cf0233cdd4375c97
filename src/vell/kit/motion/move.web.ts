import { wantsLessMotion } from './lessMotion'

export type Motion = {
  from: Keyframe
  to: Keyframe
  duration: number
  easing?: string
  /** Leaves the element where the movement ends, as a closed screen must not come back. */
  stays?: boolean
}

/** Moves an element without the script's help; one that still moves goes on from where it is, not from `from`. */
export function move(
  node: Element,
  { from, to, duration, easing = 'cubic-bezier(0.2, 0.8, 0.2, 1)', stays }: Motion,
) {
  const { translate, opacity } = getComputedStyle(node)
  const running = node.getAnimations()
  const start = running.length > 0 ? { translate, opacity } : from
  running.forEach((movement) => movement.cancel())
  return node.animate([start, to], {
    duration: wantsLessMotion() ? 0 : duration,
    easing,
    fill: stays ? 'forwards' : 'none',
  })
}
