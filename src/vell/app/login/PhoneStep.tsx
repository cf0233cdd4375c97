import { useState } from 'react'
import { Button } from '@/kit/Button'
import { View } from '@/kit/View'
import { omega } from '@/services/omega'
import { PHONE_LENGTH } from '@/services/phoneNumber'
import { LoginPage } from './LoginPage'
import { trim } from './phone'
import { PhoneInput } from './PhoneInput'
import { Privacy } from './Privacy'
import { useLoginScreen, type LoginProps } from './useLoginScreen'

export function PhoneStep(props: LoginProps) {
  const [mobile, setMobile] = useState(props.route.params?.mobile ?? '')
  const { send } = useLoginScreen(props, mobile, 'rizad_loginputphone_sw')

  const isWhole = mobile.length === PHONE_LENGTH
  const next = () => {
    omega.onEvent('rizad_loginputphone_next_ck')
    return send()
  }

  return (
    <LoginPage title="嗨，欢迎来到Quarlo" subTitle="未注册手机号在完成商户入驻后自动创建账号">
      <View style="ph-32 pt-32">
        <PhoneInput
          value={mobile}
          placeholder="请输入手机号"
          onChange={(text) => setMobile(trim(text, 'g'))}
          onSubmit={() => isWhole && void next()}
        />
        <Button size="xxl" style="full-width mt-24 mb-16" disabled={!isWhole} onPress={next}>
          下一步
        </Button>
        <Privacy navigation={props.navigation} />
      </View>
    </LoginPage>
  )
}
