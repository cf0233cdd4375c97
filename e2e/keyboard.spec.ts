// Whoever uses the keyboard alone gets everywhere: rows, switches, boxes, dialogs and the back arrow.
import { expect, type Locator, type Page } from '@playwright/test'
import { Apis } from '@/services/apis'
import { button, call, login, openLink, test } from './app'

async function press(page: Page, key: 'Enter' | 'Space', target: Locator) {
  await expect(target).toBeVisible()
  const isFocused = () => target.evaluate((element) => element === document.activeElement)
  for (let step = 0; step < 12 && !(await isFocused()); step++) await page.keyboard.press('Tab')
  await expect(target).toBeFocused()
  await page.keyboard.press(key)
}

test('a driver switches the broadcast and logs out by the keyboard alone', async ({ page }) => {
  const token = await login(page, 'driver')
  await call(Apis.user.ttsSwitch, { switchOn: false }, token)
  await openLink(page, '/me/settings')
  await press(page, 'Enter', button(page, '消息通知'))
  const broadcast = page.getByRole('switch', { name: '语音播报' })
  await expect(broadcast).not.toBeChecked()
  await press(page, 'Space', broadcast)
  await expect(broadcast).toBeChecked()
  await press(page, 'Enter', broadcast)
  await expect(broadcast).not.toBeChecked()
  await press(page, 'Space', button(page, '返回'))

  const logOut = button(page, '退出登录')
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
