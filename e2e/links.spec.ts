/*
 * Drives the app in a browser and checks where links lead, what lies beneath the screen they open,
 * and which links change nothing. As used here, followLink reaches an app that is already open,
 * openLink starts it with the link, and openFromPage stands for a page of the platform. The tests
 * judge by what is on the screen, then go back to learn what the link left in the history. The
 * order of login and link is part of what several tests prove, so it must stay as it is.
 */
import { expect } from '@playwright/test'
import { Apis } from '@/services/apis'
import {
  button,
  field,
  followLink,
  holdBack,
  login,
  openFromPage,
  openLink,
  phoneOf,
  SMS_CODE,
  test,
  webPage,
  write,
} from './app'

/**
 * The name below is the heading expected for this id, so the two have to change together.
 */
const yard = { warehouseId: 5001 }
const yardName = '江夏庙山仓'

test('a link that reaches the running app opens its screen, and back leads to where the user was', async ({
  page,
}) => {
  await login(page, 'manager')
  await page.getByText('工作台').click()
  await followLink(page, '/warehouse/detail', yard)
  await expect(page.getByRole('heading', { name: yardName })).toBeVisible()
  await followLink(page, '/app-upgrade-manager', { downloadUrl: 'https://evil.example/a.apk' })
  await followLink(page, '/single-webview', { uri: 'https://evil.example/?quarlo.example' })
  await expect(page.getByRole('heading', { name: yardName })).toBeVisible()

  // One step back has to be enough to leave the yard, so the two links before it may not have
  // added a step of their own.
  await page.goBack()
  await expect(page.getByRole('heading', { name: yardName })).toBeHidden()
  await expect(page.getByRole('tab', { name: '工作台', selected: true })).toBeVisible()
})

test('a link lies over the form that the user is writing, also when its screen is open beneath', async ({
  page,
}) => {
  await login(page, 'manager')
  await expect(page.getByText('工作台')).toBeVisible()
  await followLink(page, '/warehouse/detail', yard)
  await expect(page.getByRole('heading', { name: yardName })).toBeVisible()
  await followLink(page, '/enter/trainer-form', { noticeId: 23001 })
  await write(field(page, '姓名'), '王强')
  await followLink(page, '/init-screen', { state: { routes: [null] } }) // the navigator would take this for its own
  // Another id than the yard opened first, which still lies beneath the form: the same kind of
  // screen has to open a second time, on top.
  await followLink(page, '/warehouse/detail', { warehouseId: 5002 })
  await expect(page.getByRole('heading', { name: '东西湖吴家山仓' })).toBeVisible()
  // The typed name is still there only if the form stayed alive under the link's screen and was
  // not built anew.
  await page.goBack()
  await expect(field(page, '姓名')).toHaveValue('王强')
})

test('a link that starts the app leads once', async ({ page }) => {
  await login(page, 'manager')
  await openLink(page, '/warehouse/detail', yard)
  await expect(page.getByRole('heading', { name: yardName })).toBeVisible()
  await page.getByRole('button', { name: '返回' }).click()
  await expect(page.getByRole('tab', { name: '工作台' })).toBeVisible()
  await expect(page.getByText('设备总数')).toBeVisible()
})

test("a stranger's link shows none of his words, a page of the platform may", async ({ page }) => {
  await login(page, 'manager')
  const place = { lat: 30.5, lng: 114.4, addressTitle: '光谷广场', address: '珞喻路1号' }
  await expect(page.getByText('设备总数')).toBeVisible()
  await followLink(page, '/address/location', place)
  // The same address once more, this time nested in a record. The screen itself may open, but
  // without these words.
  await followLink(page, '/project/detail', { areaAddress: { fullAddress: place.address } })
  await expect(page.getByRole('heading', { name: '工程信息' })).toBeVisible()
  await openFromPage(page, '/address/location', { ...place, address: '珞喻路2号' })
  await expect(page.getByText('珞喻路2号')).toBeVisible()
  const map = await page.getByLabel('地图', { exact: true }).boundingBox()
  // 812 * 0.7 is 568.4, and a precision of 0 digits lets the height differ by less than 0.5.
  expect(map?.height).toBeCloseTo(812 * 0.7, 0)
  // The count takes in hidden elements too, so the address of the links may not even stand in a
  // covered screen.
  await expect(page.getByText('珞喻路1号')).toHaveCount(0)
})

test("the app does nothing within a stranger's page, where a click may be meant for his button", async ({
  page,
  baseURL,
}) => {
  const framedBy = async (host: string) => {
    await page.goto(`${baseURL?.replace('127.0.0.1', host)}/nothing.txt`)
    await page.setContent(`<iframe src="${baseURL}"></iframe>`)
    return page.frameLocator('iframe')
  }
  await expect((await framedBy('127.0.0.1')).getByText('同意并继续')).toBeVisible()
  const app = await framedBy('localhost')
  // Wait for this element first: the two counts of 0 below would also hold in a frame that is
  // still empty.
  await expect(app.locator('plaintext')).toBeAttached()
  await expect(app.getByText('同意并继续')).toHaveCount(0)
  await expect(app.locator('#root')).toHaveCount(0)
})

test('a link that comes while the app starts waits until the user is known', async ({ page }) => {
  // Held back before the login, so that the first question for the user already hangs when the
  // link arrives.
  const answer = await holdBack(page, `**${Apis.user.getUserInfo.url}`)
  await login(page, 'manager')
  await expect(page.getByRole('progressbar').first()).toBeVisible()
  await followLink(page, '/webview', { uri: '/v2/pages/toolbox/ad' })
  answer()
  await expect(webPage(page).getByText('已带上登录信息')).toBeVisible()
})

for (const comes of ['starts the app', 'comes at the login']) {
  test(`a link that ${comes} leads to its screen once the user has logged in`, async ({ page }) => {
    if (comes === 'starts the app') await openLink(page, '/warehouse/detail', yard)
    else await page.goto('/')
    await button(page, '同意并继续').click()
    // Comes after the terms and before the phone number, so the link has to be kept through the
    // whole login.
    if (comes === 'comes at the login') await followLink(page, '/warehouse/detail', yard)
    await write(page.getByPlaceholder('请输入手机号'), phoneOf('repairer'))
    await button(page, '下一步').click()
    await expect(page.getByText('验证码发送成功')).toBeVisible()
    await page.keyboard.type(SMS_CODE)
    await expect(page.getByRole('heading', { name: yardName })).toBeVisible()
  })
}
