import { useNavigation } from '@react-navigation/native'
import { use } from 'react'
import type { ReactNode } from 'react'
import { showFailure } from '@/services/overlays'
import { Button } from './Button'
import { css } from './css'
import { IconChevronLeft } from './icons/IconChevronLeft'
import { useLandmark } from './shared/landmarks'
import { Slot } from './Slot'
import type { SlotContent } from './Slot'
import { ScreenTitle } from './shared/screenTitle'
import { useIsFocused } from './hooks/useFocus'
import { useInsets } from './hooks/useInsets'
import { StatusBar } from './StatusBar'
import { Text } from './Text'
import { View } from './View'
import type { ViewProps } from './View'

export type HeaderProps = Omit<ViewProps, 'children'> & {
  /** The route's own title when left out. */
  title?: string | null
  /** In the title's place, filling the bar. */
  children?: ReactNode
  /** In place of the back button; a component that shows nothing removes it. */
  Left?: SlotContent
  Right?: SlotContent
  /** Runs in place of going back. A rejection without a message is silent. */
  onBack?: () => unknown
  /** "safeArea": only the status bar's strip. "transparent": laid over the content, without a ground. */
  mode?: 'safeArea' | 'transparent'
  /** The ground is dark: title, back button and status bar are drawn light. */
  dark?: boolean
  light?: boolean
}

/** The bar at the top of a page. */
export function Header({
  title,
  children,
  Left,
  Right,
  onBack,
  mode,
  dark = false,
  light,
  style,
  ...props
}: HeaderProps) {
  const navigation = useNavigation()
  const known = use(ScreenTitle)
  const name = title === undefined && mode !== 'transparent' ? known : title
  const isFocused = useIsFocused()
  const { top } = useInsets()
  const isDark = dark && !light
  const tint = isDark ? 'text-white' : 'text-1'
  useLandmark('backArrow', isFocused && mode !== 'safeArea' && Left === undefined)

  const goBack = async () => {
    if (!onBack) return navigation.canGoBack() && navigation.goBack()
    try {
      await onBack()
    } catch (error) {
      showFailure(error)
    }
  }

  const statusBar = isFocused ? <StatusBar barStyle={isDark ? 'light-content' : 'dark-content'} /> : null
  const ground =
    mode === 'transparent' ? 'absolute top-0 left-0 right-0 z-9' : isDark ? 'bg-primary' : 'bg-white'

  if (mode === 'safeArea') {
    return (
      <View {...props} style={css(ground, { height: top }, style)}>
        {statusBar}
      </View>
    )
  }

  return (
    <View {...props} style={css(ground, { paddingTop: top }, style)}>
      {statusBar}
      <View style="row items-center height-44">
        <View style={children ? 'row flex-none' : 'row flex-1'}>
          {Left === undefined ? (
            <Button type="flat" aria-label="返回" onPress={goBack} style="width-44 height-44">
              <IconChevronLeft width={24} height={24} style={css(tint)} />
            </Button>
          ) : (
            <Slot content={Left} />
          )}
        </View>
        {children ? (
          <View style="flex-1 ph-4">{children}</View>
        ) : name?.trim() ? (
          <Text
            role="heading"
            numberOfLines={1}
            style={css('text-17 text-500 max-width-60% text-center', tint)}
          >
            {name}
          </Text>
        ) : null}
        <View style={css('row justify-end items-center pr-12', children ? 'flex-none' : 'flex-1')}>
          <Slot content={Right} />
        </View>
      </View>
    </View>
  )
}
