import { afterPaint } from '@/services/afterPaint'

/**
 * A busy phone hands over all that was typed and pressed meanwhile at once, and React draws nothing in between: a press
 * would read a text without its last letters, or a choice without the one just made.
 */
let heard = -Infinity

/** The app has heard of something typed or pressed, which may change what is drawn. */
export const noteInput = () => void (heard = performance.now())

/** Whether a press was made before the app heard of the last input, and so may not know yet what that has changed. */
export const isUndrawn = (pressTime: number) => pressTime < heard

const waiting: (() => void)[] = []

function runNext() {
  afterPaint(() => {
    if (waiting.length > 1) runNext()
    noteInput()
    waiting.shift()?.()
  })
}

/** Runs it once all is drawn, and what waits already has had its turn. */
export function onceDrawn(run: () => void) {
  if (waiting.push(run) === 1) runNext()
}
