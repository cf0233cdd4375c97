import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import { Text, TextInput } from 'react-native'
import { registerFieldTypes } from './registry'
import { SchemaForm } from './SchemaForm'
import { sentConfigs, sentFields } from './sent'
import type { ChangeRecord, FieldDescriptor, SchemaFormHandle } from './types'

const drawn: string[] = []
type ItemProps = { value?: unknown; testID?: string; onChange: (record: ChangeRecord) => void }
const Input = ({ value, testID = '', onChange }: ItemProps) => {
  drawn.push(testID)
  return (
    <TextInput
      testID={testID}
      value={String(value ?? '')}
      onChangeText={(text) => onChange({ value: text, data: { id: text }, label: `-${text}-` })}
    />
  )
}
registerFieldTypes({ input: Input, note: ({ text }: { text: string }) => <Text>{text}</Text> })

const type = (id: string, text: string) => fireEvent.changeText(screen.getByTestId(id), text)
const fields: FieldDescriptor[] = [
  { type: 'group', name: 'a' },
  { name: 'kind', testID: 'kind', label: '类型', required: true },
  {
    name: 'fee',
    testID: 'fee',
    label: '费用',
    required: true,
    rules: [(value: string) => /^\d+$/.test(value) || '请正确填写'],
    visible: ({ kind }: { kind?: unknown }) => kind === 'paid',
  },
  { name: 'other', testID: 'other', label: '其他' },
]

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('reports each change after it was applied, with the data and label of the item', () => {
  const onLoaded = jest.fn()
  const onValuesChange = jest.fn()
  const form = createRef<SchemaFormHandle>()
  render(
    <SchemaForm ref={form} fields={fields} {...{ onLoaded, onValuesChange }} initialValues={{ id: 7 }} />,
  )
  expect(onLoaded).toHaveBeenCalledTimes(1)
  type('kind', 'free')
  type('other', 'x')
  expect(onValuesChange).not.toHaveBeenCalled()
  act(() => jest.runAllTimers())
  expect(onValuesChange.mock.calls).toEqual([
    [{ kind: 'free' }, { id: 7, kind: 'free' }, { kind: { id: 'free' } }, { kind: '-free-' }],
    [{ other: 'x' }, { id: 7, kind: 'free', other: 'x' }, { other: { id: 'x' } }, { other: '-x-' }],
  ])
  act(() => form.current!.setFieldsValue({ other: 'y' }))
  act(() => form.current!.resetFields())
  act(() => jest.runAllTimers())
  expect(onValuesChange).toHaveBeenCalledTimes(2)
  expect(form.current!.getFieldsValue()).toEqual([{ id: 7 }])
  expect(screen.getByTestId('kind').props.value).toBe('')
})

test('what is typed right after a change is not overwritten by what follows from that change', async () => {
  jest.useRealTimers()
  const form = createRef<SchemaFormHandle>()
  const empty = (changed: { kind?: unknown }) =>
    'kind' in changed && form.current!.setFieldsValue({ other: '' })
  render(<SchemaForm ref={form} fields={fields} onValuesChange={empty} />)
  await act(async () => {
    type('kind', 'free')
    await Promise.resolve()
    type('other', '300')
    await new Promise((done) => setTimeout(done, 5))
  })
  expect(form.current!.getFieldsValue()).toEqual([{ kind: 'free', other: '300' }])
})

test('shows every failure, rejects without a message, and forgives once the fields are filled', async () => {
  const form = createRef<SchemaFormHandle>()
  render(<SchemaForm ref={form} fields={fields} initialValues={{ kind: 'paid', fee: 'a' }} />)
  const validate = () => act(() => form.current!.validateFields().catch((error: Error) => error.message))
  act(() => form.current!.setFieldsConfig({ other: { required: true } }))
  expect(await validate()).toBe('')
  screen.getByText('请正确填写')
  screen.getByText('必填')

  act(() => form.current!.setFieldsValue({ other: 'set from code' }))
  expect(screen.queryByText('必填')).toBeNull()
  act(() => form.current!.setFieldsValue({ kind: 'free' }))
  expect(screen.queryByTestId('fee')).toBeNull()
  expect(await validate()).toEqual([{ kind: 'free', fee: 'a', other: 'set from code' }])
})

test('typing in one field draws no other; a field can change its type while the form runs', () => {
  const form = createRef<SchemaFormHandle>()
  render(<SchemaForm ref={form} fields={fields} />)
  drawn.length = 0
  type('other', 'x')
  expect(new Set(drawn)).toEqual(new Set(['other']))
  act(() => form.current!.setFieldsConfig(sentConfigs({ kind: { type: 'note', text: '说明' } })))
  screen.getByText('说明')
})

test('nulls of a server are no values: an item falls back to its defaults', () => {
  const Tags = ({ value = [], options = [] }: { value?: string[]; options?: string[] }) => (
    <Text>{`${value.length} of ${options.length}`}</Text>
  )
  registerFieldTypes({ tags: Tags })
  render(
    <SchemaForm
      fields={sentFields([{ type: 'tags', name: 'tags', options: null }])}
      initialValues={{ tags: null }}
    />,
  )
  screen.getByText('0 of 0')
})

test('a type that nobody offers leaves a note and a working form', async () => {
  const form = createRef<SchemaFormHandle>()
  render(<SchemaForm ref={form} fields={sentFields([{ type: 'hologram', name: 'x', required: true }])} />)
  screen.getByText(/hologram/)
  expect(await form.current!.validateFields()).toEqual([{}])
})
