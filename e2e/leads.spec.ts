// A lead from another store: handed to a colleague, and an opportunity before the day is over.
import { expect, type Page } from '@playwright/test'
import { Apis } from '@/services/apis'
import { button, call, followLink, login, loseAnswer, openLink, refuse, test, tokenOf, write } from './app'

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
  await refuse(page, Apis.clue.dispatch, '该线索正在处理')
  await button(page, '线索分配').last().click()
  await expect(page.getByText('该线索正在处理')).toBeVisible()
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
  await button(page, '提交线索').dblclick()
  await expect(page.getByRole('heading', { name: '线索管理' })).toBeVisible()
  expect(sent).toEqual(['copy', 'edit'])
})

test('a lost lead made anew asks for a day to come, and becomes an opportunity', async ({ page }) => {
  const token = await login(page, 'manager')
  const [lead] = (await call(Apis.clue.page, { status: 'EXPIRED' }, token))?.records ?? []
  const [reason] = (await call(Apis.clue.defeatReasonTree, {}, token)) ?? []
  const defeat = { id: lead?.id, defeatId: reason?.id, defeatSubId: reason?.children?.[0]?.id }
  await call(Apis.clue.defeat, defeat, token)

  await openLink(page, '/clue/form', { id: lead?.id, isCopy: true })
  await button(page, '转化为商机').click()
  await expect(page.getByText('请选择今天或之后的日期')).toBeVisible()
  await button(page, `预计进场时间：${lead?.entryDate}`).click()
  await button(page, '确定').click()
  await button(page, '转化为商机').click()
  await expect(page.getByRole('heading', { name: '填写商机信息' })).toBeVisible()
  await expect(page.getByText('租赁设备及运费').first()).toBeVisible()
})

test('a lead is written down, offered to another store, and given up before anybody has decided on that', async ({
  page,
}) => {
  const token = await login(page, 'sales')
  const manager = await tokenOf('manager')
  const waiting = async () =>
    (await call(Apis.me.approval.waitingCount, { status: 'PENDING' }, manager))?.count
  const atFirst = Number(await waiting())
  const leadsOf = async (search: string, status: string) =>
    (await call(Apis.clue.page, { search, status, size: 200 }, token))?.records ?? []
  const known = new Set((await leadsOf('', 'WAIT_CONVERT')).map(({ projectId }) => projectId))
  const sites = (await call(Apis.project.listProject, { page: 1, size: 100 }, token))?.records ?? []
  const project = sites.find(({ id, areaAddress }) => areaAddress?.lat && !known.has(id))?.projectName ?? ''
  const [customer] = (await call(Apis.customer.page, {}, token))?.records ?? []

  let asked = 0
  page.on(
    'request',
    (request) => void (request.url().includes(Apis.clue.getTransferStoreList.url) && asked++),
  )
  await openLink(page, '/clue')
  await button(page, '新增线索').click()
  await button(page, '客户信息：请选择').click()
  await write(page.getByPlaceholder('请输入客户姓名/企业/手机号进行搜索'), customer?.phone ?? '')
  await page.getByText(customer?.name ?? '', { exact: true }).click()
  await button(page, '确认添加').click()
  await button(page, '添加设备').click()
  await button(page, '8米电动剪叉车选规格').click()
  await button(page, '保存').last().click()
  await button(page, '保存').last().click()
  await button(page, '预计进场时间：请选择').click()
  await button(page, '确定').click()
  await button(page, '提交线索').click()
  await expect(page.getByText('必填', { exact: true })).toBeVisible()
  await button(page, '工程信息：请选择').click()
  await write(page.getByPlaceholder('请输入工程名称进行搜索'), project)
  await page.getByText(project, { exact: true }).click()
  await button(page, '确认添加').click()
  // The answer gets lost, and whoever presses again makes no second one.
  await loseAnswer(page, Apis.clue.add)
  await button(page, '提交线索').click()
  await expect(page.getByText(/^网络拥堵/)).toBeVisible()
  await button(page, '提交线索').click()
  await expect(page.getByText('保存成功')).toBeVisible()

  const card = cardOf(page, project)
  expect(asked, 'nobody wants to know of receivers yet').toBe(0)
  await card.getByRole('button', { name: '转派' }).click()
  await expect(button(page, '提交申请')).toBeDisabled()
  await page.getByRole('radio', { name: /立信机械青山店/ }).click()
  await button(page, '提交申请').click()
  await expect(page.getByText(/该线索即转派给立信机械青山店。/)).toBeVisible()
  expect(await waiting()).toBe(atFirst + 1)
  await button(page, '我知道了').click()

  await card.click()
  await button(page, '战败').last().click()
  await page.getByText('竞争对手').click()
  await page.getByText('选择了其他租赁商').click()
  await button(page, '确定').click()
  await expect(page.getByText('请填写备注')).toBeVisible()
  await write(page.getByRole('textbox', { name: '备注' }), '对方有现车')
  // The answer gets lost: what was written stays, and the lead beneath is loaded again.
  await loseAnswer(page, Apis.clue.defeat)
  await button(page, '确定').click()
  await expect(page.getByText(/网络/)).toBeVisible()
  await expect(page.getByRole('textbox', { name: '备注' })).toHaveValue('对方有现车')
  await button(page, '返回').last().click()
  await expect(page.getByText('已战败').last()).toBeVisible()
  expect(await waiting()).toBe(atFirst)
  expect(await leadsOf(project, 'DEFEAT')).toMatchObject([
    { defeatSubName: '选择了其他租赁商', defeatCauseDesc: '对方有现车', devices: [{ num: 1 }] },
  ])
})
