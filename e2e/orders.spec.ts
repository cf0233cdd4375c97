// A lease order found, read and downloaded, by a store and by an excavator merchant, also when the server errs.
import { expect, type Page } from '@playwright/test'
import { Apis } from '@/services/apis'
import type { ExcavatorOrder, LeaseOrder } from '@/services/apis/types'
import { button, call, followLink, login, loseCall, openLink, refusal, test, write } from './app'
import { openWithinPresses } from './browsers'

const search = async (page: Page, placeholder: string, text: string) => {
  const box = page.getByPlaceholder(placeholder)
  await write(box, text)
  await box.blur()
}

const reply = (data: unknown) => ({ json: { code: 200, success: true, desc: '', data } })

/** Another tab shows the document once it is there; browsers that can't put it into their downloads. */
async function download(page: Page) {
  await button(page, '下载').last().click()
  await expect(page.getByText('下载完成')).toBeVisible()
  const opened: string[] = []
  page.on('popup', (tab) => opened.push(tab.url()))
  page.on('download', (file) => opened.push(file.url()))
  await button(page, '打开').click()
  await expect.poll(() => opened.join()).toContain('blob:')
}

test("a store's order is found, read, and its list of machines opened and kept", async ({ page }) => {
  await openWithinPresses(page)
  const token = await login(page, 'manager')
  const order = await call(Apis.leagueOrder.detail, { orderId: '21002' }, token)
  const project = order?.construction?.projectName ?? ''

  await openLink(page, '/order/list')
  await search(page, '可输入工程名、承租方、出租方进行搜索', project)
  await page.getByRole('button').filter({ hasText: project }).filter({ hasText: '已签约' }).click()
  await expect(page.getByRole('heading', { name: '已签约' })).toBeVisible()
  await expect(button(page, '发起退场')).toBeVisible()

  await page.getByRole('button', { name: '租赁合同签约模板.pdf' }).click()
  await expect(page.getByText('文件2/2')).toBeVisible()
  await download(page)
})

test('an order shows nothing of the one before, and what can be done with it stays when it fails to load anew', async ({
  page,
}) => {
  const token = await login(page, 'manager')
  const [first, second] = await Promise.all(
    ['21002', '21007'].map((orderId) => call(Apis.leagueOrder.detail, { orderId }, token)),
  )
  const nameOf = (order: LeaseOrder | null | undefined) => order?.construction?.projectName ?? ''
  // The first reply comes after the second one.
  let answerFirst = () => {}
  const isSecondShown = new Promise<void>((resolve) => (answerFirst = resolve))
  const detail = `**${Apis.leagueOrder.detail.url}?*`
  await page.route(detail, async (route) => {
    const isFirst = route.request().url().includes('21002')
    if (isFirst) await isSecondShown
    const buttons = ['BUTTON_OF_TOMORROW', 'constructor', 'BUTTON_ORDER_EXIT']
    await route.fulfill(reply({ ...(isFirst ? first : second), buttons }))
  })
  await openLink(page, '/order/sign-order-detail', { id: '21002' })
  await expect(page.getByText('订单详情')).toBeVisible()
  await followLink(page, '/order/sign-order-detail', { id: '21007' })
  await expect(page.getByText(nameOf(second))).toBeVisible()
  answerFirst()
  await expect(button(page, '发起退场')).toBeVisible()
  await expect(page.getByText(nameOf(first)).filter({ visible: true })).toHaveCount(0)

  await page.unroute(detail)
  await page.route(detail, (route) => route.fulfill(refusal('服务繁忙，请稍后再试')))
  await page.getByRole('button', { name: '费用分担' }).click()
  await expect(page.getByText('设备保险')).toBeVisible()
  const reloaded = page.waitForResponse(detail)
  await button(page, '返回').last().click()
  await reloaded
  await expect(page.getByText('服务繁忙，请稍后再试')).toBeVisible()
  await expect(page.getByText(nameOf(second), { exact: true })).toBeVisible()
  await expect(button(page, '发起退场')).toBeVisible()
})

test("an excavator merchant's order is found, and its signed contract opened and kept", async ({ page }) => {
  const token = await login(page, 'excavator')
  const order = await call(Apis.excavator.order.detail, { orderId: '21052' }, token)
  const damaged: ExcavatorOrder['detailButtons'] = [
    { name: '损坏的链接', text: '共{3}项', pageName: '/business/info', params: '{id:' },
    { name: '未来的页面', text: '', pageName: '/page/of/tomorrow' },
  ]
  await page.route(`**${Apis.excavator.order.detail.url}?*`, (route) =>
    route.fulfill(reply({ ...order, detailButtons: damaged })),
  )
  const project = order?.construction?.projectName ?? ''
  await openLink(page, '/order/list')
  await search(page, '搜索工程名、承租方、承租方签约人', project)
  await page.getByRole('button').filter({ hasText: project }).filter({ hasText: '已签约' }).click()
  await expect(page.getByText('共3项')).toBeVisible()

  for (const name of ['损坏的链接', '未来的页面']) {
    await page.getByRole('button', { name }).click()
    await expect(page.getByText('当前版本暂不支持打开该页面')).toBeVisible()
    await expect(page.getByText('当前版本暂不支持打开该页面')).toBeHidden()
  }
  await button(page, '查看签约文件').click()
  await expect(page.getByText('文件1/2')).toBeVisible()
  await download(page)
})

test('more people act for a customer once the order in sight has taken them over', async ({ page }) => {
  const token = await login(page, 'excavator')
  const { id, lesseeId: customerId } =
    (await call(Apis.excavator.order.detail, { orderId: '21056' }, token)) ?? {}
  const name = '钱多多'
  const person = {
    authorizerName: name,
    authorizerIdNumber: '420106198803054124',
    authorizerPhone: '13700009999',
  }
  await call(Apis.leagueOrder.addAuthorizer, { customerId, ...person }, token)

  await openLink(page, '/order/sign-order-detail', { id })
  await button(page, '更多授权人').click()
  await page.getByRole('checkbox', { name }).click()
  await loseCall(page, Apis.excavator.order.editOrder)
  await page.getByRole('button', { name: /^确认/ }).click()
  await expect(page.getByText(name)).toBeVisible()
  await expect(page.getByText('授权人尚未保存')).toBeVisible()
  await button(page, '重试').click()
  await expect
    .poll(async () => {
      const saved = await call(Apis.excavator.order.detail, { orderId: id }, token)
      return saved?.basic?.authorizers?.map(({ authorizerName }) => authorizerName)
    })
    .toContain(name)
})
