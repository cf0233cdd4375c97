/*
 * Walks one recorded inspection from reading to saving: it opens in "DETAIL", turns to editing,
 * gains a fee, is refused for a bad amount and is then sent. Requests go to a stub that answers
 * the reads and records the rest in `sent`. The overlay host is rendered beside the popup, so that
 * messages can be found on the screen.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import { OverlayHost } from '@/kit/overlays/OverlayHost'
import { provideNavigation } from '@/services/context'
import type { AppNavigation } from '@/services/context'
import { eventEmitter } from '@/services/events'
import { sendThrough } from '@/services/request/endpoint'
import { store } from '@/services/store'
import { InspectPopup } from './InspectPopup'
import type { InspectPopupHandle } from './InspectPopup'

provideNavigation({ push: jest.fn(), getState: () => undefined } as Partial<AppNavigation> as AppNavigation)

/**
 * Nine is the fewest that the popup accepts, so only the amount can hold up the save.
 */
const photos = Array.from({ length: 9 }, (_, index) => ({ fileId: index, url: `/${index}.png` }))
const fee = { additionType: 'CLEANING', amount: '80', remark: '混凝土' }

test('a recorded inspection is changed, with fees for its own machine alone', async () => {
  store.setState({ authorityList: [{ permissionCode: 'ORDER_NOTICE_VERIFY_EDIT' }] })
  const sent = jest.fn()
  sendThrough(async (url, method, _options, data) => {
    // Only the last part of the path is recorded, which is enough to tell which request was sent.
    if (method !== 'get') return sent(url.split('/').at(-1), data)
    if (url.endsWith('fee-type')) return [{ feeType: 'CLEANING', feeTypeDesc: '清洁费' }]
    return { checkImages: photos, extraFeeList: [fee], remark: null }
  })
  const popup = createRef<InspectPopupHandle>()
  render(
    <>
      <InspectPopup ref={popup} />
      <OverlayHost />
    </>,
  )
  const machine = { noticeId: 5, deviceInstanceId: 7, transportId: 8, transportWorkOrderId: 9 }
  await act(async () => popup.current?.show({ mode: 'DETAIL', ...machine }))
  // An empty remark has no field while the inspection is only read.
  expect(screen.queryByText('备注信息')).toBeNull()
  fireEvent.press(screen.getByText('修改验机信息'))
  // Nobody has asked for a fee yet, so this one must be ignored. The same event counts after the
  // button has been pressed.
  act(() => eventEmitter.emit('INSPECTION_ADD_FEE', { ...fee, remark: '别的设备' }))
  await act(async () => fireEvent.press(screen.getByText('添加费用')))
  act(() => eventEmitter.emit('INSPECTION_ADD_FEE', { ...fee, remark: '泥土' }))
  expect(screen.queryByText('别的设备')).toBeNull()

  const save = () => act(async () => fireEvent.press(screen.getByText('保存验机信息')))
  // Index 1 is the added fee; index 0 is the recorded one of 80.
  fireEvent.changeText(screen.getAllByLabelText('清洁费金额')[1]!, '1.234')
  await save()
  expect(screen.getByText('费用金额小数点后最多保留两位')).toBeTruthy()
  fireEvent.changeText(screen.getAllByLabelText('清洁费金额')[1]!, '1.23')
  await new Promise((resolve) => setTimeout(resolve, 350)) // the button's own guard against double taps
  await save()
  // Comparing the whole list of calls also proves that the refused save sent nothing.
  expect(sent.mock.calls).toEqual([
    [
      'edit-device-check-detail',
      {
        deviceInstanceId: 7,
        transportId: 8,
        noticeTicketId: 5,
        transportWorkId: 9,
        checkImages: photos,
        extraFeeList: [fee, { ...fee, amount: '1.23', remark: '泥土' }],
        remark: '',
      },
    ],
  ])
  expect(screen.queryByText('保存验机信息')).toBeNull()
})
