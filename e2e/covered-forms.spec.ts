// A link or a message opens over what the user is doing: nothing pressed there reaches the form beneath.
import { expect, type Page } from '@playwright/test'
import { Apis } from '@/services/apis'
import { listOf } from '@/services/listOf'
import { button, call, followLink, holdBack, login, openLink, test } from './app'

const unsolved = (page: Page) => page.getByRole('radio', { name: '无法现场修复' }).last()
const remark = (page: Page) => page.getByRole('textbox').last()

/** Two repairs of the user's own that wait for their result. */
async function ownRepairs(token: string) {
  const rows = listOf((await call(Apis.repair.page, { status: 'HANDLING', size: 200 }, token))?.records)
  const repairing = rows.filter(({ status }) => status === 'REPAIRING')
  const orders = await Promise.all(repairing.map(({ id }) => call(Apis.repair.detail, { id }, token)))
  return orders.filter((order) => order?.owner).map((order) => order?.id)
}

test('the result of one repair waits while another one is filled in over it, and is sent beneath', async ({
  page,
}) => {
  const token = await login(page, 'repairer')
  const [first, second] = await ownRepairs(token)
  await openLink(page, '/repair/detail', { id: first })
  await button(page, '填写处理结果').click()
  await unsolved(page).click()
  await remark(page).click()
  await page.keyboard.type('beam')

  await followLink(page, '/repair/detail', { id: second })
  await button(page, '填写处理结果').last().click()
  await expect(unsolved(page)).not.toBeChecked()
  await button(page, '返回').last().click()
  await button(page, '返回').last().click()
  await expect(unsolved(page)).toBeChecked()
  await expect(remark(page)).toHaveValue('beam')

  const answer = await holdBack(page, `**${Apis.repair.submitResult.url}`)
  await button(page, '提交').click()
  await followLink(page, '/repair/detail', { id: second })
  await expect(button(page, '填写处理结果')).toBeVisible()
  answer()
  await expect(page.getByText('提交成功，等待审核')).toBeVisible()
  await expect(button(page, '填写处理结果')).toBeVisible()
  await button(page, '返回').last().click()
  await expect(page.getByRole('heading', { name: '确认中' })).toBeVisible()
})

test('a customer who is chosen for a lead does not become that of the opportunity beneath', async ({
  page,
}) => {
  const token = await login(page, 'manager')
  const customers = listOf((await call(Apis.customer.page, { page: 1, size: 2 }, token))?.records)
  const choose = async ({ name, phone }: (typeof customers)[number]) => {
    await button(page, '客户信息：请选择').last().click()
    await page.getByPlaceholder('请输入客户姓名/企业/手机号进行搜索').click()
    await page.keyboard.type(phone ?? '')
    await page
      .getByText(name ?? '', { exact: true })
      .last()
      .click()
    await button(page, '确认添加').click()
    await expect(button(page, `客户信息：${name}`).last()).toBeVisible()
  }
  await openLink(page, '/business/form')
  await choose(customers[0]!)
  await followLink(page, '/clue/form')
  await choose(customers[1]!)
  await button(page, '返回').last().click()
  await expect(button(page, `客户信息：${customers[0]?.name}`)).toBeVisible()
})
