import { fileType, safeFileName, uniqueNames } from './names'

const url = 'https://files.example/a/%E5%90%88%E5%90%8C.pdf?sign=x/y#top'

it.each([
  ['合同.pdf', '合同.pdf'],
  ['../../databases/app.db', 'app.db'],
  ['..\\..\\app.db', 'app.db'],
  ['a/..', '合同.pdf'],
  ['/', '合同.pdf'],
  ['', '合同.pdf'],
  [undefined, '合同.pdf'],
  ['.hidden', 'hidden'],
  ['6.1.3?x=1:2\u0000.apk', '6.1.3_x=1_2_.apk'],
  [`${'长'.repeat(300)}.xlsx`, `${'长'.repeat(75)}.xlsx`],
])('saves %j as %j', (name, expected) => expect(safeFileName(name, url)).toBe(expected))

it('finds a name for an address that has none', () => {
  expect(safeFileName('', 'https://files.example/')).toBe('file')
  expect(safeFileName('', 'https://files.example/%2e%2e%2f%2e%2e%2fapp.db')).toBe('app.db')
  expect(safeFileName('', 'https://files.example/100%')).toBe('100_')
})

it('keeps the files of one batch apart', () => {
  expect(uniqueNames(['a.jpg', 'b.jpg', 'a.jpg', 'a(2).jpg', 'a.jpg'])).toEqual([
    'a.jpg',
    'b.jpg',
    'a(2).jpg',
    'a(2)(2).jpg',
    'a(3).jpg',
  ])
})

it('opens by the extension, whatever its case', () => {
  expect([fileType('/x/A.PDF'), fileType('b.jpeg'), fileType('c'), fileType('d.docx')]).toEqual([
    'application/pdf',
    'image/jpeg',
    '*/*',
    '*/*',
  ])
})
