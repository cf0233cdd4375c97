import { contentOf } from '@/services/contentOf'
import { noteWritten, type Key } from './store'

/** For how long somebody may press again after the answer got lost. */
const RETRY_TIME = 5 * 60 * 1000

type Creation<Reply> = {
  userId?: Key
  request: string
  reply: Reply
  end: number
  isAsLeft: () => boolean
}

/**
 * What users have written of late. Who sends the same once more, since the answer got lost, gets the first answer again,
 * unless its record was changed or removed meanwhile.
 */
export class Creations<Reply> {
  private latest: Creation<Reply>[] = []

  add(userId: Key | undefined, sent: unknown, create: () => Reply): Reply {
    const request = contentOf([userId, sent])
    this.latest = this.latest.filter(({ end, isAsLeft }) => end > Date.now() && isAsLeft())
    const known = this.latest.find((creation) => creation.request === request)
    if (known) return known.reply
    const { result: reply, isAsLeft } = noteWritten(create)
    if (isAsLeft) this.latest.push({ userId, request, reply, end: Date.now() + RETRY_TIME, isAsLeft })
    return reply
  }

  /** The user has seen what he wrote: what he sends now is another, though it be alike. */
  end(userId?: Key) {
    this.latest = this.latest.filter((creation) => creation.userId !== userId)
  }
}
