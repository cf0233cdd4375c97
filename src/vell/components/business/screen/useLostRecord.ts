import { useRef } from 'react'
import type { HeldId } from '@/services/apis/types'
import { isLostCall } from '@/services/request/failure'

/**
 * For forms that make new records. When the connection breaks, the record may have arrived and only the answer been
 * lost: before the next try it is looked for, so that nothing is there twice.
 */
export function useLostRecord<Sent>(find: (sent: Sent) => Promise<HeldId>) {
  const lost = useRef<{ sent: Sent }>(undefined)
  return {
    /** The id of what the last try has left with the server, if there is any. */
    find: async () => (lost.current ? await find(lost.current.sent) : undefined),

    async add<Reply>(send: (record: Sent) => Promise<Reply>, sent: Sent) {
      try {
        return await send(sent)
      } catch (error) {
        // A refused second try says nothing about the first one, but that was looked for.
        lost.current = isLostCall(error) ? { sent } : undefined
        throw error
      }
    },
  }
}
