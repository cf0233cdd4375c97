import { RequestFailure } from '@/services/request/failure'
import { followRefusal } from './followRefusal'

const lost = new RequestFailure('网络拥堵，请检查网络连接')
const refused = new RequestFailure('通知单已调度', 400, null, { status: 200, headers: {}, data: null })

test.each([
  ['the answer got lost', lost, refused, []],
  ['the record goes on to hold', refused, undefined, ['told']],
  ['nobody can tell how the record stands', refused, lost, ['told']],
  ['somebody else was quicker', refused, refused, ['told', 'left']],
])('who could not send stays on the form unless it is in vain: %s', async (_, error, answer, done) => {
  const steps: string[] = []
  await followRefusal(error, {
    tell: () => steps.push('told'),
    reload: async () => {
      if (answer) throw answer
    },
    leave: () => steps.push('left'),
  })
  expect(steps).toEqual(done)
})
