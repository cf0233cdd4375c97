import { useRef } from 'react'
import { contentOf } from '@/services/contentOf'
import { isLostCall } from '@/services/request/failure'

/**
 * For what moves a record on, and is refused the second time. When the connection breaks, it may have arrived and only
 * the answer been lost: then the record tells, at once or before the next try, and the same sent again counts as done.
 * `isDone` says whether the record shows what was sent. There is no reply when only the record has told.
 */
export function useSentOnce<Body, Reply>(
  send: (body: Body) => Promise<Reply>,
  isDone: (sent: Body) => Promise<boolean>,
) {
  const lost = useRef<{ sent: Body }>(undefined)
  return async (body: Body): Promise<Reply | undefined> => {
    if (lost.current && (await isDone(lost.current.sent))) {
      if (contentOf(lost.current.sent) === contentOf(body)) return undefined
      throw new Error('上次提交已成功，之后的修改未提交')
    }
    try {
      return await send(body)
    } catch (error) {
      if (!isLostCall(error)) throw error
      lost.current = { sent: body }
      if (!(await isDone(body).catch(() => false))) throw error
      return undefined
    }
  }
}
