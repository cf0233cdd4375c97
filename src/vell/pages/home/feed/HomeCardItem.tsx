import { useEffect } from 'react'
import { Chevron } from '@/kit/Chevron'
import { css } from '@/kit/css'
import { Figure } from '@/kit/Figure'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { HomePointer } from '@/services/apis/types'
import { omega } from '@/services/omega'
import type { TabNavigation } from '../tabs/BottomTabs'
import { openPointer, tabsOf } from './homePages'
import { Tooltip } from './Tooltip'

const shrinking = { flexShrink: 1 }

const textOf = ({ value }: HomePointer) => String(value ?? '-')

/** Four figures share the width: when one is long, all are drawn smaller. */
export function figureSize(pointers: HomePointer[]) {
  const length = Math.max(0, ...pointers.map((pointer) => textOf(pointer).length))
  return length > 8 ? 'text-12' : length > 5 ? 'text-16' : 'text-22'
}

type Props = {
  item?: HomePointer
  index: number
  navigation: TabNavigation
  size?: string
  isWaiting?: boolean
}

/** A figure of the store, and the way to its records. */
export function HomeCardItem(props: Props) {
  const { item = {}, index, navigation, size = figureSize([item]), isWaiting } = props
  const { name, unit, desc, pageCode } = item

  useEffect(() => {
    if (tabsOf(item)) omega.onEvent('rizad_homedata_sw', { index })
    if (item.desc) omega.onEvent('rizad_homedata_tips_sw', { index })
  }, [item, index])

  const figure = (
    <View style="row items-center justify-center min-height-33">
      <Figure
        numberOfLines={1}
        value={item.value}
        phase={isWaiting ? 'loading' : 'idle'}
        style={css('text-white text-500', size, shrinking)}
      />
      {unit ? (
        <Text numberOfLines={1} style="flex-none text-12 text-white ml-2">
          {unit}
        </Text>
      ) : null}
      {pageCode ? <Chevron width={6} height={9} style={css('text-white opacity-0.7 ml-4')} /> : null}
    </View>
  )
  return (
    <View style="flex-auto items-center ph-4">
      {pageCode ? (
        <Touchable
          aria-label={`${name ?? ''} ${textOf(item)}${unit ?? ''}`}
          throttleTime={500}
          style="max-width-100%"
          // No extra reach downwards: the line below has a button of its own.
          hitSlop={{ top: 12, left: 12, right: 12 }}
          onPress={() => openPointer(item, index, navigation)}
        >
          {figure}
        </Touchable>
      ) : (
        figure
      )}
      <View style="row items-center max-width-100% min-height-18">
        <Text numberOfLines={1} style={css('text-12 text-white', shrinking)}>
          {name}
        </Text>
        {desc ? (
          <Tooltip
            text={desc}
            label={`${name ?? ''}说明`}
            onOpen={() => omega.onEvent('rizad_homedata_tips_ck', { index })}
          />
        ) : null}
      </View>
    </View>
  )
}
