/*
 * Builds the browser's stack navigator, in which each screen is a pane laid over the ones before.
 * The router's state says which screens are open; when their keys change, `follow` makes a new
 * scene with the motions to play and the closed screens that still move out. The panes play these
 * motions, and the end of the latest one settles the scene, which drops the closed panes.
 */
import {
  createNavigatorFactory,
  StackRouter,
  useNavigationBuilder,
  type DefaultNavigatorOptions,
  type NavigationProp,
  type ParamListBase,
  type StackNavigationState,
  type StackRouterOptions,
} from '@react-navigation/native'
import type { createNativeStackNavigator } from '@react-navigation/native-stack'
import { useEffect, useLayoutEffect, useState } from 'react'
import type { ReactNode } from 'react'
import type { ScreenOptions } from '@/services/routes'
import { useIsCovered } from '../overlays/layers'
import { follow, isOpaque, settled } from './screenMoves'
import type { Screen } from './screenMoves'
import { ScreenPane } from './ScreenPane'
import type { Place } from './ScreenPane'
import { noteChange } from '../touch/strayPress'
import { holdStrayPresses } from '../touch/strayTouches.web'

type State = StackNavigationState<ParamListBase>
type Props = StackRouterOptions &
  DefaultNavigatorOptions<
    ParamListBase,
    string | undefined,
    State,
    ScreenOptions,
    Record<never, never>,
    NavigationProp<ParamListBase>
  >

const keysOf = (screens: readonly Screen[]) => screens.map(({ key }) => key).join()

/** Screens lie over each other; all stay alive, the covered ones out of sight. */
function StackNavigator(props: Props) {
  const { state, descriptors, render } = useNavigationBuilder(StackRouter, props)
  const screens = state.routes.map(({ key }) => ({ ...descriptors[key]?.options, key }))
  const [scene, setScene] = useState(() => settled(screens))
  // Setting state while rendering makes React render again at once, before any pane shows the old
  // scene. Keys are compared because `screens` is a new array each time; `follow` returns the
  // given screens, so the second pass finds them equal and the loop ends.
  if (keysOf(scene.screens) !== keysOf(screens)) setScene(follow(scene, screens))

  useEffect(holdStrayPresses, [])
  useLayoutEffect(noteChange, [screens.at(-1)?.key])

  const lowest = screens.findLastIndex(isOpaque)
  const placeOf = (index: number, key: string) => {
    if (index === screens.length - 1) return 'top'
    // With pages A and B and a dialog C, `lowest` is 1: C is on top, B under it and A hidden.
    // While B still slides in over A, `seen` holds A, which therefore stays in sight.
    return index >= lowest || scene.seen.includes(key) ? 'under' : 'hidden'
  }
  // A closed screen keeps its key, so React keeps its pane and the picture in it, though there is
  // no descriptor left to render. An end counts only if it belongs to the latest motion: one from
  // an earlier move must not cut off the current one.
  const pane = (screen: Screen, place: Place) => (
    <ScreenPane
      key={screen.key}
      place={place}
      isOpaque={isOpaque(screen)}
      motion={scene.motions[screen.key]}
      onEnd={(motion) => setScene((now) => (now.last === motion ? settled(now.screens) : now))}
    >
      {descriptors[screen.key]?.render()}
    </ScreenPane>
  )
  const open = screens.map((screen, index) => pane(screen, placeOf(index, screen.key)))
  const gone = (isAbove: boolean) =>
    scene.gone.filter((screen) => screen.isAbove === isAbove).map((screen) => pane(screen, 'gone'))
  // Later panes are painted over earlier ones. A screen that went back moves out above the top
  // one, a replaced one beneath it.
  return render(<Frame>{[...open.slice(0, -1), ...gone(false), ...open.slice(-1), ...gone(true)]}</Frame>)
}

/** Cuts off what moves out. Under a dialog none of the screens can be used. */
function Frame({ children }: { children: ReactNode }) {
  return (
    <div inert={useIsCovered()} style={{ position: 'absolute', inset: 0, overflow: 'clip' }}>
      {children}
    </div>
  )
}

/** The browser's stack: without headers, and quick to start. */
export const createStack: typeof createNativeStackNavigator = createNavigatorFactory(StackNavigator)
