// What a customer wants: machines out of the tree, at the store's prices or on an excavator's terms.
import { expect, type Page } from '@playwright/test'
import { Apis } from '@/services/apis'
import { button, call, login, loseCall, openFromPage, openShowcase, test, write } from './app'

/** A machine in the form that has asked for it. */
const line = (page: Page, name: string) => page.getByRole('button', { name: new RegExp(`^${name} ×`) })

/** What is chosen so far, with its number. */
const cart = (page: Page) => page.getByRole('button', { name: /^\d+ 查看已选设备$/ })

test('a cart of machines goes back to the form that asked, with one that is no longer offered', async ({
  page,
}) => {
  await login(page, 'sales')
  await openShowcase(page, '选择')
  await button(page, '添加设备').click()

  await button(page, '10米电动剪叉车选规格').click()
  await button(page, '选择指定型号').click()
  await button(page, '保存').last().click()
  await expect(page.getByText('必填', { exact: true }).first()).toBeVisible()
  await page.getByRole('checkbox', { name: '临工AS1012' }).click()
  await button(page, '保存').last().click()

  await cart(page).click()
  await expect(page.getByText('已指定以下型号(3选1)')).toBeVisible()
  const count = page.getByRole('textbox', { name: '10米电动剪叉车数量' })
  // A machine's line stays while its count is emptied to write another.
  await write(count, '')
  await write(count, '12')
  await button(page, '剪叉车10米 已指定以下型号(1选1)').click()
  await expect(page.getByRole('heading', { name: '剪叉车10米' })).toBeVisible()
  await button(page, '删除设备信息').click()
  await button(page, '确定').click()
  await expect(count).toHaveValue('12')
  await button(page, '保存').last().click()

  await expect(line(page, '10米电动剪叉车')).toHaveAccessibleName(/×12台/)
  await expect(line(page, '剪叉车10米')).toBeHidden()

  // A count of 0 removes the last machine too, even when it is saved from within its box.
  await button(page, '添加设备').click()
  await cart(page).click()
  await write(count, '0')
  await button(page, '保存').last().click()
  await expect(page.getByRole('heading', { name: '添加设备' })).toBeHidden()
  await expect(line(page, '10米电动剪叉车')).toBeHidden()
})

test('an excavator is wanted on terms that follow one another', async ({ page }) => {
  await login(page, 'excavator')
  await openShowcase(page, '表单')
  await button(page, '添加设备').click()

  await button(page, 'SY215C选规格').click()
  await button(page, '预计进场日期：请选择').click()
  await button(page, '确定').click()
  await write(page.getByPlaceholder('请输入天数'), '45')
  await page.getByRole('radio', { name: '台班' }).click()
  await write(page.getByRole('textbox', { name: '约定小时数' }), '7')
  await write(page.getByRole('textbox', { name: '租金单价' }), '4500')
  await expect(page.getByRole('textbox', { name: '设备超时费' })).toHaveValue('642.85')
  await page.getByRole('radiogroup', { name: '单价是否含税' }).getByText('否').click()
  await expect(page.getByRole('textbox', { name: '租金单价' })).toHaveValue('4500')
  await button(page, '保存').last().click()

  await cart(page).click()
  await expect(page.getByText('4500元/台班(不含税)')).toBeVisible()
  await button(page, '增加').last().click()
  await button(page, '保存').last().click()
  await expect(line(page, 'SY215C').last()).toHaveAccessibleName(/×2台/)
})

test('a form for all machines gets its own kind of line from the staff of excavators too', async ({
  page,
}) => {
  await login(page, 'excavator')
  await openShowcase(page, '选择')
  await button(page, '添加设备').click()
  await button(page, '中型挖掘机选规格').click()
  await write(page.getByRole('textbox', { name: '月租单价（含税）' }), '1')
  await button(page, '保存').last().click()
  // For excavators the store's price is only a recommendation, which the user may ignore.
  await button(page, '确认无误').click()
  await button(page, '保存').last().click()
  await expect(line(page, '中型挖掘机')).toHaveAccessibleName(/1元\/月\/台/)
})

test("without the store's prices the offer is still asked for, and they leave what was typed", async ({
  page,
}) => {
  const token = await login(page, 'sales')
  const tree = await call(Apis.device.enableTreeSpu, {}, token)
  const spu = tree?.[0]?.subNode?.[0]?.subNode?.[0]
  await loseCall(page, Apis.business.getSpuStdPrice)
  await openFromPage(page, '/device/form', { spu, isBusiness: true })
  await expect(page.getByText('门店定价加载失败')).toBeVisible()

  await button(page, '保存').click()
  await expect(page.getByRole('alert')).toHaveText(['必填', '必填'])
  const price = page.getByRole('textbox', { name: '月租单价（含税）' })
  await write(price, '9')
  await button(page, '重新加载').click()
  await expect(page.getByRole('textbox', { name: '日租单价（含税）' })).toHaveValue(/\d/)
  await expect(price).toHaveValue('9')
  await button(page, '保存').click()
  await expect(page.getByText('当前价格已过低，请调整报价').first()).toBeVisible()
})
