import type { TextStore } from './types'

/** Yields a way to run the operations on one key one after the other. */
export function queueByKey() {
  const last = new Map<string, Promise<unknown>>()

  return function queue<Result>(key: string, run: () => Promise<Result>) {
    const before = last.get(key)
    const result = before ? before.then(run, run) : run()
    last.set(key, result)
    const forget = () => {
      if (last.get(key) === result) last.delete(key)
    }
    result.then(forget, forget)
    return result
  }
}

/** So that a read sees the write issued just before it. */
export function inOrder(store: TextStore): TextStore {
  const queue = queueByKey()
  return {
    getText: (key) => queue(key, () => store.getText(key)),
    setText: (key, text) => queue(key, () => store.setText(key, text)),
    removeText: (key) => queue(key, () => store.removeText(key)),
  }
}
