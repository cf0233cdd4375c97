import { ActionsCard } from '@/components/business/screen/ActionsCard'
import { Button } from '@/kit/Button'
import { Footer } from '@/kit/Footer'
import { Modal } from '@/kit/overlays/Modal'
import { appUpgrade } from '@/services/appUpgrade'
import { envConfig } from '@/services/environments'
import { omega } from '@/services/omega'
import type { ScreenProps } from '@/services/routes'
import { useStore } from '@/services/store'
import { userStore } from '@/services/stores/userStore'
import { EnvironmentCard } from './EnvironmentCard'
import { SettingsPage } from './SettingsPage'

const askToLogOut = () =>
  Modal.confirm({
    title: '退出登录',
    text: '点击确认即可退出登录，是否确定退出？',
    cancelText: '取消',
    // The dialog is gone before the screens change.
    onConfirm: () => void setTimeout(() => userStore.logout(true), 300),
  })

export default function Settings({ navigation }: ScreenProps) {
  const { isMerchantIdentity, userInfo } = useStore().state

  const rows = [
    isMerchantIdentity && {
      label: '新线索通知',
      onPress: () => navigation.navigate('/single-webview', { uri: '/v2/pages/merchant/config-notice' }),
    },
    { label: '服务协议与规则', onPress: () => navigation.navigate('/me/settings/rule') },
    userInfo.identity !== 'MERCHANT' && {
      label: '消息通知',
      onPress: () => navigation.navigate('/me/settings/notification'),
    },
    { label: '关于我们', onPress: () => navigation.navigate('/me/settings/about') },
    {
      label: '账号注销',
      onPress() {
        omega.plant({ key: 'vell_app_account_unregister_ck' })
        navigation.navigate('/me/unregister')
      },
    },
    {
      label: '检查更新',
      onPress() {
        omega.plant({ key: 'vell_app_setting_check_update_ck', method: 'click' })
        void appUpgrade.manualCheckForUpdate()
      },
    },
  ]

  return (
    <SettingsPage
      title="设置"
      footer={
        <Footer>
          <Button size="xxl" type="danger-2" onPress={askToLogOut}>
            退出登录
          </Button>
        </Footer>
      }
    >
      <ActionsCard actions={rows.filter((row) => !!row)} />
      {envConfig.isProd ? null : <EnvironmentCard />}
    </SettingsPage>
  )
}
