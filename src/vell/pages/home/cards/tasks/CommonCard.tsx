import { useEffect, useState } from 'react'
import type { ActionRecord } from '@/components/business/session/actionRouter'
import { Card } from '@/kit/Card'
import { Chevron } from '@/kit/Chevron'
import { css } from '@/kit/css'
import { Image } from '@/kit/Image'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { Amount, Sparse } from '@/services/apis/types'
import { numberOf } from '@/services/numberOf'
import type { CardProps } from '../cardView'
import { plant, useViewPoint } from '../plant'
import { useCardLinks } from '../useCardLinks'
import { isExpired } from './isExpired'
import { MarqueeText } from './MarqueeText'
import { ProgressCircle } from './ProgressCircle'

type Promotion = Sparse<{
  icon: string
  iconSize: number
  progress: Amount
  title: string
  desc: string
  buttonText: string
  action: ActionRecord
  background: string
  /** How many seconds the card shows, counted from the user's first look at it. */
  expire: number
}>

const SIDE = 56

function Mark({ icon, iconSize, progress }: Promotion) {
  const side = numberOf(iconSize) || SIDE
  if (icon) return <Image source={icon} style={`width-${side} height-${side}`} />
  if (progress == null) return null
  return <ProgressCircle radius={45} percent={numberOf(progress)} style={`width-${SIDE} height-${SIDE}`} />
}

/** Something that is offered, or half done, and where to go on with it. */
export function CommonCard({ data, cardId, style }: CardProps<Promotion>) {
  const { openAction } = useCardLinks()
  const expire = data?.expire
  // A card with a time limit stays hidden until the storage has told whether it is over, so that it does not flash up.
  const [isOver, setIsOver] = useState(Boolean(cardId && expire))
  useViewPoint(cardId && `new_home_${cardId}_sw`)
  useEffect(() => {
    // If the storage fails the card is shown.
    if (cardId) isExpired(cardId, expire).then(setIsOver, () => setIsOver(false))
  }, [cardId, expire])
  if (isOver || !data) return null

  const open = () => {
    plant(`new_home_${cardId}_ck`, 'click-static')
    openAction(data.action)
  }
  return (
    <Card style={css('row items-center gap-12 overflow-hidden', style)} onPress={open}>
      {data.background ? (
        <Image
          source={data.background}
          resizeMode="cover"
          containerStyle="absolute top-0 left-0 right-0 bottom-0"
          style="height-100%"
        />
      ) : null}
      <Mark {...data} />
      <View style="flex-1 gap-4">
        {data.title ? (
          <MarqueeText speed={0.1} style="text-16 text-500">
            {data.title}
          </MarqueeText>
        ) : null}
        {data.desc ? <Text style="text-12 text-2">{data.desc}</Text> : null}
      </View>
      <Text style="flex-none text-primary">{data.buttonText}</Text>
      <Chevron style="text-primary ml--4" />
    </Card>
  )
}
