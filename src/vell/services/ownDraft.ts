import { getText, removeText, setText } from '@/phone/keyValueStore'
import { oneByOne } from '@/phone/oneByOne'
import { recordIn } from './recordIn'
import { store } from './store'

let lastWriter = ''

/** After a logout still the last user: the form that he was just sending must leave his drafts once the server has it. */
const currentWriter = () => {
  const { userInfo, userExtra } = store.state
  if (userInfo?.id) lastWriter = `${userInfo.id}/${userExtra?.merchantId ?? ''}`
  return lastWriter
}

/**
 * What each user has begun and not sent yet, kept on the phone for him and his merchant alone: whoever logs in next
 * starts empty. `storage` can read what was written last; its writer's ids and the others' drafts are stored beside it.
 */
export function ownDraft<Value>(key: string) {
  const queue = oneByOne()

  async function readAll(reader: string) {
    const { value, writer = reader, others } = recordIn(await getText(key))
    return { ...recordIn(others), [String(writer)]: value ?? undefined } as Record<string, Value | undefined>
  }

  /** One after the other, so that no change is laid over an older state. */
  function queueForUser<Result>(run: (user: string) => Promise<Result>) {
    const user = currentWriter()
    return queue(() => run(user))
  }

  return {
    /** Nothing when there is none, or none that can be read. */
    read: () => queueForUser(async (reader) => (await readAll(reader))[reader]).catch(() => undefined),

    /** Lays a change over what is kept; `undefined` removes it. */
    change: (update: (held: Value | undefined) => Value | undefined) =>
      queueForUser(async (writer) => {
        const { [writer]: held, ...others } = await readAll(writer)
        const value = update(held)
        const isEmpty = [value, ...Object.values(others)].every((draft) => draft === undefined)
        await (isEmpty ? removeText(key) : setText(key, JSON.stringify({ value, writer, others })))
      }).catch(() => undefined), // a full phone keeps nobody from going on
  }
}
