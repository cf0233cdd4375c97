// A merchant's first look each morning: what the platform has for him must lead somewhere, and nothing of it may break.
import { expect, type Page } from '@playwright/test'
import { Apis } from '@/services/apis'
import { button, login, refuse, test } from './app'

const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true })
const selected = (page: Page) => page.getByRole('tab', { selected: true })

/** The smallest part of the page that holds both texts. */
const cardOf = (page: Page, title: string, other: string) =>
  page.getByText(title, { exact: true }).locator(`xpath=ancestor::*[.//*[text()="${other}"]][1]`)

test('a merchant closes the advertisement, does what is to be done and finds it done', async ({ page }) => {
  await login(page, 'merchant')
  const dialog = page.getByRole('dialog', { name: '活动' })
  await expect(dialog).toBeVisible()
  await dialog.getByLabel('关闭').click()
  await expect(dialog).toBeHidden()

  const todo = page.getByText('开启智能接单')
  await refuse(page, Apis.merchant.operateTodo, '系统繁忙')
  const close = cardOf(page, '开启智能接单', '合适的线索会自动推送给您').getByLabel('关闭')
  await close.click()
  await expect(page.getByText('系统繁忙')).toBeVisible()
  await expect(todo).toBeVisible()
  await close.click()
  await expect(todo).toBeHidden()

  await page.getByText('近7日').click()
  await expect(page.getByText('较前7日')).toHaveCount(2)

  // The guide leads to the hall, which is a tab here, and knows afterwards that he has been there.
  await button(page, '去看看').click()
  await expect(tab(page, '线索')).toHaveAttribute('aria-selected', 'true')
  await expect(page.getByText(/^共 \d+ 条线索/)).toBeVisible()
  await tab(page, '首页').click()
  await expect(page.getByText('已完成')).toBeVisible()
  await page.getByText('待跟进线索').scrollIntoViewIfNeeded()
  await page.getByText('全部线索', { exact: true }).click()
  await expect(page.getByText('以下来电号码均为隐私号码')).toBeVisible()

  // The same advertisement is not shown again after a new start, nor are there new coupons: now he is asked for
  // notifications.
  await page.reload()
  await expect(page.getByText('上传店铺主图')).toBeVisible()
  await page.getByRole('dialog', { name: '开启通知' }).getByText('跳过').click()

  await tab(page, '我的').click()
  await button(page, '签到').dblclick()
  await expect(page.getByText('今日已签到')).toBeVisible()
  await page.getByText('我的发票').click()
  await expect(page.locator('iframe')).toBeVisible()
})

test('cards that the app does not know, or that lead nowhere, leave the others as they are', async ({
  page,
}) => {
  const entry = (name: string, pageName: unknown, link?: string) => ({
    type: 'critical',
    cardId: name,
    data: { name, value: 1, action: { pageName, params: '{broken' }, link },
  })
  const cards = [
    { type: 'hologram', cardId: 'new', title: '未来卡片' },
    null,
    { type: 'listGroup', cardId: 'todo_card', title: '没有成员' },
    { type: 'kingkong', data: 'none' },
    { type: 'contentFloor' },
    { type: 'statisticCard', style: { padding: {} } },
    entry('无效地址', '/no/such/screen'),
    entry('数字地址', 7),
    {
      type: 'announcementCard',
      cardId: 'a',
      data: { show: true, content: '可疑链接', url: 'javascript:alert(1)' },
    },
    entry('新闻', '/merchant/news/list'),
  ]
  const errors: string[] = []
  page.on('pageerror', ({ message }) => errors.push(message))
  await page.route(`**${Apis.merchant.homeCardsV2.url}`, (route) =>
    route.fulfill({ json: { code: 200, success: true, data: cards } }),
  )
  await page.route(`**${Apis.merchant.ad.load.url}`, (route) => route.abort())
  await login(page, 'merchant')
  await expect(page.getByText('没有成员')).toBeVisible()
  await expect(page.getByText('未来卡片')).toBeHidden()
  // Without an advertisement the coupons are shown first.
  const greeting = page.getByRole('dialog', { name: '专属权益' })
  await expect(greeting.getByText(/^欢迎回来，送你\d+张券$/)).toBeVisible()
  await greeting.getByLabel('关闭').click()
  for (const name of ['无效地址', '数字地址', '立即查看']) {
    await page.getByText(name).click()
    await expect(selected(page)).toHaveText('首页')
  }
  await page.getByText('新闻', { exact: true }).click()
  await expect(page.getByRole('heading', { name: '行业资讯' })).toBeVisible()
  expect(errors).toEqual([])
})
