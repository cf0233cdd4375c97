/*
 * Drives the two tree pickers by pressing labels and checks what they report through onChange.
 * Both are given the same tree, with one childless node and one branch of two leaves, and the
 * expected values are the very node objects of that tree. CheckList reports a bare array of nodes
 * from the root down, while Cascader wraps such an array in `value`. The CheckList test holds the
 * path in state and moves fake time on after each step.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { createRef, useState } from 'react'
import { Cascader } from './Cascader'
import { CheckList } from './CheckList'
import type { CheckListHandle } from './CheckList'

// The phone's own animation driver never ends a run here.
jest.mock('@/phone/platform', () => ({ ...jest.requireActual('@/phone/platform'), isBrowser: true }))

const wheel = { label: '轮胎', value: 21 }
const belt = { label: '履带', value: 22 }
const drive = { label: '行走系统', value: 2, children: [wheel, belt] }
const tree = [{ label: '驾驶室', value: 1, children: null }, drive]
/**
 * getByText throws unless exactly one text matches, so a press also proves that the label is on
 * screen just once.
 */
const press = (name: string) => fireEvent.press(screen.getByText(name))

test('a check list goes down and up a tree and tells the path', () => {
  jest.useFakeTimers()
  const slide = () => act(() => jest.advanceTimersByTime(1000))
  const list = createRef<CheckListHandle>()
  const onChange = jest.fn()
  const Screen = () => {
    // The reported path goes back in as selectedData, so each step starts from the selection that
    // the step before it left.
    const [path, setPath] = useState<object[] | null>(null)
    const change = (next: object[]) => {
      setPath(next)
      onChange(next)
    }
    return <CheckList ref={list} data={tree} selectedData={path} onChange={change} />
  }
  render(<Screen />)
  // Each step is paired with the path it must report, or with nothing if it must stay silent.
  // Going back is silent at the root and from a branch without a chosen leaf, but with 履带 chosen
  // it shortens [drive, belt] to [drive].
  const steps: [() => void, object[]?][] = [
    [() => list.current!.back()],
    [() => press('行走系统'), [drive]],
    [() => list.current!.back()],
    [() => press('行走系统'), [drive]],
    [() => press('轮胎'), [drive, wheel]],
    [() => press('履带'), [drive, belt]],
    [() => list.current!.back(), [drive]],
    [() => press('驾驶室'), [tree[0]!]],
  ]
  for (const [step, told] of steps) {
    onChange.mockClear()
    act(step)
    slide()
    // mock.calls holds one argument list per call, so [[told]] means exactly one call with the
    // path as its sole argument.
    expect(onChange.mock.calls).toEqual(told ? [[told]] : [])
  }
  jest.useRealTimers()
})

test('a cascader opens one branch and tells the nodes down to the pressed one', () => {
  const onChange = jest.fn()
  render(<Cascader data={tree} onChange={onChange} />)
  press('行走系统')
  press('履带')
  expect(onChange).toHaveBeenLastCalledWith({ value: [drive, belt] })
  press('驾驶室')
  expect(onChange).toHaveBeenLastCalledWith({ value: [tree[0]] })
  // Choosing the childless node also closes the branch that was open beside it.
  expect(screen.queryByText('履带')).toBeNull()
})

test('an unfolded cascader shows what lies in every branch', () => {
  const onChange = jest.fn()
  render(<Cascader data={tree} isUnfolded onChange={onChange} />)
  press('履带')
  expect(onChange).toHaveBeenLastCalledWith({ value: [drive, belt] })
})
