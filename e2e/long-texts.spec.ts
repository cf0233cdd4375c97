// Records as people write them: long names, whole addresses, sums in the millions.
import { expect, type Page } from '@playwright/test'
import { followLink, type Kind, login, openLink, test, write } from './app'

/**
 * The first pattern that fits a key decides what is appended: projectName takes the company text,
 * fullAddress the address text, and a key such as remark takes nothing.
 */
const longer: [key: RegExp, more: string][] = [
  [/^(fullA|a)ddress$/, '与高新六路交叉口东北角三百二十米处临时便道旁三号门进门左转第二排活动板房'],
  [/^(name|\w+Name|contacts)$/, '（湖北省工业建筑集团安装工程有限公司光谷项目部三标段）'],
]

/** Writes more into every text of a reply that people write, and turns sums into large ones. */
const grow = (value: unknown, key = ''): unknown => {
  if (Array.isArray(value)) return value.map((one) => grow(one, key))
  if (value && typeof value === 'object')
    return Object.fromEntries(Object.entries(value).map(([name, one]) => [name, grow(one, name)]))
  // Numbers and numeric strings both count, and both become a number. Zero and negative sums stay
  // as they are, as does text that is no number, for which the comparison is false.
  if (/amount|balance/i.test(key) && Number(value) > 0) return 12345678.9
  // Strings without a Chinese character stay as they are, so numeric ids and codes in a reply
  // still fit later requests.
  const more = typeof value === 'string' && /\p{Script=Han}/u.test(value)
  return more ? value + (longer.find(([own]) => own.test(key))?.[1] ?? '') : value
}

/**
 * Passes API requests on to the server and answers the page with the grown body, built on the
 * status and headers of the server's reply. What is caught has to be JSON, or the parsing throws.
 */
const growReplies = (page: Page) =>
  page.route(/\/api\//, async (route) => {
    const response = await route.fetch()
    await route.fulfill({ response, json: grow(await response.json()) })
  })

/** Texts that stand wholly or partly outside the window, where no scrolling brings them back. */
const lostTexts = (page: Page) =>
  page.evaluate(() => {
    const lost: string[] = []
    const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT)
    while (texts.nextNode()) {
      const text = texts.currentNode
      const range = document.createRange()
      range.selectNodeContents(text)
      // The range measures the text itself, so words that run out of a narrower parent count with
      // their full width.
      const { left, right, width } = range.getBoundingClientRect()
      // Text with no width is not drawn. One pixel of tolerance absorbs fractions: in a window 320
      // wide, a text from -0.5 to 320.4 passes, and one that ends at 322 is looked at further.
      if (
        !width ||
        (left > -1 && right < innerWidth + 1) ||
        text.parentElement?.closest('[inert], [aria-hidden="true"]')
      )
        continue
      let box = text.parentElement
      // Climbs until a box that scrolls sideways or shortens with an ellipsis explains the
      // overhang. Running past the root leaves null, and only then is the text lost.
      while (box && !/auto|scroll/.test(getComputedStyle(box).overflowX)) {
        if (getComputedStyle(box).textOverflow === 'ellipsis') break
        box = box.parentElement
      }
      if (!box) lost.push(text.textContent ?? '')
    }
    return lost
  })

/**
 * A row names a route, its parameters and a text that shows the screen has its content. A kind
 * without rows gets no test.
 */
const screens: Partial<Record<Kind, [route: string, params: object, shown: string][]>> = {
  manager: [
    ['/order/sign-order-detail', { id: '21001' }, '租赁设备'],
    ['/enter/detail', { noticeId: '23003' }, '进场信息'],
    ['/project-billing/project-detail', { projectId: '8002' }, '总费用'],
    ['/me/teams', {}, '周建国'],
  ],
  excavator: [
    ['/distribution/form', { noticeId: '23058' }, '现场联系人'],
    ['/order/stock-list', { noticeId: '23057' }, '设备编号'],
  ],
  merchant: [['/merchant/lead/detail', { id: '24001' }, '用车地址']],
  driver: [['/delivery/detail', { transportWorkOrderId: '28003' }, '运输明细']],
}

test.describe('on a small phone', () => {
  test.use({ viewport: { width: 320, height: 568 } })

  for (const [kind, rows] of Object.entries(screens) as [Kind, NonNullable<(typeof screens)[Kind]>][]) {
    test(`long texts stay on the ${kind}'s screens`, async ({ page }) => {
      await login(page, kind)
      await expect(page.getByRole('tab').first()).toBeVisible()
      await growReplies(page)
      for (const [route, params, shown] of rows) {
        await followLink(page, route, params)
        await expect(page.getByText(shown).last()).toBeVisible()
        // Polled because the layout may still settle; the route in the message tells which screen
        // of the loop failed.
        await expect.poll(() => lostTexts(page), { message: route }).toEqual([])
      }
    })
  }

  test('projects whose names differ at their end only are told apart in the list', async ({ page }) => {
    await login(page, 'manager')
    const lots = ['第七标段', '第八标段'].map(
      (lot) => `光谷软件园二期厂房土建及钢结构安装工程施工总承包${lot}`,
    )
    await page.route('**/project/**', async (route) => {
      const response = await route.fetch()
      const reply = (await response.json()) as { data?: { records?: object[] } }
      const rows = reply.data?.records?.slice(0, 2)
      if (!rows) return route.fulfill({ response })
      const records = rows.map((row, index) => ({ ...row, projectName: lots[index] }))
      return route.fulfill({ response, json: { ...reply, data: { records, last: true } } })
    })
    await openLink(page, '/project/list')
    for (const lot of lots) {
      await expect(page.getByText(lot, { exact: true })).toBeVisible()
      // The last five characters, such as 包第七标段, must stand in an element of their own whose right
      // edge lies inside the 320 pixel window. Finding the whole name would not reveal a cut end.
      const end = await page.getByText(lot.slice(-5), { exact: true }).boundingBox()
      expect(end!.x + end!.width).toBeLessThan(320)
    }
  })

  test('the keyboard leaves the field in sight that is typed into', async ({ page }) => {
    await login(page, 'manager')
    await openLink(page, '/device-transfer/form')
    const reason = page.getByRole('textbox', { name: '调拨理由' })
    await reason.click()
    await page.setViewportSize({ width: 320, height: 300 })
    const bar = page.getByRole('button', { name: '提交', exact: true })
    await expect
      .poll(async () => {
        const [field, button] = [await reason.boundingBox(), await bar.boundingBox()]
        return field!.y > 44 && field!.y + field!.height < button!.y
      })
      .toBe(true)
    // The app stays where it is: else its header would go.
    expect(await page.evaluate(() => window.scrollY)).toBe(0)
  })
})

test('a note that was written across keeps its last line when the phone is turned', async ({ page }) => {
  await page.setViewportSize({ width: 844, height: 390 })
  await login(page, 'manager')
  await openLink(page, '/device-transfer/form')
  const reason = page.getByRole('textbox', { name: '调拨理由' })
  await write(reason, '武汉光谷店的剪叉车下周一起全部租出，'.repeat(4))
  const turn = async (width: number, height: number) => {
    await page.setViewportSize({ width, height })
    // No difference means that no line is hidden inside the field; it is polled since the field
    // may adapt a little after the resize.
    await expect.poll(() => reason.evaluate((box) => box.scrollHeight - box.clientHeight)).toBe(0)
  }
  await turn(240, 844) // more lines in any font
  const { height } = (await reason.boundingBox())!
  await turn(844, 390)
  // A field that only ever grew would hide no line either, so its height must fall below that of
  // the narrow window.
  expect((await reason.boundingBox())!.height).toBeLessThan(height)
})
