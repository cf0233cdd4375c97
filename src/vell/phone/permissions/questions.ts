import { isInFront, onAppState } from '../appState'
import { oneByOne } from '../oneByOne'

/** Settles once the app has been in front for `time` milliseconds: while the system asks, it is not. */
function afterCalm(time: number) {
  let timer: ReturnType<typeof setTimeout> | undefined
  let end = () => {}
  const calm = new Promise<void>((resolve) => {
    const hear = (isActive: boolean) => {
      clearTimeout(timer)
      if (isActive) timer = setTimeout(resolve, time)
    }
    const stopListening = onAppState(hear)
    end = () => {
      clearTimeout(timer)
      stopListening()
    }
    hear(isInFront())
  })
  return { calm, end }
}

const queue = oneByOne()

/**
 * One question of the system after the other: of two at once, Android never answers one. Nor does an iPhone that is locked
 * while it asks. So after `time` milliseconds in front the question counts as gone, and `look` tells what the app may do.
 */
export const askInTurn = <Reply>(ask: () => Promise<Reply>, look: () => Promise<Reply>, time = 3000) =>
  queue(async () => {
    const { calm, end } = afterCalm(time)
    return Promise.race([ask(), calm.then(look)]).finally(end)
  })
