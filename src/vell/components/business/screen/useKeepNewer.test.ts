/*
 * Checks the merge of a form with a changed record, and what the hook remembers from one try to
 * the next. The confirm dialog is mocked: it agrees unless a test says otherwise.
 */
import { renderHook } from '@testing-library/react-native'
import { openConfirm } from '@/kit/overlays/dialogs'
import { useKeepNewer } from './useKeepNewer'

jest.mock('@/kit/overlays/dialogs', () => ({ openConfirm: jest.fn() }))
const ask = jest.mocked(openConfirm)
// Resetting also drops the refusal that a test has set, so the order of the tests does not matter.
beforeEach(() => ask.mockReset().mockResolvedValue(true))

const opened = { name: '王强', phone: '1', note: null }

it.each([
  ['what a colleague has changed stays', { phone: '2' }, {}, { phone: '2' }, 0],
  ['what both have changed in the same way is settled', { phone: '2' }, { phone: '2' }, { phone: '2' }, 0],
  ['an empty member is as good as none', { note: undefined }, { name: '王刚' }, { name: '王刚' }, 0],
  [
    'where both differ the user decides',
    { phone: '2', name: '李' },
    { phone: '3' },
    { phone: '3', name: '李' },
    1,
  ],
])('%s', async (_, theirs, mine, expected, questions) => {
  const keepNewer = renderHook(useKeepNewer).result.current
  const sent = await keepNewer({ ...opened, ...mine }, opened, { ...opened, ...theirs, updateTime: 'now' })
  expect(sent).toEqual({ ...opened, ...expected })
  expect(ask).toHaveBeenCalledTimes(questions)
})

// The second try finds phone '2' on the record, neither the opened '1' nor the new '3'. It matches
// what the first try sent, so nobody is asked and '3' goes out.
it('takes what an own lost try has left for no change of a colleague', async () => {
  const keepNewer = renderHook(useKeepNewer).result.current
  const first = await keepNewer({ ...opened, phone: '2' }, opened, opened)
  const second = { ...opened, phone: '3' }
  expect(await keepNewer(second, opened, first)).toEqual(second)
  expect(ask).not.toHaveBeenCalled()
})

// The hook remembers what the form gave, not the merged result. Else the colleague's name would
// pass for the user's own in the second try, and the old name would overwrite it.
it('keeps the change of a colleague in a second try too', async () => {
  const keepNewer = renderHook(useKeepNewer).result.current
  const sent = { ...opened, phone: '2' }
  const first = await keepNewer(sent, opened, { ...opened, name: '王刚' })
  expect(await keepNewer(sent, opened, first)).toEqual({ ...sent, name: '王刚' })
})

it('sends nothing when the user looks again first', async () => {
  ask.mockResolvedValue(false)
  const keepNewer = renderHook(useKeepNewer).result.current
  const saving = keepNewer({ ...opened, phone: '3' }, opened, { ...opened, phone: '2' })
  await expect(saving).rejects.toThrow(/^$/)
})
