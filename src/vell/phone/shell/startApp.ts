import 'expo'
import type { ComponentType } from 'react'
import { AppRegistry } from 'react-native'
import '../position/task'
import { keepSplash } from './'
import type { ShellProperties } from './types'

/** Hands the root component to the native shell, which shows it with its own properties. */
export function startApp(getRoot: () => ComponentType<ShellProperties>) {
  keepSplash() // until the start-up has something to show
  AppRegistry.registerComponent('vell', getRoot)
}
