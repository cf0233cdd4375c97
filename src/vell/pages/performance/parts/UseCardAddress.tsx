/*
 * Shows the chosen address on a card that can be pressed, and sends the user to the map picker to
 * change it. It keeps no address of its own: the picked place goes to `onChange`, and the new text
 * appears once the parent passes a changed `projectAddr`.
 */
import type { ReactNode } from 'react'
import { useAsking } from '@/components/business/fields/useAsking'
import { Card } from '@/kit/Card'
import { Chevron } from '@/kit/Chevron'
import { css } from '@/kit/css'
import { IconAddressFilled } from '@/kit/icons/IconAddressFilled'
import { Node } from '@/kit/Node'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { AddressRecord, SiteAddress } from '@/services/apis/types'
import { navigate } from '@/services/context'

type Props = {
  title: string
  tip?: ReactNode
  projectAddr?: SiteAddress | null
  onChange: (place: AddressRecord) => void
}

/** Where machines are to be used or loaded; a press opens the map. */
export function UseCardAddress({ title, tip, projectAddr, onChange }: Props) {
  const ask = useAsking('pick:map', ({ value }) => onChange(value))
  const site = projectAddr ?? {}
  const { latitude: lat, longitude: lng, detailedAddress } = site
  const open = () => {
    ask()
    // The picker is given `lat` and `lng`, so the site's `latitude` and `longitude` are copied to
    // those names after the spread. Without an address both are undefined.
    void navigate('/map/picker', { defaultValue: { ...site, lat, lng } })
  }
  return (
    <Card style="gap-8" onPress={open}>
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
