import { installApk } from '@/phone/apkInstaller'
import { download } from '@/phone/files'
import { canOpen, open } from '@/phone/links'
import { overHttps } from '@/phone/links/rules'
import { isIOS } from '@/phone/platform'
import { Apis } from '@/services/apis'
import { noProgress, progressOf, type DownloadProgress } from '@/services/appUpgrade'
import { deployment } from '@/services/deployment'
import { devices } from '@/services/devices'
import { Farm } from '@/services/farm'
import { showFailure, Toast } from '@/services/overlays'
import { checkPermission, PERMISSION } from '@/services/permission'
import type { UpgradeRecord } from '@/services/upgradeOffers'

const MARKET_LINK = 'market://details?id=com.ovtc.android.plinth'
const LATEST_APK = `${deployment.STATIC_URL}apk/tarvo.apk`

/** Packages for these channels come from no app market. */
const withoutMarket = ['common', 'unknown']

type Report = (progress: DownloadProgress) => void

/** Opens the app's page in the phone's market; false when the package has to be fetched another way. */
export async function jumpToMarket() {
  if (withoutMarket.includes(Apis.APP_CHANNEL_ANDROID ?? '')) return false
  try {
    if (!(await canOpen(MARKET_LINK))) {
      Toast.show('无法打开应用市场')
      return false
    }
    await open(MARKET_LINK)
    Farm.plant({ key: 'vell_app_upgrade_install_tomarket', params: { url: MARKET_LINK } })
    return true
  } catch {
    Toast.show('跳转应用市场时出错')
    return false
  }
}

/** What is installed must come over https, or from where the app's own settings say. */
const isTrusted = (url: string) => /^https:\/\//i.test(url) || url.startsWith(deployment.STATIC_URL)

export async function downloadApkFile(
  { url, fileName }: { url: string; fileName: string },
  report: Report,
  onDone: (path: string, fileName: string) => unknown,
) {
  const mayStore = await checkPermission(PERMISSION.WRITE_EXTERNAL_STORAGE)
  try {
    if (!isTrusted(url)) throw new Error('安装包地址不安全，已停止下载')
    report({ ...noProgress, begin: true }) // a slow server may take long to answer
    const { uri, name } = await download({
      url,
      name: fileName,
      onProgress: ({ bytesWritten, totalBytes }) => report(progressOf(bytesWritten, totalBytes)),
    })
    await onDone(uri, name)
  } catch (error) {
    showFailure(error)
    if (!mayStore && isTrusted(url)) await devices.openUrl(url)
  } finally {
    report(noProgress)
  }
}

async function openStorePage(url: string) {
  Farm.plant({ key: 'vell_app_upgrade_install_ios', params: { url } })
  await devices.openUrl(url)
}

/** Sends the user to where he gets the version. */
export async function installStoreVersion({ version, downloadUrl }: UpgradeRecord, report: Report) {
  if (isIOS) return openStorePage(downloadUrl || deployment.APP_STORE_URL)
  if (await jumpToMarket()) return
  const url = overHttps(downloadUrl || LATEST_APK)
  Farm.plant({ key: 'vell_app_upgrade_install_download', params: { url } })
  await downloadApkFile({ url, fileName: `tarvo_${version}.apk` }, report, (path) => {
    Farm.plant({ key: 'vell_app_upgrade_install_download_success' })
    return installApk(path)
  })
}
