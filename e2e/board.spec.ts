// The data board: figures that the server lacks, and those of the machines.
import { expect } from '@playwright/test'
import { Apis } from '@/services/apis'
import { button, login, loseCall, openLink, test } from './app'

test('the board shows what the server could count, and lists no record under a missing figure', async ({
  page,
}) => {
  await login(page, 'manager')
  const statistics = [
    { type: 'PROJECT', requestStatus: 'FAIL' },
    { type: 'Clue', requestStatus: 'SUCCESS', currentValue: null, compareValue: 3 },
    { type: 'PLANET', requestStatus: 'SUCCESS', currentValue: 9 },
  ]
  await page.route(
    `**${Apis.dashboard.sales.stat.url}`,
    (route) => route.fulfill({ json: { code: 200, success: true, data: { statistics } } }),
    { times: 1 },
  )
  await openLink(page, '/dashboard')
  const leads = page.getByRole('radio', { name: /^新增线索/ })
  await expect(leads).toHaveText('新增线索/个-昨日 3')
  await expect(page.getByRole('radio', { name: /^新增工程/ })).toBeHidden()
  await leads.click()
  await expect(page.getByText('新增线索', { exact: true })).toBeVisible()

  await page.getByRole('radio', { name: '本月' }).click()
  await expect(page.getByRole('radio', { name: /^新增商机/ })).toHaveText(/个\d+上月/)
  await expect(leads).toBeChecked()

  await page.getByRole('tab', { name: '设备数据' }).click()
  await expect(page.getByText('汇总')).toBeVisible()
  await loseCall(page, Apis.dashboard.device.stat)
  await button(page, '品类').click()
  await page.getByText('叉车', { exact: true }).click()
  await button(page, '加载失败，点击重试').click()
  await expect(page.getByText('10米电动剪叉车', { exact: true })).toBeHidden()
  await expect(page.getByText('3吨柴动叉车', { exact: true })).toBeVisible()
})
