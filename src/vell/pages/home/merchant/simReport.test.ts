import { setProgram } from '@/phone/program'

const mockAsk = jest.fn(async () => true)
const mockPlant = jest.fn()
jest.mock('@/phone/permissions', () => ({ lookUpPermission: async () => 'denied' }))
jest.mock('@/services/permission', () => ({ PERMISSION: { PHONE_STATE: {} }, checkPermission: mockAsk }))
jest.mock('@/services/farm', () => ({ Farm: { plant: mockPlant } }))

test.each([
  ['without a program that reads SIM cards nobody is asked for them', undefined, 0],
  ['with one the user is asked first', { getSimCards: async () => [{ slot: 1 }] }, 1],
])('%s', async (_, program, times) => {
  setProgram('simCard', program)
  mockAsk.mockClear()
  await jest.isolateModulesAsync(async () => {
    const { reportSimCards } = await import('./simReport')
    reportSimCards(['now', 'yesterday'])
    await new Promise(setImmediate)
  })
  expect(mockAsk).toHaveBeenCalledTimes(times)
  const simCards = program ? [{ slot: 1 }] : []
  expect(mockPlant).toHaveBeenLastCalledWith(expect.objectContaining({ params: { simCards } }))
})
