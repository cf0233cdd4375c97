import { useState } from 'react'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { RouteDialog } from '@/kit/overlays/RouteDialog'
import { RadioButton } from '@/kit/RadioButton'
import { Text } from '@/kit/Text'
import type { ScreenProps } from '@/services/routes'
import { storage } from '@/services/storage'
import { exampleKeyOf } from './exampleKey'
import { LoadedVehicle } from './LoadedVehicle'

/** How the photo of a loaded vehicle is to be taken. */
export default function PhotoExample({ navigation, route }: ScreenProps<'/delivery/photo-example'>) {
  const { noticeType, noTipsVisible, onConfirm } = route.params ?? {}
  const [isDismissed, setIsDismissed] = useState(false)

  const confirm = () => {
    const key = exampleKeyOf(noticeType)
    if (isDismissed && key) storage.setItem(key, true)
    navigation.goBack()
    onConfirm?.()
  }

  return (
    <RouteDialog label="拍照示例" style="width-320 pa-0 hidden" onEscape={() => navigation.goBack()}>
      <LoadedVehicle style={css('width-320 height-280 shrink-1 min-height-0')} />
      <Text role="heading" style="shrink-0 text-18 text-500 text-center mt-16">
        拍照示例
      </Text>
      <Text style="shrink-0 text-14 text-2 text-center mt-8 mh-24">
        请在侧后方30度拍摄装车全景照，并确保车牌号清晰可辨
      </Text>
      {noTipsVisible ? (
        <RadioButton
          label="不再提示"
          labelStyle="text-14 text-2 ml-6"
          value={isDismissed}
          style="self-center mt-16"
          onChange={() => setIsDismissed(!isDismissed)}
        />
      ) : null}
      <Button size="xl" style="ma-24 mt-16" onPress={confirm}>
        我知道了
      </Button>
    </RouteDialog>
  )
}
