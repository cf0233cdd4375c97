/** Throttle: runs a task at once, the next ones every `pause` milliseconds at most; of those that wait the latest. */
export function createPace(pause = 500) {
  let timer: ReturnType<typeof setTimeout> | undefined
  let waiting: (() => void) | undefined

  const start = (task: () => void) => {
    timer = setTimeout(() => {
      timer = undefined
      const next = waiting
      waiting = undefined
      if (next) start(next)
    }, pause)
    task()
  }
  return (task: () => void) => {
    if (timer) waiting = task
    else start(task)
  }
}

/** For questions that race: passes on only the answer to the newest one, or its failure. Stale ones are dropped. */
export function createLatest() {
  let newest = 0
  return {
    ask<Answer>(question: Promise<Answer>, onAnswer: (answer: Answer) => void, onFail?: () => void) {
      const own = ++newest
      question.then(
        (answer) => {
          if (own === newest) onAnswer(answer)
        },
        () => {
          if (own === newest) onFail?.()
        },
      )
    },
    forget: () => void newest++,
  }
}
