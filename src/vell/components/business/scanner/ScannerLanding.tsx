/*
 * Shows the reason for a failed scan with a button that goes back to scanning. The scanner's
 * options travel through here untouched, so the new scanner gets the same scene, callbacks and
 * typed parts as the one before.
 */
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { Header } from '@/kit/Header'
import { IconInfoCircleFilled } from '@/kit/icons/IconInfoCircleFilled'
import { Page } from '@/kit/Page'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { SCANNER_ROUTE } from '@/services/deviceSearch'
import type { ScreenProps } from '@/services/routes'

/** Says why a code led to no machine. It stands in the scanner's place, so that "back" leaves both. */
export default function ScannerLanding({ navigation, route }: ScreenProps<'/qr-code-scanner-landing'>) {
  // `message` can be an empty text, as the scanner sends '' when an error has none; that is why
  // the default below is chosen with `||`, and `??` would leave the line blank.
  const { message, params } = route.params ?? {}
  return (
    <Page style="bg-white">
      <Header />
      <View style="items-center ph-32 pt-75">
        <IconInfoCircleFilled width={60} height={60} style={css('text-warning')} />
        <Text role="alert" style="text-16 text-1 text-center mt-24 mb-32">
          {message || '未能识别二维码，请重新尝试'}
        </Text>
        <Button size="xl" onPress={() => navigation.replace(SCANNER_ROUTE, params)}>
          重新扫码
        </Button>
      </View>
    </Page>
  )
}
