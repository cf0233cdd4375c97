import { Banner } from '@/kit/Banner'
import { Button } from '@/kit/Button'
import { askingAgain } from '@/kit/hooks/askAgain'
import { View } from '@/kit/View'

type Props = { children: string; retry: () => unknown; action?: string }

/** Over a screen that can be used, although a part of what it offers has not come. */
export const RetryBanner = ({ children, retry, action = '重试' }: Props) => (
  <View style="row items-center bg-warning-6">
    <Banner type="warning" style="flex-1">
      {children}
    </Banner>
    <Button type="flat" style="min-height-40 ph-12" textStyle="text-13" onPress={askingAgain(retry)}>
      {action}
    </Button>
  </View>
)
