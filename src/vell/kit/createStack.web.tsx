/*
 * Builds the browser's stack navigator on StackRouter and gives it the type of the native stack's
 * factory, so callers can use either alike. The navigation state lists the routes from bottom to
 * top, and each becomes a full-size View in that order.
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
import type { ScreenOptions } from '@/services/routes'
import { css } from './css'
import { View } from './View'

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

/** Screens lie over each other; all stay alive, the covered ones out of sight. */
function StackNavigator(props: Props) {
  const { state, descriptors, render } = useNavigationBuilder(StackRouter, props)
  const isOpaque = ({ key }: { key: string }) => descriptors[key]?.options.presentation !== 'transparentModal'
  // The topmost opaque screen; those below it get display none but stay mounted. With [A, B,
  // transparent modal] this is 1: A is hidden, and B shows through behind the modal, although
  // aria-hidden leaves only the focused screen to assistive technology. With no opaque screen it
  // is -1 and nothing is hidden.
  const lowest = state.routes.findLastIndex(isOpaque)
  return render(
    state.routes.map((route, index) => (
      <View
        key={route.key}
        aria-hidden={index !== state.index}
        style={css(
          'absolute top-0 right-0 bottom-0 left-0',
          isOpaque(route) && 'bg-fill-2',
          index < lowest && { display: 'none' },
        )}
      >
        {descriptors[route.key]?.render()}
      </View>
    )),
  )
}

/** The browser's stack: without headers and movement, which nobody sees there, and quick to start. */
export const createStack: typeof createNativeStackNavigator = createNavigatorFactory(StackNavigator)
