import { LinearGradient } from 'expo-linear-gradient'
import { useState } from 'react'
import type { ActionRecord } from '@/components/business/session/actionRouter'
import { Card } from '@/kit/Card'
import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { useFocus } from '@/kit/hooks/useFocus'
import { Image } from '@/kit/Image'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { Id, Sparse } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import type { CardProps } from '../cardView'
import { plant } from '../plant'
import { useCardLinks } from '../useCardLinks'
import { gridOf } from './gridOf'

type Entry = Sparse<{
  prominentId: Id
  name: string
  /** The picture. */
  url: string
  link: string
  action: ActionRecord
  tag: Sparse<{ tagText: string; tagIcon: string }>
}>

const Tag = ({ tagText, tagIcon }: NonNullable<Entry['tag']>) =>
  tagIcon ? (
    <Image source={tagIcon} containerStyle="absolute top-2 right-4" style="width-28 height-14" />
  ) : tagText ? (
    <LinearGradient
      colors={['#E5322D', '#D9480F']}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      style={css('absolute top-2 right-4 ph-4 rounded-7 rounded-bottom-left-0')}
    >
      <Text allowFontScaling={false} style="text-10 line-height-14 text-white">
        {tagText}
      </Text>
    </LinearGradient>
  ) : null

function KingkongItem({ entry, tab, style }: { entry: Entry; tab?: string; style: StylePart }) {
  const { openEither } = useCardLinks()
  const { prominentId, name, url, tag } = entry
  const open = () => {
    plant(`${tab}_tab_kingkong_${prominentId}_ck`, 'click')
    openEither(entry)
  }
  return (
    <Touchable effectless throttleTime={300} style={css('items-center pv-8 gap-6', style)} onPress={open}>
      <Image source={url} style="width-44 height-44" />
      <Text allowFontScaling={false} numberOfLines={1} style="text-12">
        {name}
      </Text>
      {tag ? <Tag {...tag} /> : null}
    </Touchable>
  )
}

/** Tells how far a row of entries is scrolled. */
const Scrolled = ({ part }: { part: number }) => (
  <View style="self-center width-24 height-4 rounded-2 bg-fill-2">
    <View style={css('width-12 height-4 rounded-2 bg-primary', { marginLeft: `${part * 50}%` })} />
  </View>
)

/** The ways to what the storefront offers. */
export function KingkongArea({ data, tab, style }: CardProps<Entry[]>) {
  const entries = listOf(data)
  const [part, setPart] = useState(0)
  useFocus(() => entries.forEach(({ prominentId }) => plant(`${tab}_tab_kingkong_${prominentId}_sw`, 'view')))
  if (!entries.length) return null

  const { rows, scrolls } = gridOf(entries)
  const grid = rows.map((row, index) => (
    <View key={index} style="row">
      {row.map((entry, index) => (
        <KingkongItem key={index} entry={entry} tab={tab} style={scrolls ? 'width-76' : 'width-25%'} />
      ))}
    </View>
  ))
  return (
    <Card style={css('pv-4 ph-4', style)}>
      {scrolls ? (
        <>
          <ScrollArea
            horizontal
            onScroll={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) => {
              const room = contentSize.width - layoutMeasurement.width
              setPart(room > 0 ? Math.max(0, Math.min(1, contentOffset.x / room)) : 0)
            }}
          >
            <View>{grid}</View>
          </ScrollArea>
          <Scrolled part={part} />
        </>
      ) : (
        grid
      )}
    </Card>
  )
}
