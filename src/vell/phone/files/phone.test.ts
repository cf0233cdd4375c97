import * as disk from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { fileURLToPath, pathToFileURL } from 'node:url'
import { startActivityAsync } from 'expo-intent-launcher'
import { turnApp } from '../../../../scripts/tools/turnApp'
import { installApk } from '../apkInstaller'
import * as platform from '../platform'
import { download, dropOldFiles, keptFile, openFile, saveToAlbum } from '.'

jest.mock('expo-intent-launcher', () => ({ startActivityAsync: jest.fn(async () => undefined) }))

function onAndroid() {
  jest.replaceProperty(platform, 'isAndroid', true)
  jest.replaceProperty(platform, 'isIOS', false)
}

/** As on Android 11: it grants this package nothing, and knows a picture by its address only where that is plain. */
const mockAlbum: string[] = []
jest.mock('expo-media-library', () => ({
  requestPermissionsAsync: async () => ({ granted: false }),
  Album: { getAll: async () => [] },
  Asset: {
    async create(uri: string) {
      if (!/\/[\w.()%-]+\.jpg$/.test(uri)) throw new Error('Primary directory DCIM not allowed')
      mockAlbum.push(uri)
    },
  },
}))

/** What the server sends for each address. */
const mockServer = new Map<string, string | Uint8Array>()
const mockDisk = disk
const mockPath = (uri: string) => fileURLToPath(uri)
const mockFolder = disk.mkdtempSync(join(tmpdir(), 'phone-'))
const mockRoot = pathToFileURL(mockFolder).href

/** The phone's file system, with as little patience for odd addresses as Android's. */
jest.mock('expo-file-system', () => {
  class Entry {
    uri: string
    constructor(...parts: (string | { uri: string })[]) {
      this.uri = parts.map((part) => (typeof part === 'string' ? part : part.uri)).join('/')
      if (/[\s[\]{}|^]/.test(this.uri)) throw new Error(`Illegal character in ${this.uri}`)
    }
    get path() {
      return mockPath(this.uri)
    }
    get exists() {
      return mockDisk.existsSync(this.path)
    }
    info = () => ({ modificationTime: mockDisk.statSync(this.path).mtimeMs })
    delete = () => mockDisk.rmSync(this.path, { recursive: true })
  }
  class File extends Entry {
    get size() {
      return mockDisk.statSync(this.path).size
    }
    // As strict as an iPhone's.
    text = async () => new TextDecoder('utf-8', { fatal: true }).decode(mockDisk.readFileSync(this.path))
    open() {
      let rest = mockDisk.readFileSync(this.path)
      const readBytes = (length: number) => {
        const piece = rest.subarray(0, length)
        rest = rest.subarray(length)
        return piece
      }
      return { readBytes, close() {} }
    }
    move = async (target: Entry) => mockDisk.renameSync(this.path, target.path)
    static createDownloadTask = (url: string, target: Entry) => ({
      async downloadAsync() {
        const content = mockServer.get(url)
        if (content === undefined) throw new Error(`Nothing at ${url}`)
        mockDisk.writeFileSync(target.path, content)
      },
    })
  }
  class Directory extends Entry {
    create = () => void mockDisk.mkdirSync(this.path, { recursive: true })
    list = () =>
      mockDisk.readdirSync(this.path, { withFileTypes: true }).map((entry) => {
        const uri = `${this.uri}/${encodeURIComponent(entry.name)}`
        return entry.isDirectory() ? new Directory(uri) : new File(uri)
      })
  }
  const cache = new Directory(mockRoot)
  return { File, Directory, Paths: { cache, document: new Directory(mockRoot, 'documents') } }
})

afterAll(() => disk.rmSync(mockFolder, { recursive: true }))

const read = (uri: string) => disk.readFileSync(fileURLToPath(uri), 'utf8')

test('two papers of one name lie side by side, whatever letters stand in name and address', async () => {
  mockServer.set('https://a.example/%E5%8D%95%201?sign=%5B1%5D', 'first').set('https://a.example/2', 'second')
  const name = '[正本] 合同.pdf'
  const first = await download({ url: 'https://a.example/%E5%8D%95 1?sign=[1]', name })
  const second = await download({ url: 'https://a.example/2', name })
  expect([first.name, read(first.uri), read(second.uri)]).toEqual([name, 'first', 'second'])
})

test('a refusal is no file: its words are told, and nothing is left behind', async () => {
  mockServer.set('https://a.example/sheet', 'refused')
  const refused = download({ url: 'https://a.example/sheet', refusalIn: (answer) => `${answer}: 无权导出` })
  await expect(refused).rejects.toThrow('refused: 无权导出')
  await expect(download({ url: 'https://a.example/none' })).rejects.toThrow('下载失败，请稍后再试')
  expect(
    disk.readdirSync(mockFolder, { recursive: true }).filter((name) => String(name).endsWith('.part')),
  ).toEqual([])
})

test('a small spreadsheet is a file, though no text', async () => {
  mockServer.set('https://a.example/small', Uint8Array.of(0x50, 0x4b, 0xff))
  const refusalIn = (answer: string) => (answer ? '无权导出' : undefined)
  const { uri } = await download({ url: 'https://a.example/small', name: 'a.xlsx', refusalIn })
  expect(disk.readFileSync(fileURLToPath(uri))).toHaveLength(3)
})

test('Android saves a picture whatever it is called, and asks for no permission that it no longer gives', async () => {
  onAndroid()
  mockServer.set('https://a.example/photo', 'picture')
  await saveToAlbum(
    await download({ url: 'https://a.example/photo', name: "正面,反面 & 印章+1~2 (it's!).jpg" }),
  )
  expect(mockAlbum).toHaveLength(1)
})

test('what was worked with more than a day ago goes, what the app and the system keep stays', async () => {
  mockServer.set('https://a.example/splash.png', 'picture')
  const kept = await download({ url: 'https://a.example/splash.png', isKept: true })
  const place = (path: string, hours: number) => {
    const file = join(mockFolder, path)
    disk.mkdirSync(join(file, '..'), { recursive: true })
    disk.writeFileSync(file, '')
    const time = Date.now() / 1000 - hours * 3600
    disk.utimesSync(file, time, time)
    return file
  }
  const old = [place('ImagePicker/a.jpg', 25), place('stamped.jpg', 25)]
  const others = [place('ImagePicker/b.jpg', 23), place('image_cache/c', 900), fileURLToPath(kept.uri)]
  disk.utimesSync(fileURLToPath(kept.uri), 1, 1)
  await dropOldFiles()
  expect([...old, ...others].map(disk.existsSync)).toEqual([false, false, true, true, true])
})

test("a kept file is found again once an iPhone's new version has moved the app's folders", async () => {
  mockServer.set('https://a.example/%E5%9B%BE.png', 'picture')
  const { uri } = await download({ url: 'https://a.example/%E5%9B%BE.png', isKept: true })
  const before = uri.replace(mockRoot, 'file:///var/mobile/Containers/Data/Application/1B2C')
  expect(read(await keptFile(before))).toBe('picture')
})

const program = `${'.'.repeat(29_990)}AndroidManifest.xml`
const refusal = '无法打开安装包'

test.each([
  ['合同.pdf', '%PDF', openFile, 'application/pdf'],
  ['说明.docx', 'PK word/document.xml', openFile, '*/*'],
  ['x.apk', program, openFile, refusal],
  ['x.docx', program, openFile, refusal],
  ['x', program, openFile, refusal],
  ['tarvo_7.0.0.apk', program, installApk, 'application/vnd.android.package-archive'],
])('only new versions of the app reach the installer: %s', async (name, content, open, expected) => {
  onAndroid()
  const start = jest.mocked(startActivityAsync).mockClear()
  mockServer.set('https://a.example/file', content)
  const { uri } = await download({ url: 'https://a.example/file', name })
  const failure = await open(uri).catch(({ message }: Error) => message)
  expect([failure, ...start.mock.calls.map(([, intent]) => intent?.type)]).toEqual(
    expected === refusal ? [refusal] : [undefined, expected],
  )
})

test('the installer waits for a user who has left the app during the download', async () => {
  onAndroid()
  turnApp('background')
  const start = jest.mocked(startActivityAsync).mockClear()
  mockServer.set('https://a.example/file', program)
  const { uri } = await download({ url: 'https://a.example/file', name: 'tarvo_7.0.0.apk' })
  const installed = installApk(uri)
  await new Promise(setImmediate)
  expect(start).not.toHaveBeenCalled()
  turnApp('active')
  await installed
  expect(start).toHaveBeenCalledTimes(1)
})
