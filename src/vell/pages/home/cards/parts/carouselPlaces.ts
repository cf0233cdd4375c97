/** Out of sight, in lengths of the carousel. */
const AWAY = 2
/** So small a part of a turn that nobody sees it. */
const soon = 0.0001

/**
 * Where a page stands while the carousel turns from one page (0) to the next (1) or back to the one before (-1), in
 * lengths of the carousel. Of two pages, the other one is both the next and the one before.
 */
export function placesOf(stepsAhead: number, count: number) {
  const isShown = stepsAhead === 0
  const isBefore = !isShown && stepsAhead === count - 1
  const isNext = stepsAhead === 1
  const back = isShown ? [1, 0] : isBefore ? [0, -1] : [AWAY, AWAY]
  const on = isShown ? [0, -1] : isNext ? [1, 0] : [AWAY, AWAY]
  return [-1, -soon, 0, 1].map((at, index) => ({ at, place: [...back, ...on][index] ?? AWAY }))
}
