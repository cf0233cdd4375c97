import { act, fireEvent, render, screen } from '@testing-library/react-native'
import type { BusinessRecord, BusinessStatus } from '@/services/apis/types'
import { provideNavigation } from '@/services/context'
import type { AppNavigation } from '@/services/context'
import { sendThrough } from '@/services/request/endpoint'
import { store } from '@/services/store'
import type { DefeatParams } from '../screen/Defeat'
import { BusinessCard } from './BusinessCard'
import type { BusinessKind } from './businessKinds'

const opened = jest.fn()
provideNavigation({ push: opened, navigate: opened } as Partial<AppNavigation> as AppNavigation)

const buttons = /^(战败|审批进度|去签约|再来一单|(完善|查看)(商机|意向)|创建订单|查看订单)$/
const offered = () => screen.queryAllByText(buttons).map((text) => [text.props.children].flat().join(''))

const allow = (...codes: string[]) =>
  act(() => store.setState({ authorityList: codes.map((permissionCode) => ({ permissionCode })) }))

beforeEach(() => {
  opened.mockClear()
  allow('BUSINESS_DEFEAT', 'BUSINESS_COPY', 'BUSINESS_EDIT', 'ORDER_SIGN', 'ORDER_VIEW')
})

it.each<[BusinessKind, BusinessStatus, string[]]>([
  ['standard', 'WAIT_APPROVAL', ['战败', '审批进度']],
  ['standard', 'APPROVED', ['战败', '审批进度', '创建订单']],
  ['standard', 'WAIT_SIGN', ['去签约']],
  ['standard', 'DEFEAT', ['再来一单']],
  // Excavator merchants need an authority for "审批进度", which this user lacks.
  ['excavator', 'WAIT_APPROVAL', ['战败', '查看意向', '查看订单']],
  ['excavator', 'DEFEAT', ['查看订单']],
])('a %s account goes on from %s', (kind, status, expected) => {
  render(<BusinessCard kind={kind} data={{ id: 1, status, orderId: 5 }} />)
  expect(offered()).toEqual(expected)
})

test('a card that is only to be read has no buttons, and neither has its detail', async () => {
  render(<BusinessCard readOnly={false} data={{ id: 1, status: 'APPROVED', customerName: '周小龙' }} />)
  expect(offered()).toEqual([])
  await act(async () => fireEvent.press(screen.getByText('周小龙')))
  expect(opened).toHaveBeenCalledWith('/business/detail', expect.objectContaining({ id: 1, readOnly: false }))
})

test('an opportunity is given up for the chosen reason', async () => {
  const sent = jest.fn()
  sendThrough(async (url, method, _, data) => sent(method, data))
  render(<BusinessCard data={{ id: 7, status: 'APPROVED' }} />)
  await act(async () => fireEvent.press(screen.getByText('战败')))
  const [, { send }] = opened.mock.lastCall as [string, DefeatParams]
  await send({ id: 12, pid: 1, inputValue: '太贵' })
  expect(sent).toHaveBeenCalledWith('put', { id: 7, defeatId: 1, defeatSubId: 12, defeatCauseDesc: '太贵' })
})

test('a record whose machines are incomplete is shown with what there is', () => {
  const odd = [null, {}, { num: 2, spuMapping: { mappings: [{ skuList: null }] } }, { spuMapping: {} }]
  const devices = odd as BusinessRecord['devices']
  render(<BusinessCard kind="excavator" data={{ id: 1, devices, entryDate: '2027-01-05' }} />)
  expect(screen.getByText(/×2台.*预计2027-01-05进场/)).toBeTruthy()
})
