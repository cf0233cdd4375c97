/*
 * Exercises sheets, a code field and a draggable panel with the input that is hard on them: double
 * clicks, composed text, Tab, Escape and a mouse drag. Every test logs in and opens its own
 * screen, so none relies on another having run. Three work on the showcase page, and the one about
 * letters uses the scanner's manual entry.
 */
import { expect } from '@playwright/test'
import { button, compose, login, openLink, openShowcase, test, write } from './app'

test('a sheet opened by a double click stays open, keeps the keyboard inside and closes by Escape', async ({
  page,
}) => {
  await login(page, 'manager')
  await openShowcase(page, '浮层', '/showcase/kit')
  const opener = page.getByRole('button', { name: '动作列表' })
  await opener.dblclick()

  const sheet = page.getByRole('dialog', { name: '选择图片来源' })
  // The second click may land on the sheet that the first has opened. The pause gives a wrongly
  // closing sheet time to vanish.
  await page.waitForTimeout(300)
  await expect(sheet).toBeVisible()
  // After each Tab the focus must still be inside the sheet, also when it runs past the last
  // control.
  for (let press = 0; press < 6; press++) {
    await page.keyboard.press('Tab')
    expect(await sheet.evaluate((box) => box.contains(document.activeElement))).toBe(true)
  }
  await page.keyboard.press('Escape')
  await expect(sheet).toBeHidden()
  await expect(opener).toBeFocused()
})

test('who types in a sheet stays in it by Tab and leaves it by Escape', async ({ page }) => {
  await login(page, 'manager')
  await openShowcase(page, '浮层', '/showcase/kit')
  await page.getByRole('button', { name: '底部面板' }).click()
  const sheet = page.getByRole('dialog', { name: '修改联系人' })
  const name = sheet.getByRole('textbox', { name: '姓名' })
  await write(name, '王建军')
  // The caret now stands before 军, so what is composed and typed goes into the middle.
  await name.press('ArrowLeft')
  await compose(page, 'guo')
  await page.keyboard.insertText('国')
  await page.keyboard.type('庆')
  await expect(name).toHaveValue('王建国庆军')
  await name.press('Tab')
  await expect(sheet.getByRole('button', { name: '取消' })).toBeFocused()
  // Pressing on the box focuses it again, so Escape is tried from within a text field.
  await name.press('Escape')
  await expect(sheet).toBeHidden()
})

test('letters from a composing keyboard come out once, and look like the capitals that the field wants', async ({
  page,
}) => {
  await login(page, 'manager')
  await openLink(page, '/qr-code-scanner')
  await button(page, '手动输入二维码').click()
  const part = page.getByRole('textbox', { name: '编号第二段' })
  await part.click()
  for (const text of ['a', 'ab']) await compose(page, text)
  await page.keyboard.insertText('ab')
  await page.keyboard.type('cd')
  // The value keeps its small letters; the capitals are only a matter of style.
  await expect(part).toHaveValue('abcd')
  await expect(part).toHaveCSS('text-transform', 'uppercase')
})

test('a panel stays where a mouse has dragged it: letting go is no press on it', async ({ page }) => {
  await login(page, 'manager')
  await openShowcase(page, '面板', '/showcase/kit')
  const { x, y, height } = (await button(page, '展开面板').boundingBox())!
  await page.mouse.move(x + 100, y + height / 2)
  await page.mouse.down()
  // Letting go after a drag can still count as a click, which would fold the panel up again.
  await page.mouse.move(x + 100, y - 300, { steps: 60 })
  await page.mouse.up()
  await expect(button(page, '收起面板')).toBeVisible()
})
