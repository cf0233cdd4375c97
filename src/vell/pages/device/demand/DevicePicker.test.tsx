import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { PickerDevice } from '@/components/business/machine/PickerDevice'
import { OverlayHost } from '@/kit/overlays/OverlayHost'
import { provideNavigation } from '@/services/context'
import type { AppNavigation } from '@/services/context'
import { eventEmitter } from '@/services/events'
import { sendThrough } from '@/services/request/endpoint'
import DevicePicker from './DevicePicker'

jest.mock('@/kit/Header', () => ({ Header: () => null })) // needs a navigator

const navigation = { push: jest.fn(), navigate: jest.fn(), getState: () => undefined }
provideNavigation(navigation as Partial<AppNavigation> as AppNavigation)

test('a line of the field that is saved in its own form counts there, also when the cart is left', async () => {
  sendThrough(async () => [])
  const lines = ['4', '5'].map((spuId) => ({ spuId, spuName: `${spuId}米`, num: 1 }))
  const onChange = jest.fn()
  const params = { defaultValue: Object.fromEntries(lines.map((line) => [line.spuId, line])) }
  render(
    <>
      <PickerDevice simple value={lines} onChange={onChange} />
      <DevicePicker navigation={navigation as never} route={{ key: 'a', name: '/device/picker', params }} />
      <OverlayHost />
    </>,
  )
  await act(async () => fireEvent.press(screen.getByText('添加设备')))
  await act(async () => fireEvent.press(screen.getByText('查看已选设备')))
  const answer = async (line: object) => {
    fireEvent.press(screen.getAllByText(/^已指定/).at(-1)!)
    await act(async () => eventEmitter.emit('change:device-form', { value: line }))
  }
  const held = () => (onChange.mock.lastCall as [{ value: unknown }] | undefined)?.[0].value

  await answer({ spuId: '6', num: 9 })
  expect(onChange).not.toHaveBeenCalled()
  await answer({ spuId: 5, num: 3 })
  expect(held()).toEqual([lines[0], expect.objectContaining({ spuId: 5, num: 3 })])
  await answer({ spuId: '4', num: 0 })
  expect(held()).toEqual([expect.objectContaining({ spuId: 5, num: 3 })])
})
