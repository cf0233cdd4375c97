import { Banner } from '@/kit/Banner'
import { Button } from '@/kit/Button'
import { View } from '@/kit/View'

/** The store's prices have not come: prices can be written all the same. */
export const NoRange = ({ onRetry }: { onRetry: () => void }) => (
  <View style="row items-center bg-warning-6 pr-12">
    <Banner type="warning" style="flex-1">
      门店定价加载失败
    </Banner>
    <Button type="flat" size="sm" hitSlop={12} onPress={onRetry}>
      重新加载
    </Button>
  </View>
)
