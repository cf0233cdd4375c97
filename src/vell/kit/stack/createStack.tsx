import { createNavigatorFactory, StackRouter, useNavigationBuilder } from '@react-navigation/native'
import type {
  ParamListBase,
  StackActionHelpers,
  StackNavigationState,
  StackRouterOptions,
} from '@react-navigation/native'
import { useLayoutEffect } from 'react'
import type { ReactNode } from 'react'
import { Keyboard, View } from 'react-native'
import { NativeStackView } from '@react-navigation/native-stack'
import type {
  createNativeStackNavigator,
  NativeStackNavigationEventMap,
  NativeStackNavigationOptions,
  NativeStackNavigatorProps,
} from '@react-navigation/native-stack'
import { isIOS } from '@/phone/platform'
import { css } from '../css'
import { useIsCovered } from '../overlays/layers'
import { wantsLessMotion } from '../motion/lessMotion'
import { noteChange } from '../touch/strayPress'
import { strayTouches } from '../touch/strayTouches'
import { useStatusBar } from '../StatusBar'

type Descriptors = Parameters<typeof NativeStackView>[0]['descriptors']

/**
 * For who wants less motion. An iPhone's default follows that setting by itself, and with "none" a swipe would close a screen
 * as soon as it begins. Dialogs, which no swipe closes, would come up from below by default.
 */
const reducedAnimation = ({ presentation }: NativeStackNavigationOptions) =>
  isIOS && presentation !== 'transparentModal' ? 'default' : 'none'

/** A screen's own options would win over the `screenOptions` of the navigator: these win over both. */
const overrideOptions = (
  descriptors: Descriptors,
  override: (options: NativeStackNavigationOptions) => NativeStackNavigationOptions,
): Descriptors =>
  Object.fromEntries(
    Object.entries(descriptors).map(([key, descriptor]) => [
      key,
      { ...descriptor, options: { ...descriptor.options, ...override(descriptor.options) } },
    ]),
  )

/** The phone's own stack, which Android moves whatever the user wishes. */
function StackNavigator(props: NativeStackNavigatorProps) {
  const { state, navigation, descriptors, describe, render } = useNavigationBuilder<
    StackNavigationState<ParamListBase>,
    StackRouterOptions,
    StackActionHelpers<ParamListBase>,
    NativeStackNavigationOptions,
    NativeStackNavigationEventMap
  >(StackRouter, props)
  const top = state.routes.at(-1)?.key ?? ''
  const isDialog = descriptors[top]?.options.presentation === 'transparentModal'
  useLayoutEffect(() => {
    noteChange()
    // Android would hand the focus of a covered field on to the new screen's first one, and iPhones bring the keyboard
    // back with the old screen. A dialog leaves that in sight, and the keyboard open.
    if (!isDialog) Keyboard.dismiss()
  }, [top, isDialog])
  const statusBar = useStatusBar()
  const shown = overrideOptions(descriptors, (options) => ({
    ...statusBar,
    ...(wantsLessMotion() && { animation: reducedAnimation(options) }),
  }))
  return render(
    <Frame>
      <NativeStackView state={state} navigation={navigation} descriptors={shown} describe={describe} />
    </Frame>,
  )
}

/** Under a dialog a screen reader finds none of the screens. */
function Frame({ children }: { children: ReactNode }) {
  return (
    <View {...strayTouches} style={css('flex-1')} aria-hidden={useIsCovered()}>
      {children}
    </View>
  )
}

export const createStack = createNavigatorFactory(StackNavigator) as typeof createNativeStackNavigator
