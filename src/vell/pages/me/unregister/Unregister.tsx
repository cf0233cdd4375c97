import { useState } from 'react'
import { Header } from '@/kit/Header'
import { useSingleFlight } from '@/kit/hooks/useSingleFlight'
import { useRequest } from '@/kit/hooks/useRequest'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Modal } from '@/kit/overlays/packageModal'
import { Page } from '@/kit/Page'
import { Apis } from '@/services/apis'
import type { ClosureCheck } from '@/services/apis/types'
import { Farm } from '@/services/farm'
import { Toast } from '@/services/overlays'
import type { ScreenProps } from '@/services/routes'
import { useStore } from '@/services/store'
import { underLoading } from '@/services/underLoading'
import { Conditions } from './Conditions'
import { isReady } from './conditionTexts'
import { Identity } from './Identity'
import { Notice } from './Notice'
import { Processing } from './Processing'

const plant = (point: string, method: string, params?: object) =>
  Farm.plant({ key: `vell_app_account_unregister_${point}`, method, params })

/** Closes the account: what it means, whether it can be, who asks for it, and the wait for the platform. */
export default function Unregister({ navigation }: ScreenProps) {
  const { userInfo } = useStore().state
  const application = useRequest(Apis.user.unregister.applyDetail)
  const [check, setCheck] = useState<ClosureCheck>()
  // A failure to look the conditions up is not shown: the user can press again.
  const guardedCheck = useSingleFlight(() => undefined)

  const lookUpConditions = () => {
    plant('tips_modal_continue_ck', 'view')
    void guardedCheck(async () => setCheck((await underLoading(() => Apis.user.unregister.check())) ?? {}))
  }
  const openConditions = () => {
    navigation.replace('/single-webview', { uri: '/v2/pages/merchant/config-notice' })
    plant('tips_modal_setting_ck', 'view')
  }
  const offerSettings = () => {
    plant('tips_modal_sw', 'view')
    void Modal.confirm({
      title: '温馨提示',
      text: '为了让您能够第一时间联系客户、提高成单率，收到线索时我们通过多种方式向您发送提醒。如果您认为消息过多，可修改通知条件以减少打扰。是否立刻去设置通知条件？',
      confirmText: '去设置',
      cancelText: '继续注销',
      persistent: false,
      onConfirm: openConditions,
      onCancel: lookUpConditions,
    }).catch(() => undefined)
  }
  const next = (protocolCheck: boolean) => {
    plant('next_ck', 'click', { protocolCheck })
    if (!protocolCheck) return Toast.show('请先阅读并勾选《Quarlo账号注销协议》')
    offerSettings()
  }

  // Runs until the new application has loaded, so that the user cannot ask for another code before.
  const { submit: apply } = useSubmit(() => Apis.user.unregister.apply({}).then(application.refresh), {
    renew: (isDone) => isDone || application.renew(),
    onDone: () => setCheck(undefined),
  })
  const verify = () => {
    plant('verify_ck', 'click')
    navigation.push('/me/verify-phone', {
      submitText: '提交注销申请',
      currentPhone: userInfo.phone,
      onResult({ success }) {
        plant('submit_ck', 'click')
        if (success) void apply()
      },
    })
  }

  return (
    <Page>
      <Header />
      {application.data?.id ? (
        <Processing application={application.data} navigation={navigation} renew={application.renew} />
      ) : !check ? (
        <Notice onNext={next} />
      ) : isReady(check) ? (
        <Identity onVerify={verify} />
      ) : (
        <Conditions check={check} onClose={() => navigation.goBack()} />
      )}
    </Page>
  )
}
