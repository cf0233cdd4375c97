import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { CODE_LENGTH, CodeInput } from '@/components/business/session/CodeInput'
import type { CodeInputHandle } from '@/components/business/session/CodeInput'
import { isCodeOf, useSmsCode } from '@/components/business/session/useSmsCode'
import { Button } from '@/kit/Button'
import { Header } from '@/kit/Header'
import { useSingleFlight } from '@/kit/hooks/useSingleFlight'
import { Page } from '@/kit/Page'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Farm } from '@/services/farm'
import { phoneUtil } from '@/services/masking'
import { PHONE_LENGTH } from '@/services/phoneNumber'
import type { ScreenProps } from '@/services/routes'
import { underLoading } from '@/services/underLoading'

/** Proves that the user holds a number, and tells whoever asked for it. */
export default function VerifyPhone({ navigation, route }: ScreenProps<'/me/verify-phone'>) {
  const { title, submitText = '确定', currentPhone, onResult } = route.params ?? {}
  const phone = String(currentPhone ?? '')
  const [code, setCode] = useState('')
  const input = useRef<CodeInputHandle>(null)
  const { seconds, isSending, send } = useSmsCode()
  const guarded = useSingleFlight()

  const start = useEffectEvent(() => {
    Farm.plant({ key: 'vell_app_verify_phone_sw', method: 'view' })
    void send(phone)
  })
  useEffect(() => start(), [])

  const check = async () => {
    if (!(await underLoading(() => isCodeOf(phone, code)))) throw new Error('验证码错误')
  }
  const submit = () =>
    guarded(async () => {
      await check().catch((error: unknown) => {
        input.current?.focus()
        throw error
      })
      // A user who has gone back meanwhile has called the confirmation off.
      if (!navigation.isFocused()) return
      onResult?.({ success: true })
      navigation.goBack()
    })
  const back = () => {
    Farm.plant({ key: 'verify_phone_return_ck', method: 'click' })
    navigation.goBack()
  }

  return (
    <Page backgroundColor="white">
      <Header title={title} onBack={back} />
      <View style="ph-24 pt-24">
        <Text role="heading" style="text-24 text-500">
          输入验证码
        </Text>
        <Text style="text-14 text-2 mt-8 mb-32">{`验证码已发送至 ${phoneUtil.mask(phone) || '-'}`}</Text>
        <CodeInput ref={input} value={code} onChange={setCode} />
        <View style="row items-center height-44 mt-12">
          {seconds > 0 ? (
            <Text style="text-14 text-2">
              <Text style="text-14 text-warning">{seconds}</Text>
              秒后重新获取验证码
            </Text>
          ) : (
            <Button type="flat" hitSlop={12} loading={isSending} onPress={() => send(phone)}>
              重新获取验证码
            </Button>
          )}
        </View>
        <Button
          size="xl"
          style="mt-16"
          disabled={phone.length !== PHONE_LENGTH || code.length !== CODE_LENGTH}
          onPress={submit}
        >
          {submitText}
        </Button>
      </View>
    </Page>
  )
}
