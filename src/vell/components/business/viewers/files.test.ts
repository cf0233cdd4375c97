import { queries } from '@/kit/hooks/queries'
import { sendThrough } from '@/services/request/endpoint'
import { addressOf, freshAddress, indexIn, isPdf } from './files'

test.each([
  [{ extension: '.PDF' }, true],
  [{ fileName: '合同.pdf', extension: 'pdf' }, true],
  [{ fileName: '合同', extension: 'pdf' }, false],
  [{ fileName: 'pdf.png' }, false],
  [{ fileName: null }, false],
  [{ fileUrl: 'https://a.example/2.pdf?sign=1' }, true],
  [undefined, false],
])('%j is a PDF document: %s', (file, expected) => expect(isPdf(file)).toBe(expected))

test('shows a stored file by the address that can be opened, not by its key', () => {
  expect(addressOf({ url: 'contract/1.pdf', presignedUrl: 'https://a.example/1.pdf' })).toBe(
    'https://a.example/1.pdf',
  )
  expect(addressOf({ url: '', fileUrl: 'https://a.example/2.pdf' })).toBe('https://a.example/2.pdf')
  expect(addressOf({})).toBeUndefined()
})

test.each([
  [1, 1],
  ['2', 2],
  [9, 2],
  [-1, 0],
  ['x', 0],
  [undefined, 0],
])('index %s of three files is %s', (index, expected) => expect(indexIn([{}, {}, {}], index)).toBe(expected))

const signed = (name: string, time: number) => `https://a.example/${name}?Expires=${time}&Signature=${time}`

test('a file whose address has run out is signed anew by whoever knows it', async () => {
  sendThrough(async (_url, _method, _options, data) => ({
    fileUrl: signed((data as { objectKey: string }).objectKey, 2),
  }))
  expect(await freshAddress({ url: 'photo.jpg', presignedUrl: signed('photo.jpg', 1) })).toBe(
    signed('photo.jpg', 2),
  )

  const order = (time: number) => ({
    papers: [{ url: signed('1.pdf', time) }, { url: signed('2.pdf', time) }],
  })
  const source = async () => order(2)
  expect(await freshAddress({ url: signed('2.pdf', 1), source })).toBe(signed('2.pdf', 2))
  // Written anew, a paper may have another name.
  expect(
    await freshAddress({ url: signed('old.pdf', 1), source: async () => ({ url: signed('new.pdf', 2) }) }),
  ).toBe(signed('new.pdf', 2))

  let time = 1
  const shown = { queryKey: ['order'], queryFn: async () => order(time++), gcTime: Infinity }
  await queries.fetchQuery(shown)
  expect(await freshAddress({ fileName: '合同.pdf', url: signed('1.pdf', 1) })).toBe(signed('1.pdf', 2))
  expect(await freshAddress({ url: signed('elsewhere.pdf', 1) })).toBeUndefined()
  queries.clear()
})
