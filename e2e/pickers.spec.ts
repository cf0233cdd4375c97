import { expect, type Page } from '@playwright/test'
import { Apis } from '@/services/apis'
import { button, call, login, openShowcase, test, tokenOf, write } from './app'

const title = (page: Page, text: string) => page.getByRole('heading', { name: text, exact: true })

async function openForm(page: Page) {
  await openShowcase(page, '选择')
  await expect(button(page, '客户：请选择')).toBeVisible()
}

test('each field takes the answers meant for it, and nothing from pickers left by "back"', async ({
  page,
}) => {
  const token = await login(page, 'manager')
  const [customer] = (await call(Apis.customer.page, { page: 1 }, token))?.records ?? []
  const projects = (await call(Apis.project.listProject, { page: 1 }, token))?.records ?? []
  const placed = projects.filter((project) => project.areaAddress?.lat)
  const [one, two, three] = placed.map(({ projectName }) => projectName ?? '')
  await openForm(page)

  await button(page, '客户：请选择').dblclick()
  await write(page.getByPlaceholder('请输入客户姓名/企业/手机号进行搜索'), customer?.phone ?? '')
  await page.getByText(customer?.name ?? '', { exact: true }).click()
  await button(page, '确认添加').click()
  await expect(button(page, `客户：${customer?.name}`)).toBeVisible()

  await button(page, '工程：请选择').click()
  await page.getByText(one ?? '', { exact: true }).click()
  await expect(page.getByText('详细信息')).toBeVisible()
  await page.goBack()
  await expect(button(page, '工程：请选择')).toBeVisible()

  await button(page, '工程：请选择').click()
  await page.getByText(one ?? '', { exact: true }).click()
  await button(page, '确认添加').click()
  await expect(button(page, `工程：${one}`)).toBeVisible()

  await button(page, '授权工程：请选择').click()
  await page.getByRole('checkbox', { name: two }).click()
  await page.getByRole('button', { name: '返回' }).last().click()
  await button(page, '授权工程：请选择').click()
  await page.getByRole('checkbox', { name: two }).click()
  await page.getByRole('checkbox', { name: three }).click()
  await button(page, '确定').click()

  await expect(button(page, `授权工程：${two}、${three}`)).toBeVisible()
  await expect(button(page, `工程：${one}`)).toBeVisible()
  await expect(button(page, `客户：${customer?.name}`)).toBeVisible()
  await expect(button(page, '挖掘到的客户：请选择')).toBeVisible()
  await expect(title(page, '业务组件')).toBeVisible()
})

test('ticking customers keeps the list where it is', async ({ page }) => {
  await login(page, 'manager')
  // The list may still be loading its next page.
  let loads = 0
  page.on('request', (request) => {
    if (request.url().includes('/customer/page') && request.postDataJSON().page === 1) loads++
  })
  await openForm(page)
  await button(page, '挖掘到的客户：请选择').click()

  const names = []
  for (const row of [0, 2]) {
    const box = page.getByRole('checkbox').nth(row)
    await box.click()
    await expect(box).toBeChecked()
    names.push(await box.innerText())
  }
  const loaded = loads
  await page.getByRole('checkbox').nth(1).dblclick()
  await expect(page.getByRole('checkbox').nth(1)).not.toBeChecked()
  expect(loads).toBe(loaded)

  await button(page, '确认').click()
  for (const name of names) await expect(page.getByText(name)).toBeVisible()
})

test('a project without a place on the map is mended before it is taken', async ({ page }) => {
  const token = await tokenOf('manager')
  await call(Apis.project.addProject, { projectName: '没有坐标的工程' }, token)
  await login(page, 'manager')
  await openForm(page)

  await button(page, '工程：请选择').click()
  await write(page.getByPlaceholder('请输入工程名称进行搜索'), '没有坐标')
  await page.getByText('没有坐标的工程').click()
  await button(page, '确认添加').click()
  await expect(page.getByText('无工程地址信息无法计算运费，请补充工程地址信息')).toBeVisible()
  await button(page, '暂不补充').click()
  await expect(title(page, '选择工程')).toBeVisible()
})
