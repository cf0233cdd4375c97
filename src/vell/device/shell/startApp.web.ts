import { registerRootComponent } from 'expo'
import { createElement, type ComponentType } from 'react'
import { programOf } from '../program'
import type { ShellProperties } from './types'

export const startApp = (Root: ComponentType<ShellProperties>) =>
  registerRootComponent(() => createElement(Root, programOf<ShellProperties>('shell')))
