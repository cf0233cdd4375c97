/*
 * Works two forms through the browser as a user would: a cost form that takes its freight from a
 * warehouse chosen on a web page inside the app and its machine number from a scanned code, and a
 * dispatch form whose rows draw on the same machines. Both tests log in by role, open a showcase
 * entry and judge by what the controls then show.
 */
import { expect } from '@playwright/test'
import { button, login, openShowcase, pressFor, scan, test, webPage } from './app'

test.describe('with position and camera', () => {
  test.use({ permissions: ['geolocation', 'camera'], geolocation: { latitude: 30.508, longitude: 114.393 } })

  test('the freight comes from the chosen warehouse, the machine from its code', async ({ page }) => {
    await login(page, 'manager')
    await openShowcase(page, '费用')
    const addresses = webPage(page)
    const yard = addresses.getByText('东西湖吴家山仓')
    await pressFor(button(page, '查询运费'), yard)
    await yard.click()
    await addresses.getByRole('button', { name: '计算运费' }).click()
    await expect(page.getByRole('textbox', { name: /^预计对客运费/ })).toHaveValue(/^\d+$/)

    await button(page, '扫码').click()
    await expect(page.locator('video')).toBeAttached()
    // The code ends in five digits while the field must end in seven, so a plain copy of the scan
    // would fail.
    await scan(page, 'OV:D/QR20001')
    await expect(page.getByRole('textbox', { name: '出厂编号' })).toHaveValue(/\d{7}$/)
  })
})

test('a machine that one row has taken is not offered to the next, but stays in its own', async ({
  page,
}) => {
  await login(page, 'excavator')
  await openShowcase(page, '调度')
  const rows = page.getByRole('button', { name: /^设备编号/ })
  await rows.first().click()
  const machine = page.getByRole('radio').first()
  // Keeps the text before the first bracket or line break: "A12(idle)" gives "A12".
  const number = /^[^(\n]+/.exec(await machine.innerText())?.[0] ?? ''
  await machine.click()
  await page.getByRole('button', { name: '提交' }).last().click()
  await expect(button(page, `设备编号：${number}`)).toBeVisible()

  await rows.nth(1).click()
  // The list must stand before the count below, or an empty, still loading list would pass for a
  // missing machine.
  await expect(page.getByRole('radio').first()).toBeVisible()
  await expect(page.getByRole('radio', { name: number })).toHaveCount(0)
  await button(page, '关闭').click()
  await rows.first().click()
  await expect(page.getByRole('radio', { name: number })).toBeChecked()
})
