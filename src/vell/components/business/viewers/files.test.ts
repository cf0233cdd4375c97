import { addressOf, indexIn, isPdf } from './files'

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
