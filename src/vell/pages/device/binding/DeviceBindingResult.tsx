import { ScrollView } from 'react-native'
import { SuccessHead } from '@/components/business/screen/SuccessHead'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { Header } from '@/kit/Header'
import { IconClose } from '@/kit/icons/IconClose'
import { Page } from '@/kit/Page'
import { View } from '@/kit/View'
import { leaveSearch, SCANNER_ROUTE } from '@/services/deviceSearch'
import type { ScanResult } from '@/services/deviceSearch'
import type { ScreenProps } from '@/services/routes'

const bindNext = ({ qrcode, boundData, location }: ScanResult) =>
  void leaveSearch.next('/device/info-entry', { qrcode, boundData, location })

export default function DeviceBindingResult({ navigation }: ScreenProps<'/device/binding-result'>) {
  const leave = () => navigation.goBack()
  return (
    <Page style="bg-white">
      <Header
        Left={
          <Button type="flat" aria-label="关闭" style="width-44 height-44" onPress={leave}>
            <IconClose width={24} height={24} style={css('text-1')} />
          </Button>
        }
      />
      <ScrollView alwaysBounceVertical={false} contentContainerStyle={css('grow-1')}>
        <View role="alert" style="grow-1 pb-24">
          <SuccessHead title="设备绑码成功" />
        </View>
        <View style="items-center gap-16 pb-100">
          <Button
            size="xl"
            style="width-185"
            onPress={() => navigation.replace(SCANNER_ROUTE, { onSuccess: bindNext })}
          >
            继续绑码
          </Button>
          <Button size="xl" type="tertiary" style="width-185" onPress={leave}>
            返回
          </Button>
        </View>
      </ScrollView>
    </Page>
  )
}
