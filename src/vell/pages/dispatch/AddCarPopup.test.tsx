import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import { OverlayHost } from '@/kit/overlays/OverlayHost'
import { isStray, notePress } from '@/kit/touch/strayPress'
import { Apis } from '@/services/apis'
import { sendThrough } from '@/services/request/endpoint'
import { AddCarPopup } from './AddCarPopup'
import type { AddCarHandle } from './AddCarPopup'

test('the second half of a double tap on a type of vehicle chooses no vehicle', async () => {
  const { getVehicleType } = Apis.dispatch.enter
  sendThrough(async (url) =>
    url === getVehicleType.url
      ? [{ vehicleTypeId: 1, vehicleType: '板车' }]
      : { vehicleInfoVOS: [{ id: 2, licensePlate: '鄂A12345' }] },
  )
  const popup = createRef<AddCarHandle>()
  render(
    <>
      <AddCarPopup ref={popup} onSubmit={jest.fn()} />
      <OverlayHost />
    </>,
  )
  await act(async () => popup.current?.show())
  await act(() => new Promise((resolve) => setTimeout(resolve, 300))) // to see the sheet

  const begin = performance.now()
  const tap = (time: number) => notePress({ time: begin + time, x: 100, y: 500 })
  tap(0)
  await act(async () => fireEvent.press(screen.getByText('板车')))
  expect(screen.getByText('鄂A12345')).toBeTruthy()
  tap(200)
  expect(isStray()).toBe(true)
})
