import type { ReactNode } from 'react'
import { Card } from '@/kit/Card'
import { Chevron } from '@/kit/Chevron'
import { css } from '@/kit/css'
import { IconAddressFilled } from '@/kit/icons/IconAddressFilled'
import { Node } from '@/kit/Node'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { SiteAddress } from '@/services/apis/types'
import { navigate } from '@/services/context'

type Props = { title: string; tip?: ReactNode; projectAddr?: SiteAddress | null }

/** Where machines are to be used or loaded. The map, which a press opens, answers to the screen around it. */
export function UseCardAddress({ title, tip, projectAddr }: Props) {
  const site = projectAddr ?? {}
  const { latitude: lat, longitude: lng, detailedAddress } = site
  return (
    <Card style="gap-8" onPress={() => navigate('/map/picker', { defaultValue: { ...site, lat, lng } })}>
      <Text style="text-14 text-1">{title}</Text>
      <View style="row items-center gap-8">
        <IconAddressFilled width={24} height={24} style={css('text-primary')} />
        <Text style="flex-1 text-14 text-600">{detailedAddress}</Text>
        <Chevron />
      </View>
      {tip ? <Node style="text-12 text-2">{tip}</Node> : null}
    </Card>
  )
}
