/*
 * Drives the app in a browser for people who have no working shop yet, and for staff whose
 * merchant is closed. Each test logs in first and then goes screen by screen, so its steps depend
 * on the ones before. Two merchants apply on a web page shown inside the app and press a button
 * there that simulates the approval, while a company fills in the app's own form. Calls that are
 * to fail are arranged before the step that sends them.
 */
import { expect } from '@playwright/test'
import { Apis } from '@/services/apis'
import { button, login, loseCall, openLink, test, watch, webPage, write } from './app'

test('a new merchant reads the guide, applies, and works in his storefront once he is approved', async ({
  page,
}) => {
  // His record is asked for again when the first answer gets lost.
  await loseCall(page, Apis.user.getUserExtra)
  await login(page, 'newMerchant')
  await expect(page.getByText('在Quarlo上发现了您的足迹')).toBeVisible()
  await page.getByText('线索大厅').click()
  const explanation = page.getByRole('dialog', { name: '线索大厅' })
  await expect(explanation).toContainText('您可即刻拨打电话与客户沟通')
  await explanation.getByText('立即入驻').click()

  const application = webPage(page)
  await write(application.getByLabel('商户名称'), '武汉启程高空设备')
  // The loss has to be arranged before the click, or the record could be fetched before it takes
  // effect. Further down, `page` is the app around the application, and its invitation must vanish
  // in spite of the lost call.
  await loseCall(page, Apis.user.getUserExtra)
  await application.getByRole('button', { name: '提交申请' }).click()
  await expect(application.getByText('审核中')).toBeVisible()
  await expect(page.getByText('立即入驻')).toBeHidden()

  await application.getByRole('button', { name: '模拟审核通过' }).click()
  await expect(page.getByRole('tab', { name: '首页' })).toBeVisible()

  await page.reload()
  await page.getByRole('dialog', { name: '活动' }).getByLabel('关闭').click()
  await page.getByRole('tab', { name: '我的' }).click()
  // Without `exact` a part of a text is enough, so 10元 would pass for 0元.
  await expect(page.getByText('0元', { exact: true })).toBeVisible()
  await expect(button(page, '0 次 7日来电')).toBeVisible()
})

test('a merchant who is approved while the app is in the background finds his storefront on his return', async ({
  page,
  context,
}) => {
  await login(page, 'newMerchant')
  await expect(button(page, '立即入驻')).toBeVisible()
  // A second page of the same context shares cookies and local storage with the first, so it needs
  // no login.
  const other = await context.newPage()
  await other.goto('/')
  await button(other, '立即入驻').click()
  const application = webPage(other)
  await write(application.getByLabel('商户名称'), '武汉启程高空设备')
  await application.getByRole('button', { name: '提交申请' }).click()
  await application.getByRole('button', { name: '模拟审核通过' }).click()
  await expect(other.getByRole('tab', { name: '首页' })).toBeVisible()

  // The first page is neither reloaded nor clicked; this event alone stands for his return to it.
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  await expect(page.getByRole('tab', { name: '首页' })).toBeVisible()
})

test('a company becomes a merchant by its name, office and main business', async ({ page }) => {
  await login(page, '13912345678')
  await openLink(page, '/merchant/form')
  await page.getByText('请选择', { exact: true }).first().click()
  await write(page.getByPlaceholder('请输入企业名称进行搜索'), '武汉')
  await page.getByText('设备安装有限公司').first().click()
  await button(page, '确认添加').click()
  await expect(page.getByRole('textbox', { name: '商户名称' })).toHaveValue(/^武汉.*设备安装有限公司$/)
  await page.getByText('请输入您的日常办公地址').click()
  await write(page.getByPlaceholder('搜索地点'), '光谷')
  await page.getByText('光谷广场', { exact: true }).last().click()
  await page.getByText('确定', { exact: true }).last().click()
  await expect(page.getByRole('button', { name: /^详细地址：.*光谷广场$/ })).toBeVisible()
  // A click fails when its locator finds several elements, so by now just one visible field may
  // still ask for a choice.
  await page.getByText('请选择', { exact: true }).filter({ visible: true }).click()
  await page.getByRole('slider').press('ArrowDown')
  await page.getByText('确定', { exact: true }).last().click()

  const sent = await watch(page, Apis.merchant.add, '网络不稳定')
  await button(page, '提交').click()
  await expect(page.getByText('网络不稳定')).toBeVisible()
  await button(page, '提交').dblclick()
  await expect(page.getByText('商户创建成功')).toBeVisible()
  await expect(page.getByRole('heading', { name: '商户入驻' })).toBeVisible()
  // The refused call and one from the double click make two; a third would mean that the double
  // click had sent the form twice.
  expect(sent.count).toBe(2)
})

test('the staff of a closed merchant can only ask for help or log out', async ({ page }) => {
  await login(page, 'closedMerchant')
  await page.getByRole('button', { name: '添加专属客服' }).click()
  await expect(page.getByText('请先安装微信')).toBeVisible()
  await page.getByText('退出登录').click()
  await expect(page.getByPlaceholder('请输入手机号')).toBeVisible()
})
