// The order tab is where everybody who moves machines begins: it holds his own work, counted rightly, and no other's.
import { expect, type Page } from '@playwright/test'
import { Apis } from '@/services/apis'
import { listOf } from '@/services/listOf'
import { button, call, holdBack, login, openLink, pause, test, tokenOf, turnWheel } from './app'
import { swipe } from './yard'

const tab = (page: Page, name: string | RegExp) => page.getByRole('tab', { name })

/** Opens the tab and hands back the counts that it was answered. */
async function openOrders(page: Page) {
  const counted = page.waitForResponse(`**${Apis.order.tabCountByLogistics.url}*`)
  await tab(page, '订单').click()
  const reply = (await (await counted).json()) as {
    data: Awaited<ReturnType<typeof Apis.order.tabCountByLogistics>>
  }
  return reply.data
}

test('a dispatcher finds the orders that wait for vehicles, and follows those on their way', async ({
  page,
}) => {
  await login(page, 'carrier')
  await page.getByText('承运中').waitFor()
  const counts = (await openOrders(page))?.expressOrderStatistics
  const moving = tab(page, `进行中 ${counts?.processingExpressOrderCount}`)
  await expect(moving).toHaveAttribute('aria-selected', 'true')
  await expect(button(page, '查看详情').first()).toBeVisible()
  await expect(button(page, '前往派车')).toHaveCount(0)
  await tab(page, /^运输工单/).click()
  await expect(tab(page, /^待处理/).last()).toHaveAttribute('aria-selected', 'true')
  await tab(page, /^承运单/).click()
  await button(page, '查看详情').first().click()
  await expect(page.locator('iframe')).toBeVisible()
})

test('a list that was empty shows what its tab counts by now', async ({ page, takePhone }) => {
  await login(page, 'carrier')
  await tab(page, '订单').click()
  await tab(page, /^待处理/).click()
  await expect(page.getByText('暂无数据')).toBeVisible()
  await tab(page, '首页').click()

  const manager = await takePhone('manager')
  await openLink(manager, '/transport/form', { noticeTicketId: '23031', noticeTicketType: 'ENTER_NOTICE' })
  await turnWheel(manager, '物流公司')
  await button(manager, '确认提交').click()
  await expect(manager.getByText('进场物流承运单已提交')).toBeVisible()

  await tab(page, '订单').click()
  await expect(tab(page, '待处理 1')).toBeVisible()
  await expect(button(page, '前往派车')).toBeVisible()
})

test('a driver goes from his home to his own trips, and sees no colleague’s', async ({ page }) => {
  const token = await login(page, 'driver')
  // The figure at the top of his home leads through two bars of tabs.
  await page.getByRole('button', { name: /^运输中/ }).click()
  await expect(tab(page, /^进行中/)).toHaveAttribute('aria-selected', 'true')
  await expect(tab(page, /^承运单/)).toHaveCount(0)

  const reply = await call(Apis.order.transport.list, { size: 100 }, token)
  const own = listOf(reply?.records).map(({ transportWorkOrderId }) => String(transportWorkOrderId))
  const colleague = await call(Apis.order.transport.list, { size: 100 }, await tokenOf('13800000051'))
  const others = listOf(colleague?.records).map(({ transportWorkOrderId }) => String(transportWorkOrderId))
  expect(own.length).toBeGreaterThan(0)
  expect(own.filter((id) => others.includes(id))).toEqual([])

  await tab(page, /^已完成/).click()
  const trip = page.getByText(/^承运单号：/).last()
  await expect(trip).toBeVisible()
  await button(page, '查看详情').last().click()
  await expect(page.getByText('装车设备')).toBeVisible()
})

test('a store sees its machines in service, with what is broken, and keeps its last counts', async ({
  page,
}) => {
  await login(page, 'manager')
  const counts = `**${Apis.order.tabCount.url}*`
  await tab(page, '订单').click()
  await expect(tab(page, /^签约订单 \d+$/)).toBeVisible()
  await tab(page, /^服务中 \d+$/).click()
  const running = tab(page, /^进行中 \d+$/)
  const label = await running.innerText()
  await page.route(counts, (route) => route.abort())
  await tab(page, '待办').click()
  await tab(page, '订单').click()
  await expect(running).toHaveText(label, { useInnerText: true })
  await page.getByText('无法升降：平台升到一半停住，急停已复位').first().click()
  await expect(page.getByRole('heading', { name: '场外维修工单' })).toBeVisible()
})

test('a swipe over the chips of a list scrolls them, and one over its records turns the tab', async ({
  page,
}) => {
  await login(page, 'manager')
  await tab(page, '订单').click()
  await tab(page, '进场').click()
  await page.setViewportSize({ width: 280, height: 812 }) // the chips need more in any font
  const chip = tab(page, /^待确认/)
  const along = (y: number, way = [255, 249, 235, 190, 110, 20]) => way.map((x) => ({ x, y }))
  const { y, height } = (await chip.boundingBox())!
  await expect(chip).not.toBeInViewport({ ratio: 1 })
  await swipe(page, along(y + height / 2))
  await pause(page) // a tab would take a moment to turn
  await expect(chip).toBeInViewport({ ratio: 1 })
  await expect(tab(page, '进场')).toHaveAttribute('aria-selected', 'true')
  await swipe(page, along(400))
  await expect(tab(page, '退场')).toHaveAttribute('aria-selected', 'true')
  // The keyboard must not reach what is out of sight.
  await expect(page.getByPlaceholder('可输入工程名、自编号、出厂编号').first()).toBeHidden()
  // The phone takes a swipe that leads back.
  await swipe(page, along(400, [6, 14, 32, 44]), 'touchCancel')
  await page.waitForTimeout(1500) // a tab that turns takes a moment
  await expect(tab(page, '退场')).toHaveAttribute('aria-selected', 'true')
  await swipe(page, along(400, [6, 14, 32, 80, 130, 180]))
  await expect(tab(page, '进场')).toHaveAttribute('aria-selected', 'true')
})

test('the chosen tab stays in sight when counts come to those before it', async ({ page }) => {
  const answer = await holdBack(page, `**${Apis.order.tabCountByLogistics.url}*`)
  await login(page, 'carrier')
  await tab(page, '订单').click()
  await page.setViewportSize({ width: 280, height: 812 }) // the bar is longer in any font
  const chosen = tab(page, '已取消')
  await chosen.click()
  await expect(chosen).toBeInViewport({ ratio: 0.99 })
  answer()
  await expect(tab(page, /^未确认 \d/)).toBeVisible()
  await pause(page) // the bar takes a moment to scroll
  await expect(chosen).toBeInViewport({ ratio: 0.99 })
})
