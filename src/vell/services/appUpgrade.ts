import { hotUpdate, type SyncStatus } from '@/phone/hotUpdate'
import { context, navigate } from './context'
import { eventEmitter } from './events'
import { Farm } from './farm'
import { isRecent } from './instant'
import { asCover } from './openTarget'
import { showFailure, tell } from './overlays'
import { sleep } from './sleep'
import { underLoading } from './underLoading'
import {
  checkAppVersion,
  checkHotUpdate,
  compareVersion,
  deploymentKey,
  findOffer,
  isTimely,
  log,
} from './upgradeOffers'
import type { UpgradeRecord } from './upgradeOffers'

export type DownloadProgress = {
  /** False: no download runs, or the last one has ended without an install. */
  begin: boolean
  /** Whole percent. */
  progress: number
  /** Whole kilobytes, as is the next. */
  bytesWritten: number
  contentLength: number
}

declare module './appEvents' {
  interface AppEvents {
    'change:hot-update-progress': DownloadProgress
  }
}

export const noProgress: DownloadProgress = { begin: false, progress: 0, bytesWritten: 0, contentLength: 0 }

const UPGRADE_SCREEN = '/app-upgrade-manager'
const QUIET_TIME = 2000
const NOTICE_TIME = 1000

const kilobytes = (bytes: number) => Math.trunc(bytes / 1000)

/** Of a running download. `share`, 0 to 1, counts where the server does not tell the size. */
export function progressOf(received: number, total: number, share = 0): DownloadProgress {
  const [bytesWritten, contentLength] = [kilobytes(received), kilobytes(total)]
  const part = contentLength > 0 ? bytesWritten / contentLength : share
  const progress = Math.max(0, Math.min(100, Math.trunc(part * 100)))
  return { begin: true, progress, bytesWritten, contentLength }
}

const codePushDownloadDidProgress = (received: number, total: number, share: number) =>
  eventEmitter.emit('change:hot-update-progress', progressOf(received, total, share))

const endProgress = () => eventEmitter.emit('change:hot-update-progress', noProgress)

/** Tells the upgrade screen also when an install comes to nothing, so that it lets the user go on. */
function codePushSyncStatusChangedCallback(status: SyncStatus) {
  if (status === 'installed') hotUpdate.restart(true).catch(endProgress)
  else if (status === 'downloading') {
    eventEmitter.emit('change:hot-update-progress', { ...noProgress, begin: true })
  } else if (status === 'failed' || status === 'upToDate' || status === 'ignored') {
    endProgress()
  }
}

/** Downloads the offered package, for the next start or to run at once. */
async function hotUpdateSyncImmediate({ onNextRestart = true } = {}) {
  const ignore = () => undefined
  await hotUpdate
    .sync(
      { key: deploymentKey },
      onNextRestart ? ignore : codePushSyncStatusChangedCallback,
      onNextRestart ? ignore : codePushDownloadDidProgress,
    )
    .catch((error: unknown) => {
      log(error)
      if (!onNextRestart) codePushSyncStatusChangedCallback('failed')
    })
}

async function openOffer(offer: UpgradeRecord) {
  await sleep(NOTICE_TIME)
  await navigate(UPGRADE_SCREEN, asCover(offer))
}

async function check() {
  const { navigation } = await context()
  // The user is looking at an offer already.
  if (navigation.getState()?.routes.some(({ name }) => name === UPGRADE_SCREEN)) return
  const offer = await findOffer()
  if (!offer) return
  const words = offer.isHotUpdate ? (offer.upgradeDesc ?? '') : ''
  if (words.includes('SILENT_INSTALL_MODE')) {
    void hotUpdateSyncImmediate({ onNextRestart: !words.includes('IMMEDIATE') })
    return Farm.plant({ key: 'vell_app_upgrade_silent_install', params: offer })
  }
  if (!(await isTimely(offer))) return
  await underLoading(() => openOffer(offer), offer.failedInstall ? '版本更新出错了，请重试' : '检测到新版本')
  Farm.plant({ key: 'vell_app_upgrade_install_tips', params: offer })
}

let lastRun = -Infinity

export const appUpgrade = {
  checkAppVersion,
  checkHotUpdate,
  hotUpdateSyncImmediate,
  compareVersion,

  /** After a start and on each return to the app; calls that follow at once are dropped. */
  async checkAppUpgrade() {
    if (isRecent(lastRun, QUIET_TIME)) return
    lastRun = Date.now()
    await check().catch(log)
  },

  /** For the user who asks: shows every offer, and says so when there is none or nobody could be asked. */
  async manualCheckForUpdate() {
    let failure: unknown
    const offer = await underLoading(() => findOffer((error) => (failure = error)))
    Farm.plant({ key: 'vell_app_setting_check_update_result', params: offer })
    if (offer) openOffer(offer).catch(log)
    else if (failure) showFailure(failure)
    else tell({ title: '已是最新版本', text: '' })
  },
}
