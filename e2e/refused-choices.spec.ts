// What was chosen in a sheet or on a screen of reasons stays there until the server has taken it.
import { expect, type Page } from '@playwright/test'
import { Apis } from '@/services/apis'
import { listOf } from '@/services/listOf'
import type { Endpoint } from '@/services/request/endpoint'
import { button, call, login, openLink, pause, refuse, test, turnDay, type Kind } from './app'

type Case = {
  name: string
  who?: Kind
  route: string
  find: (token: string) => Promise<object | undefined>
  /** The button that opens the choice. */
  opener: string
  choose: (page: Page) => Promise<unknown>
  confirm: string
  endpoint: Pick<Endpoint, 'url'>
}

const radio = (name: string) => (page: Page) => page.getByRole('radio', { name }).click()

async function reason(page: Page) {
  await page.getByText('价格原因').click()
  await page.getByText('运费过高').click()
}

const cases: Case[] = [
  {
    name: 'why an opportunity is lost',
    route: '/business/detail',
    find: async (token) =>
      listOf((await call(Apis.business.page, { status: 'APPROVED' }, token))?.records).map(({ id }) => ({
        id,
      }))[0],
    opener: '战败',
    choose: reason,
    confirm: '确定',
    endpoint: Apis.business.defeat,
  },
  {
    name: 'who repairs',
    route: '/repair/detail',
    find: async (token) =>
      listOf((await call(Apis.repair.page, { status: 'WAIT_DISPATCH', size: 100 }, token))?.records)
        .filter(({ status }) => status === 'WAIT_DISPATCH')
        .map(({ id }) => ({ id }))[0],
    opener: '派工',
    choose: radio('陈志强'),
    confirm: '确认',
    endpoint: Apis.repair.assign,
  },
  {
    name: 'who makes a machine ready',
    route: '/reorganized-order/detail',
    find: async (token) =>
      listOf((await call(Apis.reorganizedOrder.list, { status: 'WAIT_DISPATCH' }, token))?.records)[0],
    opener: '派工',
    choose: radio('王海涛'),
    confirm: '确认',
    endpoint: Apis.reorganizedOrder.dispatch,
  },
  {
    name: 'the day from which an excavator is billed',
    who: 'excavator',
    route: '/enter/detail',
    async find(token) {
      const query = { noticeType: 'ENTER_NOTICE', size: 200 }
      const rows = listOf((await call(Apis.order.enterExitNotice.listV2, query, token))?.records)
      return rows.find(({ buttons }) => buttons?.includes('VERIFY_DEVICE'))
    },
    opener: '修改',
    choose: turnDay,
    confirm: '确定',
    endpoint: Apis.excavator.enter.updateDeviceDeliveryDate,
  },
]

/** What is ticked, or stands on the wheels. */
const choiceOn = (page: Page) =>
  page
    .locator('[aria-checked="true"], [aria-valuetext]')
    .evaluateAll((marks) => marks.map((mark) => mark.getAttribute('aria-valuetext') ?? mark.textContent))

for (const { name, who = 'manager', route, find, opener, choose, confirm, endpoint } of cases) {
  test(`${name} is chosen once, also when the server refuses it at first`, async ({ page }) => {
    const params = await find(await login(page, who))
    expect(params).toBeTruthy()
    await openLink(page, route, params)
    await button(page, opener).first().click()
    await expect(button(page, confirm)).toBeVisible()
    const before = await choiceOn(page)
    await choose(page)
    await expect.poll(() => choiceOn(page)).not.toEqual(before)
    const choice = await choiceOn(page)

    await refuse(page, endpoint, '系统繁忙，请稍后再试')
    await button(page, confirm).click()
    await expect(page.getByText('系统繁忙，请稍后再试')).toBeVisible()
    expect(await choiceOn(page)).toEqual(choice)
    await pause(page) // by then it shows whether it waits for the record, which loads anew
    await expect(button(page, confirm)).not.toHaveAttribute('aria-busy')
    await button(page, confirm).click()
    await expect(button(page, confirm)).toBeHidden()
  })
}
