import type { MessageButton } from '@/services/apis/types'
import { omega } from '@/services/omega'
import { openTarget } from '@/services/openTarget'
import { Toast } from '@/services/overlays'

export const buttonText = ({ buttonName }: MessageButton) => buttonName || '立即处理'

export const isPrimary = ({ colorType }: MessageButton) => (colorType || 'primary') === 'primary'

/** Leads to where a task is done. */
export async function pressButton(button: MessageButton) {
  if (button.pageName) omega.onEvent('rizad_home_taskmsg_ck')
  if (!(await openTarget(button))) Toast.show('服务端未配置pageName跳转页面~！')
}
