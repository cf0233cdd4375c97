import type { ImageShare, MiniProgramShare, Scene, WebpageShare } from '../wechat/types'

export interface WorkWechatProgram {
  register(scheme: string, corpId: string, agentId: string): Promise<unknown>
  isInstalled(): Promise<boolean>
  shareLink(content: WebpageShare & { scene: Scene }): Promise<unknown>
  shareImage(content: ImageShare & { scene: Scene }): Promise<unknown>
  shareMiniProgram(content: MiniProgramShare & { scene: Scene }): Promise<unknown>
}
