import type { HotUpdate, UpdatePackage } from '@/phone/hotUpdate'
import { setProgram } from '@/phone/program'
import { Apis } from './apis'
import type { AppVersion } from './apis/types'
import { appUpgrade, type DownloadProgress } from './appUpgrade'
import { provideNavigation, type AppNavigation } from './context'
import { eventEmitter } from './events'

// A release raises the version there, and nowhere else.
jest.mock('../../../app.json', () => {
  const { expo } = jest.requireActual<typeof import('../../../app.json')>('../../../app.json')
  return { expo: { ...expo, version: '7.0.1' } }
})

const navigate = jest.fn()
provideNavigation({ navigate, getState: () => ({ index: 0, routes: [] }) } as unknown as AppNavigation)

const getVersion = jest.spyOn(Apis.common, 'getVersion')
const sync = jest.fn<Promise<void>, Parameters<HotUpdate['sync']>>(async () => undefined)
const restart = jest.fn(async () => undefined)

const update = (description: string, rest: Partial<UpdatePackage> = {}): UpdatePackage => ({
  label: 'v3',
  appVersion: '6.1.3',
  isMandatory: false,
  failedInstall: false,
  description,
  ...rest,
})

function offer(version: AppVersion | null, found: UpdatePackage | null = null) {
  getVersion.mockResolvedValue(version)
  setProgram<HotUpdate>('hotUpdate', {
    check: async () => found,
    sync,
    restart,
    clearUpdates: async () => {},
  })
}

/** One automatic check, long enough after the last one. */
async function check(minutes = 1) {
  await jest.advanceTimersByTimeAsync(minutes * 60_000)
  void appUpgrade.checkAppUpgrade()
  await jest.advanceTimersByTimeAsync(1500)
  const opened = navigate.mock.calls.map(([, record]) => record as AppVersion)
  navigate.mockClear()
  return opened
}

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.clearAllMocks())

it.each([
  ['6.1.3', '6.1.10', true],
  ['6.1.3', '6.2', true],
  ['6.1.3', '7', true],
  ['6.1.3', '6.1.3', false],
  ['6.1.3', '6.1', false],
  ['6.1.3', '6.1.3.1', false],
  ['6.1', '6.1.1', false],
  ['6.1.3', '6.x.4', true],
  ['6.1.3', '', false],
])('%s against %s: newer is %s', (current, offered, isNewer) =>
  expect(appUpgrade.compareVersion(current, offered)).toBe(isNewer),
)

test('a store version goes before a hot update, and the white list gets neither of the first', async () => {
  offer({ version: '9.0' }, update('fix'))
  expect(await check()).toEqual([{ version: '9.0' }])
  offer({ version: '9.0', hitWhiteList: true }, update('fix', { isMandatory: true }))
  expect(await check()).toEqual([expect.objectContaining({ isHotUpdate: true, upgradeStrategy: 'FORCE' })])
  offer({ version: '7.0.1' })
  expect(await check()).toEqual([])
})

test('who asks without a connection is not told that he has the newest version', async () => {
  const told = jest.fn()
  eventEmitter.addListener('notice', () => told('newest'))
  eventEmitter.addListener('toast', ({ text }) => told(text))
  offer({ version: '7.0.1' })
  await appUpgrade.manualCheckForUpdate()
  getVersion.mockRejectedValue(new Error('网络拥堵，请检查网络连接'))
  await appUpgrade.manualCheckForUpdate()
  expect(told.mock.calls.flat()).toEqual(['newest', '网络拥堵，请检查网络连接'])
})

test('an offer rests for as many days as it says', async () => {
  offer({ version: '9.1', remindDaySpan: 1 })
  expect(await check()).toHaveLength(1)
  expect(await check(10)).toHaveLength(0)
  expect(await check(24 * 60)).toHaveLength(1)
})

test('a silent update installs without a screen; one that failed before is offered only when it must be', async () => {
  offer(null, update('SILENT_INSTALL_MODE'))
  expect(await check()).toEqual([])
  expect(sync).toHaveBeenCalledTimes(1)
  offer(null, update('', { failedInstall: true }))
  expect(await check()).toEqual([])
  offer(null, update('', { failedInstall: true, isMandatory: true }))
  expect(await check()).toEqual([expect.objectContaining({ failedInstall: true })])
})

test('an immediate install tells its progress, restarts the app, and ends the progress when it fails', async () => {
  const heard: DownloadProgress[] = []
  eventEmitter.addListener('change:hot-update-progress', (progress) => heard.push(progress))
  offer(null)
  sync.mockImplementationOnce(async (_, onStatus, onProgress) => {
    onStatus('downloading')
    onProgress(1_250_999, 2_500_000, 0.5)
    onProgress(10, 0, 0)
    onStatus('installed')
  })
  await appUpgrade.hotUpdateSyncImmediate({ onNextRestart: false })
  expect(heard.slice(1)).toEqual([
    { begin: true, progress: 50, bytesWritten: 1250, contentLength: 2500 },
    { begin: true, progress: 0, bytesWritten: 0, contentLength: 0 },
  ])
  expect(restart).toHaveBeenCalledWith(true)

  jest.spyOn(console, 'log').mockReturnValue()
  sync.mockRejectedValueOnce(new Error('offline'))
  await appUpgrade.hotUpdateSyncImmediate({ onNextRestart: false })
  expect(heard.at(-1)?.begin).toBe(false)
})
