import { store } from '@/services/store'
import { planDraft } from './planDraft'

test('a kept plan waits for its order, its machine and its writer', async () => {
  const login = (id: string) => store.setState({ userInfo: { id } })
  login('3004')
  const plan = { resultRemark: '', pickerRepairParts: [{ bomId: '711' }] }
  const draft = planDraft('26004', '9019')
  await draft.keep(plan)
  expect(await planDraft(26004, 9019).read()).toMatchObject(plan)
  expect(await planDraft('26004', '9020').read()).toBeUndefined()
  expect(await planDraft('26005', '9019').read()).toBeUndefined()
  login('3005')
  expect(await draft.read()).toBeUndefined()

  login('3004')
  await draft.drop()
  expect(await draft.read()).toBeUndefined()
})
