// The small parts that detail screens are made of.
import { expect } from '@playwright/test'
import { button, login, openShowcase, test, write } from './app'

test.beforeEach(async ({ page }) => {
  await login(page, 'manager')
  await openShowcase(page, '小件')
})

test('a slide runs its action only when it is pulled far enough, and can be used again', async ({ page }) => {
  await expect(page.getByText('武汉江城高空设备租赁有限公司').first()).toBeVisible()
  const knob = page.getByLabel('右滑到达现场')
  await knob.scrollIntoViewIfNeeded()
  const { x, y, width, height } = (await knob.boundingBox())!
  const slide = async (way: number) => {
    await page.mouse.move(x + width / 2, y + height / 2)
    await page.mouse.down()
    await page.mouse.move(x + width / 2 + way, y + height / 2, { steps: 8 })
    await page.mouse.up()
  }
  const toast = page.getByText('已到达现场')
  await slide(width)
  await expect.poll(async () => (await knob.boundingBox())?.x).toBeCloseTo(x, 0)
  await expect(toast).toBeHidden()
  for (let run = 0; run < 2; run++) {
    await slide(3.5 * width)
    await expect(toast).toBeVisible()
    await expect(toast).toBeHidden()
  }
  // People who can't drag use the keys; a tap does nothing.
  await knob.tap()
  await expect(toast).toBeHidden()
  await knob.press('Enter')
  await expect(toast).toBeVisible()
})

test('a reason that wants a remark is answered only with one', async ({ page }) => {
  await button(page, '选择战败原因').click()
  await button(page, '客户原因').click()
  await page.getByRole('radio', { name: '其他', exact: true }).click()
  await button(page, '确定').click()
  await expect(page.getByText('请填写备注')).toBeVisible()
  await expect(page.getByText('请填写备注')).toBeHidden()
  await write(page.getByLabel('备注'), '已有长期合作商')
  await button(page, '确定').click()
  await expect(page.getByText('其他：已有长期合作商')).toBeVisible()
  await expect(button(page, '小件')).toBeVisible()
})
