/*
 * Checks how a form description built into the app combines with one sent as JSON by a server.
 * describeForm merges the two, DataForm draws the result, and the field type registered here
 * supplies the inputs. The tests then drive the form through its ref and look at conditions, rules
 * and the lock.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import { TextInput } from 'react-native'
import { DataForm } from './DataForm'
import type { FormDescription } from './DataForm'
import { describeForm } from './describeForm'
import { registerFieldTypes } from './registry'
import type { ChangeRecord, FormHandle } from './types'

type ItemProps = {
  value?: unknown
  label?: string
  name?: string
  disabled?: boolean
  onChange: (record: ChangeRecord) => void
}
registerFieldTypes({
  input: ({ value, disabled, onChange, ...props }: ItemProps) => (
    <TextInput
      {...props}
      editable={!disabled}
      value={String(value ?? '')}
      onChangeText={(text) => onChange({ value: text })}
    />
  ),
})

type Injected = { id: number; load: () => Promise<{ status: string }> }
type Common = { data?: { status: string } }
/**
 * `common` is the object these handlers share: onLoad stores the loaded record there, the save
 * button replaces it, and `disabled` reads its status.
 */
const builtIn: FormDescription<Injected, Common> = {
  fields: [{ name: 'old', label: '旧' }],
  disabled: ({ common }) => common.data?.status === 'APPROVED',
  async onLoad({ common, load, setButtons, id }) {
    common.data = await load()
    setButtons([{ children: `保存${id}`, onPress: () => (common.data = { status: 'APPROVED' }) }])
  },
  onValuesChange: ({ common, name }) => void (common.data = { status: name }),
}
/**
 * Conditions and rules travel as expression strings over `event`. The onLoad and disabled entries
 * must have no effect, since the test still expects the button 保存5 and the built-in lock.
 */
const schemaConfig = JSON.stringify({
  onLoad: 'steal()',
  disabled: null,
  fields: [
    { name: 'way', label: '方式', required: true },
    {
      name: 'fee',
      label: '费用',
      visible: "event.values.way === '1'",
      rules: ["/^\\d+$/.test(event.value) || '请正确填写'"],
    },
  ],
})

test('a server may replace the fields and their conditions, the handlers and the lock stay', async () => {
  const form = createRef<FormHandle>()
  const injections = { id: 5, load: () => Promise.resolve({ status: 'NEW' }) }
  render(<DataForm ref={form} injections={injections} data={describeForm(builtIn, schemaConfig)} />)
  // Lets the promise in onLoad settle, after which its button exists.
  await act(async () => undefined)
  expect(screen.queryByLabelText('费用')).toBeNull()

  act(() => form.current!.setValues({ way: '1' }))
  fireEvent.changeText(screen.getAllByLabelText('费用').at(-1)!, 'x')
  await expect(act(() => form.current!.validate())).rejects.toThrow('费用：请正确填写')
  await act(async () => fireEvent.press(screen.getByText('保存5')))
  // The press before only assigned to `common`; this empty change gives the form an occasion to
  // evaluate `disabled` again.
  act(() => form.current!.setConfigs({}))
  expect(screen.getAllByLabelText('费用').at(-1)).toHaveProp('editable', false)
})

test.each([[undefined], ['{broken'], ['null'], [7]])(
  'without a readable description (%s) the built-in one stays',
  (sent) => {
    const warn = jest.spyOn(console, 'warn').mockImplementation(() => undefined)
    // toBe asks for the very same object, not an equal copy.
    expect(describeForm(builtIn, sent)).toBe(builtIn)
    warn.mockRestore()
  },
)
