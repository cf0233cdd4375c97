import { NavigationContext } from '@react-navigation/native'
import { act, render, renderHook } from '@testing-library/react-native'
import { OverlayHost } from '@/kit/overlays/OverlayHost'
import type { ExcavatorOrder } from '@/services/apis/types'
import { provideNavigation } from '@/services/context'
import type { AppNavigation } from '@/services/context'
import { sendThrough } from '@/services/request/endpoint'
import { store } from '@/services/store'
import type { DefeatParams } from '../screen/Defeat'
import { useEnterExitButtons } from '../notice/useEnterExitButtons'
import { namedFiles } from './orderButtons'
import { useOrderButtons } from './useOrderButtons'

const navigate = jest.fn()
const sent = jest.fn()

const allow = (...codes: string[]) =>
  act(() => store.setState({ authorityList: codes.map((permissionCode) => ({ permissionCode })) }))

function reply(answer: unknown) {
  sent.mockClear()
  sendThrough(async (url, method, options, data) => {
    sent(data)
    return answer
  })
}

const order: ExcavatorOrder = {
  id: 1,
  contractId: 9,
  basic: { authorizers: [{ id: 3 }] },
  buttons: ['BUTTON_ORDER_CANCEL', 'BUTTON_LAUNCH_SIGN', null, 'constructor', 'BUTTON_ORDER_LOOK_ATTACHMENT'],
}
const hookOf = (data: ExcavatorOrder | null) => renderHook(() => useOrderButtons({ data })).result
const press = (data: ExcavatorOrder, title: string) => {
  const { buttons } = hookOf(data).current
  return act(async () => buttons.find((button) => button.title === title)?.onPress())
}

beforeEach(() => {
  navigate.mockClear()
  provideNavigation({ navigate } as unknown as AppNavigation)
  allow('ORDER_CANCEL', 'ORDER_LAUNCH_SIGN', 'ORDER_LOOK_ATTACHMENT')
})

test('the server names the actions, the grants let them through, the next step stands last', () => {
  const titles = (data: ExcavatorOrder | null) => hookOf(data).current.buttons.map(({ title }) => title)
  expect(titles(order)).toEqual(['查看签约文件', '发起签约', '取消订单'])
  expect(titles(order)).toEqual(['查看签约文件', '发起签约', '取消订单'])
  allow('ORDER_CANCEL')
  expect(titles(order)).toEqual(['取消订单'])
  expect(titles(null)).toEqual([])
})

test('signing starts only after a clear yes of the check', async () => {
  const overlays = render(<OverlayHost />)
  reply({ pass: 'true', toastTitle: '' })
  await press(order, '发起签约')
  expect(overlays.getByText('无法发起签约')).toBeTruthy()
  expect(navigate).not.toHaveBeenCalled()

  reply({ pass: true })
  await press(order, '发起签约')
  expect(navigate).toHaveBeenCalledWith('/league-order/detail/sign', { id: 1 })

  reply({ pass: true })
  await press({ ...order, basic: null }, '发起签约')
  expect(overlays.getByText('请添加现场授权人信息')).toBeTruthy()
  expect(sent).not.toHaveBeenCalled()
})

test.each(['has left the order', 'reads a message over it'])(
  'nobody is sent on who %s while the check was running',
  async (what) => {
    reply({ pass: true })
    let isFocused = true
    const navigation = { isFocused: () => isFocused, addListener: () => () => undefined }
    const { result, unmount } = renderHook(() => useOrderButtons({ data: order }), {
      wrapper: ({ children }) => (
        <NavigationContext value={navigation as never}>{children}</NavigationContext>
      ),
    })
    await act(async () => {
      result.current.buttons.find(({ title }) => title === '发起签约')?.onPress()
      isFocused = false
      if (what === 'has left the order') unmount()
    })
    expect(sent).toHaveBeenCalled()
    expect(navigate).not.toHaveBeenCalled()
  },
)

test('a reason without a remark cancels the contract', async () => {
  reply(null)
  await press(order, '取消订单')
  const [, { send }] = navigate.mock.lastCall as [string, DefeatParams]
  await send({ id: 21, pid: 2 })
  expect(sent.mock.calls).toEqual([[{ id: 9, defeatId: 2, defeatSubId: 21, cancelReason: '' }]])
})

test.each([
  [{ fileDesc: '租赁合同', fileName: 'a.b.pdf' }, '租赁合同.pdf'],
  [{ fileDesc: '租赁合同', fileName: 'a', extension: 'jpg' }, '租赁合同.jpg'],
  [{ fileDesc: '租赁合同' }, '租赁合同'],
  [{ fileName: 'a.pdf' }, 'a.pdf'],
])('the file %j is called %s', (file, name) => expect(namedFiles([file])[0]?.fileName).toBe(name))

test('one code means another thing on an entry than on an exit', async () => {
  allow(
    'ORDER_SEND_CONFIRM',
    'ORDER_NOTICE_ENTER_CANCEL',
    'ORDER_NOTICE_EXIT_CANCEL',
    'ORDER_NOTICE_EXIT_VERIFY',
  )
  const buttonsOf = (noticeType: string, ...buttons: string[]) =>
    renderHook(() => useEnterExitButtons({ data: { noticeId: 5, buttons }, noticeType })).result.current
      .buttons
  expect(buttonsOf('ENTER_NOTICE', 'SEND_CONFIRM', 'CANCEL')).toMatchObject([
    { title: '发送确认', type: 'secondary' },
    { title: '取消进场', type: 'tertiary' },
  ])
  expect(buttonsOf('EXIT_NOTICE', 'SEND_CONFIRM', 'CANCEL')).toMatchObject([{ title: '取消退场' }])
  const [inspect] = buttonsOf('EXIT_NOTICE', 'VERIFY_DEVICE')
  await act(async () => inspect?.onPress())
  expect(navigate).toHaveBeenCalledWith('/inspection/detail/exit', { noticeId: 5 })
})
