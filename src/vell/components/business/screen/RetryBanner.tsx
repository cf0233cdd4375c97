import { Banner } from '@/kit/Banner'
import { Button } from '@/kit/Button'
import { View } from '@/kit/View'

/** Over a form that can be filled in, although a part of what it offers has not come. */
export const RetryBanner = ({ children, retry }: { children: string; retry: () => unknown }) => (
  <View style="row items-center bg-warning-6 pr-12">
    <Banner type="warning" style="flex-1">
      {children}
    </Banner>
    <Button type="flat" size="xs" hitSlop={12} onPress={() => void retry()}>
      重试
    </Button>
  </View>
)
