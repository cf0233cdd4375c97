import { Button } from '@/kit/Button'
import { Page } from '@/kit/Page'
import { Text } from '@/kit/Text'
import { NO_CONNECTION } from '@/services/request/exchange'

/** In place of a first screen, from which no way leads back, and of a tab, which stays open. */
export const NoConnection = ({ reason = NO_CONNECTION, retry }: { reason?: string; retry: () => void }) => (
  <Page style="items-center justify-center">
    <Text style="text-14 text-2 mb-24">{reason}</Text>
    <Button onPress={retry}>重新加载</Button>
  </Page>
)
