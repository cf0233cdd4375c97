// Photos and documents on the way to the storage, also where the network is poor.
import { expect, type Locator, type Page } from '@playwright/test'
import { truncateSync, writeFileSync } from 'node:fs'
import { button, chooseFiles, holdBack, login, openShowcase, photo, test, write } from './app'
import { openWithinPresses } from './browsers'

const photos = (page: Page) => page.getByRole('button', { name: '查看现场照片' })

async function openForm(page: Page) {
  await openWithinPresses(page)
  await login(page, 'manager')
  await openShowcase(page, '表单', '/showcase/kit')
  await write(page.getByRole('textbox', { name: '备注' }), '二号门进场')
  await expect(photos(page)).toHaveCount(2)
}

async function pick(
  page: Page,
  trigger: string,
  source: string,
  file: typeof photo | (typeof photo)[] | string,
) {
  await chooseFiles(page, button(page, trigger), source, file)
}

test('the network drops during an upload: nothing is lost, and the user goes on', async ({
  page,
  context,
}) => {
  await openForm(page)
  let tries = 0
  await page.route('**/storage/**', async (route) => {
    if (route.request().method() !== 'PUT') return route.continue()
    tries++
    await context.setOffline(true)
    await route.abort('internetdisconnected')
  })
  await pick(page, '上传现场照片', '从相册选择', photo)
  await expect(page.getByText('网络拥堵，请检查网络连接，文件已保留，可重新上传')).toBeVisible()
  expect(tries).toBeGreaterThan(0)
  // Only "放弃上传" gives the photo up.
  await page.evaluate(() => history.back())
  await page.keyboard.press('Escape')
  await page.waitForTimeout(300)

  // Back in the network, with a first try that still fails: the user notices nothing of it.
  await context.setOffline(false)
  await page.unroute('**/storage/**')
  await page.route('**/storage/**', (route) => route.abort('connectionreset'), { times: 1 })
  await page.getByRole('button', { name: '重新上传' }).click()
  await expect(photos(page)).toHaveCount(3)
  await expect(page.getByRole('textbox', { name: '备注' })).toHaveValue('二号门进场')
  const shown = photos(page).last().locator('img').first()
  await expect(shown).toHaveAttribute('src', /\/storage\/.+Signature=/)
  expect(await shown.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBe(1)
})

test('an upload that hangs holds the arrow back for half a minute, and the rest of the screen until it ends', async ({
  page,
}) => {
  await page.clock.install()
  await openForm(page)
  await holdBack(page, '**/storage/**')
  const sending = page.waitForRequest('**/storage/**')
  await pick(page, '上传现场照片', '从相册选择', photo)
  await sending // until then the card's text changes, and with it the half minute begins anew
  const arrow = button(page, '返回')
  const isHeld = (target: Locator) =>
    target.click({ trial: true, timeout: 1000 }).then(
      () => false,
      () => true,
    )
  expect(await isHeld(arrow)).toBe(true)
  await page.clock.fastForward(30_000)
  await expect.poll(() => isHeld(arrow)).toBe(false)
  expect(await isHeld(button(page, '上传现场照片'))).toBe(true)
  await arrow.click()
  await expect(page.getByRole('textbox', { name: '备注' })).toBeHidden()
})

test('of many files the photos come along, and the user reads what was left out', async ({ page }) => {
  await openForm(page)
  const text = { name: '清单.txt', mimeType: 'text/plain', buffer: Buffer.from('清单') }
  const damaged = { ...photo, buffer: text.buffer }
  await pick(page, '上传现场照片', '从相册选择', [text, damaged, ...Array(8).fill(photo)])
  await expect(page.getByText('多选的1张未添加')).toContainText('1个文件不是图片，未添加\n1张图片无法读取')
  await expect(photos(page)).toHaveCount(9)
  await page.getByRole('button', { name: '删除图片' }).first().dblclick()
  await expect(photos(page)).toHaveCount(8)
})

test('empty and huge files are refused in plain words, odd names do no harm', async ({ page }, info) => {
  await openForm(page)
  const document = { name: 'empty.pdf', mimeType: 'application/pdf', buffer: Buffer.alloc(0) }
  await pick(page, '上传文件', '文件', document)
  await expect(page.getByText('上传失败：文件内容为空')).toBeVisible()
  const huge = info.outputPath('huge.pdf')
  writeFileSync(huge, '')
  truncateSync(huge, 50 * 1024 * 1024 + 1)
  await pick(page, '上传文件', '文件', huge)
  await expect(page.getByText('上传失败：文件过大')).toBeVisible()
  const odd = { ...document, name: '..\\..\\合同%2F.pdf', buffer: Buffer.from('%PDF') }
  await pick(page, '上传文件', '文件', odd)
  await expect(page.getByRole('button', { name: '删除合同%2F.pdf' })).toBeVisible()
})
