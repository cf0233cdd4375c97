import { registerRootComponent } from 'expo'
import { createElement, type ComponentType } from 'react'
import { programOf } from '../program'
import { engine } from './engine'
import { loadTogether } from './loadTogether'
import type { ShellProperties } from './types'

/** A double click marks the words under it, by then those of the next screen. Only texts being written need that. */
function keepUnmarked(event: MouseEvent) {
  const isWriting = event.target instanceof Element && event.target.closest('input, textarea')
  if (event.detail > 1 && !isWriting) event.preventDefault()
}

/**
 * Begins once the script has run through. Within it, each error that a library tries out and catches makes the
 * browser read the whole script again, to name the lines.
 */
export async function startApp(getRoot: () => ComponentType<ShellProperties>) {
  await engine
  window.addEventListener('mousedown', keepUnmarked)
  const Root = getRoot()
  registerRootComponent(() => createElement(Root, programOf<ShellProperties>('shell')))
  loadTogether()
}
