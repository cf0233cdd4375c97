/*
 * Checks that a tab reloads once after a change, even when an older answer has renewed its stamp
 * in the meantime, and not on the next visit. A hand-made navigation object keeps the listeners by
 * name, so that `look` can send focus and blur. The clock is fake and moves only through `pass`.
 */
import { NavigationContext } from '@react-navigation/native'
import { act, renderHook } from '@testing-library/react-native'
import type { ComponentProps, PropsWithChildren } from 'react'
import { store } from '@/services/store'
import { timeLockStore } from '@/services/stores/timeLockStore'
import { useReloadOnFocus } from './useReloadOnFocus'

afterEach(() => jest.useRealTimers())

test('a tab loads anew after a change, though an older answer came later, and not again', () => {
  jest.useFakeTimers({ now: 1_000_000 })
  const pass = (ms: number) => jest.setSystemTime(Date.now() + ms)
  const listeners: Record<string, () => void> = {}
  let isFocused = true
  const addListener = (name: string, listener: () => void) => {
    listeners[name] = listener
    return () => undefined
  }
  const navigation = { isFocused: () => isFocused, addListener } as unknown as ComponentProps<
    typeof NavigationContext
  >['value']
  const wrapper = ({ children }: PropsWithChildren) => (
    <NavigationContext value={navigation}>{children}</NavigationContext>
  )
  const look = (isSeen: boolean) =>
    act(() => {
      // `isFocused` changes before the listener runs, so both sources agree on whether the tab is
      // seen.
      isFocused = isSeen
      listeners[isSeen ? 'focus' : 'blur']?.()
    })
  const reload = jest.fn()
  renderHook(() => useReloadOnFocus('tabDeviceOnFocusTimestamp', reload), { wrapper })

  look(false)
  pass(3000)
  // The load was asked for at 1,000,000 and the change comes at 1,003,000. The stamp of 1,006,000
  // looks fresh, yet the request time shows that the list is older than the change.
  timeLockStore.release()
  pass(3000)
  store.setState({ tabDeviceOnFocusTimestamp: Date.now() })
  look(true)
  expect(reload).toHaveBeenCalledTimes(1)
  pass(3000)
  look(false)
  look(true)
  expect(reload).toHaveBeenCalledTimes(1)
})
