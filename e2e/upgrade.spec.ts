import { expect, type Page } from '@playwright/test'
import { Apis } from '@/services/apis'
import { button, call, followLink, holdBack, login, openLink, test } from './app'

/** The gateway offers a package of this channel a newer version. */
const installFrom = (page: Page, channel: string, programs: object = {}) =>
  page.addInitScript((devicePrograms) => Object.assign(window, { devicePrograms }), {
    shell: { channel },
    ...programs,
  })

test('an optional version can be declined, and is not offered again at the next start', async ({ page }) => {
  await installFrom(page, 'optional-upgrade')
  await login(page, 'manager')
  await expect(page.getByText('7.0.0版本更新提示')).toBeVisible()
  await page.getByText('暂不升级').click()
  await expect(page.getByText('工作台')).toBeVisible()

  const asked = page.waitForResponse(/app-version\/get/)
  await page.reload()
  await asked
  await page.waitForTimeout(1500) // as long as an offer takes to open
  await expect(page.getByText('7.0.0版本更新提示')).toBeHidden()
})

test('a forced version holds the user, also when it could not be fetched', async ({ page }) => {
  await page.route(/tarvo\.apk/, (route) => route.fulfill({ status: 503 }))
  await installFrom(page, 'forced-upgrade')
  await login(page, 'manager')
  await expect(page.getByText('重要版本更新')).toBeVisible()
  await page.goBack()
  await expect(page.getByText('重要版本更新')).toBeVisible()
  await expect(page.getByText('暂不升级')).toBeHidden()

  await page.getByText('立即升级').click()
  await expect(page.getByText('下载失败，请稍后再试')).toBeVisible()
  await expect(button(page, '立即升级')).toBeVisible()
  await expect(page.getByText('暂不升级')).toBeHidden()
})

test('who has no package in the browser is not held by a version that he could not install', async ({
  page,
}) => {
  const data = { version: '7.0.0', upgradeStrategy: 'FORCE' }
  await page.route(/app-version\/get/, (route) => route.fulfill({ json: { code: 200, success: true, data } }))
  await login(page, 'manager')
  await openLink(page, '/me/settings')
  await page.getByText('检查更新').click()
  await expect(page.getByText('已是最新版本')).toBeVisible()
})

test('neither a form that was being sent nor a link leads out of a forced version', async ({ page }) => {
  await installFrom(page, 'forced-upgrade')
  const offer = await holdBack(page, /app-version\/get/)
  const token = await login(page, 'manager')
  const [lead] = (await call(Apis.clue.page, { status: 'DEFEAT' }, token))?.records ?? []
  await openLink(page, '/clue/form', { id: lead?.id, isCopy: true })
  const save = await holdBack(page, `**${Apis.clue.copy.url}`)
  await button(page, '提交线索').click()
  offer()
  await expect(page.getByText('重要版本更新')).toBeVisible()
  save()
  await expect(page.getByText('保存成功')).toBeVisible()
  await followLink(page, '/customer')
  await page.waitForTimeout(500)
  await expect(page.getByRole('heading')).toHaveText('重要版本更新')
})
