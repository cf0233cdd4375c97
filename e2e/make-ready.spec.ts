// A machine that came back dirty is given to a colleague, cleaned, checked and free again; and the user's warehouses.
import { expect, type Page } from '@playwright/test'
import { Apis } from '@/services/apis'
import type { HeldId, ReorganizeTicket } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import {
  button,
  call,
  followLink,
  leaveSent,
  login,
  openLink,
  pause,
  pressFor,
  scan,
  test,
  webPage,
  write,
} from './app'

test.use({ permissions: ['geolocation', 'camera'], geolocation: { latitude: 30.508, longitude: 114.393 } })

/**
 * Matches the beginning only, so text after the name, such as a count, does no harm. The name goes
 * into the pattern unescaped and must hold no special characters.
 */
const tabOf = (page: Page, name: string) => page.getByRole('tab', { name: new RegExp(`^${name}`) })
const wrongMachine = '该设备不是当前需要整备的设备，请重新扫码'

/** The tickets that nobody has yet, and whose machines carry a label. */
async function openTickets(token: string) {
  // One page of up to 200 tickets is asked for; rows beyond that would not be seen.
  const query = { status: 'WAIT_DISPATCH', size: 200 }
  const rows = listOf((await call(Apis.reorganizedOrder.list, query, token))?.records)
  // The machine is found by scanning one value or typing the other, so a ticket lacking either is
  // of no use.
  return rows.filter(({ qrcodeNo, selfNo }) => qrcodeNo && selfNo)
}

/**
 * Dispatches straight through the API, so a test can play a colleague while the page still shows
 * the earlier state.
 */
async function give({ reorganizeTicketId }: ReorganizeTicket, processorUid: HeldId, token: string) {
  await call(Apis.reorganizedOrder.dispatch, { reorganizeTicketId, processorUid }, token)
}

/** Holds what the app sends to an endpoint; the network loses it where it is told to. */
async function countCalls(page: Page, { url }: { url: string }, isLost = false) {
  // The list is returned at once and fills as requests come, so callers set the counter up before
  // the press and read it afterwards.
  const calls: string[] = []
  await page.route(`**${url}*`, (route) => {
    calls.push(route.request().url())
    // An aborted request never reaches the server, and the app sees a network failure.
    return isLost ? route.abort() : route.continue()
  })
  return calls
}

const submitResult = (page: Page) => webPage(page).getByRole('button', { name: '提交结果' }).click()

async function findMachine(page: Page, selfNo: string) {
  await write(page.getByRole('textbox', { name: '自编号或出厂编号' }), selfNo)
  await page.getByText(selfNo).filter({ visible: true }).last().click()
}

test('a ticket goes from a colleague through cleaning and check, and its machine is free again', async ({
  page,
}) => {
  const token = await login(page, 'warehouse')
  // The first ticket is worked on; the second only lends the number of a wrong machine.
  const [ticket, other] = await openTickets(token)
  const selfNo = ticket?.selfNo ?? ''
  await openLink(page, '/reorganized-order/list')
  const search = page.getByPlaceholder('可输入自编号、出厂编号、设备名称、二维码ID')
  await write(search, selfNo)
  await expect(page.getByText(/^JC\d+$/)).toHaveText([selfNo])

  const sent = await countCalls(page, Apis.reorganizedOrder.dispatch)
  await button(page, '前往派工').click()
  await page.getByRole('radio', { name: '王海涛' }).click()
  await button(page, '确认').dblclick()
  await expect(page.getByText('派工完成')).toBeVisible()
  expect(sent).toHaveLength(1)
  // The search still holds the number, and the dispatched ticket no longer counts among the
  // waiting ones, so the list is empty.
  await expect(page.getByText('暂无数据')).toBeVisible()

  await followLink(page, '/reorganized-order/detail', { reorganizeTicketId: ticket?.reorganizeTicketId })
  await expect(page.getByText('责任人：王海涛')).toBeVisible()
  await button(page, '清洗设备').click()
  await button(page, '扫码').click()
  await expect(page.locator('video')).toBeAttached()
  await scan(page, 'OV:D/QR29999')
  await expect(page.getByText(wrongMachine)).toBeVisible()
  await pressFor(button(page, '清洗设备'), page.getByRole('textbox', { name: '自编号或出厂编号' }))
  // The same refusal has to come for a typed number as for the scanned label before it.
  await findMachine(page, other?.selfNo ?? '')
  await expect(page.getByText(wrongMachine)).toBeVisible()
  await pause(page) // a machine was compared a moment ago

  await button(page, '清洗设备').click()
  await button(page, '扫码').click()
  await expect(page.locator('video')).toBeAttached()
  await scan(page, `OV:D/${ticket?.qrcodeNo}`)
  await expect(page.getByText('断电停机')).toBeVisible()
  // The wish for no further reminder gets lost here. The form must open all the same, and only
  // once, though both buttons are pressed twice.
  const asked = await countCalls(page, Apis.reorganizedOrder.confirm, true)
  await button(page, '不再提醒').dblclick()
  await expect.poll(() => asked).toHaveLength(1)
  await button(page, '知道了').dblclick()
  await expect(page.locator('iframe')).toHaveCount(1)
  await page.goBack()
  // The pattern has to equal the one given in countCalls, or the confirm request would go on being
  // aborted.
  await page.unroute(`**${Apis.reorganizedOrder.confirm.url}*`)
  await pressFor(button(page, '清洗设备'), page.getByRole('textbox', { name: '自编号或出厂编号' }))
  await findMachine(page, selfNo)
  await button(page, '不再提醒').click()
  await expect(page.locator('iframe')).toHaveCount(1)
  // Asked from the server, since the page alone could not prove that the second wish was stored.
  const tips = await call(Apis.reorganizedOrder.checkConfirm, { opType: 'CLEAN' }, token)
  expect(tips?.confirmed).toBe(true)
  await submitResult(page)
  await expect(page.getByText('清洗完成')).toBeVisible()

  await button(page, '检查设备').click()
  await findMachine(page, selfNo)
  await submitResult(page)
  await expect(page.getByText('检查完成，无异常')).toBeVisible()
  await expect(page.getByRole('heading', { name: '已完成', exact: true })).toBeVisible()
  await expect(button(page, '检查设备')).toHaveCount(0)

  await page.goBack()
  await tabOf(page, '已完成').click()
  await expect(page.getByText(selfNo, { exact: true }).filter({ visible: true }).first()).toBeVisible()
  const { deviceInstanceId } = ticket ?? {}
  // The last word is the server's: the machine has to be up for rent again, not only shown as done
  // in the list.
  const machine = await call(Apis.device.instanceDetail, { deviceInstanceId }, token)
  expect(machine?.statusDesc).toBe('待租')
})

/** A colleague enters the result of the page that is open, on a phone of his own. */
async function submitElsewhere(page: Page) {
  // The address has to be absolute, as it is parsed without a base. Its query becomes the params
  // of the submission; a key given twice keeps its last value.
  const address = (await page.locator('iframe').last().getAttribute('src')) ?? ''
  const params = Object.fromEntries(new URL(address).searchParams)
  const reply = await page.request.post(address, { data: { params, values: {}, action: '提交结果' } })
  expect(await reply.json()).toHaveProperty('steps')
}

test('whoever comes too late learns it, at the dispatch and at the machine', async ({ page }) => {
  const token = await login(page, 'manager')
  const processors = listOf(await call(Apis.reorganizedOrder.processorList, {}, token))
  const idOf = (wanted: string) => processors.find(({ name }) => name === wanted)?.processorUid
  // Taken from the end of the list, while the test before takes from its beginning, so with four
  // or more tickets neither uses up the other's.
  const [taken, own] = (await openTickets(token)).slice(-2) as [ReorganizeTicket, ReorganizeTicket]
  await give(own, idOf('周建国'), token)

  await openLink(page, '/reorganized-order/detail', { reorganizeTicketId: taken.reorganizeTicketId })
  await button(page, '派工').click()
  // Comes after the choice of a colleague is open on the page, so the confirmation that follows
  // rests on a stale state.
  await give(taken, idOf('陈志强'), token)
  await page.getByRole('radio', { name: '王海涛' }).click()
  await button(page, '确认').click()
  await expect(page.getByText('该工单已派给陈志强，请刷新后查看')).toBeVisible()

  await followLink(page, '/reorganized-order/detail', { reorganizeTicketId: own.reorganizeTicketId })
  await button(page, '检查设备').click()
  await findMachine(page, own.selfNo ?? '')
  const form = webPage(page)
  await expect(form.getByRole('button', { name: '提交结果' })).toBeVisible()
  // The form is already in sight when the result comes in elsewhere, which makes its own
  // submission the second one. It still has to end at the result.
  await submitElsewhere(page)
  await submitResult(page)
  await expect(form.getByText('全部正常')).toBeVisible()
  await leaveSent(page)
  await expect(page.getByText('检查完成，无异常')).toBeVisible()
  await expect(button(page, '检查设备')).toHaveCount(0)
})

test('a warehouse leads to the map, to its keeper and to its pictures', async ({ page }) => {
  await login(page, 'warehouse')
  await openLink(page, '/warehouse/list')
  await page.getByRole('button', { name: /^在地图中查看.*庙山/ }).click()
  await page.getByText('取消', { exact: true }).click()
  await page.getByText('江夏庙山仓', { exact: true }).click()
  await expect(page.getByText('13800000003')).toBeVisible()
  await button(page, '查看第1张仓库图片').click()
  await expect(page.getByText('1 / 1')).toBeVisible()
})
