/*
 * Checks for code updates, installs them and mirrors the progress into the store. A check by hand
 * first compares the offered package with the installed one, and only then comes back to
 * `syncImmediate` for the real sync. `isChecking` is the gate that keeps a second run out, so it
 * has to be down before that second pass.
 */
import { hotUpdate, type SyncStatus, type UpdateDialog } from '@/phone/hotUpdate'
import { isIOS } from '@/phone/platform'
import { systemAlert } from '@/phone/systemAlert'
import { envConfig } from '../environments'
import { Toast } from '../overlays'
import { store } from '../store'
import { initialValues } from './state'

const dialog: UpdateDialog = {
  title: '发现新补丁',
  optionalMessage: '有新补丁了，是否更新？',
  optionalInstallText: '后台更新',
  optionalIgnoreText: '稍后',
  mandatoryMessage: '\n必须更新后才能使用\n',
  mandatoryContinueText: '立即更新',
  descriptionPrefix: '\n更新内容:\n',
}

const key = () => (isIOS ? envConfig.CODE_PUSH_KEY_IOS : envConfig.CODE_PUSH_KEY_ANDROID)

async function hasUpdate() {
  const offered = await hotUpdate.check(key()).finally(() => store.setState({ isChecking: false }))
  const installed = await hotUpdate.current()
  // Offered v4 over installed v3 is an update, v3 over v3 is not. With nothing offered, only a
  // failed last install counts as one.
  return offered ? offered.label !== installed?.label : Boolean(installed?.failedInstall)
}

async function checkByHand() {
  try {
    if (!(await hasUpdate())) return void systemAlert('', '已是最新版本')
  } catch {
    return // The user can ask again.
  }
  await hotUpdate.clearUpdates()
  await codePushStore.syncImmediate()
}

function follow(status: SyncStatus, wasAskedByHand: boolean) {
  if (status === 'inProgress') return store.setState({ isChecking: false })
  const isDownloading = status === 'downloading'
  // Each status that gets here, other than "downloading", takes the bar away.
  store.setState({ isChecking: isDownloading, showCodePushProgress: isDownloading })
  if (isDownloading) store.setState({ downloadProgress: 0 })
  if (status === 'installed') void hotUpdate.restart(true)
  if (status === 'upToDate' && wasAskedByHand) void systemAlert('', '补丁已是最新版本')
}

/** Updates the app's code while the user watches. */
export const codePushStore = {
  initialValue: initialValues.codePush,

  async syncImmediate(isByHand = false) {
    // Both are read before the state is overwritten. The pass that `checkByHand` starts sets
    // `isCheckByHand` to false, but `follow` still gets the true of the first pass and can tell
    // the user the result.
    const { isChecking, isCheckByHand } = store.state
    if (isChecking) return Toast.show('正在检查补丁中...')
    store.setState({ isChecking: true, isCheckByHand: isByHand })
    if (isByHand) return checkByHand()
    await hotUpdate.sync(
      { key: key(), dialog },
      (status) => follow(status, isCheckByHand),
      (_received, _total, share) => store.setState({ downloadProgress: Math.min(share * 100, 100) }),
    )
  },

  restartApp: (onlyIfPending?: boolean) => hotUpdate.restart(onlyIfPending),
}
