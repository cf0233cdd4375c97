import { Button } from '@/kit/Button'
import { Page } from '@/kit/Page'
import { Text } from '@/kit/Text'
import { NO_CONNECTION, OUTDATED } from '@/phone/noConnection'
import { restartApp } from '@/phone/shell'

type Props = { reason?: string; retry: () => void; logOut?: () => void }

/** Shown instead of a screen that could not be loaded, with a button for another try. */
export const NoConnection = ({ reason = NO_CONNECTION, retry, logOut }: Props) => (
  <Page style="items-center justify-center ph-32">
    <Text style="text-14 text-2 text-center mb-24">{reason}</Text>
    <Button onPress={reason === OUTDATED ? () => restartApp() : retry}>重新加载</Button>
    {logOut && (
      <Button type="flat" style="height-44 mt-12" textStyle="text-1" onPress={logOut}>
        退出登录
      </Button>
    )}
  </Page>
)
