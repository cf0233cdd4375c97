import { Apis } from '@/services/apis'
import { on } from '../endpoints'
import { drawImageCode, checkImageCode } from '../imageCode'
import { Refusal } from '../refusal'
import { accountOf, accounts, SMS_CODE, userExtra, userInfo } from '../seed/accounts'
import { permissionTree, roles } from '../seed/authorities'
import { switches } from '../seed/switches'
import { endSession, startSession } from '../sessions'

const isPhone = (text: string) => /^1\d{10}$/.test(text)

function phoneOf(text: string) {
  if (!isPhone(text)) throw new Refusal(400, '请输入有效的手机号码')
  return text
}

/** True: the SMS is on its way. False: the app must show a picture and ask again with its code. */
on(Apis.user.sendCaptchaCode, (call) => {
  const phone = phoneOf(call.need('mobile'))
  return Boolean(accountOf(phone)) && !switches.alwaysAskImageCode
})

on(Apis.user.getImageCode, (call) => drawImageCode(call.need('uuid')))

on(Apis.user.getCaptchaCode, (call) => {
  phoneOf(call.need('mobile'))
  const answer = call.data.imageCaptchaDTO as { uuid?: unknown; captcha?: unknown } | undefined
  if (!checkImageCode(String(answer?.uuid), String(answer?.captcha))) throw new Refusal(400, '图形验证码错误')
  return true
})

on(Apis.user.getCaptchaCodeOnly, (call) => Boolean(phoneOf(call.need('mobile'))))

on(Apis.user.loginByCode, (call) => {
  const phone = phoneOf(call.need('phone'))
  if (call.need('captcha') !== SMS_CODE) throw new Refusal(400, '验证码错误，请重新输入')
  // A number that the platform does not know yet becomes a merchant that has still to settle in.
  const account =
    accountOf(phone) ??
    accounts.add({ phone, name: `用户${phone.slice(-4)}`, identity: 'MERCHANT', role: 'merchant' })
  return { access_token: startSession(account), token_type: 'Bearer' }
})

on(Apis.user.logout, (call) => endSession(call.request.headers.get('authorization')))

on(Apis.user.getUserInfo, (call) => userInfo(call.account))

on(Apis.user.getUserExtra, (call) => userExtra(call.account))

on(Apis.user.getAuthorityList, (call) =>
  roles[call.account.role].authorities.map((permissionCode) => ({ permissionCode })),
)

on(Apis.user.getUsePermissions, (call) => permissionTree(call.account.role))

on(Apis.user.getColoring, () => switches.trafficFlag)
