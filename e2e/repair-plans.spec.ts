// Repairs from the plan on: what is broken, what has come of it, and who pays.
import { expect, type Page } from '@playwright/test'
import { Apis } from '@/services/apis'
import type { RepairWorkOrder } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { money } from '@/services/money'
import type { Endpoint } from '@/services/request/endpoint'
import {
  button,
  call,
  chooseFiles,
  followLink,
  leaveSent,
  login,
  loseAnswer,
  openLink,
  photo,
  pressFor,
  test,
  tokenOf,
  webPage,
  write,
} from './app'

test.use({ permissions: ['geolocation'], geolocation: { latitude: 30.508, longitude: 114.393 } })

/**
 * The Swedish locale writes dates as 2024-05-03, which sort as text. A createTime of "2024-05-02
 * 18:00" is therefore smaller than "2024-05-03", and one of "2024-05-03 08:00" is not.
 */
const today = new Date().toLocaleDateString('sv')

/** The repairer's own orders that stood like this before today: what other journeys bring there is newer. */
async function ownOrders(token: string, status: string) {
  // Two steps, because owner, repair type and newest node are read from the detail, not from the
  // row. No more than 200 rows are asked for, so an order beyond them is not found.
  const rows = listOf((await call(Apis.repair.page, { status: 'HANDLING', size: 200 }, token))?.records)
  const orders = await Promise.all(
    rows.filter((row) => row.status === status).map(({ id }) => call(Apis.repair.detail, { id }, token)),
  )
  // An order without a newest node counts as old, since '' sorts before today's date. Sorting by
  // number gives the tests fixed places to pick from: the plan test takes the first HANDLING order
  // and the customer's test the second, so that they don't reach for the same one while both still
  // wait.
  return listOf<RepairWorkOrder>(orders)
    .filter(({ owner, repairType }) => owner && repairType === 'INNER_HAS_OUTER')
    .filter(({ newestNode }) => (newestNode?.createTime ?? '') < today)
    .sort((one, other) => Number(one.id) - Number(other.id))
}

/** How often the app calls an endpoint from now on. */
function countCalls(page: Page, { url }: Endpoint) {
  // The returned array goes on filling while the test runs. Call this before the press that is to
  // be counted, and read the length after its outcome is on the screen.
  const calls: string[] = []
  page.on('request', (request) => {
    // Counts what the app sends, whatever becomes of the answer, so a call whose answer is lost
    // still counts.
    if (request.method() === 'POST' && request.url().includes(url)) calls.push(url)
  })
  return calls
}

/**
 * Without the exact match "修复" would also find "无法现场修复", and a press on two matches fails.
 */
const choose = (page: Page, option: string) => page.getByRole('radio', { name: option, exact: true }).click()

async function photograph(page: Page, label: string) {
  // The label stands in both button names: the one to upload gives way to the one to view. Waiting
  // for the second keeps the next step from running ahead of the photo.
  await chooseFiles(page, button(page, `上传${label}`), '从相册选择', photo)
  await expect(button(page, `查看${label}`)).toBeVisible()
}

async function openPart(page: Page, group: string, part: string) {
  await page.getByText(group, { exact: true }).click()
  // The part's name can stand on the screen more than once; the last match is pressed.
  await page.getByText(part, { exact: true }).last().click()
}

async function describe(page: Page, answers: string[], cost: string) {
  // The answers are pressed one after another in the order given, cause after damage and remedy
  // last, because the remedies offered depend on the damage.
  for (const answer of answers) await choose(page, answer)
  await photograph(page, '维修前照片')
  await write(page.getByRole('textbox', { name: /^总配件费/ }), cost)
  // Two quick presses must save one part. The plan's three details, compared at the end of its
  // test, would show a part saved twice.
  await button(page, '保存').dblclick()
}

test('a plan of three parts bears a failing dictionary, the way out, hasty thumbs and a lost answer', async ({
  page,
}) => {
  const token = await login(page, 'repairer')
  // When no order fits, order is undefined and the test fails at the first screen that needs its
  // id.
  const [order] = await ownOrders(token, 'HANDLING')
  await openLink(page, '/repair/detail', { id: order?.id })
  await button(page, '填写维修方案').click()
  // An empty plan is refused with a single message. The check below also fails if there are
  // several, as Playwright wants one match here.
  await button(page, '提交审批').click()
  await expect(page.getByText('必填', { exact: true })).toBeVisible()

  const dictionary = `**${Apis.common.getDictList.url}`
  // Aborted calls look to the app like a dead connection. The route has to stand before the part
  // is opened, as that is when the dictionary is missed, and has to go before the reload button is
  // pressed.
  await page.route(dictionary, (route) => route.abort())
  await button(page, '添加').click()
  await openPart(page, '电气系统', '控制手柄')
  await expect(button(page, '重新加载')).toBeVisible()
  await page.unroute(dictionary)
  await button(page, '重新加载').click()
  // A missing part can't be repaired, so that remedy must vanish. The damage is then changed to a
  // broken part, which also shows that the first choice can be taken back.
  await choose(page, '缺失')
  await expect(page.getByRole('radio', { name: '修复', exact: true })).toHaveCount(0)
  await describe(page, ['损坏', '人为损坏', '更换'], '680')

  await expect(page.getByText('维修工时：0.5')).toBeVisible()
  // Going back asks what to do with the unsent plan. Once kept, it must come back with its first
  // part, whose labour of 0.5 is looked for again after the form is reopened.
  await page.goBack()
  await button(page, '保留').click()
  await button(page, '填写维修方案').click()
  await expect(page.getByText('维修工时：0.5')).toBeVisible()

  await button(page, '添加').click()
  await openPart(page, '平台与底盘', '轮胎')
  await describe(page, ['磨损', '自然损耗', '更换'], '320')
  await button(page, '添加').click()
  await openPart(page, '液压系统', '液压油管')
  await describe(page, ['缺失', '质量问题', '添加'], '95.5')

  // Both the counter and the lost answer must be in place before the press, or the first call
  // would slip past them.
  const sent = countCalls(page, Apis.repair.submitErrInfo)
  await loseAnswer(page, Apis.repair.submitErrInfo)
  await button(page, '提交审批').dblclick()
  await expect(page.getByText(/网络/)).toBeVisible()
  // The app heard nothing, so it may not claim success, though the plan did arrive, as the detail
  // read below proves.
  await expect(page.getByText('提交成功')).toHaveCount(0)
  await leaveSent(page)
  // The plan is already with the server, so the local draft is dropped here, and the order's own
  // heading must tell its new state.
  await button(page, '不保留').click()
  await expect(page.getByRole('heading', { name: '审核中' })).toBeVisible()
  expect(sent).toHaveLength(1)
  const { details } = (await call(Apis.repair.detail, { id: order?.id }, token)) ?? {}
  // The parts come back in the order in which they were added, with amounts as text: the costs
  // just as typed, '95.5' and not '95.50', the labour fee with two decimals.
  expect(details?.map(({ num, manHourFee, errCost }) => [num, manHourFee, errCost])).toEqual([
    [1, '40.00', '680'],
    [1, '40.00', '320'],
    [1, '40.00', '95.5'],
  ])
})

const approve = (page: Page) => webPage(page).getByRole('button', { name: '同意' }).click()

test('a repaired machine is photographed part by part, and free again once the manager agrees', async ({
  page,
}) => {
  const token = await login(page, 'repairer')
  // The order needs a plan with two parts, the control handle and the cylinder seal, since their
  // names are in the labels of the photo buttons below.
  const [order] = await ownOrders(token, 'REPAIRING')
  await openLink(page, '/repair/detail', { id: order?.id })
  await button(page, '填写处理结果').click()
  // A machine that can't be repaired on the spot needs no photos of the result, so the upload
  // buttons must go and come back with the other answer.
  await choose(page, '无法现场修复')
  await expect(button(page, '上传控制手柄维修后照片')).toHaveCount(0)
  await choose(page, '可现场修复')
  await photograph(page, '控制手柄维修后照片')
  await photograph(page, '控制手柄配件对比照片')
  await button(page, '提交').click()
  // The handle has both its photos by now, so the one message left belongs to the seal. A single
  // photo settles it: no comparison photo of the seal is asked for before the result goes out.
  await expect(page.getByText('必填', { exact: true })).toHaveCount(1)
  await photograph(page, '升降油缸密封件维修后照片')
  const sent = countCalls(page, Apis.repair.submitResult)
  await loseAnswer(page, Apis.repair.submitResult)
  await button(page, '提交').dblclick()
  await expect(page.getByText(/网络/)).toBeVisible()
  await leaveSent(page)
  await expect(page.getByRole('heading', { name: '确认中' })).toBeVisible()
  expect(sent).toHaveLength(1)

  // The second login changes the user on the same page; the order's id carries over from the
  // repairer's part.
  await login(page, 'manager')
  await openLink(page, '/repair/detail', { id: order?.id })
  await button(page, '确认维修完毕').click()
  await approve(page)
  await expect(page.getByRole('heading', { name: '已完成' })).toBeVisible()
})

test('the customer pays for what he has broken, to the cent and once', async ({ page }) => {
  const repairer = await tokenOf('repairer')
  // Leaves the first order to the plan test above and takes the next.
  const [, order] = await ownOrders(repairer, 'HANDLING')
  const id = order?.id
  // Three times 0.7 is 2.0999999999999996 in floating point, so a sum that isn't rounded to the
  // cent shows up in the checks for 2.10 and 2.1.
  const pin = { bomId: '731', repairPartName: '护栏插销', num: 3, errProperty: 'HUMAN', materialPrice: 0.7 }
  await call(Apis.repair.submitErrInfo, { id, errDetails: [pin] }, repairer)

  const token = await login(page, 'manager')
  await openLink(page, '/repair/detail', { id })
  await button(page, '去审批').click()
  await approve(page)
  await button(page, '创建定损单').click()
  await button(page, '提交').click()
  await expect(page.getByText('请至少添加一项费用明细')).toBeVisible()

  await button(page, '添加').first().click()
  await page.getByRole('checkbox').click()
  const price = page.getByRole('textbox', { name: '单价' })
  // An emptied price counts as zero, and a line of zero is refused. The price is then typed anew,
  // so the amount comes from the field and not from a preset.
  await write(price, '')
  await button(page, '保存').click()
  await expect(page.getByText('金额不可为0')).toBeVisible()
  await write(price, '0.7')
  await button(page, '保存').dblclick()
  await expect(page.getByText('2.10').last()).toBeVisible()

  const sent = countCalls(page, Apis.repair.damageOrder.create)
  await loseAnswer(page, Apis.repair.damageOrder.create)
  await button(page, '提交').dblclick()
  await expect(page.getByText(/网络/)).toBeVisible()
  await leaveSent(page)
  await expect(page.getByText('待确认', { exact: true })).toBeVisible()
  expect(sent).toHaveLength(1)
  const owed = async () => (await call(Apis.projectBilling.homeStatistics, {}, token))?.totalAmount
  // Read after the damage order is created but before it is confirmed: the difference below shows
  // that confirming is what adds the debt. Comparing two totals also keeps the test free of what
  // the customers owed before.
  const before = await owed()
  await page.getByText('定损金额').click()
  await webPage(page).getByRole('button', { name: '确认定损' }).click()
  await expect(page.getByText('已确认', { exact: true })).toBeVisible()
  // The difference comes without the closing zero: the screen's 2.10 is '2.1' here.
  expect(money.subtract(await owed(), before)).toBe('2.1')
})

test("an excavator's repair goes from the report to its result", async ({ page }) => {
  const token = await login(page, 'excavator')
  const machines = await call(Apis.device.searchDevices, { size: 100 }, token)
  const factoryNo = machines?.records?.at(-1)?.factoryNo ?? ''
  await openLink(page, '/repair/repair-list')
  await button(page, '创建维修工单').click()
  await write(page.getByRole('textbox', { name: '出厂编号' }), factoryNo)
  await page.getByText(factoryNo, { exact: true }).last().click()
  await page.getByRole('button', { name: /^关联合同/ }).click()
  // A machine in stock needs no contract, and this choice must set the place of repair by itself,
  // as the next line checks.
  await page.getByText('库内设备维修，无需关联合同').click()
  await expect(page.getByRole('radio', { name: '场外维修' })).toBeChecked()
  await choose(page, '正常维修')
  await button(page, '提交审批').click()
  // The one thing still missing is a part: once it is added below, the same button sends the
  // order.
  await expect(page.getByText('必填', { exact: true })).toHaveCount(1)

  await button(page, '添加').click()
  await openPart(page, '工作装置', '斗齿')
  for (const answer of ['缺失', '人为原因', '添加']) await choose(page, answer)
  await photograph(page, '维修前照片')
  await button(page, '保存').dblclick()
  const sent = countCalls(page, Apis.excavator.repair.create)
  await loseAnswer(page, Apis.excavator.repair.create)
  await button(page, '提交审批').dblclick()
  await expect(page.getByText(/网络/)).toBeVisible()
  await leaveSent(page)
  expect(sent).toHaveLength(1)

  // A locator looks anew whenever it is used. This one opens the order now and, at the end, proves
  // that it has left the list.
  const listed = page.getByText(factoryNo, { exact: true })
  await listed.click()
  await button(page, '去审批').click()
  await approve(page)
  const isRepaired = page.getByRole('radio', { name: '已现场修复', exact: true })
  await pressFor(button(page, '填写维修结果'), isRepaired)
  await isRepaired.click()
  await choose(page, '是')
  await photograph(page, '维修后照片')
  await photograph(page, '配件对比照片')
  const cost = page.getByRole('textbox', { name: '维修费用' })
  // Three decimals are refused, while a cost of 0 passes below, unlike the price on a damage
  // order.
  await write(cost, '12.345')
  await button(page, '提交审核').click()
  await expect(page.getByText('请正确填写', { exact: true })).toBeVisible()
  await write(cost, '0')
  const results = countCalls(page, Apis.excavator.repair.submitResult)
  await loseAnswer(page, Apis.excavator.repair.submitResult)
  await button(page, '提交审核').dblclick()
  await expect(page.getByText(/网络/)).toBeVisible()
  await leaveSent(page)
  await button(page, '去审批').click()
  expect(results).toHaveLength(1)
  await approve(page)
  await expect(page.getByRole('heading', { name: '已完成', exact: true })).toBeVisible()
  await button(page, '返回').last().click()
  // The list must be back before the count below, since the number would be missing on another
  // screen too.
  await expect(button(page, '创建维修工单')).toBeVisible()
  await expect(listed).toHaveCount(0)
})

test("an excavator's plan that was sent back is mended, or its order closed for good", async ({ page }) => {
  const token = await login(page, 'excavator')
  // The endpoint called page is renamed, as page already means the browser's page here.
  const { page: list, detail } = Apis.excavator.repair
  // Needs two orders with status 50, one to mend and one to close. With fewer, closed is undefined
  // and the second half fails.
  const [mended, closed] = listOf((await call(list, { statusList: [50], size: 50 }, token))?.records)
  await openLink(page, '/repair/detail', { id: mended?.id })
  await button(page, '修改维修方案').click()
  // Picks the class that the order doesn't have: 2 becomes "正常维修", another value "易损易耗". The
  // change is thus real whatever the order started with.
  await choose(page, mended?.classification === 2 ? '正常维修' : '易损易耗')
  await button(page, '提交审批').click()
  await expect(page.getByRole('heading', { name: '审核中' })).toBeVisible()
  const sent = await call(detail, { id: mended?.id }, token)
  // Changing the class alone must not lose or double the parts that were already in the plan.
  expect(sent?.details).toHaveLength(mended?.details?.length ?? 0)
  expect(sent?.classification).not.toBe(mended?.classification)

  await followLink(page, '/repair/detail', { id: closed?.id })
  await button(page, '关闭工单').click()
  await expect(page.getByText('工单关闭后不可恢复，请确认操作')).toBeVisible()
  await button(page, '确定').click()
  await expect(button(page, '关闭工单')).toHaveCount(0)
  expect((await call(detail, { id: closed?.id }, token))?.statusDesc).toBe('已取消')
})
