// The user's own page with its settings, and the viewers for documents and pictures.
import { expect, type Locator, type Page } from '@playwright/test'
import { Apis } from '@/services/apis'
import {
  button,
  call,
  followLink,
  holdBack,
  login,
  openFromPage,
  openLink,
  pause,
  test,
  webPage,
  write,
} from './app'
import { playPhoneInWorker } from './browsers'

const tab = (page: Page, name: string) => page.getByRole('tab', { name })

test('the own page tells the same approvals as its badge, and leads to the bill that waits', async ({
  page,
}) => {
  const token = await login(page, 'manager')
  await tab(page, '我的').click()
  // The server's count is the measure for both the text on the page and the badge on the tab.
  const waiting = await call(Apis.me.approval.waitingCount, { status: 'PENDING' }, token)
  await expect(page.getByText(`查看${waiting?.count}条待审批`)).toBeVisible()
  await expect(tab(page, '我的')).toContainText(String(waiting?.count))
  await expect(page.getByText('138****0001')).toBeVisible()

  await page.getByRole('button', { name: '去查看', exact: true }).click()
  await expect(webPage(page).getByRole('button', { name: '确认账单' })).toBeVisible()
})

test('the card of a second team opens that team, though the first has the same name', async ({ page }) => {
  await page.route(`**${Apis.me.center.url}*`, async (route) => {
    const reply = (await (await route.fetch()).json()) as { data: object }
    // The id serves as member count too, so 2人 marks the second card, which has the same name as
    // the first.
    const teamInfos = ['1', '2'].map((teamId) => ({ teamId, teamName: '一部', teamMemberCount: teamId }))
    await route.fulfill({ json: { ...reply, data: { ...reply.data, teamInfos } } })
  })
  await login(page, 'manager')
  await tab(page, '我的').click()
  await page.getByText('2人', { exact: true }).click()
  const teams = page.getByRole('tab', { name: /^一部/ })
  await expect(teams.last()).toHaveAttribute('aria-selected', 'true')
  await expect(teams.first()).toHaveAttribute('aria-selected', 'false')
})

test('a manager looks at a repair, its photos and its order before he decides', async ({ page }) => {
  const token = await login(page, 'manager')
  await tab(page, '我的').click()
  await page.getByText(/^查看\d+条待审批$/).click()
  const web = webPage(page)
  await web
    .getByRole('button', { name: /维修结果确认$/ })
    .first()
    .click()
  await expect(web.getByText('总费用')).toBeVisible()
  const opinion = web.getByRole('textbox', { name: '审批意见' })
  // Written before the detours to the photos and the repair order, to prove later that the form
  // was kept and not loaded anew.
  await write(opinion, '照片清楚')
  await web.getByRole('button', { name: 'gamepad-2.svg' }).click()
  await expect(page.getByText('1 / 4')).toBeVisible()
  await page.goBack()
  // A double press must open one screen only: the single step back below has to land on the form
  // again.
  await web.getByRole('button', { name: '查看维修工单' }).dblclick()
  await expect(page.getByRole('heading', { name: '场外维修工单' })).toBeVisible()
  await page.goBack()
  await expect(opinion).toHaveValue('照片清楚')
  // Read right before the approval, so that the difference of one comes from this decision.
  const before = await call(Apis.me.approval.waitingCount, { status: 'PENDING' }, token)
  await web.getByRole('button', { name: '同意' }).click()
  await expect(web.getByRole('heading', { name: '我的审批' })).toBeVisible()
  const after = await call(Apis.me.approval.waitingCount, { status: 'PENDING' }, token)
  expect(Number(after?.count)).toBe(Number(before?.count) - 1)
})

test('a driver switches the broadcast on, finds it so again, and logs out', async ({ page }) => {
  await login(page, 'driver')
  await tab(page, '我的').click()
  await page.getByRole('button', { name: '设置' }).click()
  await page.getByRole('button', { name: '消息通知' }).click()
  const broadcast = page.getByRole('switch', { name: '语音播报' })
  await expect(broadcast).not.toBeChecked()
  // The wait is set up along with the click, or a quick answer could slip by; going on before it
  // would risk reading the old setting.
  await Promise.all([page.waitForResponse(`**${Apis.user.ttsSwitch.url}`), broadcast.click()])
  await openLink(page, '/me/settings/notification')
  await expect(broadcast).toBeChecked()

  await followLink(page, '/me/settings')
  await page.getByRole('button', { name: '退出登录' }).click()
  await page.getByRole('button', { name: '确定' }).click()
  await expect(page.getByLabel('手机号')).toBeVisible()
})

test('a rule leads to its own text', async ({ page }) => {
  await login(page, 'manager')
  await openLink(page, '/me/settings/rule')
  // One text of each kind: the terms, the merchants' rules, the documents.
  for (const name of ['隐私政策', '线索退款规则', '高空车安全技术交底表']) {
    await page.getByRole('button', { name, exact: true }).click()
    await expect(webPage(page).getByRole('heading', { name, exact: true })).toBeVisible()
    await page.goBack()
  }
})

/** Turns the page as a finger does. */
async function swipe(page: Page) {
  const { width, height } = page.viewportSize() ?? { width: 375, height: 812 }
  // In a window 375 wide the pointer travels from about 319 to 38, from right to left at half
  // height.
  await page.mouse.move(width * 0.85, height / 2)
  await page.mouse.down()
  for (const share of [0.7, 0.5, 0.3, 0.1]) {
    await page.mouse.move(width * share, height / 2)
    await page.waitForTimeout(20) // a move without any time has no speed
  }
  await page.mouse.up()
}

/** A scanned page, which is a dark picture in the format JPEG 2000. */
const scannedPage = `%PDF-1.5
1 0 obj<</Type/Catalog/Pages 2 0 R>>endobj
2 0 obj<</Type/Pages/Count 1/Kids[3 0 R]>>endobj
3 0 obj<</Type/Page/Parent 2 0 R/MediaBox[0 0 9 9]/Resources<</XObject<</P 4 0 R>>>>/Contents 5 0 R>>endobj
4 0 obj<</Type/XObject/Subtype/Image/Width 1/Height 1/ColorSpace/DeviceGray/BitsPerComponent 8/Filter[/ASCIIHexDecode/JPXDecode]/Length 173>>stream
ff4fff510029000000000001000000010000000000000000000000010000000100000000000000000001070101ff52000c00000001000004040001ff5c00044040ff90000a0000000000130001ff93cfb408072fffd9>
endstream endobj
5 0 obj<</Length 20>>stream
9 0 0 9 0 0 cm /P Do
endstream endobj
trailer<</Root 1 0 R>>`

/** Whether anything dark is drawn on the page. */
const isWritten = (sheet: Locator) =>
  sheet.evaluate((canvas: HTMLCanvasElement) => {
    const { width, height } = canvas
    // A canvas without width has nothing drawn on it yet, and asking it for pixels would throw; it
    // counts as not written.
    const pixels = width ? canvas.getContext('2d')?.getImageData(0, 0, width, height).data : undefined
    // Each pixel has four values, red first, so only indexes 0, 4, 8 and so on are looked at. A
    // red value of 40 counts as dark, white with 255 does not.
    return pixels?.some((value, index) => index % 4 === 0 && value < 100) ?? false
  })

test('a scanned document shows its pages', async ({ page }) => {
  await playPhoneInWorker(page)
  await login(page, 'manager')
  // Answers the request for the document with the text above, so no such file has to exist on the
  // server.
  await page.route('**/scan.pdf', (route) => route.fulfill({ body: scannedPage }))
  await openFromPage(page, '/file-viewer', { value: [{ fileName: '扫描合同.pdf', url: '/papers/scan.pdf' }] })
  // Polled, as the sheet may be in place before its picture is drawn.
  await expect.poll(() => isWritten(page.getByRole('img', { name: '第1页' }))).toBe(true)
})

test('documents and pictures open on an old phone too, can be swiped, turned and kept', async ({ page }) => {
  await playPhoneInWorker(page)
  await login(page, 'manager')
  // Resolved against the open page, which gives the viewer absolute addresses.
  const contract = { fileName: '租赁合同.pdf', url: new URL('/papers/租赁合同.pdf', page.url()).href }
  const picture = { fileName: 'boom.svg', url: new URL('/pictures/machine/boom.svg', page.url()).href }
  await openFromPage(page, '/attachment-viewer', { value: [contract, picture] })

  await page.getByText('左右滑动，查看多个文件').click()
  const sheet = page.getByRole('img', { name: '第1页' })
  await expect(sheet).toBeVisible()
  // The file brings no font for its Chinese letters: the page must not stay blank.
  await expect.poll(() => isWritten(sheet)).toBe(true)
  // A double tap enlarges the page.
  const width = async () => (await sheet.boundingBox())?.width ?? 0
  const whole = await width()
  await sheet.dblclick()
  await expect.poll(width).toBeGreaterThan(2 * whole)
  // While the page is enlarged, a swipe must not turn to the next file, so the first one has to
  // stay.
  await swipe(page)
  await expect(page.getByText('文件1/2')).toBeVisible()
  // The position counts from the sheet's own corner. The sheet is now more than twice as wide as
  // whole, so this point lies within its width.
  await sheet.dblclick({ position: { x: whole, y: whole } })
  await expect.poll(width).toBe(whole)

  const question = page.getByRole('alertdialog', { name: '下载完成' })
  // Both ways out have to close the question alone: the next round needs the viewer and its
  // download button again.
  for (const leave of [() => page.goBack(), () => question.getByText('取消').click()]) {
    await page.getByRole('button', { name: '下载' }).click()
    await expect(question).toBeVisible()
    await leave()
    await expect(question).toBeHidden()
  }

  // Back at normal size, the same gesture that left the first file open before turns to the
  // second.
  await swipe(page)
  await expect(page.getByText('2 / 2')).toBeVisible()
  await page.getByRole('button', { name: '旋转' }).click()
})

test('who has approved something approves it no second time, however long the next one takes', async ({
  page,
}) => {
  await login(page, 'manager')
  await tab(page, '我的').click()
  const approve = button(page, '同意')
  await approve.click()
  // Holding the new list back keeps the old card on the page after the approval, which opens the
  // gap this test is about.
  const answer = await holdBack(page, `**${Apis.me.approval.list.url}*`)
  await webPage(page).getByRole('button', { name: '同意' }).click()
  await expect(page.locator('iframe')).toHaveCount(0)
  await pause(page)
  // It still stands there, on a card that leads to the approval as well.
  const { x, y } = (await approve.boundingBox())!
  // Pressed by position, since a click through the locator would first wait for the button to be
  // usable.
  await page.mouse.click(x + 10, y + 10)
  await pause(page)
  // No frame may open: the press must not lead to the approval through the card either.
  await expect(page.locator('iframe')).toHaveCount(0)
  answer()
  // With the list renewed the button belongs to the next approval and has to work again.
  await approve.click()
  await expect(webPage(page).getByText('待审批')).toBeVisible()
})
