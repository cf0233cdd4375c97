import { isIOS } from '@/phone/platform'
import { wechat } from '@/phone/wechat'
import { workWechat } from '@/phone/workWechat'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { IconWechat } from '@/kit/icons/IconWechat'
import { IconWechatCircle } from '@/kit/icons/IconWechatCircle'
import { IconWechatWork } from '@/kit/icons/IconWechatWork'
import { closeLayer, openLayer } from '@/kit/overlays/layers'
import { ModalBottomView } from '@/kit/overlays/ModalBottomView'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { deployment } from '@/services/deployment'
import { envConfig } from '@/services/environments'
import { eventEmitter } from '@/services/events'
import { showFailure, Toast } from '@/services/overlays'

type ShareType = 'LINK' | 'IMAGE' | 'FILE' | 'MINI_PROGRAM'
type ShareScene = keyof typeof scenes

export type ShareOptions = {
  shareType: ShareType
  /** In the order in which they are offered; all three when left out. */
  shareScenes?: readonly ShareScene[]
  /** Leaves the screen behind undimmed. */
  transparent?: boolean
  title?: string
  description?: string
  thumbImageUrl?: string
  webpageUrl?: string
  /** Of a mini program: its account id and the page that opens. */
  userName?: string
  path?: string
  imageUrl?: string
  /** Of a file. */
  url?: string
}

declare module '@/services/appEvents' {
  interface AppEvents {
    /** The user has chosen WeChat. */
    wechat_share_res: ShareType
  }
}

/** The account id of the customers' mini program. */
export const ORIGIN_ID = deployment.MINI_PROGRAM_ID

/** What a merchant's own pages share unless they say otherwise. */
export const shareCommonParams = {
  shareType: 'MINI_PROGRAM',
  shareScenes: ['SESSION'],
  userName: ORIGIN_ID,
  webpageUrl: deployment.WEB_SITE_URL,
  thumbImageUrl: `${deployment.STATIC_URL}league-customer-view.png`,
} as const satisfies ShareOptions

const scenes = {
  SESSION: { label: '微信好友', scene: 0, Icon: IconWechat },
  TIME_LINE: { label: '朋友圈', scene: 1, Icon: IconWechatCircle },
  SESSION_WORK: { label: '企业微信', scene: 2, Icon: IconWechatWork },
}

/** What each kind of share hands to WeChat; the caller's other options are left out. */
const contentOf = {
  LINK: ({ title, description, thumbImageUrl, webpageUrl }: ShareOptions) => ({
    title,
    description,
    thumbImageUrl,
    webpageUrl,
  }),
  IMAGE: ({ imageUrl }: ShareOptions) => ({ imageUrl }),
  FILE: ({ url, title }: ShareOptions) => ({ url, title }),
  MINI_PROGRAM: ({ shareType, shareScenes, transparent, path = '', ...content }: ShareOptions) => ({
    ...content,
    // WeChat would show an earlier card of the same path in place of the new one.
    path: `${path}&t=${Date.now()}`,
    miniProgramType: envConfig.MINI_PROGRAM_TYPE,
  }),
}

async function shareByWechat(options: ShareOptions, scene: number) {
  if (!(await wechat.isInstalled())) return Toast.show('请先安装微信')
  eventEmitter.emit('wechat_share_res', options.shareType)
  switch (options.shareType) {
    case 'LINK':
      return void (await wechat.shareWebpage({ ...contentOf.LINK(options), scene }))
    case 'IMAGE':
      return void (await wechat.shareImage({ ...contentOf.IMAGE(options), scene }))
    case 'FILE':
      return void (await wechat.shareFile({ ...contentOf.FILE(options), scene }))
    case 'MINI_PROGRAM': {
      const { errCode } = await wechat.shareMiniProgram({ ...contentOf.MINI_PROGRAM(options), scene })
      if (errCode === 0) Toast.show('分享成功')
    }
  }
}

async function shareByWorkWechat(options: ShareOptions, scene: number) {
  if (!(await workWechat.isInstalled())) return Toast.show('请先安装企业微信')
  switch (options.shareType) {
    case 'LINK':
      return workWechat.shareLink({ ...contentOf.LINK(options), scene })
    case 'IMAGE':
      return workWechat.shareImage({ ...contentOf.IMAGE(options), scene })
    case 'MINI_PROGRAM': {
      const content = contentOf.MINI_PROGRAM(options)
      // WeChat Work on Android wants the page's file name.
      const path = isIOS ? content.path : content.path.replace('?', '.html?')
      return workWechat.shareMiniProgram({ ...content, path, scene })
    }
  }
}

/** A failure that only holds one of the program's codes says nothing to a user. */
function showWords(error: unknown) {
  if (!Number((error as { message?: unknown } | null)?.message)) showFailure(error)
}

const sheet = {}
const hide = () => void closeLayer(sheet)

function Targets({ options }: { options: ShareOptions }) {
  const { shareScenes = Object.keys(scenes) as ShareScene[] } = options
  const share = (name: ShareScene) => {
    hide()
    const send = name === 'SESSION_WORK' ? shareByWorkWechat : shareByWechat
    send(options, scenes[name].scene).catch(showWords)
  }
  return (
    <View style="row justify-center gap-32 pv-20">
      {shareScenes
        .filter((name) => Object.hasOwn(scenes, name))
        .map((name) => {
          const { label, Icon } = scenes[name]
          return (
            <Button key={name} type="flat" style="column gap-8" onPress={() => share(name)}>
              <Icon width={48} height={48} />
              <Text style="text-12">{label}</Text>
            </Button>
          )
        })}
    </View>
  )
}

/** The one share sheet: it offers WeChat friends, the Moments and WeChat Work. */
export const ModalShare = {
  ORIGIN_ID,
  shareCommonParams,

  /** Replaces what an open sheet would share. A kind that the sheet does not know opens nothing. */
  show(options: ShareOptions) {
    if (!Object.hasOwn(contentOf, options.shareType)) return
    openLayer({
      owner: sheet,
      label: '分享到',
      style: css('justify-end', options.transparent && 'bg-transparent'),
      slides: true,
      render: () => (
        <ModalBottomView
          isOverFlowDetail
          title={<Text style="text-16 text-500">分享到</Text>}
          style="rounded-top-left-16 rounded-top-right-16"
          onCancel={hide}
        >
          <Targets options={options} />
        </ModalBottomView>
      ),
    })
  },

  hide,
}
