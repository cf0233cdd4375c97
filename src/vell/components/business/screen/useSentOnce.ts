import { useRef } from 'react'
import { contentOf } from '@/services/contentOf'
import { isLostCall } from '@/services/request/failure'
import { refusal } from './refusal'
import { sendSurely } from './sendOrFind'

/**
 * For forms that may be sent again after a lost answer, though their record has moved on: it is asked at once and before
 * the next try, and the same sent again counts as done. `isDone` says whether the record shows what was sent. There is no
 * reply when only the record has told.
 */
export function useSentOnce<Body, Reply>(
  send: (body: Body) => Promise<Reply>,
  isDone: (sent: Body) => Promise<boolean>,
) {
  const lost = useRef<{ sent: Body }>(undefined)
  return async (body: Body): Promise<Reply | undefined> => {
    if (lost.current && (await isDone(lost.current.sent))) {
      if (contentOf(lost.current.sent) === contentOf(body)) return undefined
      throw refusal('上次提交已成功，之后的修改未提交')
    }
    const settle = (reply: Reply) => {
      lost.current = undefined
      return reply
    }
    const note = (error: unknown) => {
      if (isLostCall(error)) lost.current = { sent: body }
      throw error
    }
    return sendSurely(
      () => send(body).then(settle, note),
      () => isDone(body),
    )
  }
}
