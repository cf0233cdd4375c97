/*
 * Runs codePushStore against a fake `hotUpdate`, whose `sync` reports statuses on cue. Alerts land
 * in one shared array, so each case empties it before it starts. The outcome is read from those
 * alerts, the calls of the fakes and the store's state.
 */
import type { SyncStatus } from '@/phone/hotUpdate'
import { setProgram } from '@/phone/program'
import { store } from '../store'
import { codePushStore } from './codePushStore'

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outer variables only if their
 * names start with "mock".
 */
const mockAlerts: string[] = []
jest.mock('@/phone/systemAlert', () => ({
  systemAlert: async (_title: string, text: string) => void mockAlerts.push(text),
}))

const installed = { label: 'v3', failedInstall: false }

test.each([
  ['the newest package runs', { label: 'v3' }, installed, ['已是最新版本'], 0],
  ['a newer one is offered', { label: 'v4' }, installed, ['补丁已是最新版本'], 1],
  ['the last install failed', null, { label: 'v3', failedInstall: true }, ['补丁已是最新版本'], 1],
])('a check by hand when %s', async (_name, offered, current, alerts, syncs) => {
  mockAlerts.splice(0)
  const sync = jest.fn(async (_options: object, onStatus: (status: SyncStatus) => void) =>
    onStatus('upToDate'),
  )
  setProgram('hotUpdate', { check: async () => offered, current: async () => current, sync })
  await codePushStore.syncImmediate(true)
  expect(mockAlerts).toEqual(alerts)
  expect(sync).toHaveBeenCalledTimes(syncs)
  expect(store.state.isChecking).toBe(false)
})

test('the download shows its progress and ends in a restart', async () => {
  const restart = jest.fn(async () => undefined)
  const shown: unknown[] = []
  setProgram('hotUpdate', {
    restart,
    async sync(
      _options: object,
      onStatus: (status: SyncStatus) => void,
      onProgress: (received: number, total: number, share: number) => void,
    ) {
      onStatus('downloading')
      onProgress(512, 2048, 0.25)
      // Read while `sync` is still running: the "installed" that follows hides the bar again. The
      // share 0.25 has become 25 percent here.
      shown.push(store.state.showCodePushProgress, store.state.downloadProgress)
      onStatus('installed')
    },
  })
  await codePushStore.syncImmediate()
  expect(shown).toEqual([true, 25])
  expect(store.state.showCodePushProgress).toBe(false)
  expect(restart).toHaveBeenCalledWith(true)
})
