import { Apis } from '@/services/apis'
import type { VisitRecord } from '@/services/apis/types'
import { RequestFailure } from '@/services/request/failure'
import { sendVisit } from './sendVisit'

const lost = new RequestFailure('网络拥堵，请检查网络连接')
const visit = (content: string, photo = 'gate.jpg') => ({
  visitType: 'VISIT' as const,
  visitObjectId: 7,
  purposes: [{ content }],
  photos: [{ url: photo }],
})

/** A server that keeps a visit and loses its first answer. */
function loseFirstAnswer() {
  const kept: VisitRecord[] = []
  let tries = 0
  jest.spyOn(Apis.lead, 'add').mockImplementation(async (sent) => {
    tries++
    kept.push({ ...(sent as VisitRecord), id: tries })
    if (tries === 1) throw lost
    return null
  })
  jest.spyOn(Apis.lead, 'page').mockImplementation(async () => ({ records: [...kept] }))
  jest.spyOn(Apis.lead, 'delete').mockImplementation(async (sent) => {
    const { id } = sent as VisitRecord
    kept.splice(
      kept.findIndex((own) => own.id === id),
      1,
    )
    return null
  })
  return kept
}

test.each([
  ['the same', visit('价格'), ['价格']],
  ['one that was changed since', visit('价格和工期'), ['价格和工期']],
  ['another one', visit('回访', 'yard.jpg'), ['价格', '回访']],
])('after a lost answer %s is there once', async (_, next, expected) => {
  const kept = loseFirstAnswer()
  await expect(sendVisit(visit('价格'))).rejects.toBe(lost)
  await sendVisit(next)
  expect(kept.map(({ purposes }) => purposes?.[0]?.content)).toEqual(expected)
})
