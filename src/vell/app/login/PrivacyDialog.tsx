import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { Button } from '@/kit/Button'
import { RouteDialog } from '@/kit/overlays/RouteDialog'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { endApp } from '@/phone/shell'
import { Apis } from '@/services/apis'
import { eventEmitter } from '@/services/events'
import { omega } from '@/services/omega'
import type { ScreenProps } from '@/services/routes'
import { storage } from '@/services/storage'
import { userStore } from '@/services/stores/userStore'
import { topNavigation } from '../navigation'
import { documents, type Document } from './documents'

/** What some app shops demand of the dialog. */
const channelRules: Record<
  string,
  { rejecting?: 'ends'; agreeing?: 'leavesTheTick'; documents?: 'over' } | undefined
> = {
  qq: { rejecting: 'ends', agreeing: 'leavesTheTick', documents: 'over' },
  huawei: { documents: 'over' },
  xiaomi: { agreeing: 'leavesTheTick' },
}

export default function PrivacyDialog({ navigation }: ScreenProps) {
  const rules = channelRules[Apis.APP_CHANNEL_ANDROID ?? ''] ?? {}
  useFocusEffect(useCallback(() => omega.onEvent('rizad_loginputphone_notice_sw'), []))

  const reject = () => {
    omega.onEvent('rizad_loginputphone_noticerefuse_ck')
    void userStore.setHasReadAndAuthorize(false)
    storage.setItem('store:firstLaunched', true)
    if (rules.rejecting === 'ends') endApp()
    else navigation.goBack()
  }
  const agree = () => {
    omega.onEvent('rizad_loginputphone_noticeagree_ck')
    if (rules.agreeing !== 'leavesTheTick') void userStore.setHasReadAndAuthorize(true)
    storage.setItem('store:firstLaunched', true)
    eventEmitter.emit('trigger:hasReadAndAuthorize')
    navigation.goBack()
  }
  const read = (document: Document) => {
    if (rules.documents === 'over') return navigation.navigate('/webview', documents[document])
    navigation.goBack()
    setTimeout(() => topNavigation.navigate('/webview', documents[document]), 150)
  }
  const link = (document: Document) => (
    <Text role="link" style="text-primary" onPress={() => read(document)}>
      《{document}》
    </Text>
  )

  return (
    <RouteDialog label="用户协议和隐私政策" style="max-height-80%">
      <Text role="heading" style="text-1 text-18 text-500 text-center mb-16">
        用户协议和隐私政策
      </Text>
      <ScrollArea style="flex-none shrink-1">
        <Text style="text-2 text-14 line-height-22">
          {
            '请你务必审慎阅读、充分理解"用户协议"和"隐私政策"各条款，包括但不限于 为了向你提供机械租赁订单信息、内容分享等服务，我们需要收集你的设备信息、 操作日志等个人信息。你可以在"设置"中查看、变更、删除个人信息并管理你的授权。 你可以阅读Quarlo'
          }
          {link('用户协议')}和{link('隐私政策')}
          {'了解详细信息。如你同意，请点击"同意"开始接受我们的服务。'}
        </Text>
      </ScrollArea>
      <View style="row mt-24">
        <Button type="tertiary" size="xl" style="flex-1" onPress={reject}>
          {rules.rejecting === 'ends' ? '退出应用' : '拒绝'}
        </Button>
        <Button size="xl" style="flex-1 ml-12" onPress={agree}>
          同意并继续
        </Button>
      </View>
    </RouteDialog>
  )
}
