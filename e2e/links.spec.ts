import { expect } from '@playwright/test'
import { Apis } from '@/services/apis'
import {
  button,
  field,
  followLink,
  holdBack,
  login,
  openLink,
  phoneOf,
  SMS_CODE,
  test,
  webPage,
  write,
} from './app'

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

test('a link lies over the form that the user is writing, also when its screen is open beneath', async ({
  page,
}) => {
  await login(page, 'manager')
  await expect(page.getByText('工作台')).toBeVisible()
  await followLink(page, '/address/location', place)
  await expect(page.getByRole('heading', { name: '光谷广场' })).toBeVisible()
  await followLink(page, '/enter/trainer-form', { noticeId: 23001 })
  await write(field(page, '姓名'), '王强')
  await followLink(page, '/address/location', { ...place, addressTitle: '街道口' })
  await expect(page.getByRole('heading', { name: '街道口' })).toBeVisible()
  await page.goBack()
  await expect(field(page, '姓名')).toHaveValue('王强')
})

test('a link that starts the app leads once', async ({ page }) => {
  await login(page, 'manager')
  await openLink(page, '/address/location', place)
  await expect(page.getByText('珞喻路1号')).toBeVisible()
  const map = await page.getByLabel('地图', { exact: true }).boundingBox()
  expect(map?.height).toBeCloseTo(812 * 0.7, 0)
  await page.getByRole('button', { name: '返回' }).click()
  await expect(page.getByRole('tab', { name: '工作台' })).toBeVisible()
  await expect(page.getByText('设备总数')).toBeVisible()
})

test('a link that comes while the app starts waits until the user is known', async ({ page }) => {
  const answer = await holdBack(page, `**${Apis.user.getUserInfo.url}`)
  await login(page, 'manager')
  await expect(page.getByRole('progressbar').first()).toBeVisible()
  await followLink(page, '/webview', { uri: '/v2/pages/toolbox/ad' })
  answer()
  await expect(webPage(page).getByText('已带上登录信息')).toBeVisible()
})

for (const comes of ['starts the app', 'comes at the login']) {
  test(`a link that ${comes} leads to its screen once the user has logged in`, async ({ page }) => {
    if (comes === 'starts the app') await openLink(page, '/address/location', place)
    else await page.goto('/')
    await button(page, '同意并继续').click()
    if (comes === 'comes at the login') await followLink(page, '/address/location', place)
    await write(page.getByPlaceholder('请输入手机号'), phoneOf('repairer'))
    await button(page, '下一步').click()
    await expect(page.getByText('验证码发送成功')).toBeVisible()
    await page.keyboard.type(SMS_CODE)
    await expect(page.getByText('珞喻路1号')).toBeVisible()
  })
}
