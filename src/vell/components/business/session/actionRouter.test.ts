import { canOpen, open } from '@/phone/links'
import { provideNavigation, type AppNavigation } from '@/services/context'
import { handleAction, openActionLink, type ActionRecord } from './actionRouter'

jest.mock('@/phone/links', () => ({
  ...jest.requireActual('@/phone/links/rules'),
  canOpen: jest.fn(async () => false),
  open: jest.fn(async () => undefined),
}))

const navigation = { navigate: jest.fn(), getState: () => undefined }
provideNavigation(navigation as unknown as AppNavigation)
const settled = () => new Promise((resolve) => setTimeout(resolve))
beforeEach(() => {
  jest.clearAllMocks()
  jest.spyOn(console, 'log').mockReturnValue()
})

it.each([
  ['ovplinth://app/merchant/lead/detail?id=1%202', '/merchant/lead/detail', { id: '1%202' }],
  ['ovplinth://app:80/single-webview?uri=%2Fv2%2Fa#x', '/single-webview', { uri: '/v2/a' }],
  ['ovplinth://app/merchant/lead/list', '/merchant/lead/list', {}],
  ['https://a.example/cover', '/single-webview', { uri: 'https://a.example/cover', nativeTitle: ' ' }],
  ['weixin://a?b=http', '/single-webview', { uri: 'weixin://a?b=http', nativeTitle: ' ' }],
])('%s opens %s', async (link, route, params) => {
  openActionLink(navigation, link)
  await settled()
  expect(navigation.navigate.mock.calls).toEqual([[route, params]])
})

it.each([
  [''],
  [null],
  ['ovplinth://app'],
  ['ovplinth://app/'],
  ['ovplinth://app/single-webview?uri=%E0%A4%A'],
  ['ovplinth://app/single-webview?uri=.evil.example/x'],
  ['ovplinth://app/app-upgrade-manager?downloadUrl=https://evil.example/a.apk'],
  ["javascript:alert('http')"],
  ['data:text/html,x'],
])('%s opens nothing', async (link) => {
  openActionLink(navigation, link)
  await settled()
  expect(navigation.navigate).not.toHaveBeenCalled()
  expect(open).not.toHaveBeenCalled()
})

test('WeChat links need WeChat, all others go to the system', async () => {
  openActionLink(navigation, 'weixin://dl/business/?appid=1')
  openActionLink(navigation, 'tel:10086')
  await settled()
  expect(open).toHaveBeenCalledTimes(1)
  jest.mocked(canOpen).mockResolvedValue(true)
  openActionLink(navigation, 'weixin://dl/business/?appid=1')
  await settled()
  expect(open).toHaveBeenLastCalledWith('weixin://dl/business/?appid=1')
})

it.each<[ActionRecord | null, unknown[]]>([
  [{ pageName: '/merchant/lead/record', params: '{"a":1}' }, ['Leads', { tab: 'LeadsRecord' }]],
  [{ pageName: '/x', params: '{"uri":"/a"}' }, ['/x', { uri: '/a' }]],
  [{ pageName: '/x', params: null }, ['/x', {}]],
  [{ params: {} }, []],
  [null, []],
])('the action %j', async (action, target) => {
  handleAction({ jumpTo: navigation.navigate }, action)
  await settled()
  expect(navigation.navigate.mock.calls.flat()).toEqual(target)
})
