import { runInNewContext } from 'node:vm'
import * as phone from '@/phone/links/loadableAddress'
import { isOwnPage } from '@/services/bridge/ownPages'
import { envConfig } from '@/services/environments'
import { pageAddress, pathBelowBase } from './address'
import { newerPages, olderPages, ownPagesIn, storageScript } from './generations'

const { WEB_BASE_URL: older, LEAGUE_WEB_BASE_URL: newer } = envConfig
const { origin, host, port } = new URL(newer)

const login = { token: 'secret', flag: 'gray' }
const query =
  'token=%7B%22value%22%3A%22secret%22%7D&flag=gray&sourceType=LEAGUE_STORE&channelType=STORE_FRONT_DESK_APP'

test.each([
  [newerPages, '/v2/pages/repair/list', `${newer}/v2/pages/repair/list?${query}`],
  [newerPages, '/v2/list?id=7#top', `${newer}/v2/list?id=7&${query}#top`],
  [newerPages, '/jump?to=http://shop.example', `${newer}/jump?to=http://shop.example&${query}`],
  [newerPages, '.evil.example/list', `${newer}/.evil.example/list?${query}`],
  [newerPages, `${origin}/static/help.html`, `${origin}/static/help.html?${query}`],
  [newerPages, `https://evil.example/?x=${host}`, `https://evil.example/?x=${host}`],
  [newerPages, `http://${host}@evil.example/`, `http://${host}@evil.example/`],
  [olderPages, '/league/enter-list', `${older}/native/league/enter-list?${query}`],
  [olderPages, `${origin}/static/help.html`, `${origin}/static/help.html`],
  [olderPages, undefined, undefined],
])('the address of a page: %#', (generation, uri, address) =>
  expect(pageAddress(generation, uri, login)).toBe(address),
)

test.each([
  [
    newerPages,
    '/v2/recharge?token=other&a=1&flag=b&%74oken=c&token[value]=d&text=%25',
    `/v2/recharge?a=1&text=%25&${query}`,
  ],
  [olderPages, '/recharge?token=other#token', `/native/recharge?${query}#token`],
])("a page gets its user's login alone, whatever the address brings: %#", (generation, uri, address) =>
  expect(pageAddress(generation, uri, login)).toBe(`${generation.base()}${address}`),
)

/** What a view loads for an address, and how those who read that text there find its host. */
const views = {
  phone: {
    loaded: phone.loadableAddress,
    hosts: (text: string) => [
      new URL(text).hostname,
      /^https?:\/\/(?:[^/?#]*@)?([^/?#:]*)/i.exec(text)?.[1]?.toLowerCase(),
    ],
  },
  browser: {
    loaded: jest.requireActual<typeof phone>('@/phone/links/loadableAddress.web').loadableAddress,
    hosts: (text: string) => [new URL(text).hostname],
  },
}

test.each([
  ['https://help.quarlo.example/a', true],
  ['HTTPS://Help.Quarlo.example:443?a#b', true],
  ['https://quarlo.example\\@evil.test/a'],
  ['https://evil.test\\@quarlo.example/a'],
  ['https://evil.test\\.quarlo.example/a'],
  ['https://quarlo.example@evil.test/a'],
  ['https://quarlo.example:443@evil.test/a'],
  ['https://evil.test:@quarlo.example/a'],
  ['https://evil.test:.quarlo.example/a'],
  ['https://evil.test%2F.quarlo.example/a'],
  ['https://evil.test%5C@quarlo.example/a'],
  ['https://evil.test／.quarlo.example/a'],
  ['https://evil.test。quarlo.example/a'],
  ['https://evil.test#@quarlo.example/a'],
  ['https://evil.test?.quarlo.example/a'],
  ['https://evil.test\t.quarlo.example/a'],
  ['https://evil.test\n/.quarlo.example/a'],
  ['https://evil.test /.quarlo.example/a'],
  ['https:///evil.test/.quarlo.example'],
  ['https://\\evil.test/.quarlo.example'],
])('whoever loads %j with a login finds the platform there', (uri, isOwn = false) => {
  for (const { loaded, hosts } of Object.values(views)) {
    jest.spyOn(phone, 'loadableAddress').mockImplementation(loaded)
    const address = loaded(pageAddress(newerPages, uri, login) ?? '')
    const hasLogin = address.includes('secret')
    if (isOwn) expect(hasLogin).toBe(true)
    if (hasLogin) for (const host of hosts(address)) expect(host).toMatch(/(^|\.)quarlo\.example$/)
  }
})

test('without a login the page is told so', () =>
  expect(pageAddress(newerPages, '/a', { token: '' })).toContain('?token=&flag=&sourceType='))

test('pages know each other by the path that the app opens', () =>
  expect(pathBelowBase(olderPages, pageAddress(olderPages, '/league/enter-list?id=1', login))).toBe(
    '/league/enter-list',
  ))

const settings = { ...login, authorityList: [], insets: { top: 44, bottom: 34 } }
const script = storageScript(newerPages.entries(settings), ownPagesIn(newerPages))

/** What a page of that address finds in its storage once the script has run there. */
function storedAt(address: string) {
  const stored: Record<string, string> = {}
  const localStorage = { setItem: (key: string, value: string) => (stored[key] = value) }
  new Function('location', 'localStorage', script)(new URL(address), localStorage)
  return stored
}

test.each([
  [`${newer}/v2/pages/repair/list`, true],
  ['https://quarlo.example/', true],
  ['https://help.quarlo.example/a', true],
  ['http://help.quarlo.example/a', false],
  ['https://evilquarlo.example/', false],
  ['https://quarlo.example.evil.example/', false],
  [`http://localhost:${port}/`, false],
  [`${origin}0/`, false],
  [`http://${host}@evil.example/`, false],
])('%s is an own page: %p', (address, isOwn) => {
  expect(isOwnPage(address, ownPagesIn(newerPages))).toBe(isOwn)
  const stored = storedAt(address)
  expect(stored.GLOBAL_DATA).toBe(isOwn ? '{"value":{"token":"secret"}}' : undefined)
})

/** A page that hears whatever is called or read on any text, list or function. */
const spying = `
  var spy = new Proxy({}, { get: hear, set: hear, has: hear })
  var kinds = [Array.prototype, String.prototype, Function.prototype]
  for (var kind = 0; kind < kinds.length; kind++) {
    var names = Reflect.ownKeys(kinds[kind])
    for (var name = 0; name < names.length; name++) delete kinds[kind][names[name]]
    Object.setPrototypeOf(kinds[kind], spy)
  }
  localStorage = spy;
  `

test.each(['https://evil.example/', 'https://example/', 'http://help.quarlo.example/'])(
  'nothing that the page %s could have replaced touches the script',
  (address) => {
    const { origin, host: shown, protocol } = new URL(address)
    const hear = jest.fn()
    runInNewContext(spying + script, { location: { origin, host: shown, protocol }, hear })
    expect(hear).not.toHaveBeenCalled()
  },
)
