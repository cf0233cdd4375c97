import { openActionLink } from '@/components/business/session/actionRouter'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { deployment } from '@/services/deployment'
import type { ScreenProps } from '@/services/routes'
import { userStore } from '@/services/stores/userStore'
import { ClosedShopPicture } from './pictures/ClosedShopPicture'

/** All that staff see of the app once the platform has closed their merchant. */
export default function AccountException({ navigation }: ScreenProps) {
  return (
    <Page style="bg-white">
      <Header mode="safeArea" />
      <View style="flex-1 items-center justify-center ph-32 pb-24">
        <ClosedShopPicture />
        <Text role="heading" style="text-1 text-20 text-500 mt-24">
          商户已注销
        </Text>
        <Text style="text-2 text-15 line-height-24 text-center mt-12">
          当前账号所属商户已被注销，暂无法登录。如需继续使用Quarlo服务，可联系平台工作人员尝试恢复。
        </Text>
        <Button
          size="xl"
          style="full-width mt-32"
          onPress={() => openActionLink(navigation, deployment.CUSTOMER_SERVICE_LINK)}
        >
          添加专属客服
        </Button>
      </View>
      <Footer style="border-top-0">
        <Button type="flat" style="height-44" textStyle="text-1" onPress={() => userStore.logout()}>
          退出登录
        </Button>
      </Footer>
    </Page>
  )
}
