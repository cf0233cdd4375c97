import { useEffect, useState } from 'react'
import { CODE_LENGTH } from '@/components/business/session/CodeInput'
import { isCodeOf, useSmsCode } from '@/components/business/session/useSmsCode'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { Field } from '@/kit/Field'
import { Footer } from '@/kit/Footer'
import { Header } from '@/kit/Header'
import { useSingleFlight } from '@/kit/hooks/useSingleFlight'
import { Input } from '@/kit/Input'
import { Page } from '@/kit/Page'
import { EmptyStatus } from '@/kit/ListStatus'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { Toast } from '@/services/overlays'
import { PHONE_LENGTH } from '@/services/phoneNumber'
import type { ScreenProps } from '@/services/routes'
import { userStore } from '@/services/stores/userStore'
import { underLoading } from '@/services/underLoading'
import { plantField, plantPress } from './tracking'
import { useStoreForm } from './useStoreForm'

const field = 'storeInChargePersonPhone'

const isDigits = (text: string) => /^\d+$/.test(text)

/** Gives the shop, and the account with it, another phone number: one that the user holds. */
export default function MerchantPhone({ navigation }: ScreenProps<'/merchant/manage/phone'>) {
  const { detail, phase, handleLoad, handleSubmit } = useStoreForm({ field, navigation })
  const [mobile, setMobile] = useState('')
  const [captcha, setCaptcha] = useState('')
  const { seconds, isSending, send } = useSmsCode()
  const guarded = useSingleFlight()
  const isPhone = isDigits(mobile) && mobile.length === PHONE_LENGTH
  useEffect(() => plantField(field, 'sw'), [])

  const changeMobile = (value: string) => {
    setMobile(value)
    if (!isDigits(value)) Toast.show('请输入正确的手机号')
  }
  const askForCode = () => {
    plantPress('shop_detail_phone_obtain_ck')
    if (isPhone) return send(mobile)
  }
  const save = () =>
    guarded(async () => {
      if (!(await underLoading(() => isCodeOf(mobile, captcha)))) throw new Error('验证码错误')
      if (!navigation.isFocused()) return // the user has gone back meanwhile
      if (await handleSubmit({ values: { [field]: mobile } })) userStore.changePhone(mobile)
    })
  const back = () => {
    plantField(field, 'return_ck')
    navigation.goBack()
  }

  return (
    <Page>
      <Header title="联系手机号" onBack={back} />
      {detail ? (
        <>
          <ScrollArea style="flex-1">
            <Card style="gap-4">
              <Text style="text-14 text-500">本次操作将同时更换登录手机号与联系电话</Text>
              <Text style="text-14 text-500">{`当前手机号：${detail.loginPhone || '-'}`}</Text>
            </Card>
            <Card type="rows">
              <Field label="新手机号" required style="pv-12">
                <Input
                  value={mobile}
                  placeholder="请输入手机号"
                  maxLength={PHONE_LENGTH}
                  clearable={false}
                  keyboardType="phone-pad"
                  onFocus={() => plantPress('shop_detail_phone_input_ck')}
                  onChange={({ value }) => changeMobile(value)}
                />
              </Field>
              <Field
                label="验证码"
                required
                style="pv-12"
                append={
                  <Button
                    type="flat"
                    hitSlop={12}
                    aria-disabled={!isPhone || seconds > 0}
                    loading={isSending}
                    textStyle={seconds > 0 ? 'text-warning' : isPhone ? '' : 'text-3'}
                    onPress={askForCode}
                  >
                    {seconds > 0 ? `${seconds}秒后重新获取验证码` : '获取验证码'}
                  </Button>
                }
              >
                <Input
                  value={captcha}
                  placeholder="请输入验证码"
                  maxLength={CODE_LENGTH}
                  clearable={false}
                  keyboardType="number-pad"
                  selectTextOnFocus={false}
                  autoComplete="one-time-code"
                  onFocus={() => plantPress('shop_detail_phone_code_input_ck')}
                  onChange={({ value }) => setCaptcha(value)}
                />
              </Field>
            </Card>
          </ScrollArea>
          <Footer>
            <Button size="xxl" disabled={!isPhone || captcha.length !== CODE_LENGTH} onPress={save}>
              保存
            </Button>
          </Footer>
        </>
      ) : (
        <EmptyStatus shape="cards" phase={phase} retry={handleLoad} />
      )}
    </Page>
  )
}
