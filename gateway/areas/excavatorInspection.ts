import { Apis } from '@/services/apis'
import { isPhone } from '../business/people/isPhone'
import { noticeOf } from '../business/notices/noticeRecord'
import { on, type Call } from '../endpoints'
import { Refusal } from '../refusal'
import { webAddress } from '../webAddress'

on(Apis.excavator.exit.checkIsExitDevice, (call) => {
  const sent = call.need('deviceInstanceId')
  return noticeOf(call, 'noticeId').machineIds.some((id) => id === sent)
})

/** The page on which the customer's own person inspects what leaves his site. */
function customersPage(call: Call<'noticeId' | 'phone'>) {
  const { id } = noticeOf(call, 'noticeId')
  if (!isPhone(call.need('phone'))) throw new Refusal(400, '手机号格式不正确')
  return webAddress(call, `/v2/pages/fulfillment/exitinspection?noticeId=${id}`)
}
on(Apis.excavator.exit.getExitCheckDeviceH5Url, customersPage)
on(Apis.inspection.exit.getCheckDeviceH5Url, customersPage)
