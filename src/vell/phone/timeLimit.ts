/** How long a reply that has waited for the app is given to come in, in milliseconds. */
const grace = 3000

/**
 * Calls `end` when the time is up, unless the returned function is called before. A phone that sleeps stops the app,
 * and an overdue timer runs before the replies that have come meanwhile: they get their turn first.
 */
export function timeLimit(ms: number, end: () => void) {
  const due = Date.now() + ms
  let timer = setTimeout(() => {
    if (Date.now() - due > 1000) timer = setTimeout(end, grace)
    else end()
  }, ms)
  return () => clearTimeout(timer)
}
