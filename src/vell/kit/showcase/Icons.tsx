/*
 * Draws the exports of both icon modules in a grid, four to a row, each above its name.
 */
import type { ComponentType } from 'react'
import { css } from '../css'
import * as icons from '../icons'
import type { IconProps } from '../icons/parts/Drawing'
import * as packageIcons from '../icons/packageIcons'
import { Text } from '../Text'
import { View } from '../View'

/**
 * Everything exported there is drawn as a component, so another kind of export would break the
 * grid. Where both modules export the same name, the later spread wins.
 */
const all: [string, ComponentType<IconProps>][] = Object.entries({ ...icons, ...packageIcons })
/**
 * A cap, not a size: smaller icons keep their own measures.
 */
const largest = { maxWidth: 80, maxHeight: 80 }

export function Icons() {
  return (
    <View style="row wrap pa-8">
      {all.map(([name, Icon]) => (
        <View key={name} style="width-25% height-112 items-center justify-end pb-8">
          <Icon style={css('text-1', largest)} />
          <Text numberOfLines={1} style="text-10 text-3 mt-8">
            {name.slice(4)}
          </Text>
        </View>
      ))}
    </View>
  )
}
