// A rejected opportunity: found, its refit prices agreed anew, given up for a reason, and made again.
import { expect, type Page } from '@playwright/test'
import { Apis } from '@/services/apis'
import type { BusinessStatus } from '@/services/apis/types'
import { button, call, leaveSent, login, openLink, pause, test, write } from './app'
import { swipe } from './yard'

const tab = (page: Page, title: string) => page.getByRole('tab', { name: new RegExp(`^${title}`) })

test('an opportunity is found, priced, defeated with a reason, and copied', async ({ page }) => {
  const token = await login(page, 'manager')
  const countOf = async (status: BusinessStatus) =>
    (await call(Apis.business.statusCount, {}, token))?.find((row) => row.status === status)?.count
  const expectCount = (title: string, status: BusinessStatus) =>
    expect(async () => {
      await expect(tab(page, title)).toHaveAccessibleName(`${title} ${await countOf(status)}`, {
        timeout: 500,
      })
    }).toPass()
  const rejected = await call(Apis.business.page, { status: 'APPROVAL_FAILED' }, token)
  const { customerPhone, salesBdName, id } = rejected?.records?.at(-1) ?? {}
  const defeats: string[] = []
  page.on('request', (request) => {
    if (request.url().endsWith(Apis.business.defeat.url)) defeats.push(request.method())
  })

  await openLink(page, '/business')
  await expectCount('审批驳回', 'APPROVAL_FAILED')
  await tab(page, '审批驳回').click()
  await button(page, '维护BD').last().click()
  await page.getByRole('checkbox', { name: salesBdName ?? '', exact: true }).click()
  await button(page, '确认').click()
  await write(page.getByPlaceholder(/客户姓名/).last(), customerPhone ?? '')
  const card = page.getByText(new RegExp(customerPhone ?? ''))
  await expect(card).toHaveCount(1)
  await card.click()

  await button(page, '查看商机').last().click()
  await page
    .getByText(/更换无痕轮胎.*元/)
    .last()
    .click()
  await write(page.getByRole('textbox', { name: '更换无痕轮胎' }).first(), '180')
  await button(page, '保存').click()
  await expect(page.getByRole('heading', { name: '改装单价' })).toBeHidden()
  await expect(page.getByText(/更换无痕轮胎180元/)).toBeVisible()
  await leaveSent(page)
  await page.getByText('详细信息').click()
  await expect(page.getByText(/更换无痕轮胎180元/)).toBeVisible()
  await page.goBack()

  await button(page, '战败').last().click()
  await page.getByText('价格原因').click()
  await page.getByText('运费过高').click()
  await button(page, '确定').click()
  await expect(page.getByText('战败原因：运费过高')).toBeVisible()
  expect(defeats).toEqual(['PUT'])

  // Whether the store has enough machines is another journey's matter.
  await page.addLocatorHandler(page.getByText(/是否继续创建订单/), () => button(page, '确定').click())
  await button(page, '再来一单').click()
  const copied = page.waitForResponse(`**${Apis.business.copy.url}`)
  await button(page, '提交审批').click()
  await expect(page.getByText('填写商机信息')).toBeHidden()
  const reply = (await (await copied).json()) as { data: { id: string } }
  expect(reply.data.id).not.toBe(id)
  await leaveSent(page)
  await expect(card).toHaveCount(0)
  await expectCount('审批驳回', 'APPROVAL_FAILED')
  await expectCount('已战败', 'DEFEAT')
  await expectCount('审批中', 'WAIT_APPROVAL')
})

test('one swipe turns to a state not seen yet, and what is pressed there at once stays open', async ({
  page,
}) => {
  await login(page, 'manager')
  await openLink(page, '/business')
  await button(page, '维护BD').waitFor()
  await pause(page)
  const turn = async () => {
    // The finger rests before it leaves: a browser takes the first tap after a quick swipe for one that stops it.
    await swipe(
      page,
      [330, 320, 300, 250, 180, 110, 60, 61, 60, 61, 60, 61, 60].map((x) => ({ x, y: 400 })),
    )
    await page.waitForTimeout(450) // the list stands, and its tab is chosen
  }
  await turn()
  await expect(tab(page, '审批中')).toHaveAttribute('aria-selected', 'true')
  await button(page, '审批进度').first().waitFor()
  await tab(page, '待完善').click()
  await pause(page)
  await turn()
  await page.touchscreen.tap(150, 250)
  const record = page.getByRole('heading', { name: '商机详情' })
  await expect(record).toBeVisible()
  await page.waitForTimeout(1000)
  await expect(record).toBeVisible()
  await page.goBack()
  await expect(tab(page, '审批中')).toHaveAttribute('aria-selected', 'true')
  await turn()
  await page.touchscreen.tap(50, 115)
  await page.waitForTimeout(1000)
  await expect(button(page, '重置')).toBeVisible()
})
