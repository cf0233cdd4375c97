import { turnApp } from '../../../../scripts/tools/turnApp'
import { hotUpdate, type SyncStatus } from './'

const mockService = { offered: { manifest: { id: 'a' } } as object, reload: jest.fn(async () => undefined) }
const mockFetch = jest.fn(async () => ({ isNew: 'manifest' in mockService.offered }))
jest.mock('expo-updates', () => ({
  isEnabled: true,
  setExtraParamAsync: async () => undefined,
  checkForUpdateAsync: async () => mockService.offered,
  fetchUpdateAsync: () => mockFetch(),
  addUpdatesStateChangeListener: () => ({ remove: () => undefined }),
  reloadAsync: () => mockService.reload(),
}))
jest.mock('expo', () => ({ reloadAppAsync: async () => undefined }))

async function sync() {
  const heard: SyncStatus[] = []
  await hotUpdate.sync({ key: 'k' }, (status) => heard.push(status), jest.fn())
  return heard
}

test('a downloaded package starts once the app is in front, and is not offered until then', async () => {
  await hotUpdate.restart(true)
  expect(mockService.reload).not.toHaveBeenCalled()
  expect(await hotUpdate.check('k')).toMatchObject({ label: 'a' })
  expect(await sync()).toEqual(['downloading', 'installed'])
  expect(await hotUpdate.check('k')).toBeNull()
  expect(await sync()).toEqual(['installed'])

  turnApp('background')
  const restarted = hotUpdate.restart(true)
  await new Promise((resolve) => setTimeout(resolve, 5))
  expect(mockService.reload).not.toHaveBeenCalled()
  turnApp('active')
  await restarted
  expect(mockService.reload).toHaveBeenCalledTimes(1)
})

test('a package that was taken back goes at the next start, without an offer', async () => {
  mockFetch.mockClear()
  mockService.offered = { isRollBackToEmbedded: true }
  expect(await hotUpdate.check('k')).toBeNull()
  expect(await hotUpdate.check('k')).toBeNull()
  expect(mockFetch).toHaveBeenCalledTimes(1)
})
