// Whoever uses the keyboard alone gets everywhere: rows, switches, boxes, dialogs and the back arrow.
import { expect, type Locator, type Page } from '@playwright/test'
import { Apis } from '@/services/apis'
import { button, compose, field, holdBack, login, openLink, openShowcase, test, write } from './app'

/**
 * Reaches the target as a user without a mouse would: Tab up to twelve times, none if it already
 * has the focus, then the key. A target that Tab can't reach in that many steps fails at the focus
 * check, before any key is pressed.
 */
async function press(page: Page, key: 'Enter' | 'Space', target: Locator) {
  await expect(target).toBeVisible()
  const isFocused = () => target.evaluate((element) => element === document.activeElement)
  for (let step = 0; step < 12 && !(await isFocused()); step++) await page.keyboard.press('Tab')
  await expect(target).toBeFocused()
  await page.keyboard.press(key)
}

test('a driver switches the broadcast and logs out by the keyboard alone', async ({ page }) => {
  await login(page, 'driver')
  await openLink(page, '/me/settings')
  await press(page, 'Enter', button(page, '消息通知'))
  const broadcast = page.getByRole('switch', { name: '语音播报' })
  await expect(broadcast).not.toBeChecked()
  // Space turns the switch on and Enter turns it off again, so both keys are shown to work.
  await press(page, 'Space', broadcast)
  await expect(broadcast).toBeChecked()
  await press(page, 'Enter', broadcast)
  await expect(broadcast).not.toBeChecked()
  await press(page, 'Space', button(page, '返回'))

  const logOut = button(page, '退出登录')
  // The focus is set directly, so the helper needs no Tab and the distance to the button doesn't
  // matter.
  await logOut.focus()
  await press(page, 'Enter', logOut)
  const question = page.getByRole('dialog', { name: '退出登录' })
  await press(page, 'Enter', question.getByRole('button', { name: '关闭' }))
  await expect(question).toBeHidden()
  // A button takes no second press at once.
  await page.waitForTimeout(500)
  await press(page, 'Space', logOut)
  await press(page, 'Space', question.getByRole('button', { name: '确定' }))

  const consent = page.getByRole('checkbox', { name: '同意用户协议和隐私政策' })
  await press(page, 'Enter', consent)
  await press(page, 'Space', button(page, '同意并继续'))
  await expect(consent).toBeChecked()
})

test('Enter pressed twice at once opens a filter', async ({ page }) => {
  await login(page, 'manager')
  await openLink(page, '/clue')
  const filter = button(page, '维护BD')
  // In one go: on a busy machine the presses would else be far apart.
  await filter.evaluate((element) => {
    for (const type of ['keydown', 'keyup', 'keydown', 'keyup'])
      element.dispatchEvent(new KeyboardEvent(type, { key: 'Enter', bubbles: true }))
  })
  await expect(filter).toHaveAttribute('aria-expanded', 'true')
})

test('a phone number is typed key by key in a dialog and corrected in its middle', async ({ page }) => {
  await login(page, 'merchant')
  await openLink(page, '/merchant/lead/detail', { id: '24021' })
  await page
    .getByText(/修改号码/)
    .first()
    .click()
  const phone = field(page, '主叫号码')
  await phone.click()
  await page.keyboard.press('ControlOrMeta+A')
  await page.keyboard.type('13912345678')
  await expect(phone).toHaveValue('13912345678')
  // Four steps left put the caret before 5678. Backspace removes the 4 and the 9 takes its place.
  // A field that threw the caret to the end after each change would put the 9 last.
  for (let step = 0; step < 4; step++) await page.keyboard.press('ArrowLeft')
  await page.keyboard.press('Backspace')
  await page.keyboard.type('9')
  await expect(phone).toHaveValue('13912395678')
})

test('a number is typed anew right after Tab, also while the page is busy', async ({ page }) => {
  await login(page, 'manager')
  await openLink(page, '/business/modify/price', { canEdit: true })
  const [first, next] = [page.getByRole('textbox').first(), page.getByRole('textbox').nth(1)]
  // The box gets a value first, because the test is about replacing it: typing after Tab must not
  // add to 120.
  await next.click()
  await page.keyboard.type('120')
  await first.click()
  await next.evaluate((box) => {
    // The loop blocks the page for 300 ms as soon as the box is focused, so the next key arrives
    // before the page can do anything else.
    const keepBusy = () => {
      const end = performance.now() + 300
      while (performance.now() < end);
    }
    box.addEventListener('focus', keepBusy, { once: true })
  })
  // Both keys are sent without waiting for the first. With the old value selected in time, 1
  // replaces 120 and 5 follows, giving 15. A selection made late would let the 5 wipe out the 1.
  await Promise.all([page.keyboard.press('Tab'), page.keyboard.press('1')])
  await page.keyboard.press('5')
  await expect(next).toHaveValue('15')
})

test('a price is pasted whole, as tables and messages write it, or not at all', async ({ page }) => {
  await login(page, 'manager')
  await openLink(page, '/business/modify/price', { canEdit: true })
  const price = field(page, '加装防护围栏')
  // Each pair holds what is copied and what the field shows afterwards. Thousands separators, zero
  // decimals, full-width digits, the currency and a final line break are cleaned away. "1,5" stays
  // as it is, since its comma separates no thousands. The last three are refused whole, so 3000
  // remains.
  for (const [copied, taken] of [
    ['1,200.00', '1200'],
    ['￥１２００元\n', '1200'],
    ['1,5', '1,5'],
    ['00861234', '3000'],
    ['1200\n300', '3000'],
    ['1200\t300', '3000'],
  ] as const) {
    // Every round starts from 3000, fully selected, so a refused paste can be told from one that
    // replaced the value.
    await write(price, '3000')
    await page.keyboard.press('ControlOrMeta+A')
    await page.evaluate((text) => navigator.clipboard.writeText(text), copied)
    await page.keyboard.press('ControlOrMeta+V')
    await expect(price, copied).toHaveValue(taken)
  }
  // The refused paste has left everything selected, so the first key replaces 3000. The field
  // takes four digits, and the 5 is dropped.
  await page.keyboard.type('12345')
  await expect(price).toHaveValue('1234')
  // A busy browser takes back one key at a time.
  await expect(async () => {
    await page.keyboard.press('ControlOrMeta+Z')
    await expect(price).toHaveValue('3000', { timeout: 300 })
  }).toPass()

  // A table's cell brings its line's end along.
  await price.evaluate((box: HTMLInputElement) => box.setSelectionRange(0, 2))
  await page.evaluate(() => navigator.clipboard.writeText('12\n'))
  await page.keyboard.press('ControlOrMeta+V')
  await expect(price).toHaveValue('1200')
})

test('a name is searched for once it is composed, a line ends with Enter, a number is typed anew', async ({
  page,
}) => {
  await login(page, 'manager')
  await openShowcase(page, '表单', '/showcase/kit')
  const unit = field(page, '联系人单位')
  await unit.click()
  await page.keyboard.type('宏')
  await compose(page, '图')
  await expect(unit).toHaveValue('宏图')
  const found = button(page, '上海宏图机械租赁有限公司')
  // This ends the composition with the same character, which must replace the composed one and not
  // follow it. Suggestions are expected once it has ended.
  await page.keyboard.insertText('图')
  await expect(found).toBeVisible()
  await page.keyboard.press('Enter')
  await expect(unit).not.toBeFocused()
  await expect(unit).toHaveValue('宏图')

  // Whoever goes on to another field keeps what he was composing.
  await unit.click()
  await compose(page, '机')
  const count = field(page, '台量')
  await count.click({ delay: 80 })
  await expect(unit).toHaveValue('宏图机')
  // The selection is one character long, so entering the field has selected its whole one-digit
  // value. That is why the 5 replaces it.
  await expect
    .poll(() => count.evaluate((box: HTMLInputElement) => box.selectionEnd! - box.selectionStart!))
    .toBe(1)
  await page.keyboard.type('5')
  await expect(count).toHaveValue('5')

  // What is chosen takes the place of a name that is half composed.
  await write(unit, '宏图')
  await compose(page, '机')
  await expect(unit).toHaveValue('宏图机')
  await found.tap()
  await expect(unit).toHaveValue('上海宏图机械租赁有限公司')
  // Enter after the choice must not bring back the half-composed name.
  await page.keyboard.press('Enter')
  await expect(unit).not.toBeFocused()
  await expect(unit).toHaveValue('上海宏图机械租赁有限公司')
})

test('what is being composed is searched for once it has ended or has rested', async ({ page }) => {
  await login(page, 'manager')
  const searches: (string | null)[] = []
  // The listener is set before the page opens and notes the name of each brand search, in order.
  page.on('request', (request) => {
    const { pathname, searchParams } = new URL(request.url())
    if (pathname.endsWith(Apis.device.getDeviceBrandInfo.url)) searches.push(searchParams.get('name'))
  })
  await openLink(page, '/device/brand-search')
  const search = field(page, '请输入品牌名称搜索')
  await search.click()
  for (const sound of ['x', 'xu', 'xugong']) await compose(page, sound)
  await page.keyboard.insertText('徐工')
  await expect(page.getByText('徐工')).toBeVisible()

  await page.keyboard.press('ControlOrMeta+A')
  for (const word of ['g', 'gen', 'genie']) await compose(page, word)
  // The exact list proves what was not sent: none of the three steps before 徐工, and neither "g"
  // nor "gen". The last word is never ended, so it is searched for because it rests.
  await expect.poll(() => searches).toEqual(['徐工', 'genie'])
  await expect(search).toHaveValue('genie')
  await expect(search).toBeFocused()
})

test('what comes late to the screen beneath leaves the keyboard to who types', async ({ page }) => {
  await login(page, 'excavator')
  const release = await holdBack(page, `**${Apis.excavator.repair.tabInfo.url}*`)
  await openLink(page, '/repair/repair-list')
  await button(page, '创建维修工单').click()
  const number = page.getByRole('textbox', { name: '出厂编号' })
  await write(number, 'XS')
  // The wait is set up before the release, or the answer could slip past it.
  const counts = page.waitForResponse((response) =>
    response.url().includes(Apis.excavator.repair.tabInfo.url),
  )
  release()
  await counts
  // The late answer gets half a second to do harm; checked at once, the focus would pass too
  // early.
  await page.waitForTimeout(500)
  await expect(number).toBeFocused()
})
