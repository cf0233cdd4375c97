import { expect, test } from '@playwright/test'
import { followLink, login, openLink } from './app'

const place = { lat: 30.5, lng: 114.4, addressTitle: '光谷广场', address: '珞喻路1号' }

test('a link that reaches the running app opens its screen, and back leads to where the user was', async ({
  page,
}) => {
  await login(page, 'manager')
  await page.getByText('工作台').click()
  await followLink(page, '/address/location', place)
  await expect(page.getByRole('heading', { name: '光谷广场' })).toBeVisible()
  await followLink(page, '/app-upgrade-manager', { downloadUrl: 'https://evil.example/a.apk' })
  await followLink(page, '/single-webview', { uri: 'https://evil.example/?quarlo.example' })
  await expect(page.getByRole('heading', { name: '光谷广场' })).toBeVisible()

  await page.goBack()
  await expect(page.getByRole('heading', { name: '光谷广场' })).toBeHidden()
  await expect(page.getByRole('tab', { name: '工作台', selected: true })).toBeVisible()
})

test('a link that starts the app leads once', async ({ page }) => {
  await login(page, 'manager')
  await openLink(page, '/address/location', place)
  await expect(page.getByText('珞喻路1号')).toBeVisible()
  await page.getByRole('button', { name: '返回' }).click()
  await expect(page.getByRole('tab', { name: '工作台' })).toBeVisible()
})
