import { programOf } from '../program'
import type { WorkWechatProgram } from './types'

const program = () => programOf<WorkWechatProgram>('workWechat')

const missing = async () => {
  throw new Error('请先安装企业微信')
}

/** Without the SDK the app finds a phone on which WeChat Work is not installed. */
export const workWechat: WorkWechatProgram = {
  register: async (scheme, corpId, agentId) => program()?.register?.(scheme, corpId, agentId) ?? false,
  isInstalled: async () => program()?.isInstalled?.() ?? false,
  shareLink: (content) => program()?.shareLink?.(content) ?? missing(),
  shareImage: (content) => program()?.shareImage?.(content) ?? missing(),
  shareMiniProgram: (content) => program()?.shareMiniProgram?.(content) ?? missing(),
}
