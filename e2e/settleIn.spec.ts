import { expect } from '@playwright/test'
import { login, test } from './app'

test('a new merchant reads the guide, applies, and works in his storefront once he is approved', async ({
  page,
}) => {
  // His record is asked for again when the first answer gets lost.
  const loseAnswer = () => page.route(/get-stores-by-user-id/, (route) => route.abort(), { times: 1 })
  await loseAnswer()
  await login(page, 'newMerchant')
  await expect(page.getByText('在Quarlo上发现了您的足迹')).toBeVisible()
  await page.getByText('线索大厅').click()
  const explanation = page.getByRole('dialog', { name: '线索大厅' })
  await expect(explanation).toContainText('您可即刻拨打电话与客户沟通')
  await explanation.getByText('立即入驻').click()

  const application = page.frameLocator('iframe')
  await application.getByLabel('商户名称').fill('武汉启程高空设备')
  await loseAnswer()
  await application.getByRole('button', { name: '提交申请' }).click()
  await expect(application.getByText('审核中')).toBeVisible()
  await expect(page.getByText('立即入驻')).toBeHidden()

  await application.getByRole('button', { name: '模拟审核通过' }).click()
  await expect(page.getByRole('tab', { name: '首页' })).toBeVisible()

  await page.reload()
  await expect(page.getByRole('tab', { name: '首页' })).toBeVisible()
})

test('the staff of a closed merchant can only ask for help or log out', async ({ page }) => {
  await login(page, 'closedMerchant')
  await page.getByRole('button', { name: '添加专属客服' }).click()
  await expect(page.getByText('请先安装微信')).toBeVisible()
  await page.getByText('退出登录').click()
  await expect(page.getByPlaceholder('请输入手机号')).toBeVisible()
})
