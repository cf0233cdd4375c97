// Machines are sent to a site and fetched from it, from the signed order to the notice, whatever happens on the way.
import { expect, type Page } from '@playwright/test'
import { Apis } from '@/services/apis'
import type { Endpoint } from '@/services/request/endpoint'
import { button, call, followLink, launchEntry, login, loseCall, openLink, pause, test, write } from './app'

const box = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true })

/** Confirms the time that the wheels show. */
async function pickTime(page: Page, field: string) {
  await page.getByRole('button', { name: new RegExp(`^${field}：`) }).click()
  await button(page, '确定').click()
}

/** Loses the first call on its way, and notes the notice that each later one makes. */
async function loseFirstCall(page: Page, endpoint: Endpoint) {
  const made: string[] = []
  await page.route(`**${endpoint.url}`, async (route) => {
    const response = await route.fetch()
    const { data } = (await response.json()) as { data: string | { noticeTicketId: string } }
    made.push(typeof data === 'string' ? data : data.noticeTicketId)
    await route.fulfill({ response })
  })
  await loseCall(page, endpoint)
  return made
}

const tellsOfNetwork = (page: Page) => expect(page.getByText('网络拥堵，请检查网络连接')).toBeVisible()

/** Waits for its machines, two of one type. */
const orderId = '21067'

/** The lease ends soon, and all but one of its machines are out. */
async function answerScarcely(page: Page) {
  const { apply, createValid } = Apis.performance.enter
  await page.route(`**${apply.url}*`, async (route) => {
    const response = await route.fetch()
    const reply = (await response.json()) as { data: object }
    await route.fulfill({ response, json: { ...reply, data: { ...reply.data, expReminder: true } } })
  })
  const short = { result: false, deviceInfoList: [{ customerSellItemName: '直臂车', quantity: 1 }] }
  await page.route(`**${createValid.url}`, (route) =>
    route.fulfill({ json: { code: 200, success: true, desc: '', data: short } }),
  )
}

test('an entry is launched from its order, once, although stock is short and a call is lost', async ({
  page,
}) => {
  const token = await login(page, 'manager')
  await answerScarcely(page)
  await openLink(page, '/order/sign-order-detail', { id: orderId })
  await button(page, '发起进场').click()
  // Pressed at its left end: further right a press lists the models.
  const choice = page.getByRole('radio').first()
  await choice.click({ position: { x: 12, y: 12 } })
  await button(page, '下一步').click()
  await expect(page.getByText('请勾选您要进场的设备').last()).toBeVisible()
  await choice.click({ position: { x: 12, y: 12 } })
  const count = box(page, '进场台量').first()
  await write(count, '99999999999', '999999999')
  await expect(page.getByText('已达到台量上限，无法再加啦')).toBeVisible()
  await write(count, '1')
  const days = box(page, '预计使用时长（天）').first()
  await write(days, '')
  await button(page, '下一步').click()
  await expect(page.getByText('预计使用时长最小0.5天')).toBeVisible()
  await write(days, '30')
  await button(page, '下一步').click()
  await button(page, '继续进场').click()

  await write(box(page, '现场接收人'), '邓')
  await page.getByText(/^邓涛 1\d{10}$/).click()
  await expect(box(page, '联系电话')).toHaveValue(/^1\d{10}$/)
  // With one yard the freight is asked for as soon as the time is known.
  await page.route(`**${Apis.business.getOutboundAddressCount.url}*`, (route) =>
    route.fulfill({ json: { code: 200, success: true, desc: '', data: 1 } }),
  )
  await pickTime(page, '预期进场时间')
  await expect(box(page, '对客往返运费')).toHaveValue(/^\d+$/)
  await page.getByRole('radio', { name: '商家配送' }).click()
  await expect(box(page, '对客往返运费')).toHaveValue('')
  await write(box(page, '对客往返运费'), '8000000')
  await button(page, '提交').click()
  await expect(page.getByText('金额不超过999999.99')).toBeVisible()
  await write(box(page, '对客往返运费'), '800')

  // Going back to the machines keeps the count that was typed.
  await button(page, '返回').last().click()
  await expect(count).toHaveValue('1')
  await button(page, '下一步').click()
  await button(page, '继续进场').click()
  await expect(box(page, '现场接收人')).toHaveValue('邓涛')
  await expect(box(page, '对客往返运费')).toHaveValue('800')

  const made = await loseFirstCall(page, Apis.performance.enter.create)
  await button(page, '提交').click()
  await expect(page.getByText(/仅剩 \d+ 台/)).toBeVisible()
  await button(page, '返回修改').click()
  expect(made).toEqual([])
  await button(page, '提交').click()
  await button(page, '继续提交').dblclick()
  await tellsOfNetwork(page)
  await expect(box(page, '对客往返运费')).toHaveValue('800')
  await button(page, '提交').click()
  await button(page, '继续提交').dblclick()
  await expect(page.getByText('提交成功')).toBeVisible()
  await expect(button(page, '发起进场')).toBeVisible()
  const [noticeId, ...others] = made
  expect(others).toEqual([])

  await followLink(page, '/enter/detail', { noticeId })
  await expect(page.getByText(/邓涛/).last()).toBeVisible()
  const { enterDeviceList, customerOrderId } =
    (await call(Apis.enter.notice.detail, { noticeId }, token)) ?? {}
  expect({ customerOrderId, count: enterDeviceList?.[0]?.count }).toEqual({
    customerOrderId: orderId,
    count: 1,
  })
})

test('an excavator order that waits for its machines gets them with three presses', async ({ page }) => {
  await login(page, 'excavator')
  await launchEntry(page, '21064')
  await button(page, '提交').click()
  await expect(page.getByText('待进场调度').last()).toBeVisible()
})

test('whom the user types stays, though the order names others', async ({ page }) => {
  await login(page, 'manager')
  await launchEntry(page, '21063')
  const [name, phone] = [box(page, '现场接收人'), box(page, '联系电话')]
  await write(name, '张师傅')
  await write(phone, '13911112222')
  await page.waitForTimeout(1000)
  await page.getByRole('radio', { name: '商家配送' }).click()
  await expect(page.getByRole('radio', { name: '商家配送' })).toBeChecked()
  await expect(name).toHaveValue('张师傅')
  await expect(phone).toHaveValue('13911112222')
})

test('a refit that was chosen for a machine is taken back, and its charge with it', async ({ page }) => {
  await login(page, 'manager')
  await openLink(page, '/performance/enter/use-card', { id: orderId })
  const charge = page.getByText('改装费总计')
  const pressFirst = async () => {
    await page.getByText('选择改装服务').first().click()
    await page.getByRole('checkbox').first().click()
    await button(page, '确认').click()
  }
  await pressFirst()
  await expect(charge).toBeVisible()
  await pause(page) // the sheet was opened a moment ago
  await pressFirst()
  await expect(charge).toBeHidden()
})

test('an exit is launched from an order once its time is allowed', async ({ page }) => {
  const orderId = '21041'
  const token = await login(page, 'manager')
  await openLink(page, '/order/sign-order-detail', { id: orderId })
  await button(page, '发起退场').click()
  await page.getByRole('radio').first().click()
  await write(box(page, '退场台量').first(), '1')
  await expect(page.getByText('已选1台设备')).toBeVisible()
  // The merchant's opening hours fail to load with the form, but apply all the same.
  await loseCall(page, Apis.common.merchantRule)
  await button(page, '下一步').click()

  await pickTime(page, '计划退租时间')
  await expect(page.getByRole('button', { name: /^计划离场时间：\d{4}/ })).toBeVisible()
  await box(page, '现场接收人').click()
  await page.getByText(/^杜桂英 1\d{10}$/).click()
  await button(page, '提交').click()
  await expect(page.getByText(/^当前最早可预约/)).toBeVisible()
  await button(page, '知道了').click()
  await expect(page.getByText(/^最早可/)).toBeVisible()
  await pickTime(page, '计划退租时间')

  const made = await loseFirstCall(page, Apis.performance.exit.create)
  await button(page, '提交').dblclick()
  await tellsOfNetwork(page)
  await button(page, '提交').dblclick()
  await expect(page.getByText('设备退场成功')).toBeVisible()
  await expect(page.getByText('订单详情')).toBeVisible()
  const [noticeId, ...others] = made
  expect(others).toEqual([])
  expect(await call(Apis.enter.notice.exitDetail, { noticeId }, token)).toMatchObject({
    customerOrderId: orderId,
    constructionReceiver: { personName: '杜桂英' },
    exitDeviceList: [{ count: 1 }],
  })
})

test("an excavator merchant's entry and exit lead to their notices", async ({ page }) => {
  await login(page, 'excavator')
  const sourceRoute = '/order/list'
  await openLink(page, '/performance/enter/use-card', { id: '21064', sourceRoute })
  await expect(page.getByText('预计租赁时长').first()).toBeVisible()
  await expect(page.getByText('已选 2 台设备')).toBeVisible()
  await button(page, '下一步').click()
  await expect(box(page, '现场联系人')).toHaveValue('程志明')
  await write(box(page, '进退场物流费'), '6000000')
  await button(page, '提交').click()
  await expect(page.getByText('金额不超过999999.99')).toBeVisible()
  await write(box(page, '进退场物流费'), '600')
  const made = await loseFirstCall(page, Apis.excavator.enter.create)
  await button(page, '提交').dblclick()
  await tellsOfNetwork(page)
  await button(page, '提交').dblclick()
  await expect(page.getByText('待进场调度').last()).toBeVisible()
  expect(made).toHaveLength(1)

  await followLink(page, '/performance/exit/use-card', { id: '21061', sourceRoute })
  const machine = page.getByRole('radio', { name: /\d{7}$/ }).first()
  const number = await machine.innerText()
  await machine.click()
  await button(page, '下一步').click()
  await page.getByRole('radio', { name: '是', exact: true }).click()
  await write(box(page, '预计停放时长'), '1000')
  await button(page, '提交').click()
  await expect(page.getByText('只能输入1~999的整数')).toBeVisible()
  await page.getByRole('radio', { name: '否', exact: true }).click()
  await pickTime(page, '最晚离场时间')
  await button(page, '提交').dblclick()
  await expect(page.getByText('提交成功')).toBeVisible()
  await expect(page.getByText(number).last()).toBeVisible()
})

test('an excavator comes on the day that it is wanted, to the person who is named', async ({ page }) => {
  await login(page, 'excavator')
  const { url } = Apis.excavator.order.enterApply
  await page.route(`**${url}*`, async (route) => {
    const response = await route.fetch()
    const reply = (await response.json()) as { data: { devices: object[] } }
    const days = ['2040-01-20 08:00:00', Date.parse('2040-02-10T08:00:00+08:00')]
    const [line] = reply.data.devices
    reply.data.devices = days.map((entryDate, index) => ({
      ...line,
      contractDeviceId: index,
      entryDate,
      count: 1,
    }))
    await route.fulfill({ response, json: reply })
  })
  await openLink(page, '/performance/enter/use-card', { id: '21064' })
  const lines = page.getByRole('radio', { name: /^(?!全选)/ })
  const day = (text: string) => page.getByRole('button', { name: new RegExp(`^预计交付日期.*${text}`) })
  await lines.nth(0).click()
  await button(page, '下一步').click()
  await expect(day('2040-01-20')).toBeVisible()

  // A Chinese keyboard hands a whole name over at once.
  const name = box(page, '现场联系人')
  await expect(name).toHaveValue('程志明')
  const number = box(page, '联系电话')
  const herPhone = await number.inputValue()
  await write(name, '')
  await page.keyboard.insertText('何明')
  await page.getByText(/^何明 1\d{10}$/).click()
  await expect(name).toHaveValue('何明')
  const phone = await number.inputValue()
  await expect(page.getByText(`何明 ${phone}`)).toBeHidden()

  // A known person's whole name brings that person's phone number; any other name leaves the number alone.
  for (const [text, itsPhone] of [
    ['程志明', herPhone],
    ['程', herPhone],
    ['何明', phone],
  ] as const) {
    await write(name, '')
    await page.keyboard.insertText(text)
    await page.keyboard.press('Enter')
    await expect(name).not.toBeFocused()
    await expect(name).toHaveValue(text)
    await expect(number).toHaveValue(itsPhone)
  }

  await button(page, '返回').last().click()
  await lines.nth(0).click()
  await lines.nth(1).click()
  await button(page, '下一步').click()
  await expect(day('2040-02-10')).toBeVisible()
  await expect(name).toHaveValue('何明')
})
