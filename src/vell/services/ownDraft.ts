import { getText, removeText, setText } from '@/phone/keyValueStore'
import { recordIn } from './recordIn'
import { store } from './store'

const currentWriter = () => {
  const { userInfo, userExtra } = store.state
  return `${userInfo?.id ?? ''}/${userExtra?.merchantId ?? ''}`
}

/**
 * What a user has begun and not sent yet, kept on the phone for him and his merchant alone: whoever logs in next starts
 * empty, and what he writes replaces it. `storage` can read it too; the writer's ids are stored beside the value.
 */
export function ownDraft<Value>(key: string) {
  let last: Promise<unknown> = Promise.resolve()

  async function readFor(reader: string): Promise<Value | undefined> {
    const { value, writer = reader } = recordIn(await getText(key))
    return writer === reader ? ((value ?? undefined) as Value | undefined) : undefined
  }

  /** One after the other, so that no change is laid over an older state. */
  function inTurn<Result>(run: (user: string) => Promise<Result>) {
    const user = currentWriter()
    const result = last.then(() => run(user))
    last = result.catch(() => undefined)
    return result
  }

  return {
    /** Nothing when there is none, or none that can be read. */
    read: () => inTurn(readFor).catch(() => undefined),

    /** Lays a change over what is kept; `undefined` removes it. */
    change: (update: (held: Value | undefined) => Value | undefined) =>
      inTurn(async (writer) => {
        const held = await readFor(writer)
        const value = update(held)
        if (value !== undefined) await setText(key, JSON.stringify({ value, writer }))
        else if (held !== undefined) await removeText(key)
      }).catch(() => undefined), // a full phone keeps nobody from going on
  }
}
