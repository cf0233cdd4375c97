import { afterPaint } from '@/services/afterPaint'

/**
 * A busy phone hands over all that was typed and pressed meanwhile at once, and React draws nothing in between: a press
 * would read a text without its last letters, or a choice without the one just made. So it waits here until they are drawn.
 */
let heard = -Infinity

/** The app has heard of something typed or pressed, which may change what is drawn. */
export const noteInput = () => void (heard = performance.now())

const waiting: (() => void)[] = []

/**
 * Whether a press was made before the app heard of the last input: its handler may not know yet what that has changed.
 * While earlier presses wait, each further one waits, too.
 */
export const isUndrawn = (pressTime: number) => pressTime < heard || waiting.length > 0

function runNext() {
  afterPaint(() => {
    if (waiting.length > 1) runNext() // before this one runs, which may fail
    waiting.shift()?.()
    noteInput()
  })
}

/** Runs it once all is drawn: after those that wait already, or before them when it `isNext`. */
export function onceDrawn(run: () => void, isNext = false) {
  if ((isNext ? waiting.unshift(run) : waiting.push(run)) === 1) runNext()
}
