import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { setProgram } from '@/phone/program'
import type { WechatProgram } from '@/phone/wechat'
import type { WorkWechatProgram } from '@/phone/workWechat/types'
import { OverlayHost } from '@/kit/overlays/OverlayHost'
import { eventEmitter } from '@/services/events'
import { ModalShare } from './ModalShare'
import type { ShareOptions } from './ModalShare'

jest.mock('@/phone/platform', () => ({ ...jest.requireActual('@/phone/platform'), isIOS: false }))

const shared = jest.fn()
const wechat = {
  isInstalled: async () => true,
  shareWebpage: async (content: object) => shared('webpage', content) ?? { errCode: 0 },
  shareMiniProgram: async (content: object) => shared('mini program', content) ?? { errCode: 0 },
} satisfies Partial<WechatProgram>
const workWechat = {
  isInstalled: async () => true,
  shareMiniProgram: async (content: object) => shared('work', content),
} satisfies Partial<WorkWechatProgram>

const started = jest.fn()
let listener: { remove(): void }

beforeEach(() => {
  jest.useFakeTimers({ now: 1_700_000_000_000 })
  shared.mockReset()
  started.mockReset()
  listener = eventEmitter.addListener('wechat_share_res', started)
  setProgram('wechat', wechat)
  setProgram('workWechat', workWechat)
  render(<OverlayHost />)
})
afterEach(() => {
  listener.remove()
  jest.useRealTimers()
})

async function share(options: ShareOptions, target: string) {
  act(() => ModalShare.show(options))
  fireEvent.press(screen.getByText(target))
  await act(async () => undefined)
}

const card: ShareOptions = {
  shareType: 'MINI_PROGRAM',
  title: '订单',
  path: '/pages/order/detail?id=1&from=a?b',
}
const time = '&t=1700000000000'

test('sends a mini-program card with the time in its path, and says so', async () => {
  await share(card, '微信好友')
  expect(shared).toHaveBeenCalledWith(
    'mini program',
    expect.objectContaining({ path: card.path + time, scene: 0 }),
  )
  expect(started).toHaveBeenCalledWith('MINI_PROGRAM')
  expect(screen.getByText('分享成功')).toBeTruthy()
  expect(screen.queryByText('分享到')).toBeNull()
})

test("names the page's file to WeChat Work, and starts no event there", async () => {
  await share(card, '企业微信')
  const path = `/pages/order/detail.html?id=1&from=a?b${time}`
  expect(shared).toHaveBeenCalledWith('work', expect.objectContaining({ path, scene: 2 }))
  expect(started).not.toHaveBeenCalled()
})

test('hands over only what belongs to a link', async () => {
  await share(
    { shareType: 'LINK', title: '新闻', webpageUrl: 'https://a.example/', path: '/secret' },
    '朋友圈',
  )
  expect(shared).toHaveBeenCalledWith('webpage', {
    title: '新闻',
    webpageUrl: 'https://a.example/',
    scene: 1,
  })
})

test('offers the named targets in their order, and nothing for an unknown kind', () => {
  act(() => ModalShare.show({ ...card, shareScenes: ['SESSION_WORK', 'SESSION', 'FAX' as 'SESSION'] }))
  expect(screen.getAllByText(/微信/).map((text) => text.props.children)).toEqual(['企业微信', '微信好友'])
  act(() => ModalShare.hide())
  act(() => ModalShare.show({ shareType: 'VIDEO' as 'FILE' }))
  expect(screen.queryByText('分享到')).toBeNull()
})

test.each([
  ['-2', 0],
  ['发送失败', 1],
])('shows a failure in words, not in numbers: %s', async (message, toasts) => {
  setProgram<WechatProgram>('wechat', { ...wechat, shareWebpage: () => Promise.reject(new Error(message)) })
  await share({ shareType: 'LINK' }, '微信好友')
  expect(screen.queryAllByText(message)).toHaveLength(toasts)
})

test('tells that WeChat is missing, and starts nothing', async () => {
  setProgram('wechat')
  await share(card, '朋友圈')
  expect(screen.getByText('请先安装微信')).toBeTruthy()
  expect(started).not.toHaveBeenCalled()
})
