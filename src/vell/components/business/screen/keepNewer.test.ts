/*
 * Checks how a form's values are merged with a record that was changed after the form was opened,
 * with the confirm dialog mocked so that each test decides the user's answer.
 */
import { openConfirm } from '@/kit/overlays/dialogs'
import { keepNewer } from './keepNewer'

jest.mock('@/kit/overlays/dialogs', () => ({ openConfirm: jest.fn() }))
const ask = jest.mocked(openConfirm)

const opened = { name: '王强', phone: '1', note: null }

// Columns: title, the colleague's changes, the user's, what differs from `opened` in the result,
// and how often the user is asked.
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
  ask.mockClear().mockResolvedValue(true)
  // `updateTime` is only in the newest record and must not turn up in what is sent.
  const sent = await keepNewer({ ...opened, ...mine }, opened, { ...opened, ...theirs, updateTime: 'now' })
  expect(sent).toEqual({ ...opened, ...expected })
  expect(ask).toHaveBeenCalledTimes(questions)
})

it('sends nothing when the user looks again first', async () => {
  ask.mockResolvedValue(false)
  const saving = keepNewer({ ...opened, phone: '3' }, opened, { ...opened, phone: '2' })
  await expect(saving).rejects.toThrow(/^$/)
})
