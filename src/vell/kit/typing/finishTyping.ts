/** Completes what is being typed; false when there is nothing to complete. */
type Finish = () => boolean

let current: Finish | undefined

/** For the field that has the focus. The returned clean-up takes it out again. */
export function holdTyping(finish: Finish) {
  current = finish
  return () => {
    if (current === finish) current = undefined
  }
}

/** On phones a pressed button leaves the focus in the field, so that it has to say that the user is done there. */
export const finishTyping = () => current?.() ?? false
