// A thumb that taps twice opens a form, and sends nothing that nobody has looked at.
import { expect } from '@playwright/test'
import { Apis } from '@/services/apis'
import { button, call, login, openLink, test, type Kind } from './app'

const repairAt = (tab: string, status: string) => async (token: string) =>
  (await call(Apis.repair.page, { status: tab, size: 100 }, token))?.records?.find(
    (order) => order.status === status,
  )?.id

const customer = async (token: string) => (await call(Apis.customer.page, {}, token))?.records?.[0]?.id

type Way = {
  name: string
  who: Kind
  route: string
  find: (token: string) => Promise<unknown>
  /** What stands in the same place once it has opened. */
  beneath: string
}

const ways: Way[] = [
  {
    name: '修改维修方案',
    who: 'repairer',
    route: '/repair/detail',
    find: repairAt('HANDLING', 'REJECT'),
    beneath: '提交审批',
  },
  {
    name: '更改派工',
    who: 'manager',
    route: '/repair/detail',
    find: repairAt('WAIT_DISPATCH', 'WAIT_HANDLE'),
    beneath: '确认',
  },
  { name: '编辑', who: 'manager', route: '/customer/detail', find: customer, beneath: '保存修改' },
]

for (const reducedMotion of ['reduce', 'no-preference'] as const) {
  test.describe(`with motion "${reducedMotion}"`, () => {
    test.use({ contextOptions: { reducedMotion } })
    for (const { name, who, route, find, beneath } of ways) {
      test(`"${name}" pressed twice opens a form and sends nothing`, async ({ page }) => {
        const id = await find(await login(page, who))
        expect(id).toBeTruthy()
        const written: string[] = []
        page.on('response', (reply) => {
          if (reply.headers()['x-changed']) written.push(reply.url())
        })
        for (const hand of ['touchscreen', 'mouse'] as const) {
          await openLink(page, route, { id })
          const opener = button(page, name)
          await expect(opener).toBeVisible()
          const { x, y, width, height } = (await opener.boundingBox())!
          const press = () =>
            hand === 'mouse'
              ? page.mouse.click(x + width / 2, y + height / 2)
              : page.touchscreen.tap(x + width / 2, y + height / 2)
          await press()
          await page.waitForTimeout(100)
          await press()
          await expect(button(page, beneath)).toBeVisible()
          await page.waitForTimeout(500)
        }
        expect(written).toEqual([])
      })
    }
  })
}
