import type { TextStore } from './types'

/** Yields a way to run the operations on one key one after the other. */
export function turnsByKey() {
  const last = new Map<string, Promise<unknown>>()

  return function inTurn<Result>(key: string, run: () => Promise<Result>) {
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
  const inTurn = turnsByKey()
  return {
    getText: (key) => inTurn(key, () => store.getText(key)),
    setText: (key, text) => inTurn(key, () => store.setText(key, text)),
    removeText: (key) => inTurn(key, () => store.removeText(key)),
  }
}
