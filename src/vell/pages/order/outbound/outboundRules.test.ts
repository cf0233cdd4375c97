import type { NoticeDeviceRequirement, OutboundSpuEntry } from '@/services/apis/types'
import {
  fillLines,
  isComplete,
  lineFor,
  refusals,
  totalsOf,
  withDevice,
  withoutDevice,
} from './outboundRules'

const any = { selectSpuType: 1 }
const only = (...models: number[]) => ({ selectSpuType: 2, mappings: models.map((spuId) => ({ spuId })) })
const line = (customerSellItemId: number, count: number, spuMapping = any): NoticeDeviceRequirement => ({
  customerSellItemId,
  count,
  spuMapping,
})
const picked = (spuId: string, ...ids: string[]): OutboundSpuEntry => ({
  spuId,
  deviceInstances: ids.map((deviceInstanceId) => ({ deviceInstanceId })),
})
const ofModels = (...models: number[]): OutboundSpuEntry => ({
  spuId: '1',
  deviceInstances: models.map((modelId, index) => ({ deviceInstanceId: `${modelId}${index}`, modelId })),
})
const idsOf = (lines: NoticeDeviceRequirement[], entries: OutboundSpuEntry[]) =>
  fillLines(lines, entries).map(({ devices }) => devices.map((row) => row.deviceInstanceId).join(''))

test.each<[string, NoticeDeviceRequirement[], OutboundSpuEntry[], string[], boolean]>([
  ['nothing is wanted', [], [], [], true],
  ['one is missing', [line(1, 2)], [picked('1', 'a')], ['a'], false],
  ['what no line wants is not counted', [line(1, 1)], [picked('1', 'a'), picked('9', 'x')], ['a'], true],
  [
    'two lines of a type share their machines',
    [line(1, 1), line(1, 1)],
    [picked('1', 'a')],
    ['a', ''],
    false,
  ],
  [
    'what is too much shows, so that it can go',
    [line(1, 1), line(1, 1)],
    [picked('1', 'a', 'b', 'c')],
    ['a', 'bc'],
    false,
  ],
  [
    'too much here makes up for nothing there',
    [line(1, 1), line(2, 1)],
    [picked('1', 'a', 'b')],
    ['ab', ''],
    false,
  ],
])('%s', (_case, lines, entries, ids, isDone) => {
  expect(idsOf(lines, entries)).toEqual(ids)
  expect(isComplete(fillLines(lines, entries))).toBe(isDone)
})

test.each<[string, NoticeDeviceRequirement[], OutboundSpuEntry[], object]>([
  ['another type', [line(2, 1)], [], { refusal: refusals.unwanted }],
  ['the same label again, in a full line', [line(1, 1)], [picked('1', 'new')], { refusal: refusals.twice }],
  ['a full line', [line(1, 1)], [picked('1', 'a')], { refusal: refusals.full }],
  ['a line without places', [line(1, 0)], [], { refusal: refusals.full }],
  ['any model', [line(1, 1)], [], { isAsked: false }],
  ['a named model', [line(1, 1, only(7))], [], { isAsked: false }],
  ['another model', [line(1, 1, only(8))], [], { isAsked: true }],
  ['another model where a later line takes it', [line(1, 1, only(8)), line(1, 1)], [], { isAsked: false }],
  [
    'another model once that line has its machine',
    [line(1, 1, only(8)), line(1, 1)],
    [ofModels(7)],
    { isAsked: true },
  ],
  [
    'a named model after another one was let out',
    [line(1, 1, only(7)), line(1, 1, only(8))],
    [ofModels(9)],
    { isAsked: false },
  ],
  [
    'a model that the choosier line has left to the other',
    [line(1, 1, only(7, 8)), line(1, 1, only(8))],
    [ofModels(8)],
    { isAsked: false },
  ],
])('a machine of model 7 under the scanner: %s', (_case, lines, entries, answer) => {
  const machine = { deviceInstanceId: 'new', spuId: '1', modelId: '7' }
  expect(lineFor(lines, entries, machine)).toMatchObject(answer)
})

test('a removed machine leaves its place, also the last one, and others stay', () => {
  const entries = withDevice(withDevice([], 1, { deviceInstanceId: 'a' }), '1', { deviceInstanceId: 'b' })
  expect(totalsOf(fillLines([line(1, 2)], entries))).toEqual({ total: 2, checked: 2 })
  const left = withoutDevice(entries, 1, 'a')
  expect(left).toEqual([{ spuId: 1, deviceInstances: [{ deviceInstanceId: 'b' }] }])
  expect(withoutDevice(left, 1, 'b')).toEqual([{ spuId: 1, deviceInstances: [] }])
})
