import 'expo'
import type { ComponentType } from 'react'
import { AppRegistry } from 'react-native'
import type { ShellProperties } from './types'

/** Hands the root component to the native shell, which shows it with its own properties. */
export const startApp = (getRoot: () => ComponentType<ShellProperties>) =>
  AppRegistry.registerComponent('vell', getRoot)
