import { programOf } from '../program'
import { restartApp } from '../shell/index.web'
import type { HotUpdate } from './types'

export type * from './types'

const scripted = () => programOf<HotUpdate>('hotUpdate')

/** A browser loads the newest app by itself: there is never an update to install. */
export const hotUpdate: HotUpdate = {
  check: async (key) => scripted()?.check?.(key) ?? null,
  current: async () => scripted()?.current?.() ?? null,
  clearUpdates: async () => scripted()?.clearUpdates?.(),
  async sync(options, onStatus, onProgress) {
    const program = scripted()
    if (program?.sync) return program.sync(options, onStatus, onProgress)
    onStatus('upToDate')
  },
  async restart(onlyIfPending = false) {
    const program = scripted()
    if (program?.restart) return program.restart(onlyIfPending)
    if (!onlyIfPending) await restartApp()
  },
  appReady: async () => scripted()?.appReady?.(),
}
