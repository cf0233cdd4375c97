import { useAnswer } from '@/components/business/fields/useAnswer'
import { Text } from '@/kit/Text'
import { Apis } from '@/services/apis'
import type { ScreenProps } from '@/services/routes'
import { KeywordSearch } from './KeywordSearch'

export default function DeviceFilterBrandSearch({ navigation }: ScreenProps<'/device/brand-search'>) {
  const answer = useAnswer(navigation)
  return (
    <KeywordSearch
      placeholder="请输入品牌名称搜索"
      load={(name) => Apis.device.getDeviceBrandInfo({ name, searchLocationType: 0 })}
      onPick={(item) => answer('device-brand-item', { item })}
      renderRow={({ name }, keyword) => (
        <Text highlightedTexts={[keyword]} highlightedStyle="text-tip" style="text-14 text-2">
          {name}
        </Text>
      )}
    />
  )
}
