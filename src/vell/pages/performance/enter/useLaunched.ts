import { useNewcomers } from '@/components/business/screen/useNewcomers'
import { Apis } from '@/services/apis'
import type { HeldId } from '@/services/apis/types'
import { contentOf } from '@/services/contentOf'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import { dayText, minuteText } from '@/services/timeTexts'
import type { EntryRequest } from './entry'
import type { excavatorRequest } from './linesExcavator'

const machinesOf = (lines: { name?: string | null; count: unknown }[]) =>
  contentOf(lines.map(({ name, count }) => `${numberOf(count)} ${name ?? ''}`).sort())

/** Tells whether the site has the entry that was sent: the same machines, at that time, for that person. */
export function useLaunched(projectName?: string | null) {
  const query = { noticeType: 'ENTER_NOTICE', keyword: projectName, page: 1, size: 50 }
  const newcomers = useNewcomers(
    () => Apis.order.enterExitNotice.listV2(query),
    ({ noticeId }) => noticeId,
  )
  return async ({ preEntryTime, firstContactsPhone, deviceList }: EntryRequest) => {
    const sent = machinesOf(deviceList.map(({ deviceName, num }) => ({ name: deviceName, count: num })))
    return (await newcomers()).some(
      ({ enterSiteTime, receiverOnSite, deviceRequirements }) =>
        minuteText(enterSiteTime) === minuteText(preEntryTime) &&
        receiverOnSite?.phoneNo === firstContactsPhone &&
        sent ===
          machinesOf(
            listOf(deviceRequirements).map(({ customerSellItemName: name, count }) => ({ name, count })),
          ),
    )
  }
}

/** Finds the notice of an excavator entry that was sent. */
export function useLaunchedExcavator(orderId: HeldId) {
  const newcomers = useNewcomers(
    () => Apis.excavator.enter.list({ orderIds: [orderId], page: 1, size: 50 }),
    ({ noticeId }) => noticeId,
  )
  return async ({ deliveryDate, deviceList }: ReturnType<typeof excavatorRequest>) => {
    const sent = machinesOf(deviceList.map(({ skuName, count }) => ({ name: skuName, count })))
    const found = (await newcomers()).find(
      (row) =>
        dayText(row.deliveryDate) === dayText(deliveryDate) &&
        sent === machinesOf(listOf(row.enterDeviceList).map(({ skuName: name, count }) => ({ name, count }))),
    )
    return found?.noticeId
  }
}
