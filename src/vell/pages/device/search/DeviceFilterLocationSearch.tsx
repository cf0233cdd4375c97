import { useAnswer } from '@/components/business/fields/useAnswer'
import { Badge } from '@/kit/Badge'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { ScreenProps } from '@/services/routes'
import { KeywordSearch } from './KeywordSearch'

const colours = new Map([
  [1, 'orange'],
  [2, 'grey'],
])

export default function DeviceFilterLocationSearch({ navigation }: ScreenProps<'/device/localtion-search'>) {
  const answer = useAnswer(navigation)
  return (
    <KeywordSearch
      placeholder="请输入现存地"
      load={(searchKey) => Apis.device.getDeviceLocationList({ searchKey })}
      onPick={(item) => answer('device-location-item', { item })}
      renderRow={({ locationName, locationType, locationTypeDesc, areaAddressModel }, keyword) => (
        <>
          <View style="row items-center gap-8">
            <Text highlightedTexts={[keyword]} highlightedStyle="text-tip" style="text-16 text-500">
              {locationName}
            </Text>
            <Badge type="pure" size="md" color={colours.get(locationType ?? 0) ?? 'green'}>
              {locationTypeDesc}
            </Badge>
          </View>
          <Text highlightedTexts={[keyword]} highlightedStyle="text-tip" style="text-12 text-2">
            {areaAddressModel?.fullAddress}
          </Text>
        </>
      )}
    />
  )
}
