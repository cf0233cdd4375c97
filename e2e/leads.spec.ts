// A lead from another store: handed to a colleague, and an opportunity before the day is over.
import { expect, type Page } from '@playwright/test'
import { Apis } from '@/services/apis'
import { button, call, followLink, login, openLink, test } from './app'

const cardOf = (page: Page, project: string) =>
  page.getByRole('button').filter({ hasText: project }).filter({ hasText: '需求' })

test('a received lead is dispatched, found by the colleague and becomes an opportunity', async ({ page }) => {
  const token = await login(page, 'manager')
  const wanted = { status: 'WAIT_CONVERT', transferFilterStatus: 'WAIT_DISPATCH' }
  const [lead] = (await call(Apis.clue.page, wanted, token))?.records ?? []
  const project = lead?.projectName ?? ''

  await openLink(page, '/clue', { defaultSearch: project })
  await expect(page.getByText(/^.\*+$/)).toBeVisible()
  await button(page, '线索分配').click()
  await page.getByRole('radio', { name: '李晓彤' }).click()
  // Somebody else was quicker: the sheet stays with its choice.
  await page.route(
    `**${Apis.clue.dispatch.url}`,
    (route) => route.fulfill({ json: { code: 400, success: false, desc: '该线索正在处理', data: null } }),
    { times: 1 },
  )
  await button(page, '线索分配').last().click()
  await expect(page.getByText('该线索正在处理')).toBeVisible()
  await page.waitForTimeout(400) // a quicker press counts as a double tap
  await button(page, '线索分配').last().click()
  await expect(page.getByText('线索分配成功')).toBeVisible()
  await expect(page.getByText('门店转入')).toBeVisible()

  await login(page, 'sales')
  await followLink(page, '/clue', { defaultSearch: project })
  await expect(page.getByText('李晓彤')).toBeVisible()
  await cardOf(page, project).click()
  await expect(page.getByText('转派发起方')).toBeVisible()
  await button(page, '转为商机').click()
  await expect(page.getByText('填写商机信息')).toBeVisible()
  await button(page, '保存商机').click()
  await expect(page.getByText('填写商机信息')).toBeHidden()

  await followLink(page, '/clue', { defaultSearch: project })
  await expect(page.getByRole('tab', { name: /^待转化 \d+$/ })).toBeVisible()
  await expect(cardOf(page, project)).toBeHidden()
})

test('a lead made anew is saved once, without the machine that is offered no more', async ({ page }) => {
  const token = await login(page, 'manager')
  const lost = { status: 'DEFEAT', transferFilterStatus: 'UN_TRANSFER' }
  const [lead] = (await call(Apis.clue.page, lost, token))?.records ?? []
  const gone = { spuId: '99999', spuName: '停产剪叉车', num: 1 }
  await page.route(`**${Apis.clue.get.url}?*`, (route) =>
    route.fulfill({
      json: { code: 200, success: true, data: { ...lead, devices: [...(lead?.devices ?? []), gone] } },
    }),
  )
  const sent: string[] = []
  page.on('request', (request) => {
    const [, name] = /clue\/(add|copy|edit)\//.exec(request.url()) ?? []
    if (name) sent.push(name)
  })

  await openLink(page, '/clue/form', { id: lead?.id, isCopy: true })
  await expect(page.getByText('停产剪叉车')).toBeVisible()
  await button(page, '提交线索').dblclick()
  await page.getByRole('dialog').getByRole('button').click()
  await expect(page.getByText('停产剪叉车')).toBeHidden()
  await page.waitForTimeout(400) // a quicker press counts as a double tap
  await button(page, '提交线索').dblclick()
  await expect(page.getByRole('heading', { name: '线索管理' })).toBeVisible()
  expect(sent).toEqual(['copy', 'edit'])
})
