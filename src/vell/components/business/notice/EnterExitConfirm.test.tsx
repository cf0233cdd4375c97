import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import { BackHandler } from 'react-native'
import { OverlayHost } from '@/kit/overlays/OverlayHost'
import { sendThrough } from '@/services/request/endpoint'
import { EnterExitConfirm } from './EnterExitConfirm'
import type { EnterExitConfirmHandle } from './EnterExitConfirm'

const toExit = 'send-customer-exit-confirmation'
const toDriver = 'driver-send-confirm'

test('the driver’s order hears of the SMS once it is sent, however often the button is pressed', async () => {
  const dialog = createRef<EnterExitConfirmHandle>()
  const onSend = jest.fn()
  const sent = jest.fn()
  let isDown = true
  sendThrough(async (url, method, options, data) => {
    sent(url.split('/').at(-1), data)
    if (isDown) throw new Error('短信发送失败')
  })
  const press = () =>
    act(async () => {
      fireEvent.press(screen.getByText('发送系统短信'))
      fireEvent.press(screen.getByText('发送系统短信'))
    })
  render(
    <>
      <EnterExitConfirm ref={dialog} />
      <OverlayHost />
    </>,
  )
  act(() =>
    dialog.current?.show({
      noticeId: 5,
      noticeType: 'EXIT_NOTICE',
      transportWorkOrderId: 8,
      authorizer: '王伟',
    }),
  )
  act(() => dialog.current?.show({ onSend }))
  const query = { noticeId: 5, transportWorkOrderId: 8 }

  await press()
  expect(screen.getByText('发送确认链接给现场授权人王伟，等待客户确认')).toBeTruthy()
  expect(sent.mock.calls).toEqual([[toExit, query]])
  expect(onSend).toHaveBeenCalledTimes(1)

  isDown = false
  await new Promise((resolve) => setTimeout(resolve, 350)) // the button's own guard against double taps
  await press()
  expect(screen.queryByText('发送系统短信')).toBeNull()
  expect(sent.mock.calls.slice(1)).toEqual([
    [toExit, query],
    [toDriver, { transportWorkOrderId: 8 }],
  ])
})

test('a list that asks for the next notice hands it nothing of the last one', async () => {
  const dialog = createRef<EnterExitConfirmHandle>()
  render(
    <>
      <EnterExitConfirm ref={dialog} />
      <OverlayHost />
    </>,
  )
  const ask = (options: Parameters<EnterExitConfirmHandle['show']>[0]) =>
    act(() => dialog.current?.show(options))
  ask({ noticeId: 5, noticeType: 'EXIT_NOTICE', transportWorkOrderId: 8, authorizer: '王伟' })
  ask({ noticeId: '5' })
  expect(screen.getByText(/现场授权人王伟/)).toBeTruthy()
  const sent = jest.fn()
  sendThrough(async (_url, _method, _options, data) => sent(data))
  ask({ noticeId: 6 })
  expect(screen.getByText('发送确认链接给现场授权人，等待客户确认')).toBeTruthy()
  await act(async () => fireEvent.press(screen.getByText('发送系统短信')))
  expect(sent.mock.calls).toEqual([[{ noticeId: 6 }]])
})

test('a driver leaves it by Back, and nobody notes that the customer was told', () => {
  const dialog = createRef<EnterExitConfirmHandle>()
  const sent = jest.fn()
  sendThrough(async (...call) => sent(call))
  const buttons = jest.spyOn(BackHandler, 'addEventListener')
  render(
    <>
      <EnterExitConfirm ref={dialog} />
      <OverlayHost />
    </>,
  )
  act(() => dialog.current?.show({ noticeId: 5, transportWorkOrderId: 8, scene: 'INSPECTION_COMPLETED' }))
  expect(screen.getByText('分享确认链接')).toBeTruthy()
  act(() => void buttons.mock.lastCall?.[1]({ type: 'hardwareBackPress', timeStamp: 0 }))
  expect(screen.queryByText('分享确认链接')).toBeNull()
  expect(sent).not.toHaveBeenCalled()
})
