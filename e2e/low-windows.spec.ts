// Phones held across, and keyboards that take their room from the page, leave the app a low window.
import { expect } from '@playwright/test'
import { button, field, followLink, login, openShowcase, test, write } from './app'
import { swipe } from './yard'

/**
 * The base size for the file; tests that need a lower window keep the width and take 240 as
 * height.
 */
const across = { width: 844, height: 390 }
test.use({ viewport: across })

test('a driver reads how to photograph his load with the phone across, and goes on', async ({ page }) => {
  await login(page, 'driver')
  await expect(page.getByRole('tab', { name: '我的' })).toBeVisible()
  await followLink(page, '/delivery/photo-example', { noTipsVisible: true })
  const example = page.getByRole('dialog', { name: '拍照示例' })
  await expect(example.getByText('请在侧后方30度拍摄装车全景照')).toBeInViewport({ ratio: 1 })
  await example.getByRole('button', { name: '我知道了' }).tap()
  await expect(example).toBeHidden()
})

test('a sheet that is higher than the window can be closed by its head', async ({ page }) => {
  await login(page, 'excavator')
  await openShowcase(page, '维修')
  // Lowered before the sheet opens, so it has to fit itself from the start; the position test
  // below lowers the window while its sheet is already open.
  await page.setViewportSize({ ...across, height: 240 })
  await button(page, '工单进度').tap()
  const sheet = page.getByRole('dialog', { name: '工单进度' })
  await expect(sheet.getByRole('button', { name: '关闭' })).toBeInViewport({ ratio: 1 })
  await sheet.getByRole('button', { name: '关闭' }).tap()
  await expect(sheet).toBeHidden()
})

test.describe('with a position', () => {
  // Without the permission the browser would refuse the page its position, and the given
  // coordinates would go unused.
  test.use({ permissions: ['geolocation'], geolocation: { latitude: 30.508, longitude: 114.393 } })

  test('a place is chosen on the map and from the list with the phone across', async ({ page }) => {
    await login(page, 'manager')
    await openShowcase(page, '地图')
    await button(page, '工程地址：请选择').tap()
    await expect(page.getByRole('button', { name: /光谷广场/ }).first()).toBeInViewport({ ratio: 1 })
    await button(page, '确认').tap()
    await expect(field(page, '工程地址')).toHaveValue(/光谷广场/)
  })

  test('a sheet that is lower than usual keeps the buttons of its head in sight', async ({ page }) => {
    await login(page, 'manager')
    await openShowcase(page, '表单')
    await button(page, '拜访地点：请选择地址').tap()
    await page.setViewportSize({ ...across, height: 240 })
    await page.getByRole('button', { name: /^珞喻路光谷广场/ }).tap()
    await button(page, '确定').tap()
    // The prompt is part of the button's name, so it has to vanish once a place is taken.
    await expect(button(page, '拜访地点：请选择地址')).toBeHidden()
  })
})

test('who types into a dialog keeps his field as the keyboard makes the page low, and reaches all below it', async ({
  page,
}) => {
  await login(page, 'manager')
  await openShowcase(page, '调度')
  await button(page, '卸车联系人：请选择').tap()
  const name = page.getByPlaceholder('请输入姓名')
  await name.tap()
  await page.setViewportSize({ ...across, height: 240 })
  // Typed at the page and not at the field: the letters arrive only if the field has kept its
  // focus through the resize.
  await page.keyboard.type('李工')
  await expect(name).toHaveValue('李工')
  await write(page.getByPlaceholder('请输入联系方式'), '13700000002')
  const submit = button(page, '提交').last()
  // The finger moves up 140 pixels in the middle of the 844 wide window, starting at 180 because
  // the window is now only 240 high.
  await swipe(page, [
    { x: 422, y: 180 },
    { x: 422, y: 120 },
    { x: 422, y: 40 },
  ])
  // A ratio of 1 asks for the whole button, not just an edge of it.
  await expect(submit).toBeInViewport({ ratio: 1 })
  await submit.tap()
  await expect(page.getByRole('button', { name: /^卸车联系人：李工/ })).toBeVisible()
})
