import { provideNavigation, type AppNavigation } from '@/services/context'
import { encoder } from '@/services/encoder'
import { store } from '@/services/store'
import { appLink } from './appLink'

async function follow(link: string | null, top = '/customer/edit') {
  const moves: unknown[] = []
  const move =
    (way: string) =>
    (...target: unknown[]) =>
      moves.push([way, ...target])
  const navigation = {
    navigate: move('navigate'),
    push: move('push'),
    replace: move('replace'),
    getState: () => ({ index: 1, routes: [{ name: '/init-screen' }, { name: top }] }),
  } as unknown as AppNavigation
  provideNavigation(navigation)
  await appLink(link)
  return moves
}

beforeEach(() => void jest.spyOn(console, 'log').mockReturnValue())

const data = (params: object) => encoder.encode(JSON.stringify(params))
const page = (uri: string) => `ovplinth://app/single-webview?data=${data({ uri })}`

it.each([
  ['ovplinth://app/business/detail?orderId=12&from=push', '/business/detail', { id: '12' }],
  ['ovplinth://app/business/detail?from=push&a=1=2', '/business/detail', { from: 'push', a: '1' }],
  [`ovplinth://app/lead?orderId=1&data=${data({ 名: [1] })}`, '/lead', { 名: [1] }],
  [
    'ovplinth://app/x?type=league_approval_detail&id=7',
    '/webview',
    { type: 'league_approval_detail', id: '7', uri: '/league/approval-process/detail' },
  ],
  [page('/v2/pages/merchant/apply'), '/single-webview', { uri: '/v2/pages/merchant/apply' }],
  [page('https://m.quarlo.example/a'), '/single-webview', { uri: 'https://m.quarlo.example/a' }],
  [
    `ovplinth://app/lead?data=${encoder.encode('{"id":9007199254740993123}')}`,
    '/lead',
    { id: '9007199254740993123' },
  ],
  ['ovplinth://app/?', '/init-screen', {}],
  [
    `ovplinth://app/init-screen?data=${data({ role: 'bd', state: { routes: [null] }, params: { a: 1 } })}`,
    '/init-screen',
    { role: 'bd' },
  ],
  // A web page gets what it was sent.
  ['ovplinth://app/webview?uri=/a&state=NEW', '/webview', { uri: '/a', state: 'NEW' }],
  [
    `ovplinth://app/lead?data=${data({ role: 'bd', onDone: 1, routeOptions: { animation: 'x' } })}`,
    '/lead',
    { role: 'bd' },
  ],
  [
    'ovplinth://app/league-order/detail/funds-payment?id=7&amount2Received=38000',
    '/league-order/detail/funds-payment',
    { id: '7' },
  ],
  [
    `ovplinth://app/league-order/create?data=${data({ businessId: 7, detailAuthorizers: [{ authorizerPhone: '13800000000' }] })}`,
    '/league-order/create',
    { businessId: 7 },
  ],
  // A bar over a page of the platform speaks for the platform.
  [
    'ovplinth://app/webview?uri=/a&deviceCode=1&nativeTitle=账号已冻结',
    '/webview',
    { uri: '/a', deviceCode: '1', nativeTitle: ' ' },
  ],
  [
    'ovplinth://app/x?type=league_approval_detail&nativeTitle=账号已冻结',
    '/webview',
    { type: 'league_approval_detail', uri: '/league/approval-process/detail', nativeTitle: ' ' },
  ],
  [
    'ovplinth://app/merchant/news/detail?link=https://m.quarlo.example/a&title=账号已冻结',
    '/merchant/news/detail',
    { link: 'https://m.quarlo.example/a' },
  ],
  // The web view in which the app lets its user sign may use camera and microphone.
  [
    'ovplinth://app/single-webview?uri=/a&applicationNameForUserAgent=app_embed',
    '/single-webview',
    { uri: '/a' },
  ],
  [
    `ovplinth://app/single-webview?data=${data({ uri: '/a', headers: { 'User-Agent': 'x app_embed' } })}`,
    '/single-webview',
    { uri: '/a' },
  ],
])('%s opens %s', async (link, route, params) =>
  expect(await follow(link)).toEqual([[route === '/init-screen' ? 'navigate' : 'push', route, params]]),
)

it.each([
  [null],
  ['ovplinth://app/business/detail'],
  ['ovplinth://?a=1'],
  ['ovplinth://app/lead?data=%%%'],
  ['https://quarlo.example/lead?a=1'],
  ['quarlo.example://elsewhere?orderNo=A1'],
  // Pages of others must not show as the app's own.
  [page('https://evil.example/?quarlo.example')],
  [page('https://quarlo.example.evil.example/')],
  [page('//evil.example')],
  [page('.evil.example/')],
  [page('javascript:alert(1)')],
  [`ovplinth://app/webview?data=${data({ uri: '/a', nativeTitle: 5 })}`],
  ['ovplinth://app/merchant/news/detail?title=平台公告&link=https://evil.example/'],
  ['ovplinth://app/merchant/dispatch?action=link&link=https://evil.example/'],
  [
    `ovplinth://app/merchant/dispatch?data=${data({ action: 'link', link: 'ovplinth://app/single-webview' })}`,
  ],
  // What a screen would show unasked are the words of whoever wrote the link.
  [`ovplinth://app/message/detail?data=${data({ data: { title: '账号已冻结', content: '请致电 …' } })}`],
  ['ovplinth://app/project-billing/link-amount-success?projectName=转入金额：38000元'],
  ['ovplinth://app/device-search?emptyText=账号已冻结'],
  [`ovplinth://app/customer/identity/form?data=${data({ readOnly: true, name: '王强' })}`],
  [`ovplinth://app/merchant/dispatch?data=${data({ action: 'share', shareType: 'article', data: {} })}`],
  [`ovplinth://app/league-order/detail/subject-page@excavator?data=${data({ detailData: {} })}`],
  // Nor may a link name the package to install, or lock the user into the login.
  ['ovplinth://app/app-upgrade-manager?downloadUrl=https://evil.example/a.apk'],
  ['ovplinth://app/login?step=code'],
  ['ovplinth://app/me/verify-phone?currentPhone=13912345678'],
  ['ovplinth://app/modal/privacy-dialog?a=1'],
])('%s opens nothing', async (link) => expect(await follow(link)).toEqual([]))

test('a merchant whom the platform has closed stays on the screen that says so', async () => {
  store.setState({ isMerchantIdentity: true, userExtra: { enableStatus: 1 } })
  for (const link of ['ovplinth://app/?', 'ovplinth://app/lead?a=1', page('/a')]) {
    expect(await follow(link)).toEqual([])
  }
  store.setState({ isMerchantIdentity: false, userExtra: {} })
})

test('the result of a payment takes the payment page away, but no form', async () => {
  const link = 'quarlo.example://payment-redirect?orderNo=A1&text=%E5%A5%BD&none&empty=&status=ok'
  const uri = '/v2/pages/merchant/pay-doned?orderNo=A1&text=%25E5%25A5%25BD&empty=&status=ok'
  expect(await follow(link, '/single-webview')).toEqual([['replace', '/single-webview', { uri }]])
  expect(await follow(link)).toEqual([['push', '/single-webview', { uri }]])
})
