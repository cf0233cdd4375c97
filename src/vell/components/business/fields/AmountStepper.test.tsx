import { fireEvent, render, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { Button } from '@/kit/Button'
import { AmountStepper } from './AmountStepper'

const box = () => screen.getByLabelText('台量')
const shown = () => String(box().props.value)

/** Single keys at the end of what stands there; "<" deletes. */
function press(keys: string) {
  for (const key of keys) fireEvent.changeText(box(), key === '<' ? shown().slice(0, -1) : shown() + key)
}

type Settings = { step?: number; max?: number; least?: number }

/** As the screens hold it: an emptied box counts as none. */
function open(settings: Settings, start = 12) {
  const told: (number | null)[] = []
  function Owner() {
    const [count, setCount] = useState(start)
    const change = ({ value }: { value: number | null }) => {
      told.push(value)
      if ((value ?? 0) >= (settings.least ?? 0)) setCount(value ?? 0)
    }
    return (
      <>
        <AmountStepper aria-label="台量" {...settings} value={count} onChange={change} />
        <Button>提交</Button>
      </>
    )
  }
  render(<Owner />)
  fireEvent(box(), 'focus', {})
  return told
}

test.each<[keys: string, Settings, typed: string, left: string]>([
  ['<<', {}, '', '0'],
  ['<<30', { max: 30 }, '30', '30'],
  ['<<31', { max: 30 }, '3', '3'],
  ['<<3.5', {}, '3.', '3'],
  ['<<3.5', { step: 0.5 }, '3.5', '3.5'],
  ['<<0.5', { step: 0.5 }, '0.5', '0.5'],
  ['<<3.05', { step: 0.5 }, '3.05', '3.05'],
  ['<<3.', { step: 0.5 }, '3.', '3'],
  ['<<10', { least: 2 }, '10', '10'],
  ['<0', { least: 2 }, '10', '10'],
])('after "%s" with %j "%s" stands there, and "%s" once it is left', (keys, settings, typed, left) => {
  open(settings)
  press(keys)
  expect(shown()).toBe(typed)
  fireEvent(box(), 'blur', {})
  expect(shown()).toBe(left)
})

test.each([
  ['the box is left', () => fireEvent(box(), 'blur', {})],
  ['something else is pressed', () => fireEvent.press(screen.getByText('提交'))],
])('fewer than may stay are told when %s', (_, leave) => {
  const told = open({ least: 2 })
  press('<')
  expect(told).toEqual([])
  leave()
  expect(told).toEqual([1])
  expect(shown()).toBe('12')
})

test('fewer by the button are told at once, though on phones the box keeps the focus', () => {
  const told = open({ least: 2 }, 2)
  fireEvent.press(screen.getByRole('button', { name: '减少' }))
  expect(told).toEqual([1])
  expect(shown()).toBe('2')
})

test('a press of the button goes on from what is typed', () => {
  const told = open({})
  press('<')
  fireEvent.press(screen.getByRole('button', { name: '增加' }))
  expect(told).toEqual([1, 2])
  expect(shown()).toBe('2')
})
