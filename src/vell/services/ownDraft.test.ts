import { getText, setText } from '@/phone/keyValueStore'
import { ownDraft } from './ownDraft'
import { storage } from './storage'
import { store } from './store'

type Plan = Record<string, number>

const login = (id: string, merchantId: string) =>
  store.setState({ userInfo: { id }, userExtra: { merchantId } })

beforeEach(() => login('3006', '1006'))

test('a draft is there for its writer alone, whatever others write and clear meanwhile', async () => {
  const draft = ownDraft<Plan>('PLAN')
  // As the app has stored it when it kept a single one.
  await setText('PLAN', JSON.stringify({ value: { first: 1 }, writer: '3006/1006' }))
  for (const [id, merchantId, found] of [
    ['3006', '1006', { first: 1 }],
    ['3005', '1006', undefined],
    ['3006', '1001', undefined],
  ] as const) {
    login(id, merchantId)
    expect(await draft.read()).toEqual(found)
    await draft.change((held) => held)
  }
  login('3006', '1006')
  expect(await draft.read()).toEqual({ first: 1 })
  login('3006', '1001')
  await draft.change((held) => ({ ...held, second: 2 }))
  expect(await storage.getItem('PLAN')).toEqual({ second: 2 })
  login('3006', '1006')
  await draft.change((held) => ({ ...held, third: 3 }))
  login('3006', '1001')
  expect(await draft.read()).toEqual({ second: 2 })
  await draft.change(() => undefined)
  login('3006', '1006')
  expect(await draft.read()).toEqual({ first: 1, third: 3 })
  store.setState({ userInfo: {} }) // thrown out while he sent it
  await draft.change(() => undefined)
  expect(await getText('PLAN')).toBeNull()
})

test('changes made at once all count, and a stored text that is damaged is none', async () => {
  const draft = ownDraft<Plan>('OTHER')
  storage.setItem('OTHER', { old: 1 })
  await Promise.all(
    ['a', 'b', 'c'].map((name, index) => draft.change((held) => ({ ...held, [name]: index }))),
  )
  expect(await draft.read()).toEqual({ old: 1, a: 0, b: 1, c: 2 })
  await draft.change(() => undefined)
  expect(await getText('OTHER')).toBeNull()
})
