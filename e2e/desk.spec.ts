// Who works at a desk has a mouse with a wheel, a keyboard and the browser's downloads.
import { expect, type Locator } from '@playwright/test'
import { button, field, login, openFromPage, openLink, openShowcase, test } from './app'

test.use({ viewport: { width: 1280, height: 600 }, hasTouch: false, isMobile: false })

const scrolled = (area: Locator) =>
  area.evaluate((at: Element | null) => {
    while (at && !at.scrollTop && !at.scrollLeft) at = at.parentElement
    return at ? at.scrollTop + at.scrollLeft : 0
  })

test('a mouse scrolls a strip by its wheel, and turns pages beside it only', async ({ page }) => {
  await login(page, 'manager')
  await page.getByRole('tab', { name: '订单' }).click()
  const entries = page.getByRole('tab', { name: '进场' })
  await entries.click()
  await page.setViewportSize({ width: 240, height: 600 }) // the strip is longer in any font
  const first = page.getByRole('tab', { name: /^待.* \d/ }).first()
  await first.hover()
  const { y } = (await first.boundingBox())!
  const drag = async (height: number) => {
    await page.mouse.move(200, height)
    await page.mouse.down()
    await page.mouse.move(50, height, { steps: 8 })
    await page.mouse.up()
  }
  await page.mouse.wheel(0, 100)
  await expect.poll(() => scrolled(first)).toBeGreaterThan(90)
  await drag(y + 10)
  await expect(entries).toHaveAttribute('aria-selected', 'true')
  await drag(y + 200)
  await expect(entries).toHaveAttribute('aria-selected', 'false')
})

test('a mouse selects what stands in a search field, and the tab stays', async ({ page }) => {
  await login(page, 'manager')
  await openLink(page, '/clue')
  const search = page.getByPlaceholder('请输入客户姓名')
  await search.click()
  await page.keyboard.type('江岸')
  const { x, y, height } = (await search.boundingBox())!
  await page.mouse.move(x + 100, y + height / 2)
  await page.mouse.down()
  await page.mouse.move(x, y + height / 2, { steps: 8 })
  await page.mouse.up()
  await page.keyboard.type('汉阳')
  await expect(search).toHaveValue('汉阳')
})

test('a click on a text leaves the keys to what it stands in', async ({ page }) => {
  await login(page, 'manager')
  const task = page.getByText('报停申请待确认')
  await task.click()
  await page.keyboard.press('PageDown')
  await expect.poll(() => scrolled(task)).toBeGreaterThan(200)
  await page.keyboard.press('Home')
  await expect.poll(() => scrolled(task)).toBe(0)

  await openShowcase(page, '浮层', '/showcase/kit')
  await page.setViewportSize({ width: 1280, height: 400 }) // the message is higher in any font
  await button(page, '长消息框').click()
  const text = page.getByText(/^车辆进场后/)
  await page.keyboard.press('End')
  await expect.poll(() => scrolled(text)).toBeGreaterThan(100)
  await text.click()
  await page.keyboard.press('Home')
  await expect.poll(() => scrolled(text)).toBe(0)
})

test('a wheel of days turns by one row for each notch, a dialog outlasts what is composed in it', async ({
  page,
}) => {
  await login(page, 'manager')
  await openShowcase(page, '浮层', '/showcase/kit')
  await button(page, '日期').click()
  const year = page.getByRole('slider', { name: '年' })
  const shown = Number(await year.getAttribute('aria-valuenow'))
  await year.hover()
  // Notches of a mouse, then a finger on a touchpad that turns back half-way.
  for (const [way, rows] of [
    [120, 1],
    [100, 2],
    [-100, 1],
    [30, 1],
    [-30, 1],
    [30, 1],
    [30, 2],
  ] as const) {
    await page.mouse.wheel(0, way)
    await expect(year).toHaveAttribute('aria-valuenow', `${shown + rows}`)
  }
  await page.keyboard.press('Escape')
  await expect(year).toBeHidden()

  await button(page, '底部面板').click()
  const name = field(page, '姓名')
  // Safari tells of the key that puts suggestions away when they have gone.
  await name.dispatchEvent('keydown', { key: 'Escape', keyCode: 229 })
  await name.press('a')
  await expect(name).toHaveValue('a')
  await name.press('Escape')
  await expect(name).toBeHidden()
})

test('a document is among the downloads at once, by its name', async ({ page }) => {
  await login(page, 'manager')
  const file = (fileName: string, path: string) => ({ fileName, url: new URL(path, page.url()).href })
  for (const [name, path, saved] of [
    ['租赁合同12.31', '/papers/租赁合同.pdf', '租赁合同12.31.pdf'],
    ['boom.svg', '/pictures/machine/boom.svg', 'boom.svg'],
  ] as const) {
    await openFromPage(page, '/attachment-viewer', { value: [file(name, path)] })
    const download = page.waitForEvent('download')
    await button(page, '下载').click()
    expect((await download).suggestedFilename()).toBe(saved)
    await button(page, '打开').click()
  }
  await expect(page.getByText(/在浏览器的下载/)).toBeVisible()
})
