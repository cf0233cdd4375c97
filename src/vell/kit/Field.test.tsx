import { fireEvent, render, screen } from '@testing-library/react-native'
import { act, createRef, useImperativeHandle } from 'react'
import type { Ref } from 'react'
import { TextInput } from 'react-native'
import { Field } from './Field'
import type { FieldHandle, FieldItemHandle, FieldRegistry } from './Field'

type ItemProps = {
  value?: unknown
  onChange?: (event: { value: unknown }) => void
  onBlur?: (event: object) => void
}
const Item = ({ value, onChange, onBlur }: ItemProps) => (
  <TextInput
    testID="item"
    value={String(value ?? '')}
    onChangeText={(text) => onChange?.({ value: text })}
    onBlur={onBlur}
  />
)
const type = (text: string) => fireEvent.changeText(screen.getByTestId('item'), text)
const check = (field: { current: FieldHandle | null }, value?: unknown) =>
  act(() => field.current!.validate(value))
const isFee = (value: string) => /^\d+$/.test(value) || '请正确填写'

test('says nothing while the user first writes, then follows every change', () => {
  render(
    <Field label="费用" required rules={[isFee]}>
      <Item />
    </Field>,
  )
  type('a')
  fireEvent(screen.getByTestId('item'), 'blur', {})
  expect(screen.queryByRole('alert')).toBeNull()
  type('ab')
  screen.getByText('请正确填写')
  type('')
  screen.getByText('必填')
  type('5')
  expect(screen.queryByRole('alert')).toBeNull()
})

test.each([
  ['', true],
  [null, true],
  [[], true],
  [{}, true],
  [{ photos: undefined, idCardNo: null }, true],
  [0, false],
  [false, false],
  [' ', false],
])('a required field holding %j fails: %s', async (value, fails) => {
  const field = createRef<FieldHandle>()
  render(
    <Field ref={field} required>
      <Item />
    </Field>,
  )
  expect(await check(field, value)).toBe(fails)
})

test('an emptied value is not covered by what the field held before', async () => {
  const field = createRef<FieldHandle>()
  const screenOf = (value: string | null) => (
    <Field ref={field} required>
      <Item value={value} />
    </Field>
  )
  render(screenOf(null))
  type('Li')
  screen.rerender(screenOf('Li'))
  expect(await check(field)).toBe(false)
  screen.rerender(screenOf(null))
  expect(await check(field)).toBe(true)
})

test('an item that checks itself decides in place of the rules, once there is a value', async () => {
  const validate = jest.fn(() => true)
  const Strict = ({ ref }: { ref?: Ref<FieldItemHandle> }) => {
    useImperativeHandle(ref, () => ({ validate }))
    return null
  }
  const field = createRef<FieldHandle>()
  render(
    <Field ref={field} required rules={[() => '从不']}>
      <Strict />
    </Field>,
  )
  await check(field)
  screen.getByText('必填')
  expect(validate).not.toHaveBeenCalled()
  expect(await check(field, [1])).toBe(true)
  expect(screen.queryByRole('alert')).toBeNull()
})

test('enters the form while it is shown, and marks text labels of optional fields', () => {
  const fields = { current: {} as FieldRegistry }
  render(
    <Field formRef={fields} name="note" label="备注">
      <Item />
      <Item />
    </Field>,
  )
  screen.getByText('备注（选填）')
  expect(fields.current.note?.current).not.toBeNull()
  screen.unmount()
  expect(fields.current).toEqual({})
})
