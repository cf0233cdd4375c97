import { positionOf } from '@/components/business/map/places'
import { Card } from '@/kit/Card'
import { Chevron } from '@/kit/Chevron'
import { css } from '@/kit/css'
import { IconAddressFilled } from '@/kit/icons/IconAddressFilled'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { SiteAddress } from '@/services/apis/types'
import { navigate } from '@/services/context'
import { listOf } from '@/services/listOf'

type Props = {
  projectName?: string | null
  site?: SiteAddress | null
  /** Stands there until the site is on the map. */
  complaint: string
}

/** Where an excavator merchant's machines go or are fetched. The map answers to the screen around it. */
export function ExcavatorSite({ projectName, site, complaint }: Props) {
  const { provinceName, cityName, districtName, detailedAddress } = site ?? {}
  const isKnown = positionOf(site) !== undefined
  return (
    <Card
      style="row items-center gap-8"
      onPress={() => navigate('/map/picker', { defaultValue: { ...site } })}
    >
      <IconAddressFilled width={24} height={24} style={css('text-primary')} />
      <View style="flex-1 gap-4">
        <Text style="text-16 text-500">{projectName || '-'}</Text>
        <Text style="text-14 text-2">
          {isKnown ? detailedAddress : listOf([provinceName, cityName, districtName]).join('')}
        </Text>
        {isKnown ? null : <Text style="text-12 text-danger">{complaint}</Text>}
      </View>
      <Chevron />
    </Card>
  )
}
