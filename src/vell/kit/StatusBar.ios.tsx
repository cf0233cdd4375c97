import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import { useLayoutEffect } from 'react'
import type { StatusBarProps } from 'react-native'
import { create } from 'zustand'

/** What the headers and web pages that are open ask for, the newest at the end. */
const useWishes = create<{ wishes: StatusBarProps[] }>()(() => ({ wishes: [] }))

/**
 * iPhones ask the screen on top how the clock looks, and let nobody else set it. Headers and web pages come and go within
 * a screen: of several wishes the last one counts, and when it goes, the one before it.
 */
export function StatusBar({ barStyle, hidden, showHideTransition }: StatusBarProps) {
  useLayoutEffect(() => {
    const wish = { barStyle, hidden, showHideTransition }
    useWishes.setState(({ wishes }) => ({ wishes: [...wishes, wish] }))
    return () => useWishes.setState(({ wishes }) => ({ wishes: wishes.filter((other) => other !== wish) }))
  }, [barStyle, hidden, showHideTransition])
  return null
}

const useLast = <Name extends keyof StatusBarProps>(name: Name) =>
  useWishes(({ wishes }) => wishes.filter((wish) => wish[name] != null).at(-1)?.[name])

const clocks = { default: 'dark', 'light-content': 'light', 'dark-content': 'dark' } as const

/** For the stack's screens. */
export const useStatusBar = (): NativeStackNavigationOptions => ({
  statusBarStyle: clocks[useLast('barStyle') ?? 'default'],
  statusBarHidden: useLast('hidden') ?? false,
  statusBarAnimation: useLast('showHideTransition') ?? 'fade',
})
