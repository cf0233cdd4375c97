/*
 * Runs the failure handler with made-up errors and answers, and records which callbacks it
 * reaches, in order.
 */
import { RequestFailure } from '@/services/request/failure'
import { leaveMoved } from './leaveMoved'

const lost = new RequestFailure('网络拥堵，请检查网络连接')
const refused = new RequestFailure('通知单已调度', 400, null, { status: 200, headers: {}, data: null })

// Columns: title, the error of the sending, what `load` then gives or throws, and the steps
// expected. In the first row `load` would throw a refusal, so the empty list shows that it has no
// say after a lost call.
test.each([
  ['the answer got lost', lost, refused, []],
  ['the record goes on to hold', refused, 'open', ['told']],
  ['nobody can tell how the record stands', refused, lost, ['told']],
  ['the record is refused itself', refused, refused, ['told', 'left']],
  ['somebody else was quicker', refused, 'closed', ['told', 'left']],
])('who could not send stays on the form unless it is in vain: %s', async (_, error, answer, done) => {
  const steps: string[] = []
  await leaveMoved({
    tell: () => steps.push('told'),
    async load() {
      if (answer instanceof Error) throw answer
      return answer
    },
    fits: (state) => state === 'open',
    leave: () => steps.push('left'),
  })(error)
  expect(steps).toEqual(done)
})
