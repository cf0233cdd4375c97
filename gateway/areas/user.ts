import { Apis } from '@/services/apis'
import { carrierOrdersOf, transportsIn } from '../business/transport/carrierWork'
import { isPhone } from '../business/people/isPhone'
import { isOver, leasesOf } from '../business/notices/leases'
import { on, type Call } from '../endpoints'
import { drawImageCode, checkImageCode } from '../platform/imageCode'
import { shownPhotos } from '../platform/photos'
import { Refusal } from '../refusal'
import { accountOf, accounts, mayHaveCustomers, SMS_CODE, userExtra, userInfo } from '../records/accounts'
import { permissionTree, roles } from '../records/authorities'
import { closures } from '../records/closures'
import { customers } from '../records/customers'
import { leadRefunds } from '../records/leads'
import { machines } from '../records/machines'
import { merchants } from '../records/merchants'
import { orders } from '../records/orders'
import { projects } from '../records/projects'
import { storefronts } from '../records/storefronts'
import { switches } from '../records/switches'
import { endSession, startSession } from '../sessions'
import { now } from '../time'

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

on(Apis.user.getUserExtra, (call) => ({
  ...userExtra(call.account),
  storePics: shownPhotos(call, storefronts.find(call.account.merchantId)?.profile.photos),
}))

on(Apis.user.getAuthorityList, (call) =>
  roles[call.account.role].authorities.map((permissionCode) => ({ permissionCode })),
)

on(Apis.user.getUsePermissions, ({ account: { role, merchantId } }) =>
  permissionTree(role, merchants.find(merchantId)?.hiddenMenu),
)

on(Apis.user.getColoring, () => switches.trafficFlag)

on(Apis.user.getFilterBdList, (call) =>
  call
    .list(accounts)
    .filter(mayHaveCustomers)
    .map(({ id, name }) => ({ id, name })),
)

/** The figures at the top of the staff's home, each with the way to its records. */
on(Apis.user.getHomeCard, (call) => {
  const { merchantId, role } = call.account
  const merchant = merchants.find(merchantId)
  const fleet = call.list(machines)
  const figures = {
    fleet: { name: '设备总数', value: fleet.length, unit: '台', pageCode: 'DEVICE_PAGE' },
    serving: {
      name: '服务中',
      value: call
        .list(orders)
        .flatMap(leasesOf)
        .filter((lease) => !isOver(lease)).length,
      unit: '台',
      pageCode: 'SERVICING_ORDER_PAGE',
      desc: '已进场且正在计费的设备',
    },
    customers: {
      name: '客户',
      value: call.list(customers).length,
      unit: '位',
      pageCode: 'NAVIGATE',
      navigation: { pageName: '/customer' },
    },
    projects: {
      name: '工程',
      value: call.list(projects).length,
      unit: '个',
      pageCode: 'NAVIGATE',
      navigation: { pageName: '/project/list' },
    },
    waitingOrders: {
      name: '待派车',
      value: carrierOrdersOf(call, 'PENDING').length,
      unit: '单',
      pageCode: 'WAITING_PROCESS_EXPRESS_ORDER_PAGE',
    },
    movingOrders: {
      name: '承运中',
      value: carrierOrdersOf(call, 'PROCESSING').length,
      unit: '单',
      pageCode: 'PROCESSING_EXPRESS_ORDER_PAGE',
    },
    waitingTrips: {
      name: '待出车',
      value: transportsIn(call, 'PENDING').length,
      unit: '单',
      pageCode: 'WAITING_PROCESS_TRANSPORT_ORDER_PAGE',
    },
    openTrips: {
      name: '运输中',
      value: transportsIn(call, 'PROCESSING').length,
      unit: '单',
      pageCode: 'PROCESSING_TRANSPORT_ORDER_PAGE',
    },
  }
  const shown = {
    manager: [figures.fleet, figures.serving, figures.customers, figures.projects],
    excavator: [figures.fleet, figures.customers, figures.projects],
    sales: [figures.serving, figures.customers, figures.projects],
    // Warehouse keepers have no right to the list behind this figure, so it leads nowhere.
    warehouse: [figures.fleet, { ...figures.serving, pageCode: undefined }],
    repairer: [figures.fleet],
    carrier: [figures.waitingOrders, figures.movingOrders],
    driver: [figures.waitingTrips, figures.openTrips],
    merchant: [],
  }
  return [{ name: merchant?.storeName ?? call.account.name, pointers: shown[role] }]
})

on(Apis.user.getTtsOnCheck, ({ account }) => account.hearsMessages ?? false)

on(Apis.user.ttsSwitch, (call) => {
  accounts.update(call.account, { hearsMessages: call.text('switchOn') === 'true' })
  return true
})

const openClosure = (call: Call) => call.list(closures).find(({ state }) => state === 'PENDING')

on(Apis.user.unregister.applyDetail, (call) => openClosure(call) ?? null)

const closingConditions = (call: Call) => ({
  noHandlingWithdrawalRecordFlag: true, // nobody can have his balance paid out here
  accountIsZeroFlag: !storefronts.find(call.account.merchantId)?.balance,
  noRefundPendingOrderFlag: call.list(leadRefunds).every(({ status }) => status !== 0),
})

on(Apis.user.unregister.check, closingConditions)

on(Apis.user.unregister.apply, (call) => {
  const { id: merchantId } = call.merchant
  const open = openClosure(call)
  if (open) return open
  if (Object.values(closingConditions(call)).includes(false))
    throw new Refusal(400, '您的账号当前不满足注销条件')
  return closures.add({ merchantId, applyTime: now(), state: 'PENDING' })
})

/** 1: withdrawn, also when that was said before and the answer got lost. */
on(Apis.user.unregister.undo, (call) => {
  closures.update(call.record(closures, 'applyId', '注销申请不存在'), { state: 'WITHDRAWN' })
  return 1
})
