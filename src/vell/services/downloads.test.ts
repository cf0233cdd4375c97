import type { DownloadRequest } from '@/phone/files'
import { DownloadExcelFile, DownloadFile, DownloadFiles, DownloadFileSilense } from './downloads'
import { eventEmitter } from './events'
import { isOwnAddress } from './ownAddresses'
import { overlayEvents } from './overlays'
import { saveToken } from './request/authorization'
import { nextSession } from './session'

const mockDownloads: DownloadRequest[] = []
const mockPhone = { mayStore: true, alerts: [] as string[], opened: [] as string[], saved: [] as string[] }
jest.mock('@/phone/files', () => ({
  ...jest.requireActual('@/phone/files/names'),
  async download(request: DownloadRequest) {
    mockDownloads.push(request)
    request.onBegin?.()
    if (request.url.includes('broken')) throw new Error('下载失败，请稍后再试')
    return { uri: `file:///${request.name}`, name: request.name }
  },
  openFile: async (uri: string) => void mockPhone.opened.push(uri),
  saveToAlbum: async ({ name }: { name: string }) => void mockPhone.saved.push(name),
}))
jest.mock('@/phone/systemAlert', () => ({
  systemAlert: async (title: string) => {
    mockPhone.alerts.push(title)
    return 0
  },
}))
jest.mock('./permission', () => ({
  PERMISSION: { WRITE_EXTERNAL_STORAGE: {} },
  checkPermission: async () => mockPhone.mayStore,
}))

const toasts: string[] = []
eventEmitter.addListener(overlayEvents.toast, ({ text }) => toasts.push(text))
beforeEach(() => {
  for (const list of [toasts, mockDownloads, mockPhone.alerts, mockPhone.opened, mockPhone.saved])
    list.splice(0)
  mockPhone.mayStore = true
})

test('a file is offered for opening', async () => {
  const onDone = jest.fn()
  await DownloadFile({ url: 'https://x.example/a?sign=1', fileName: 'a.pdf' }, onDone)
  expect(mockDownloads[0]?.url).toBe('https://x.example/a?sign=1&typeEnum=DOWNLOAD_CONTRACT')
  expect(toasts).toEqual(['准备下载', '开始下载'])
  expect(mockPhone).toMatchObject({ alerts: ['下载完成'], opened: ['file:///a.pdf'] })
  expect(onDone).toHaveBeenCalledWith('file:///a.pdf', 'a.pdf')
})

test('an address that has run out is asked for again, and the old one tried where there is none', async () => {
  const url = 'https://x.example/a?sign=1'
  await DownloadFile({ url, renew: async () => 'https://x.example/a?sign=2' })
  await DownloadFile({ url, renew: () => Promise.reject(new Error()) })
  expect(mockDownloads.map((request) => request.url)).toEqual([
    'https://x.example/a?sign=2&typeEnum=DOWNLOAD_CONTRACT',
    'https://x.example/a?sign=1&typeEnum=DOWNLOAD_CONTRACT',
  ])
})

test('a second press does not fetch the file twice', async () => {
  const file = { url: 'https://x.example/a', fileName: 'a.pdf' }
  await Promise.all([DownloadFile(file), DownloadFile(file)])
  await DownloadFile(file)
  expect(mockDownloads).toHaveLength(2)
})

test('a failure is told, with the missing permission when that may be why', async () => {
  mockPhone.mayStore = false
  await DownloadFile({ url: 'https://x.example/broken' })
  expect(mockDownloads[0]?.url).toBe('https://x.example/broken?typeEnum=DOWNLOAD_CONTRACT')
  expect(toasts.at(-1)).toBe('下载失败，请稍后再试')
  expect(mockPhone.alerts).toEqual(['读写存储权限没打开'])
})

test.each(['slow', 'broken'])(
  'a download (%s) that ends after its user has left is nothing to the next one',
  async (name) => {
    mockPhone.mayStore = false
    const leaving = eventEmitter.addListener(overlayEvents.toast, ({ text }) => {
      if (text === '开始下载') nextSession()
    })
    const onDone = jest.fn()
    await DownloadFile({ url: `https://x.example/${name}` }, onDone)
    leaving.remove()
    expect(toasts).toEqual(['准备下载', '开始下载'])
    expect(mockPhone.alerts).toEqual([])
    expect(onDone).not.toHaveBeenCalled()
  },
)

test('pictures go to the album under names of their own, and one failure is not called a success', async () => {
  const url = 'https://x.example/a.jpg'
  await DownloadFiles([
    { url, fileName: 'a.jpg' },
    { url, fileName: 'a.jpg' },
  ])
  expect(mockPhone.saved).toEqual(['a.jpg', 'a(2).jpg'])
  expect(toasts.at(-1)).toBe('下载完成,请在手机相册内查看')
  await DownloadFiles([
    { url, fileName: '营业执照' },
    { url: 'https://x.example/key', fileName: '身份证' },
  ])
  expect(mockPhone.saved.slice(2)).toEqual(['营业执照.jpg', '身份证.jpg'])
  await DownloadFiles([{ url }, { url: 'https://x.example/broken' }])
  expect(toasts.at(-1)).toBe('下载失败，请稍后再试')
  mockPhone.mayStore = false
  await DownloadFiles([{ url }])
  expect(mockDownloads).toHaveLength(6)
})

test('the token goes to the own servers only', async () => {
  await saveToken('t', 'bearer')
  await DownloadExcelFile({ url: 'http://127.0.0.1:4310/dev/api/sheet', fileName: 'a.xlsx' })
  await DownloadExcelFile({ url: 'https://evil.example/?quarlo.example', fileName: 'a.xlsx' })
  expect(mockDownloads.map(({ headers }) => headers)).toEqual([{ Authorization: 'bearer t' }, undefined])
})

test.each([
  ['{"success":false,"code":500,"desc":"无权导出"}', '无权导出'],
  ['{"success":true,"data":{}}', undefined],
  ['PK\u0003\u0004 no text', undefined],
])('a spreadsheet that begins with %s: %s', async (answer, words) => {
  await DownloadExcelFile({ url: 'https://x.example/sheet', fileName: 'a.xlsx' })
  await DownloadFile({ url: 'https://x.example/contract' })
  await DownloadFiles([{ url: 'https://x.example/photo' }])
  expect(mockDownloads.map(({ refusalIn }) => refusalIn?.(answer))).toEqual([words, words, words])
})

test('the splash picture is fetched without a word', async () => {
  expect(await DownloadFileSilense({ url: 'https://x.example/splash.png' })).toContain('file:')
  expect(toasts).toEqual([])
})

test.each([
  ['https://quarlo.example/a', true],
  ['https://m.quarlo.example/a', true],
  ['http://127.0.0.1:4311/dev/web', true],
  ['https://quarlo.example.evil.example/', false],
  ['https://evilquarlo.example/', false],
  ['https://quarlo.example@evil.example/', false],
  ['javascript://quarlo.example/', false],
  ['/relative', false],
])('%s is an own address: %p', (address, isOwn) => expect(isOwnAddress(address)).toBe(isOwn))
