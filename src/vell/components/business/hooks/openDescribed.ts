import type { DescribedTarget } from '@/services/apis/types'
import { isRecord } from '@/services/isRecord'
import { openTarget } from '@/services/openTarget'
import { Toast } from '@/services/overlays'
import type { ScreenNavigation } from '@/services/routes'

function isReadable(params: DescribedTarget['params']) {
  if (typeof params !== 'string' || !params) return true
  try {
    return isRecord(JSON.parse(params))
  } catch {
    return false
  }
}

/** Opens the screen that a record describes. One that this version lacks, or whose params are damaged, stays closed. */
export async function openDescribed(target: DescribedTarget, navigation: ScreenNavigation) {
  const isOpened = isReadable(target.params) && (await openTarget(target, { way: 'push', navigation }))
  if (!isOpened) Toast.show('当前版本暂不支持打开该页面')
}
