import dayjs from 'dayjs'
import { filesOf, papersOf } from './documents'
import { energyOf, locationTexts, operatingDays, paramText } from './readings'

test.each([
  [{ engineMode: 2, oilLevel: 45, batteryLevel: 80 }, true, '45'],
  [{ engineMode: 2, oilLevel: 0, batteryLevel: 80 }, true, '80'],
  [{ engineMode: 2, oilLevel: '45' }, true, '45'],
  [{ engineMode: 2, oilLevel: '未知', batteryLevel: 80 }, true, 'N/A'],
  [{ engineMode: 1, batteryLevel: 0 }, false, '0'],
  [{ engineMode: 1 }, false, 'N/A'],
  [{ engineMode: 0, batteryLevel: 80 }, false, '-'],
  [null, false, '-'],
])('the energy of %j', (condition, isDiesel, text) =>
  expect(energyOf(condition)).toMatchObject({ isDiesel, text }),
)

test('the place of a machine is cut only when it is too long', () => {
  const placeOf = (length: number) => locationTexts({ poiName: '仓'.repeat(length) }).place
  expect(locationTexts(null).place).toBe(' 未知 ')
  expect(locationTexts({ locateTime: dayjs().toISOString() }).place).toBe(' 未知 1 分钟内')
  // Six characters more: the caption and two blanks.
  expect(placeOf(47)).toBe(` ${'仓'.repeat(47)} `)
  expect(placeOf(48)).toBe(` ${'仓'.repeat(48)}...`)
})

test('days of work are whole ones, and measures have their unit', () => {
  const since = dayjs().subtract(36, 'hour').valueOf()
  expect([operatingDays(since), operatingDays(String(since))]).toEqual(['1天', '1天'])
  expect(operatingDays(null)).toBeUndefined()
  expect(paramText({ deviceParamDataType: 'NUMBER', numericalVal: 0, enUnit: 'kg' })).toBe('0 kg')
  expect(paramText({ deviceParamDataType: 'TEXT', strVal: '黄色', numericalVal: 3 })).toBe('黄色')
})

test('documents go by their names, and by their type where they have none', () => {
  const files = filesOf({
    attachmentSnapshotsV2: [
      { exists: false, typeDesc: '保单', attachmentSimpleList: [{ name: '旧保单' }] },
      {
        exists: true,
        typeName: 'QA_REPORT',
        typeDesc: '检验报告',
        attachmentSimpleList: [{ name: '年检' }, { name: '出厂检验', extension: 'jpg' }],
      },
      { exists: true, typeDesc: '其他', attachmentSimpleList: [{ name: '', extension: 'png' }] },
      { exists: true },
    ],
  })
  expect(files.map(({ caption, text }) => [caption, text])).toEqual([
    ['检验报告', '年检.pdf'],
    [undefined, '出厂检验'],
    ['其他', '其他.png'],
  ])
})

test("an excavator's documents are named after the machine", () => {
  const machine = { brandName: '三一', machineType: 'SY60C', factoryNo: 'F1' }
  const snapshots = [0, 3, 9].map((type) => ({ type, exists: true }))
  expect(papersOf({ ...machine, attachmentSnapshots: snapshots }).map(({ title }) => title)).toEqual([
    '三一F1合格证',
    '三一SY60C说明书',
  ])
})
