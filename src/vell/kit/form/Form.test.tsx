import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import { TextInput } from 'react-native'
import { eventEmitter } from '@/services/events'
import { overlayEvents } from '@/services/overlays'
import { Field } from '../Field'
import type { FieldProps } from '../Field'
import { Form } from './Form'
import { registerFieldTypes, registerFormItems } from './registry'
import { sentFields } from './sent'
import type { ChangeRecord, Checked, FormHandle, FormValues } from './types'

type ItemProps = {
  value?: unknown
  testID?: string
  disabled?: boolean
  onChange: (record: ChangeRecord) => void
}
const Input = ({ value, testID, disabled, onChange }: ItemProps) => (
  <TextInput
    testID={testID}
    editable={!disabled}
    value={String(value ?? '')}
    onChangeText={(text) => onChange({ value: text })}
  />
)
// As business items are built: their own frame round several elements, and no handle.
const Customer = ({ fieldProps, ...item }: ItemProps & { fieldProps: FieldProps }) => (
  <Field {...fieldProps}>
    <Input {...item} />
    <Input {...item} testID="copy" />
  </Field>
)
registerFieldTypes({ input: Input })
registerFormItems({ customer: Customer })

const type = (id: string, text: string) => fireEvent.changeText(screen.getByTestId(id), text)
/** Long enough after the last press for the button to take it. */
function press(text: string) {
  jest.advanceTimersByTime(400)
  return act(async () => fireEvent.press(screen.getByText(text)))
}

const toasts: string[] = []
eventEmitter.addListener(overlayEvents.toast, ({ text }) => toasts.push(text))
beforeEach(() => {
  toasts.length = 0
  jest.useFakeTimers()
})
afterEach(() => jest.useRealTimers())

const fields = sentFields([
  { type: 'group', title: '基础信息' },
  { name: 'customer', type: 'customer', testID: 'customer', label: '客户', required: true },
  { name: 'note', testID: 'note', label: '备注', clearByNames: ['customer'] },
])

test('submits once, with every value that was set, after the fields have passed', async () => {
  const onSubmit = jest.fn(() => Promise.resolve())
  const form = createRef<FormHandle>()
  const onLoad = () => form.current!.setValues({ id: '9007199254740993', note: '旧' })
  render(<Form ref={form} fields={fields} onLoad={onLoad} onSubmit={onSubmit} submitText="保存" />)
  await act(async () => undefined)

  await press('保存')
  expect(onSubmit).not.toHaveBeenCalled()
  expect(toasts).toEqual(['客户：必填'])
  screen.getByText('必填')

  type('customer', 'Li')
  expect(screen.queryByText('必填')).toBeNull()
  await press('保存')
  await press('保存')
  expect(onSubmit.mock.calls).toEqual([
    [{ values: { id: '9007199254740993', customer: 'Li', note: undefined } }],
  ])
})

test('hands on a copy of the values, and only what the user changed', () => {
  const onValuesChange = jest.fn(({ values }: { values: FormValues }) => void (values.note = 'mine'))
  const form = createRef<FormHandle>()
  render(
    <Form ref={form} fields={fields} onValuesChange={onValuesChange} initialValues={{ customer: 'Li' }} />,
  )
  type('customer', 'Li')
  act(() => form.current!.setValues({ customer: 'Wu' }))
  expect(onValuesChange).not.toHaveBeenCalled()
  type('customer', 'Su')
  expect(onValuesChange.mock.calls).toMatchObject([[{ name: 'customer', value: 'Su' }]])
  expect(form.current!.getValues()).toEqual({ customer: 'Su', note: undefined })
})

test('a message goes as soon as another field makes the value right, and comes from none', async () => {
  const isBelow = ({ value, values }: Checked<string>) => Number(value) <= Number(values.most) || '太多'
  const count = (name: string) => ({ name, testID: name, rules: [isBelow] })
  const fields = sentFields([count('used'), count('left'), { name: 'most', testID: 'most' }])
  const form = createRef<FormHandle>()
  render(<Form ref={form} fields={fields} initialValues={{ used: '5', left: '5', most: '3' }} />)
  await act(() => expect(form.current!.validate('used')).rejects.toThrow('太多'))
  type('most', '4')
  expect(screen.getAllByText('太多')).toHaveLength(1)
  type('most', '5')
  expect(screen.queryByText('太多')).toBeNull()
})

test('cannot be submitted before it has loaded; a failed load is told', async () => {
  const onSubmit = jest.fn()
  let fail = (_: Error): void => undefined
  const onLoad = () => new Promise((_, reject) => (fail = reject))
  render(<Form fields={[{ name: 'note', testID: 'note' }]} onLoad={onLoad} onSubmit={onSubmit} />)
  await press('提交')
  expect(onSubmit).not.toHaveBeenCalled()
  await act(async () => fail(new Error('网络异常')))
  expect(toasts).toEqual(['网络异常'])
  await press('提交')
  expect(onSubmit).toHaveBeenCalledTimes(1)
})
