import { useAsking } from '@/components/business/fields/useAsking'
import { positionOf } from '@/components/business/map/places'
import { Card } from '@/kit/Card'
import { Chevron } from '@/kit/Chevron'
import { css } from '@/kit/css'
import { IconAddressFilled } from '@/kit/icons/IconAddressFilled'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { AddressRecord, SiteAddress } from '@/services/apis/types'
import { navigate } from '@/services/context'
import { listOf } from '@/services/listOf'

type Props = {
  projectName?: string | null
  site?: SiteAddress | null
  /** The message at the site as long as it has no place on the map. */
  complaint: string
  onChange: (place: AddressRecord) => void
}

/** Where an excavator merchant's machines go or are fetched. A press opens the map. */
export function ExcavatorSite({ projectName, site, complaint, onChange }: Props) {
  const ask = useAsking('pick:map', ({ value }) => onChange(value))
  const { provinceName, cityName, districtName, detailedAddress } = site ?? {}
  const isKnown = positionOf(site) !== undefined
  const open = () => {
    ask()
    void navigate('/map/picker', { defaultValue: { ...site } })
  }
  return (
    <Card style="row items-center gap-8" onPress={open}>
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
