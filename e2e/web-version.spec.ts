// The web version in the browsers that people have: with extensions, left open for days, inside WeChat.
import { expect, type Page, type Route } from '@playwright/test'
import { readFileSync } from 'node:fs'
import { button, chooseFiles, followLink, login, openLink, openShowcase, test, webPage, write } from './app'
import { countPictures } from './browsers'

const note = (page: Page) => page.getByRole('textbox', { name: '备注' })

async function openForm(page: Page) {
  await login(page, 'manager')
  await openShowcase(page, '表单', '/showcase/kit')
  await write(note(page), '二号门进场')
}

test("a foreign script's failure leaves the form alone, the app's own shows the error page", async ({
  page,
}) => {
  await openForm(page)
  const failing = 'setTimeout(() => { throw new TypeError("foreign") })'
  const failures: string[] = []
  page.on('pageerror', ({ message }) => failures.push(message))
  await page.route('**/statistics.js', (route) =>
    route.fulfill({ contentType: 'text/javascript', body: failing }),
  )
  await page.addScriptTag({ content: `${failing}\n//# sourceURL=chrome-extension://a/content.bundle.js` })
  await page.addScriptTag({ url: '/statistics.js' })
  await expect.poll(() => failures).toEqual(['foreign', 'foreign'])
  await expect(note(page)).toHaveValue('二号门进场')

  await page.evaluate(() => Object.assign(Element.prototype, { closest: undefined }))
  await page.getByText('备注').first().dblclick()
  await expect(page.getByText('页面出错了，请重试')).toBeVisible()
})

test('a browser that translates pages leaves alone the texts that the app goes on changing', async ({
  page,
}) => {
  await login(page, 'manager')
  await openShowcase(page, '按钮', '/showcase/kit')
  await expect(page.locator('body')).toContainText('已点击 0 次')
  /** As browsers do it. */
  await page.evaluate(() => {
    const walker = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT)
    const texts: Text[] = []
    while (walker.nextNode()) texts.push(walker.currentNode as Text)
    for (const text of texts.filter(({ data, parentElement }) => data.trim() && parentElement?.translate)) {
      const font = document.createElement('font')
      text.replaceWith(font)
      font.append(text.data)
    }
  })
  await button(page, '提交申请').first().click()
  await expect(page.locator('body')).toContainText('已点击 1 次')
})

const startPage = (route: Route) =>
  route.fulfill({ contentType: 'text/html', body: readFileSync('public/index.html') })

for (const [answer, reply] of [
  ['nothing', (route: Route) => route.fulfill({ status: 404 })],
  ['its start page', startPage],
] as const) {
  test(`a tab that is older than the server's files, for which it answers ${answer}, offers the new page`, async ({
    page,
  }) => {
    await openForm(page)
    await page.route('**/_expo/**', reply)
    await followLink(page, '/me/settings')
    const news = page.getByText('应用已更新，请重新加载页面')
    await expect(news).toBeVisible()
    await page.goBack()
    await expect(note(page)).toHaveValue('二号门进场')

    await followLink(page, '/me/settings')
    await expect(news).toBeVisible()
    await page.unroute('**/_expo/**')
    const loaded = page.waitForEvent('load')
    await button(page, '重新加载').click()
    await loaded
    await expect(page.getByRole('tab', { name: '工作台' })).toBeVisible()
    await followLink(page, '/me/settings')
    await expect(page.getByText('退出登录')).toBeVisible()
  })
}

test('a screen whose file got lost on the way comes at the next try', async ({ page }) => {
  await openForm(page)
  // The browser gives up on the file; what asks after it gets no answer at all.
  await page.route('**/_expo/**', (route) => route.request().method() === 'HEAD' || route.abort())
  await followLink(page, '/me/settings')
  await expect(page.getByText('网络拥堵，请检查网络连接')).toBeVisible()
  await page.unroute('**/_expo/**')
  await button(page, '重新加载').click()
  await expect(page.getByText('退出登录')).toBeVisible()
  await page.goBack()
  await expect(note(page)).toHaveValue('二号门进场')
})

test("the camera is lent to the platform's pages, and to where a page for signing leads", async ({
  page,
}) => {
  /** What the browser itself says to the page that is shown last. */
  const hasCamera = () =>
    webPage(page)
      .locator('body')
      .evaluate(() => {
        const { featurePolicy } = document as unknown as {
          featurePolicy: { allowsFeature: (name: string) => boolean }
        }
        return featurePolicy.allowsFeature('camera') && featurePolicy.allowsFeature('microphone')
      })
  const goElsewhere = async () => {
    const address = new URL((await page.locator('iframe').last().getAttribute('src')) ?? '')
    const foreign = `http://localhost:${address.port}/v2/pages/toolbox/ad`
    await webPage(page)
      .locator('body')
      .evaluate((_, url) => location.assign(url), foreign)
    await expect(webPage(page).getByText('没有登录信息')).toBeVisible()
  }
  await login(page, 'merchant')
  await openLink(page, '/single-webview', { uri: '/v2/pages/toolbox/ad' })
  await expect(webPage(page).getByText('已带上登录信息')).toBeVisible()
  expect(await hasCamera()).toBe(true)
  await goElsewhere()
  expect(await hasCamera()).toBe(false)

  await openLink(page, '/overflow/order/list')
  await button(page, '去签约').first().click()
  await expect(page.getByText('订单详情')).toBeVisible()
  await button(page, '去签约').last().click()
  await expect(webPage(page).getByRole('button', { name: '确认签署' })).toBeVisible()
  expect(await hasCamera()).toBe(true)
  await goElsewhere()
  expect(await hasCamera()).toBe(true)
})

test("a place opens by the map makers' web links, since a browser can't tell which apps there are", async ({
  page,
}) => {
  await login(page, 'manager')
  await openLink(page, '/warehouse/list')
  await page.evaluate(() => {
    const opened: string[] = []
    Object.assign(window, { opened, open: (address: string) => void opened.push(address) })
  })
  for (const app of ['高德', '百度']) {
    await page.getByRole('button', { name: /^在地图中查看.*庙山/ }).click()
    await page.getByText(`使用${app}地图打开`).click()
  }
  const opened = () => page.evaluate(() => (window as unknown as { opened: string[] }).opened)
  await expect.poll(opened).toHaveLength(2)
  const [amap = '', baidu = ''] = await opened()
  const [lng, lat] = new URL(amap).searchParams.get('position')?.split(',') ?? []
  expect(Number(lng)).toBeGreaterThan(Number(lat)) // each maker has its own order
  expect(new URL(baidu).searchParams.get('location')).toBe(`${lat},${lng}`)
  expect(new URL(baidu).searchParams.get('coord_type')).toBe('gcj02')
})

/** As large as phones take them. */
async function largePhoto(page: Page) {
  await page.goto('/nothing.txt')
  const data = await page.evaluate(() => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 4000, height: 3000 })
    const pen = canvas.getContext('2d')!
    for (let line = 0; line < 3000; line += 20) {
      pen.fillStyle = `hsl(${line} 60% 50%)`
      pen.fillRect(line, line, 4000, 20)
    }
    return canvas.toDataURL('image/jpeg')
  })
  return { name: 'site.jpg', mimeType: 'image/jpeg', buffer: Buffer.from(data.split(',')[1] ?? '', 'base64') }
}

test('thirty photos chosen at once are unpacked one after the other, and none whole', async ({ page }) => {
  const photo = await largePhoto(page)
  const pictures = await countPictures(page)
  await openForm(page)
  await chooseFiles(page, button(page, '上传现场照片'), '从相册选择', Array(30).fill(photo))
  await expect(page.getByRole('button', { name: '查看现场照片' })).toHaveCount(9)
  const { most, largest } = await pictures()
  expect(most).toBeLessThan(4)
  expect(largest).toBeLessThan(4000 * 3000)
})

test.describe('in WeChat', () => {
  test.use({
    userAgent:
      'Mozilla/5.0 (Linux; Android 14; V2309A; wv) AppleWebKit/537.36 (KHTML, like Gecko) Version/4.0 Chrome/130.0.6723.103 Mobile Safari/537.36 XWEB/1300 MMWEBSDK/20250503 MicroMessenger/8.0.60 WeChat/arm64 Weixin NetType/4G Language/zh_CN ABI/arm64',
  })

  test('who saves a file reads where that works, and a text is copied by the older way', async ({ page }) => {
    await page.addInitScript(() => {
      const refuse = () => Promise.reject(new DOMException('', 'NotAllowedError'))
      Object.defineProperty(navigator, 'clipboard', { value: { writeText: refuse, write: refuse } })
    })
    await openForm(page)
    await followLink(page, '/order/sign-order-detail', { id: '21002' })
    await button(page, '复制工程名称').click()
    await expect(page.getByText('复制成功')).toBeVisible()
    await page.getByRole('button', { name: '租赁合同签约模板.pdf' }).click()
    await button(page, '下载').last().click()
    await expect(page.getByText('选择在浏览器中打开')).toBeVisible()

    await page.goBack()
    await page.goBack()
    await note(page).click()
    await page.keyboard.press('ControlOrMeta+V')
    await expect(note(page)).toHaveValue(/^二号门进场.+/)
  })
})
