/*
 * Finds out whether an entry that was sent exists on the server, by comparing its content with
 * listed notices. Both searches reduce the machines to one comparable text and look through a
 * single page of up to 50 records. A failed request rejects to the caller and does not count as
 * "not found".
 */
import { Apis } from '@/services/apis'
import { contentOf } from '@/services/contentOf'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import { dayText, minuteText } from '@/services/timeTexts'
import type { EntryRequest } from './entry'
import type { excavatorRequest } from './linesExcavator'

/**
 * Sorting makes the order of lines irrelevant: 2 of B and 1 of A become "1 A", "2 B" either way
 * round. Lines are not added up, so twice 1 A differs from 2 A.
 */
const machinesOf = (lines: { name?: string | null; count: unknown }[]) =>
  contentOf(lines.map(({ name, count }) => `${numberOf(count)} ${name ?? ''}`).sort())

/** Whether the site has the entry that was sent: the same machines, at that time, for that person. */
export async function isLaunched({
  projectName,
  preEntryTime,
  firstContactsPhone,
  deviceList,
}: EntryRequest) {
  const query = { noticeType: 'ENTER_NOTICE', keyword: projectName, page: 1, size: 50 }
  const sent = machinesOf(deviceList.map(({ deviceName, num }) => ({ name: deviceName, count: num })))
  // Both times pass through minuteText, as the request's carries seconds.
  return listOf((await Apis.order.enterExitNotice.listV2(query))?.records).some(
    ({ enterSiteTime, receiverOnSite, deviceRequirements }) =>
      minuteText(enterSiteTime) === minuteText(preEntryTime) &&
      receiverOnSite?.phoneNo === firstContactsPhone &&
      sent ===
        machinesOf(
          listOf(deviceRequirements).map(({ customerSellItemName: name, count }) => ({ name, count })),
        ),
  )
}

/** The notice of an excavator entry that was sent, if the order has one. */
export async function findLaunched({
  orderId,
  deliveryDate,
  deviceList,
}: ReturnType<typeof excavatorRequest>) {
  const query = { orderIds: [orderId], page: 1, size: 50 }
  const sent = machinesOf(deviceList.map(({ skuName, count }) => ({ name: skuName, count })))
  const found = listOf((await Apis.excavator.enter.list(query))?.records).find(
    (row) =>
      dayText(row.deliveryDate) === dayText(deliveryDate) &&
      sent === machinesOf(listOf(row.enterDeviceList).map(({ skuName: name, count }) => ({ name, count }))),
  )
  // Undefined when no row has the same day and machines; of several, the first listed counts.
  return found?.noticeId
}
