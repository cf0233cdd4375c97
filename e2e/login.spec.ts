import { expect, test, type Page } from '@playwright/test'
import { imageCodeOf } from '../gateway/imageCode'
import { login, phoneOf, SMS_CODE } from './app'

const expectHome = (page: Page) => expect(page.getByRole('tab', { name: '我的' })).toBeVisible()

const phoneField = (page: Page) => page.getByPlaceholder('请输入手机号')

/** At the login, with the terms agreed to. */
async function openLogin(page: Page) {
  await page.goto('/')
  await page.getByRole('button', { name: '同意并继续' }).click()
  await expect(page.getByRole('dialog')).toBeHidden()
}

test('a new user agrees, logs in with number and code, and stays logged in', async ({ page }) => {
  await page.goto('/')
  await page.getByRole('button', { name: '同意并继续' }).click()
  await phoneField(page).fill(phoneOf('manager'))
  await page.getByRole('button', { name: '下一步' }).click()
  await expect(page.getByText('验证码发送成功')).toBeVisible()
  await page.keyboard.type(SMS_CODE)
  await expectHome(page)

  await page.reload()
  await expectHome(page)
  await expect(phoneField(page)).toBeHidden()
})

test('a number can be corrected in its middle, also across the blanks between its digits', async ({
  page,
}) => {
  await openLogin(page)
  const field = phoneField(page)
  await field.fill('13800020001')
  await field.press('Home')
  for (let step = 0; step < 8; step++) await field.press('ArrowRight')
  await field.press('Backspace')
  await field.press('Backspace')
  await page.keyboard.type('13')
  await expect(field).toHaveValue('138 0013 0001')
  await page.keyboard.press('ArrowRight')
  await page.keyboard.press('Backspace') // the blank takes the 3 with it
  await page.keyboard.type('7')
  await expect(field).toHaveValue('138 0017 0001')
})

test('what is tracked after a start names the user and his device', async ({ page }) => {
  await login(page, 'manager')
  await expectHome(page)
  await page.reload() // quicker than the first start: the files are here already
  const batch = page.waitForRequest(/tracking\/batch/)
  const { base } = (await batch).postDataJSON()
  expect(base).toMatchObject({ com: { uid: expect.stringMatching(/\d/) }, sys: { plat: 'android' } })
})

test('an unknown number has to read a picture first, with the keyboard always where the user types', async ({
  page,
}) => {
  let key = ''
  page.on('request', (request) => (key = request.url().match(/uuid=(\w+)/)?.[1] ?? key))
  const pictureField = page.getByRole('textbox', { name: '图形验证码' })
  await page.goto('/')
  await page.getByRole('button', { name: '同意并继续' }).click()
  await phoneField(page).fill(`133${String(Date.now()).slice(-8)}`)
  await page.getByRole('button', { name: '下一步' }).click()

  await expect(pictureField).toBeEditable()
  await page.keyboard.type('0000')
  await page.keyboard.press('Enter')
  await expect(page.getByText('图形验证码错误')).toBeVisible()
  await expect(pictureField).toBeEditable()
  await page.keyboard.type(imageCodeOf(key))
  await page.keyboard.press('Enter')
  await expect(page.getByText('验证码发送成功')).toBeVisible()
  await page.keyboard.type(SMS_CODE)
  await expect(page.getByText('商户入驻').first()).toBeVisible()
})

test('a wrong code keeps the user at the login and says why', async ({ page }) => {
  await page.goto('/')
  await page.getByRole('button', { name: '同意并继续' }).click()
  await phoneField(page).fill(phoneOf('sales'))
  await page.getByRole('button', { name: '下一步' }).click()
  await expect(page.getByText('验证码发送成功')).toBeVisible()
  await page.keyboard.type('000000')
  await expect(page.getByText('验证码错误，请重新输入')).toBeVisible()
})

for (const [code, words] of [
  [4001, '登录已失效，请重新登录'],
  [4002, '您的账号已在其他地方登录。'],
] as const) {
  test(`the reply code ${code} leads back to the login with the server's words`, async ({ page }) => {
    await page.route(/\/api\//, (route) =>
      route.fulfill({ json: { code, success: false, data: null, desc: words } }),
    )
    await login(page, 'manager')
    await expect(page.getByText(words)).toBeVisible()
    await expect(phoneField(page)).toBeVisible()

    await page.unrouteAll()
    await page.reload()
    await expect(phoneField(page)).toBeVisible()
  })
}

test('a start without network keeps the login and can be tried again', async ({ page }) => {
  await login(page, 'manager')
  await page.route(/\/api\//, (route) => route.abort())
  await page.reload()
  await expect(page.getByRole('button', { name: '重新加载' })).toBeVisible()

  await page.unrouteAll()
  await page.getByRole('button', { name: '重新加载' }).click()
  await expectHome(page)
})

test('nobody gets the screens of another kind of account for want of an answer', async ({ page }) => {
  await page.route(/get-stores-by-user-id/, (route) => route.abort())
  await login(page, 'excavator')
  await expect(page.getByRole('button', { name: '重新加载' })).toBeVisible()

  await page.unrouteAll()
  await page.getByRole('button', { name: '重新加载' }).click()
  await expectHome(page)
})
