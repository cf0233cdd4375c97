/*
 * Runs a transfer form from empty to valid, with the real form items for places and assets. No
 * other screen opens, because navigation is a mock; the test emits the events with which those
 * screens would answer. It then checks what the user sees and what `validate` returns.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import { Form } from '@/kit/form/Form'
import { registerFormItems } from '@/kit/form/registry'
import type { FormField, FormHandle } from '@/kit/form/types'
import { OverlayHost } from '@/kit/overlays/OverlayHost'
import { provideNavigation } from '@/services/context'
import type { AppNavigation } from '@/services/context'
import { eventEmitter } from '@/services/events'
import { FormStorageLocation } from './FormStorageLocation'
import { FormTransferProperty } from './FormTransferProperty'

// The form finds its items by the `type` of a field, so they have to be registered before it
// renders.
registerFormItems({ storageLocation: FormStorageLocation, transferProperty: FormTransferProperty })

provideNavigation({ push: jest.fn(), getState: () => undefined } as Partial<AppNavigation> as AppNavigation)

/**
 * The two places differ in `checkIn`, which must keep their answers apart. Only the assets are
 * required, so the form can pass with '调出位置' still empty.
 */
const fields: FormField[] = [
  { name: 'out', type: 'storageLocation', label: '调出位置', checkIn: false },
  { name: 'in', type: 'storageLocation', label: '调入位置', checkIn: true },
  { name: 'assets', type: 'transferProperty', label: '调拨资产', required: true },
]

it('fills each place by its own answer, and refuses a transfer of nothing', async () => {
  const form = createRef<FormHandle>()
  render(
    <>
      <Form ref={form} fields={fields} />
      <OverlayHost />
    </>,
  )
  await act(async () => fireEvent.press(screen.getByLabelText('调入位置：请选择')))
  act(() => eventEmitter.emit('pick:storage-in}', { id: 1, name: '庙山仓' }))
  expect(screen.getByLabelText('调入位置：庙山仓')).toBeVisible()
  expect(screen.getByLabelText('调出位置：请选择')).toBeVisible()

  // The rejection carries an empty message; the reason is shown at the field instead, as the next
  // check confirms.
  await act(() => expect(form.current?.validate()).rejects.toThrow(/^$/))
  expect(screen.getByText('请先选择资产')).toBeOnTheScreen()

  await act(async () => fireEvent.press(screen.getByText('+ 选择资产')))
  // Two assets are picked and the first is removed again. `toMatchObject` compares the length of
  // arrays too, so `[{ id: 8 }]` also proves that the removed one is gone.
  act(() => eventEmitter.emit('pick:property', [{ id: 7, factoryNo: 'XE215' }, { id: 8 }]))
  fireEvent.press(screen.getByLabelText('移除XE215'))
  await act(async () =>
    expect(await form.current?.validate()).toMatchObject({ values: { in: { id: 1 }, assets: [{ id: 8 }] } }),
  )
})
