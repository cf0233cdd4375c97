import { Button } from './Button'
import { askingAgain } from './hooks/askAgain'

/** Stands in the place of something small that did not come. */
export const RetryLink = ({ onPress }: { onPress: () => void }) => (
  <Button type="flat" style="self-start" hitSlop={8} onPress={askingAgain(onPress)}>
    加载失败，点击重试
  </Button>
)
