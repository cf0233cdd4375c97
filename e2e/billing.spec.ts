// From what a customer owes to the money that comes in, and funds without a name that find their bills.
import { expect, type Page } from '@playwright/test'
import { Apis } from '@/services/apis'
import type { ProjectBillHeader } from '@/services/apis/types'
import { money } from '@/services/money'
import type { Endpoint } from '@/services/request/endpoint'
import {
  button,
  call,
  followLink,
  holdBack,
  login,
  loseAnswer,
  loseCall,
  openLink,
  refusal,
  refuse,
  test,
  webPage,
  write,
} from './app'

/** Projects whose machines have left, so that nothing but money changes their sums: the greatest debt first. */
async function endedProjects(token: string) {
  // Takes the first fifty orders that have ended, on one page.
  const orders = await call(Apis.order.signOrder.list, { status: 'END', page: 1, size: 50 }, token)
  const records = await Promise.all(
    (orders?.records ?? []).map(async ({ id }) => {
      // The list gives only the id that is used here; the order's full detail then serves as the
      // query for its project's bill.
      const order = await call(Apis.leagueOrder.detail, { orderId: id }, token)
      return call(Apis.projectBilling.detail, order ?? {}, token)
    }),
  )
  // Drops orders without a bill or with a total of zero. The sums are compared as numbers: as
  // texts, 900.00 would come before 1200.00.
  return records
    .filter((record): record is ProjectBillHeader => Number(record?.totalAmount) > 0)
    .sort((one, other) => Number(other.unpaidAmount) - Number(one.unpaidAmount))
}

/**
 * The whole text must be the sum with its unit, so 300.00 is not found within 1300.00. Where it
 * stands several times, the last in the document counts.
 */
const sumText = (page: Page, sum: unknown) => page.getByText(`${sum}元`, { exact: true }).last()

const search = (page: Page, name: unknown) => write(page.getByRole('textbox').last(), String(name))

/** Counts what is sent to an endpoint, and may answer in its place. */
async function watch(page: Page, { url }: Endpoint, answer?: { json: object }) {
  // An object, so that the caller sees the count grow after this function has returned.
  const sent = { count: 0 }
  // The newest route is asked first: one set after this for the same address takes its call before
  // it is counted here.
  await page.route(`**${url}*`, (route) => {
    sent.count++
    return answer ? route.fulfill(answer) : route.continue()
  })
  return sent
}

test('a debt is read down to a day rate, and paid in part', async ({ page }) => {
  const token = await login(page, 'manager')
  const [debt] = await endedProjects(token)
  // Both sums are worked out from the gateway's record before anything is paid: of 1000.00 owed,
  // 700.00 must be left.
  const before = debt?.unpaidAmount
  const after = money.print(money.subtract(before, 300))

  await openLink(page, '/project-billing/project-list')
  await search(page, debt?.projectName)
  await expect(sumText(page, before)).toBeVisible()
  await page
    .getByText(debt?.projectName ?? '', { exact: true })
    .last()
    .click()
  await expect(page.getByRole('heading', { name: '工程费用详情' })).toBeVisible()
  await expect(sumText(page, before)).toBeVisible()
  await page
    .getByText(/^\d+月$/)
    .last()
    .click()
  await expect(page.getByRole('heading', { name: '费用明细' })).toBeVisible()
  await page.getByText('总费用', { exact: true }).filter({ visible: true }).first().click()
  await page
    .getByText(/^JC\d+$/)
    .first()
    .click()
  // Checks the form of the sum, such as "日租金 100.00 元 × 2.5 天 = 250.00 元", but does not do the
  // multiplication. The days may have a fraction, the money has two decimals.
  await expect(webPage(page).getByText(/日租金 \d+\.\d\d 元.* × [\d.]+ 天 = \d+\.\d\d 元/)).toBeVisible()
  // The title must match exactly, since 工程费用 is also the beginning of 工程费用详情 and would be found on
  // the wrong screen.
  const goBackTo = async (title: string) => {
    await page.goBack()
    await expect(page.getByRole('heading', { name: title, exact: true })).toBeVisible()
  }
  for (const title of ['费用明细', '工程费用详情']) await goBackTo(title)

  await button(page, '去收款').click()
  const amount = page.getByRole('textbox', { name: '收款金额' })
  // The amount starts as the whole debt, and is a button until it is pressed to be changed.
  await expect(button(page, `修改收款金额：${before}`)).toBeVisible()
  const edit = page.getByRole('button', { name: /^修改收款金额/ })
  // One text is no number and the other has three decimals; both must bring the same complaint.
  for (const wrong of ['三百', '1.005']) {
    await edit.click()
    await write(amount, wrong)
    await button(page, '去收款').click()
    await expect(page.getByText('金额最多到小数点后2位')).toBeVisible()
  }
  await edit.click()
  await write(amount, '-5')
  // A negative sum brings no words but a disabled button. Nothing is pressed, so the field is
  // still open for the next amount.
  await expect(button(page, '去收款')).toBeDisabled()
  await write(amount, '300.00')
  // The 300 is not typed again after this visit to the details, so the payment below also shows
  // that the amount was kept.
  await page.getByText('查看明细').click()
  await goBackTo('收款')
  await button(page, '去收款').click()
  // Two quick presses must count as one payment: the check that follows expects 300 less, not 600.
  await webPage(page).getByRole('button', { name: '模拟客户付款' }).dblclick()

  await expect(button(page, `修改收款金额：${after}`)).toBeVisible()
  // The screens that were opened before the payment must show the new sum on the way back, first
  // the project and then the list.
  for (const title of ['工程费用详情', '工程费用']) {
    await goBackTo(title)
    await expect(sumText(page, after)).toBeVisible()
  }
  await page
    .getByText(debt?.projectName ?? '', { exact: true })
    .last()
    .click()
  // Opened afresh, the project must show the new sum too, and the old one nowhere.
  await expect(sumText(page, after)).toBeVisible()
  await expect(sumText(page, before)).toBeHidden()
})

test('a sum that is paid ahead is collected once', async ({ page }) => {
  await login(page, 'manager')
  // Opened straight by its ids, so the sum does not come from a project that was chosen on a
  // screen.
  await openLink(page, '/project-billing/payment', { projectId: '8002', customerId: '7019' })
  await page.getByRole('button', { name: /^修改收款金额/ }).click()
  await write(page.getByRole('textbox', { name: '收款金额' }), '100.5')
  await button(page, '去收款').click()
  await webPage(page).getByRole('button', { name: '模拟客户付款' }).dblclick()
  // Nothing is left to collect after the double press, and the disabled button keeps the same sum
  // from being asked for again.
  await expect(button(page, '修改收款金额：0.00')).toBeVisible()
  await expect(button(page, '去收款')).toBeDisabled()
})

/** Chooses projects for the fund of a payer. */
async function choose(page: Page, token: string, postscript: string, names: unknown[]) {
  const funds = (await call(Apis.projectBilling.unlinkedAmountList, { page: 1 }, token))?.records ?? []
  // The place in the gateway's reply is used as the place of the button, so the app must show the
  // funds in the order in which they come.
  const index = funds.findIndex((fund) => fund.postscript === postscript)
  // Starts the app anew, so that no screen of an earlier round lies beneath; the stored login
  // stays.
  await page.goto('/')
  await button(page, '去关联').click()
  await button(page, '关联资金').nth(index).click()
  await expect(page.getByRole('heading', { name: '选择工程' })).toBeVisible()
  // Each search narrows the list to one name, yet projects ticked before must stay chosen. Without
  // names it stops at the open choice.
  for (const name of names) {
    await search(page, name)
    await page.getByRole('checkbox', { name: String(name) }).click()
  }
  return funds[index]
}

test('a fund without a name is spread over two projects, once and to the cent', async ({ page }) => {
  const token = await login(page, 'manager')
  // Leaves the greatest debt out and takes the next two.
  const [, one, other] = await endedProjects(token)
  const fund = await choose(page, token, '货款', [])
  await search(page, '无此工程')
  await expect(page.getByText('暂无数据')).toBeVisible()
  // Pressed with no project ticked, which must bring a request to choose one.
  await button(page, '去关联资金').click()
  await expect(page.getByText('请选择工程关联本笔资金').last()).toBeVisible()
  for (const { projectName } of [one!, other!]) {
    await search(page, projectName)
    await page.getByRole('checkbox', { name: projectName! }).click()
  }
  await button(page, '去关联资金').click()

  const share = ({ projectName }: ProjectBillHeader) =>
    page.getByRole('textbox', { name: `关联金额：${projectName}` })
  // All of the fund but one cent: for 5000.00 the shares are 4999.99 and 0.01, so a single cent
  // too many or too few shows.
  const rest = money.print(money.subtract(fund?.payAmount, '0.01'))
  // The first four fail by their own form: empty, no number, negative, and three decimals, though
  // 0.010 is worth a cent. The last is well formed, but makes the sum one cent greater than the
  // fund.
  const tries = [
    ['', '请填写关联金额'],
    ['一百', '只能输入最多两位小数的正数'],
    ['-0.01', '只能输入最多两位小数的正数'],
    ['0.010', '只能输入最多两位小数的正数'],
    ['0.02', '各工程关联资金之和，需等于本笔转入金额'],
  ]
  // The first share stays right throughout, so each complaint comes from the second.
  await write(share(one!), rest)
  for (const [text = '', complaint = ''] of tries) {
    await write(share(other!), text)
    await button(page, '确认关联').click()
    await expect(page.getByText(complaint)).toBeVisible()
  }
  await write(share(other!), '0.01')
  await button(page, '确认关联').click()

  // Set before the question is answered, to show that 确认 sends nothing until the box is ticked.
  const sent = await watch(page, Apis.projectBilling.linkAmountForProjects)
  await expect(page.getByText('已选多个不同的承租方进行资金关联')).toBeVisible()
  await button(page, '确认').click()
  expect(sent.count).toBe(0)
  await page.getByRole('checkbox', { name: '已阅读' }).click()
  // Without a connection the shares stay as they were typed.
  await loseCall(page, Apis.projectBilling.linkAmountForProjects)
  await button(page, '确认').dblclick()
  await expect(page.getByText(/网络/)).toBeVisible()
  // The failed call must bring the user back to the form with his shares, since the next press
  // sends them as they are.
  await expect(share(other!)).toHaveValue('0.01')
  await button(page, '确认关联').click()
  await page.getByRole('checkbox', { name: '已阅读' }).click()
  await button(page, '确认').dblclick()
  await expect(page.getByRole('heading', { name: '资金关联成功' })).toBeVisible()
  // The lost call is not in this count, as its newer route took it first. A second call from
  // either double press would have come through and made it two.
  expect(sent.count).toBe(1)

  await button(page, '查看资金关联详情').click()
  await expect(sumText(page, '0.01')).toBeVisible()
  await page.getByText(`工程：${one?.projectName}`).click()
  // The first project's debt falls by exactly its share: of 8000.00 owed, 4999.99 paid leaves
  // 3000.01.
  await expect(sumText(page, money.print(money.subtract(one?.unpaidAmount, rest)))).toBeVisible()
  await expect(button(page, '去收款')).toHaveCount(0)
})

test('a fund pays an order ahead, also when its orders come only at the second try', async ({ page }) => {
  const token = await login(page, 'manager')
  const [task] = (await call(Apis.projectBilling.collectionPage, { page: 1 }, token))?.records ?? []
  // Set before the fund is chosen, so that it meets the first call for the orders, whenever the
  // app makes it.
  await refuse(page, Apis.projectBilling.orderFeesList, '网络不稳定')
  const fund = await choose(page, token, '货款', [task?.projectName])
  await button(page, '去关联资金').click()
  await expect(page.getByText('网络不稳定')).toBeVisible()
  // Holds the second try, to open a moment in which the split is chosen but the orders are not
  // there yet.
  const answer = await holdBack(page, `**${Apis.projectBilling.orderFeesList.url}*`)
  // The button's place is measured beforehand and then pressed by the mouse, because a press
  // through the locator would wait until the button takes it.
  const { x, y } = (await button(page, '确认关联').boundingBox())!
  await page.getByRole('radio', { name: '拆分到订单' }).click()
  // Meanwhile the fund would still go to the project as a whole.
  await page.mouse.click(x + 20, y + 20)
  answer()
  const share = page.getByRole('textbox', { name: `关联金额：DD${task?.relateId}` })
  await expect(share).toBeVisible()
  // No question has opened, so the press in between was not taken for a link to the whole project.
  await expect(page.getByRole('checkbox', { name: '已阅读' })).toBeHidden()
  // An order may not take just a part: with 1 the rest of the fund would belong to no order, so
  // the form complains until the share is the full amount.
  await write(share, '1')
  await button(page, '确认关联').click()
  await expect(page.getByText('该笔资金，需全部拆分到指定订单')).toBeVisible()
  await write(share, String(fund?.payAmount))
  await button(page, '确认关联').click()
  await page.getByRole('checkbox', { name: '已阅读' }).click()
  await button(page, '确认').click()
  await button(page, '查看资金关联详情').click()
  await expect(sumText(page, fund?.payAmount)).toBeVisible()
  await page.getByText(`订单编号：DD${task?.relateId}`).click()
  await expect(page.getByRole('heading', { name: '订单详情' })).toBeVisible()
})

test('a fund whose link got no answer is linked once, and the list of funds leaves nobody behind', async ({
  page,
}) => {
  const token = await login(page, 'manager')
  // The project with the smallest debt, as the list runs from the greatest down.
  const project = (await endedProjects(token)).at(-1)
  const confirm = async () => {
    await button(page, '去关联资金').click()
    // With a single project there is nothing to divide, so its share cannot be typed.
    await expect(page.getByRole('textbox', { name: /^关联金额/ })).toBeDisabled()
    await button(page, '确认关联').click()
    await page.getByRole('checkbox', { name: '已阅读' }).click()
    await button(page, '确认').click()
  }

  // Two steps lead back to the list of funds: from the form to the choice of projects, and from
  // there to the list.
  const leaveForm = async () => {
    await page.goBack()
    await expect(button(page, '去关联资金')).toBeVisible()
    await page.goBack()
  }

  const fund = await choose(page, token, '往来款', [project?.projectName])
  // The gateway does link the fund, but the app hears of a broken connection and has to let the
  // user try again.
  await loseAnswer(page, Apis.projectBilling.linkAmountForProjects)
  await confirm()
  await expect(page.getByText(/网络/)).toBeVisible()
  // Exact, since the title of the success begins with the same words; the user must still be on
  // the form.
  await expect(page.getByRole('heading', { name: '资金关联', exact: true })).toBeVisible()
  // The second try repeats a link that is already made, and must end in success rather than in a
  // complaint.
  await button(page, '确认关联').click()
  await page.getByRole('checkbox', { name: '已阅读' }).click()
  await button(page, '确认').click()
  await expect(page.getByRole('heading', { name: '资金关联成功' })).toBeVisible()
  await button(page, '继续关联资金').click()
  await expect(page.getByRole('heading', { name: '未关联资金明细' })).toBeVisible()
  await expect(page.getByText('点击以下资金，选择工程进行关联')).toBeVisible()
  // The linked fund must have left the list, though the app never got the first answer.
  await expect(page.getByText(fund?.payAccountName ?? '', { exact: true })).toBeHidden()
  await page.unrouteAll()

  // Without any fund left the list closes by itself, or once the user comes back to it.
  for (const goesOn of [true, false]) {
    await choose(page, token, '工程款', [project?.projectName])
    // From here the gateway's answers are replaced: the link is refused as already made, and the
    // list of funds comes back empty.
    await watch(page, Apis.projectBilling.linkAmountForProjects, refusal('该笔资金已关联'))
    const nothing = { records: [], last: true, totalElements: 0 }
    await watch(page, Apis.projectBilling.unlinkedAmountList, {
      json: { code: 200, success: true, data: nothing },
    })
    await confirm()
    await expect(page.getByText('该笔资金已关联')).toBeVisible()
    // The wait begins before the way back, or a quick reply would be missed.
    const reply = page.waitForResponse(`**${Apis.projectBilling.unlinkedAmountList.url}*`)
    await leaveForm()
    await reply
    const list = page.getByRole('heading', { name: '未关联资金明细' })
    // In the first round another screen is opened over the list just as it learns that it is
    // empty.
    if (goesOn) {
      await followLink(page, '/project-billing/prepay-amount-list')
      // Gives the list time to close by itself. If it went back then, it would take the newer
      // screen away instead of its own.
      await page.waitForTimeout(800)
      await expect(page.getByRole('heading', { name: '预付订单收款' })).toBeVisible()
      await page.goBack()
    }
    await expect(list).toBeHidden()
    // Removes the empty answer, so that the next round finds its fund in the list again.
    await page.unrouteAll()
  }
})

test("an excavator's fees lead from its customer to one machine's days", async ({ page }) => {
  const token = await login(page, 'excavator')
  const query = { statisticsType: 2, page: 1, size: 50 }
  const customers = (await call(Apis.projectBilling.projectPageExc, query, token))?.records ?? []
  // Needs a customer with fees whose name stands on one row only, because the card is found by
  // that name: with two rows of one name, the sum checked below could belong to the other.
  const customer = customers.find(
    ({ customerName, totalAmount }, index) =>
      Number(totalAmount) > 0 &&
      customers.every((row, other) => other === index || row.customerName !== customerName),
  )
  await openLink(page, '/project-billing/project-list')
  // By its role, since the hidden tab's cards may come first.
  await page.getByRole('button', { name: new RegExp(`^${customer?.customerName} `) }).click()
  await expect(page.getByRole('heading', { name: '客户费用详情' })).toBeVisible()
  await expect(sumText(page, customer?.totalAmount)).toBeVisible()
  await page.getByRole('tab', { name: '按设备' }).click()
  await page
    .getByText(/^[A-Z]\w+\d{7}$/) // its maker's number
    .first()
    .click()
  await expect(page.getByRole('heading', { name: '费用明细' })).toBeVisible()
  // Months on hidden screens or tabs match as well, so only those in sight are considered.
  await page
    .getByText(/^\d+月$/)
    .filter({ visible: true })
    .first()
    .click()
  await expect(webPage(page).getByText(/日租金 \d+\.\d\d 元/)).toBeVisible()

  // A fund can also be linked to projects that are found through their customer.
  await openLink(page, '/project-billing/unlinked-amount-list')
  await button(page, '关联资金').first().click()
  // By its role, since the hidden tab's cards may come first.
  await page.getByRole('button').filter({ hasText: '总费用：' }).first().click()
  // A checkbox shows that the customer's card has led on to projects that can be chosen for the
  // fund.
  await expect(page.getByRole('checkbox').first()).toBeVisible()
})
