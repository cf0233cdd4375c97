import type { PrintedText } from '@/phone/imageTools'
import type { Position } from '@/phone/position'
import { StorageFailure } from '@/phone/objectStorage/failure'
import { eventEmitter } from './events'
import { overlayEvents } from './overlays'
import { sendThrough } from './request/endpoint'
import { watchExchanges } from './request/exchange'
import { getRegeo } from './geocoding'
import { geolocation } from './geolocation'
import { sleep } from './sleep'
import { notePlace, pickAndStore } from './upload'
import { addWatermark, GRAVITY } from './watermark'

const mockPhone = {
  photos: [] as object[],
  others: 0,
  camera: true,
  stored: [] as string[],
  failures: [] as Error[],
  printed: [] as PrintedText[],
  /** Called whenever the phone is at work for the upload. */
  atWork: () => {},
}
jest.mock('expo-image-picker', () => ({
  UIImagePickerPreferredAssetRepresentationMode: {},
  async launchImageLibraryAsync() {
    mockPhone.atWork()
    return {
      assets: mockPhone.photos.map((photo) => ({ fileName: 'name' in photo && photo.name, ...photo })),
    }
  },
  launchCameraAsync: async () => ({ assets: [{ uri: 'file:///camera.jpg', width: 10, height: 10 }] }),
}))
jest.mock('@/phone/photos/launch', () => {
  const { launch } = jest.requireActual<typeof import('@/phone/photos/launch')>('@/phone/photos/launch')
  // A browser lets its user choose anything.
  return {
    launch: async (...asked: Parameters<typeof launch>) => ({
      ...(await launch(...asked)),
      others: mockPhone.others,
    }),
  }
})
jest.mock('@/phone/objectStorage', () => ({
  async putObject({ uri, credentials }: { uri: string; credentials: { objectKey: string } }) {
    const failure = uri.includes('far') && mockPhone.failures.shift()
    mockPhone.atWork()
    if (failure) throw failure
    if (uri.includes('broken')) throw new Error('服务器异常（403）')
    mockPhone.stored.push(credentials.objectKey)
  },
}))
jest.mock('@/phone/imageTools', () => ({
  async fitImage(picture: object) {
    mockPhone.atWork()
    return picture
  },
  measureText: async (text: string, textSize: number) => ({
    width: text.length * textSize,
    height: textSize,
  }),
  async printTexts(_picture: object, texts: PrintedText[]) {
    mockPhone.printed = texts
    return 'file:///stamped.jpg'
  },
}))
jest.mock('./permission', () => ({
  PERMISSION: { CALL_CAMERA: 'camera', WRITE_EXTERNAL_STORAGE: 'files' },
  checkPermission: async (entry: string) => entry === 'files' || mockPhone.camera,
}))

jest.mock('./geocoding', () => ({ ...jest.requireActual('./geocoding'), getRegeo: jest.fn() }))

const toasts: string[] = []
const choices: string[][] = []
let chosen = 0
eventEmitter.addListener(overlayEvents.toast, ({ text }) => toasts.push(text))
eventEmitter.addListener(overlayEvents.choice, ({ texts, answer }) => {
  choices.push(texts)
  answer(chosen)
})

let asked: [string, unknown][] = []
let signed: () => Promise<unknown>

beforeEach(() => {
  toasts.splice(0)
  choices.splice(0)
  asked = []
  Object.assign(mockPhone, {
    camera: true,
    others: 0,
    stored: [],
    atWork: () => {},
    photos: [{ uri: 'file:///a.png' }, { uri: 'file:///b.heic', name: 'b.heic' }],
  })
  signed = async () => ({ fileUrl: 'https://signed' })
  sendThrough(async (url, _method, _options, data) => {
    asked.push([url.split('/').pop() ?? '', data])
    if (url.endsWith('sts')) return { objectKey: `key${asked.length}` }
    if (url.endsWith('image-inspection')) return { inspectionResults: [{ result: 'MATCH_RULE' }] }
    return signed()
  })
})

test('every file is stored with credentials of its own and comes back in order', async () => {
  const uploadConfigs = { ossEnable: true, sceneCode: 'ID' }
  const records = await pickAndStore({
    sources: ['photo'],
    maxFiles: 2,
    uploadConfigs,
    inspection: ['PHONE'],
  })
  expect(records).toEqual([
    {
      presignedUrl: 'https://signed',
      url: 'key1',
      name: 'a.png',
      fileName: 'a.png',
      extension: 'png',
      result: 'MATCH_RULE',
    },
    {
      presignedUrl: 'https://signed',
      url: 'key3',
      name: 'b.jpg',
      fileName: 'b.jpg',
      extension: 'jpg',
      result: 'MATCH_RULE',
    },
  ])
  expect(asked[0]).toEqual(['sts', { fileExtensionName: 'png', sceneCode: 'ID' }])
  expect(choices).toEqual([])
})

test('without a signed address the local one shows the file', async () => {
  signed = () => Promise.reject(new Error('请求超时'))
  mockPhone.photos = [{ uri: 'blob:http://localhost/1-2', width: 5, height: 5 }]
  const [record] = await pickAndStore({ sources: ['photo'] })
  expect(record).toMatchObject({
    presignedUrl: 'blob:http://localhost/1-2',
    name: '1-2.jpg',
    extension: 'jpg',
  })
})

test('a failure is shown once, a way out not at all', async () => {
  mockPhone.photos = [{ uri: 'file:///broken.jpg' }]
  const seen = jest.fn()
  watchExchanges(({ failure }) => failure && seen(failure))
  await expect(pickAndStore({ sources: ['photo'] })).rejects.toThrow('服务器异常（403）')
  expect(toasts).toEqual(['上传失败：服务器异常（403）'])
  expect(seen).toHaveBeenCalledTimes(1) // by the debug console
  mockPhone.photos = []
  await expect(pickAndStore({ sources: ['photo'] })).rejects.toThrow(/^$/)
  chosen = -1
  await expect(pickAndStore()).rejects.toThrow(/^$/)
  expect(toasts).toHaveLength(1)
})

test('files that do not come along are told', async () => {
  mockPhone.others = 2
  expect(await pickAndStore({ sources: ['photo'] })).toMatchObject([{ name: 'a.png' }])
  mockPhone.photos = [{ uri: '' }] // a photo that lies in the cloud alone
  await expect(pickAndStore({ sources: ['photo'] })).rejects.toThrow(/^$/)
  expect(toasts).toEqual([
    '最多还能添加1张，多选的1张未添加\n2个文件不是图片，未添加',
    '2个文件不是图片，未添加\n1张图片无法读取，未添加',
  ])
})

test('nothing can be sent from the moment the album opens until its photos are stored', async () => {
  mockPhone.photos = [{ uri: 'file:///a.jpg', width: 4000, height: 3000, size: 5_000_000 }]
  const covers = new Set<string>()
  const seen: string[][] = []
  const note = (name: string) => (isUp: boolean) => void (isUp ? covers.add(name) : covers.delete(name))
  const listeners = [
    eventEmitter.addListener(overlayEvents.picking, note('album')),
    eventEmitter.addListener(overlayEvents.loading, ({ visible }) => note('upload')(visible)),
  ]
  mockPhone.atWork = () => void seen.push([...covers])
  await pickAndStore({ sources: ['photo'] })
  expect(seen).toEqual([['album'], ['album'], ['upload']]) // chosen, made smaller, stored
  expect(covers.size).toBe(0)
  listeners.forEach((listener) => listener.remove())
})

test.each(['while it was stored', 'while another screen was open'])(
  'a form that was left %s is asked nothing, told nothing, and gets no more files',
  async (when) => {
    mockPhone.photos = [{ uri: 'file:///far.jpg' }, { uri: 'file:///a.png' }]
    mockPhone.failures = [new StorageFailure('没有网络', 0)]
    const questions: unknown[] = []
    const asking = eventEmitter.addListener(overlayEvents.ask, ({ title, answer }) => {
      questions.push(title)
      answer(false)
    })
    let isThere = true
    const leave = () => void (isThere = false)
    if (when === 'while it was stored') mockPhone.atWork = () => mockPhone.failures.length || leave()
    const form = { isWanted: () => isThere, comeback: async () => leave() }
    await expect(pickAndStore({ sources: ['photo'], maxFiles: 2, ...form })).rejects.toThrow()
    expect([mockPhone.stored, toasts, questions]).toEqual([[], [], []])
    asking.remove()
  },
)

test('an upload whose form was left does not uncover the form where its photo is sent anew', async () => {
  mockPhone.photos = [{ uri: 'file:///a.png' }]
  const ends: ((reply: object) => void)[] = []
  const holders = new Set<unknown>()
  const holding = eventEmitter.addListener(overlayEvents.loading, ({ holder, visible }) =>
    visible ? holders.add(holder) : holders.delete(holder),
  )
  signed = () => new Promise((resolve) => ends.push(resolve))
  let isThere = true
  const left = pickAndStore({ sources: ['photo'], isWanted: () => isThere })
  while (ends.length < 1) await sleep(1)
  isThere = false
  const anew = pickAndStore({ sources: ['photo'], isWanted: () => true })
  while (ends.length < 2) await sleep(1)
  ends[0]?.({})
  await left
  expect(holders.size).toBe(1)
  ends[1]?.({})
  await anew
  expect(holders.size).toBe(0)
  holding.remove()
})

test('a lost network costs no photo: the user goes on with the one that is missing, or gives up', async () => {
  let answers = [true, true]
  let isOnForm = false // a message has opened another screen
  const comeback = async () => void (isOnForm = true)
  const asking = eventEmitter.addListener(overlayEvents.ask, ({ answer }) =>
    answer(isOnForm && (answers.shift() ?? false)),
  )
  const lost = new StorageFailure('没有网络', 0)
  mockPhone.photos = [{ uri: 'file:///a.png' }, { uri: 'file:///far.jpg' }]
  mockPhone.failures = [lost, lost]
  const photos = pickAndStore({ sources: ['photo'], maxFiles: 2, comeback })
  expect(await photos).toMatchObject([{ name: 'a.png' }, { name: 'far.jpg' }])
  expect(mockPhone.stored).toHaveLength(2)
  expect(toasts).toEqual([])

  answers = []
  mockPhone.failures = [lost]
  await expect(pickAndStore({ sources: ['photo'], maxFiles: 2 })).rejects.toThrow('没有网络')
  expect(toasts).toEqual(['上传失败：没有网络'])
  asking.remove()
})

test('the camera is offered only when it may be used', async () => {
  chosen = 1
  expect(await pickAndStore()).toMatchObject([{ name: 'camera.jpg' }])
  mockPhone.camera = false
  chosen = 0
  await pickAndStore()
  expect(choices).toEqual([
    ['从相册选择', '拍照', '文件'],
    ['从相册选择', '文件'],
  ])
  await expect(pickAndStore({ sources: ['camera'] })).rejects.toThrow(/^$/)
})

test('two presses, while a permission is being asked for, open one choice', async () => {
  chosen = 0
  const [first, second] = await Promise.allSettled([pickAndStore(), pickAndStore()])
  expect([first.status, second.status, choices.length]).toEqual(['rejected', 'fulfilled', 1])
})

test('a stamped photo says time, date and place in its lower left corner', async () => {
  mockPhone.photos = [{ uri: 'file:///a.jpg', width: 750, height: 1000 }]
  const [record] = await pickAndStore({ sources: ['photo'], watermarked: true })
  expect(record?.name).toBe('stamped.jpg')
  expect(mockPhone.printed.map(({ textSize, position }) => [textSize, position])).toEqual([
    [56, { x: 32, y: 844 }],
    [24, { x: 32, y: 908 }],
    [28, { x: 32, y: 940 }],
  ])
  expect(mockPhone.printed[1]?.text).toMatch(/^\d{4}\.\d\d\.\d\d 星期.$/)
  expect(mockPhone.printed[2]?.text).toBe('未知地点')
})

test('a stamp names the place of the photo, never the one where its screen was opened', async () => {
  mockPhone.photos = [{ uri: 'file:///a.jpg', width: 750, height: 1000 }]
  const stampedAt = async () => {
    await pickAndStore({ sources: ['photo'], watermarked: true })
    return mockPhone.printed[2]?.text
  }
  const stand = (latitude: number) =>
    jest.spyOn(geolocation, 'current').mockResolvedValue({ latitude, longitude: 114.4 } as Position)
  const name = (street: string) =>
    jest.mocked(getRegeo).mockResolvedValueOnce({ city: '武汉市', streetNumber: { street } })
  jest.spyOn(geolocation, 'canLocate').mockResolvedValue(true)
  stand(30.5)
  name('光谷一路')
  await notePlace()
  stand(30.6)
  name('沿江大道')
  expect(await stampedAt()).toBe('武汉市·沿江大道')
  stand(30.601)
  jest.mocked(getRegeo).mockRejectedValue(new Error('没有网络'))
  expect(await stampedAt()).toBe('武汉市·沿江大道')
  stand(30.7)
  expect(await stampedAt()).toBe('未知地点')
  name('珞喻路')
  expect(await stampedAt()).toBe('武汉市·珞喻路')
  stand(30.4)
  // The map names no city there.
  const county = { province: '湖北省', city: [], district: '仙桃市', adcode: '429004' }
  jest.mocked(getRegeo).mockResolvedValueOnce({ ...county, streetNumber: { street: '仙桃大道' } })
  expect(await stampedAt()).toBe('仙桃市·仙桃大道')
  jest.spyOn(geolocation, 'canLocate').mockResolvedValue(false)
  expect(await stampedAt()).toBe('仙桃市·仙桃大道')
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 3 * 60_000)
  expect(await stampedAt()).toBe('未知地点')
  clock.mockRestore()
})

test.each([
  [
    'LEFT_TOP',
    'left',
    [
      { x: 10, y: 10 },
      { x: 10, y: 25 },
    ],
  ],
  [
    'LEFT_TOP',
    'right',
    [
      { x: 30, y: 10 },
      { x: 10, y: 25 },
    ],
  ],
  [
    'RIGHT_BOTTOM',
    'left',
    [
      { x: 150, y: 65 },
      { x: 150, y: 80 },
    ],
  ],
  [
    'RIGHT_BOTTOM',
    'right',
    [
      { x: 170, y: 65 },
      { x: 150, y: 80 },
    ],
  ],
] as const)('lines in the corner %s, flush %s', async (corner, contentGravity, positions) => {
  const line = (text: string, top: number) => ({ text, textSize: 10, color: '#FFFFFF', top })
  await addWatermark({
    file: { uri: 'a', width: 200, height: 100 },
    texts: [line('ab', 0), line('abcd', 5)],
    gravity: GRAVITY[corner],
    contentGravity,
    padding: 10,
  })
  expect(mockPhone.printed.map(({ position }) => position)).toEqual(positions)
})
