/** 0 a friend, 1 the Moments. */
export type Scene = number

export interface Result {
  /** 0: done. */
  errCode: number
  errStr?: string
}

export interface WebpageShare {
  title?: string
  description?: string
  thumbImageUrl?: string
  webpageUrl?: string
}

export interface MiniProgramShare extends WebpageShare {
  userName?: string
  path?: string
  miniProgramType?: number
}

export interface ImageShare {
  imageUrl?: string
}

export interface FileShare {
  title?: string
  url?: string
}

export interface WechatProgram {
  register(appId: string, universalLink: string): Promise<unknown>
  isInstalled(): Promise<boolean>
  /** Fails with an error whose `code` is WeChat's own: -2 when the user cancels. */
  pay(payload: Record<string, unknown>): Promise<Result>
  shareWebpage(content: WebpageShare & { scene: Scene }): Promise<Result>
  shareImage(content: ImageShare & { scene: Scene }): Promise<Result>
  shareFile(content: FileShare & { scene: Scene }): Promise<Result>
  shareMiniProgram(content: MiniProgramShare & { scene: Scene }): Promise<Result>
}
