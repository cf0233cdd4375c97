import { act, fireEvent, render, screen } from '@testing-library/react-native'
import type { FileRecord, NoticeConfirmOrder } from '@/services/apis/types'
import { provideNavigation } from '@/services/context'
import type { AppNavigation } from '@/services/context'
import { sendThrough } from '@/services/request/endpoint'
import { centred } from './centred'
import { ConfirmFile } from './ConfirmFile'
import { confirmFiles, excavatorFiles } from './confirmFiles'
import { DetailConfirmInfo } from './DetailConfirmInfo'
import { EnterExitTopSteps } from './EnterExitTopSteps'
import { stepOf, stepsOf } from './noticeSteps'

test.each<[FileRecord[], string[], string[]]>([
  [[{ fileName: 'a.pdf', extension: 'pdf' }], ['进场确认单.pdf'], ['退场确认单.pdf']],
  [
    [{ fileName: 'a.pdf' }, { fileName: 'b.JPG' }],
    ['进场确认单1.pdf', '进场确认单2.JPG'],
    ['退场确认单1.pdf', '退场确认单2.JPG'],
  ],
  [[{ fileName: 'scan' }], ['进场确认单.scan'], ['退场确认单.scan']],
])('%j goes by %j', (files, entry, exit) => {
  expect(confirmFiles('ENTER_NOTICE', files).map(({ title }) => title)).toEqual(entry)
  expect(excavatorFiles('EXIT_NOTICE', files).map(({ file }) => file.fileName)).toEqual(exit)
})

test.each<[NoticeConfirmOrder, string | null]>([
  [{ status: 80, confirmFileList: [{ fileName: 'a.pdf' }] }, null],
  [{ status: 90, confirmType: 3 }, '无需签署()'],
  [{ status: 90, confirmType: 3, confirmSubTypeDesc: '其他', remark: '口头' }, '无需签署(其他,口头)'],
  [
    { status: 90, confirmFileList: [{ extension: 'PNG', url: 'x' }, { extension: 'pdf' }] },
    '进场确认单2.pdf',
  ],
])('of the confirmation %j the screen tells %s', (data, text) => {
  render(<DetailConfirmInfo kind="ENTER_NOTICE" data={data} />)
  if (text) expect(screen.getByText(text)).toBeTruthy()
  else expect(screen.toJSON()).toBeNull()
})

test.each([
  [10, 1],
  [40, 4],
  [0, undefined],
  [50, undefined],
  [null, undefined],
])('the process %p stands at step %p', (code, step) => expect(stepOf(code)).toBe(step))

test('one step at most is the current one', () => {
  const bar = (step: number) => <EnterExitTopSteps datas={stepsOf('EXIT_NOTICE')} step={step} />
  render(bar(1))
  const current = () => screen.root.findAllByProps({ 'aria-current': 'step' })
  expect(current().length).toBeGreaterThan(0)
  screen.rerender(bar(4))
  expect(current()).toEqual([])
})

test('the chosen vehicle stands in the middle of its strip', () =>
  expect(centred(2, 158, 12, 351)).toBe(243.5))

test('the sheet is written after the document, and neither is shown when one fails', async () => {
  const navigate = jest.fn()
  provideNavigation({ navigate } as unknown as AppNavigation)
  const asked: unknown[] = []
  let failing = 1
  sendThrough(async (_url, _method, _options, data) => {
    const { fileType } = data as { fileType: number }
    asked.push(fileType)
    if (fileType === failing) throw new Error('生成失败')
    return { url: `${fileType}`, fileName: 'x' }
  })
  render(<ConfirmFile ops={['OP_SIGN_NOTICE']} noticeId={5} noticeType="EXIT_NOTICE" />)
  const press = async () => {
    await act(async () => fireEvent.press(screen.getByText('查看')))
    await new Promise((resolve) => setTimeout(resolve, 350)) // the button's own guard against double taps
  }
  await press()
  failing = 0
  await press()
  expect(asked).toEqual([1, 1, 2])
  expect(navigate.mock.calls).toEqual([
    [
      '/file-viewer',
      {
        value: [{ url: '1', fileName: '退场确认单模板文件.pdf', source: expect.any(Function) }],
        extraDownloads: [
          {
            url: '2',
            fileName: '退场确认单模板文件(可编辑).xlsx',
            source: expect.any(Function),
            children: '下载 Excel',
            buttonType: 'primary',
          },
        ],
        downloadButtonText: '下载 PDF',
      },
    ],
  ])
})
