import { programOf } from '../program'
import type { WechatProgram } from './types'

export type * from './types'

const program = () => programOf<WechatProgram>('wechat')

export class NoWechat extends Error {
  constructor() {
    super('请先安装微信')
  }
}

const missing = async () => {
  throw new NoWechat()
}

/** Without WeChat's SDK the app finds a phone on which WeChat is not installed. */
export const wechat: WechatProgram = {
  register: async (appId, universalLink) => program()?.register?.(appId, universalLink) ?? false,
  isInstalled: async () => program()?.isInstalled?.() ?? false,
  pay: (payload) => program()?.pay?.(payload) ?? missing(),
  shareWebpage: (content) => program()?.shareWebpage?.(content) ?? missing(),
  shareImage: (content) => program()?.shareImage?.(content) ?? missing(),
  shareFile: (content) => program()?.shareFile?.(content) ?? missing(),
  shareMiniProgram: (content) => program()?.shareMiniProgram?.(content) ?? missing(),
}
