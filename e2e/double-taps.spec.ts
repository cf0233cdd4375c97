// A thumb that taps twice opens a form, and sends nothing that nobody has looked at.
import { expect, type Locator, type Page } from '@playwright/test'
import { Apis } from '@/services/apis'
import { listOf } from '@/services/listOf'
import {
  button,
  call,
  field,
  launchEntry,
  login,
  openLink,
  openShowcase,
  test,
  webPage,
  write,
  type Kind,
} from './app'
import { installProbe } from './walk/probe'
import { clickAgain, doubleTap, swipe } from './yard'

const repairAt = (tab: string, status: string) => async (token: string) =>
  (await call(Apis.repair.page, { status: tab, size: 100 }, token))?.records?.find(
    (order) => order.status === status,
  )?.id

const customer = async (token: string) => (await call(Apis.customer.page, {}, token))?.records?.[0]?.id

/** A thumb that comes back to the same place, whatever stands there by then. */
async function tapAt(page: Page, target: Locator) {
  const { x, y, width, height } = (await target.boundingBox())!
  const spot = [x + width / 2, y + height / 2] as const
  return {
    tap: () => page.touchscreen.tap(...spot),
    tapTwice: () => doubleTap(page, ...spot),
    /** Made at this time, in seconds since 1970. */
    async tapLate(timestamp: number) {
      const finger = await page.context().newCDPSession(page)
      const touchPoints = [{ x: spot[0], y: spot[1] }]
      await finger.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints, timestamp })
      await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [], timestamp })
    },
    click: () => page.mouse.click(...spot),
    clickAgain: () => clickAgain(page, ...spot),
  }
}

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
      test(`"${name}" pressed twice opens a form and sends nothing`, async ({ page, baseURL }) => {
        const id = await find(await login(page, who))
        expect(id).toBeTruthy()
        const written: string[] = []
        page.on('response', (reply) => {
          if (reply.headers()['x-changed']) written.push(reply.url())
        })
        await page.addInitScript(installProbe)
        for (const hand of ['touchscreen', 'mouse'] as const) {
          const before = written.length
          for (let gap = Infinity; gap >= 250;) {
            await openLink(page, route, { id })
            const opener = button(page, name)
            await expect(opener).toBeVisible()
            await page.waitForTimeout(500) // long enough to see the screen that has opened
            const thumb = await tapAt(page, opener)
            await (hand === 'mouse' ? thumb.click() : thumb.tap())
            await page.waitForTimeout(100)
            await (hand === 'mouse' ? thumb.clickAgain() : thumb.tap())
            gap = await page.evaluate<number>('probe.gap()')
            if (gap < 250) await expect(button(page, beneath)).toBeVisible()
            await page.waitForTimeout(500)
            if (gap < 250) continue
            // On a busy machine the second tap may come so late that it is a press of its own.
            await page.goto('/nothing.txt') // or what is still on its way would come after the reset
            await fetch(`${baseURL}/reset`, { method: 'POST' })
            await login(page, who)
            written.length = before
          }
        }
        expect(written).toEqual([])
      })
    }
  })
}

for (const reducedMotion of ['reduce', 'no-preference'] as const) {
  test.describe(`with motion "${reducedMotion}"`, () => {
    test.use({ contextOptions: { reducedMotion } })
    test('whoever has seen a screen presses it at once, also where his thumb is already', async ({
      page,
    }) => {
      const id = await customer(await login(page, 'manager'))
      await openLink(page, '/customer/detail', { id })
      const saved: string[] = []
      page.on('request', (request) => request.url().includes(Apis.customer.edit.url) && saved.push('once'))
      const opener = button(page, '编辑')
      await expect(opener).toBeVisible()
      await page.waitForTimeout(500)
      const { tap } = await tapAt(page, opener)
      await tap()
      await expect(button(page, '保存修改')).toBeVisible()
      await page.waitForTimeout(250)
      await tap()
      await expect.poll(() => saved).toEqual(['once'])
    })
  })
}

test('what suggestions leave free goes on taking presses', async ({ page }) => {
  await login(page, 'manager')
  await launchEntry(page, '21067')
  const self = page.getByRole('radio', { name: '商家配送' })
  await expect(self).toBeVisible()
  const { tap: tapSelf } = await tapAt(page, self)

  await write(field(page, '现场接收人'), '邓')
  await page.getByText(/^邓涛 1\d{10}$/).waitFor()
  await tapSelf()
  await expect(self).toBeChecked()
})

/** Rows and chips that are taken out by a button of their own: each list is filled, and hands back these. */
const lists: { name: string; fill: (page: Page) => Promise<Locator> }[] = [
  {
    name: 'project',
    async fill(page) {
      const token = await login(page, 'manager')
      const { records } = (await call(Apis.project.listProject, { page: 1 }, token)) ?? {}
      const names = listOf(records?.slice(0, 3)).map(({ projectName }) => projectName ?? '')
      await openShowcase(page, '表单')
      await button(page, '添加工程').click()
      for (const name of names) await page.getByRole('checkbox', { name }).click()
      await button(page, '确定').click()
      return page.getByRole('button', { name: new RegExp(`^移除(${names.join('|')})$`) })
    },
  },
  {
    name: 'chosen customer',
    async fill(page) {
      const token = await login(page, 'manager')
      const { records } = (await call(Apis.customer.page, { page: 1 }, token)) ?? {}
      // Equally long, so that the next one's cross comes to the same place.
      const names = listOf(records).flatMap(({ name }) => (name?.length === 3 ? name : []))
      await openShowcase(page, '选择')
      await button(page, '挖掘到的客户：请选择').click()
      for (const name of names.slice(0, 3)) await page.getByRole('checkbox', { name }).click()
      return button(page, '删除')
    },
  },
  {
    name: 'destination',
    async fill(page) {
      await login(page, 'manager')
      await openLink(page, '/distribution/exit-form', { noticeId: '23038' })
      for (const [index, place] of [/江夏庙山仓/, /王家湾大修厂/].entries()) {
        const name = `目的地${index + 1}`
        await button(page, `${name}：请选择`).click()
        if (index) await page.getByRole('tab', { name: '其他存放地' }).click()
        await page.getByRole('radio', { name: place }).click()
        await button(page, '确认').click()
        const card = page.getByRole('group', { name, exact: true })
        await card.getByRole('checkbox').click()
        await card.getByRole('button', { name: '增加' }).click()
        await button(page, '新增目的地').click()
      }
      return button(page, '删除')
    },
  },
]

for (const { name, fill } of lists) {
  test(`the ${name} that moves under a thumb is not taken out by its second tap`, async ({ page }) => {
    const buttons = await fill(page)
    await expect(buttons.nth(1)).toBeVisible()
    const count = await buttons.count()
    await buttons.first().scrollIntoViewIfNeeded()
    await page.waitForTimeout(700)
    const { tap, tapTwice } = await tapAt(page, buttons.first())
    await tapTwice()
    await expect(buttons).toHaveCount(count - 1)
    await page.waitForTimeout(700)
    await expect(buttons).toHaveCount(count - 1)
    await tap()
    await expect(buttons).toHaveCount(count - 2)
  })
}

test('a machine stays in an outbound list until its removal is confirmed', async ({ page }) => {
  const token = await login(page, 'warehouse')
  const query = { noticeType: 'ENTER_NOTICE', todoTab: 'WAIT_WAREHOUSE', size: 1 }
  const [entry] = listOf((await call(Apis.order.enterExitNotice.listV2, query, token))?.records)
  const spuId = entry?.deviceRequirements?.[0]?.customerSellItemId
  const value = [{ spuId, deviceInstances: [{ deviceInstanceId: '1', selfNo: 'JC0001' }] }]
  await page.evaluate(
    ([key, text]) => localStorage.setItem(key!, text!),
    [`H5_CACHE_OUTBOUND_SPU_LIST_${entry?.noticeId}`, JSON.stringify({ value })],
  )
  await openLink(page, '/order/stock-list', { noticeId: entry?.noticeId })
  const machine = page.getByText('JC0001', { exact: true })
  await expect(machine).toBeVisible()
  const { y } = (await machine.boundingBox())!
  await swipe(
    page,
    [300, 260, 200, 140].map((x) => ({ x, y })),
  )
  await page.waitForTimeout(700)
  const { tap, tapTwice } = await tapAt(page, page.getByText('移除', { exact: true }))
  await tapTwice()
  await page.waitForTimeout(700)
  await expect(machine).toBeVisible()
  await tap()
  await expect(machine).toBeHidden()
})

test('the second tap on what closes a web page asks for no lead beneath', async ({ page }) => {
  await login(page, 'merchant')
  const asked: string[] = []
  page.on('request', (request) => {
    if (request.url().includes(Apis.merchant.lead.detail.url)) asked.push('once')
  })
  const contact = button(page, '立即联系').first()
  await openLink(page, '/merchant/lead/list')
  await expect(contact).toBeVisible()
  const { tap, tapLate } = await tapAt(page, contact)
  await page.getByText('Tamsel').click()
  await expect(webPage(page).getByRole('button', { name: /^(开通|关闭)接单助手$/ })).toBeVisible()
  asked.length = 0
  const told = page.evaluate(
    () =>
      new Promise<number>((tell) =>
        window.addEventListener('message', ({ timeStamp }) => tell(performance.timeOrigin + timeStamp), {
          once: true,
        }),
      ),
  )
  await tap() // felt by the web page alone
  await expect(page.locator('iframe')).toHaveCount(0)
  // However busy the machine is, the second tap was made this soon: a phone tells the time with one that it hands over late.
  await tapLate(((await told) + 200) / 1000)
  await page.waitForTimeout(700)
  expect(asked).toEqual([])
  await contact.tap()
  await expect.poll(() => asked).toEqual(['once'])
})
