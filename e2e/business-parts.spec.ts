import { expect, type Page } from '@playwright/test'
import { Apis } from '@/services/apis'
import {
  button,
  call,
  field,
  followLink,
  login,
  loseCall,
  openFromPage,
  openLink,
  openShowcase,
  scan,
  test,
  tokenOf,
  turnDay,
  write,
} from './app'

const press = (page: Page, name: string) => button(page, name).first().click()

test('a district is found through the columns; who types while a panel is open goes on typing', async ({
  page,
}) => {
  await login(page, 'manager')
  await openShowcase(page, '筛选')
  await press(page, '地区')
  await press(page, '佛山')
  await page.getByRole('radio', { name: '南海区' }).click()
  await press(page, '广东省佛山市南海区')
  await expect(page.getByRole('radio', { name: '南海区' })).toBeChecked()
  await press(page, '广东省佛山市南海区')

  await press(page, '服务中')
  const search = page.getByRole('textbox', { name: '搜索客户姓名' })
  await search.click()
  await page.waitForTimeout(100) // no thumb is quicker at its first key
  await search.pressSequentially('王建国', { delay: 60 })
  await expect(search).toHaveValue('高空王建国')
  await expect(page.getByRole('radio', { name: '待签约' })).toBeHidden()
})

test('an order is cancelled with a reason, and stays cancelled', async ({ page }) => {
  await login(page, 'excavator')
  await openShowcase(page, '订单')
  const order = page.getByRole('button', { name: /待发起签约/ }).first()
  const project = (await order.innerText()).split('\n')[0] ?? ''
  await order.click()
  // Scrolling a button into sight moves the rows, never the whole page.
  await page.getByRole('button', { name: '取消订单' }).evaluate((button) => button.scrollIntoView())
  await expect(page.getByRole('heading', { name: '业务组件' })).toBeInViewport({ ratio: 1 })
  await press(page, '取消订单')
  await page.getByText('客户原因').click()
  await page.getByText('工程延期或取消').click()
  await press(page, '确定')
  await expect(page.getByRole('button', { name: new RegExp(`${project}.*已取消`, 's') })).toBeVisible()
  await expect(page.getByRole('button', { name: '取消订单' })).toBeHidden()
})

test('a machine’s delivery date changes where the notice is read next', async ({ page }) => {
  await login(page, 'excavator')
  await openShowcase(page, '通知单')
  const notice = page.getByText('处理中').first()
  const noticeId = (await notice.innerText()).split(' ')[0]
  await notice.locator('xpath=following::*[normalize-space()="设备"][1]').click()
  await press(page, '修改')
  await turnDay(page)
  await press(page, '确定')
  const token = await tokenOf('excavator')
  const dateOf = async () => {
    const reply = await call(Apis.excavator.enter.detail, { noticeId }, token)
    return reply?.noticeTicketDeviceInfoList?.[0]?.deviceFmsInfo?.checkTime
  }
  await expect.poll(dateOf).toMatch(/^\d{4}-\d\d-\d\d$/) // a changed date has no hour, the planned one had
  await expect(page.getByText((await dateOf()) ?? '', { exact: true }).first()).toBeVisible()
})

test('a document whose reader got lost on the way opens with the next try', async ({ page }) => {
  await login(page, 'manager')
  await page.context().route(/\/pdf-\w+\.js/, (route) => route.abort(), { times: 1 })
  await openFromPage(page, '/file-viewer', {
    value: [{ fileName: '租赁合同.pdf', url: '/papers/租赁合同.pdf' }],
  })
  await press(page, '重新加载')
  await expect(page.getByRole('img', { name: '第1页' })).toBeVisible()
})

test.describe('with a camera and a position', () => {
  test.use({ permissions: ['geolocation', 'camera'], geolocation: { latitude: 30.508, longitude: 114.393 } })

  test('a weak network costs neither the scanner nor the number that was typed', async ({ page }) => {
    await login(page, 'manager')
    await page.route(/QrCamera-\w+\.js/, (route) => route.abort(), { times: 1 })
    await openLink(page, '/qr-code-scanner')
    await press(page, '相机加载失败，点击重试')
    await expect(page.locator('video')).toBeAttached()

    await press(page, '手动输入二维码')
    await write(field(page, '编号第二段'), 'wh')
    await write(field(page, '编号第三段'), '0007')
    await loseCall(page, Apis.qrCode.scan)
    await press(page, '确认')
    await expect(page.getByText('网络拥堵，请检查网络连接')).toBeVisible()
    await press(page, '重新扫码')
    await press(page, '手动输入二维码')
    await expect(field(page, '编号第二段')).toHaveValue('WH')
    await expect(field(page, '编号第三段')).toHaveValue('0007')
  })

  test('who types no number after all scans at once', async ({ page }) => {
    await login(page, 'manager')
    await openLink(page, '/qr-code-scanner')
    await press(page, '手动输入二维码')
    await press(page, '取消')
    await expect(page.locator('video')).toBeAttached()
    const asked = page.waitForRequest((request) => request.url().includes(Apis.qrCode.scan.url))
    await scan(page, 'OV:D/QR20001')
    await asked
  })

  test('a camera that comes once its scanner was left goes off again', async ({ page }) => {
    await login(page, 'manager')
    await expect(page.getByText('设备总数')).toBeVisible()
    await page.evaluate(() => {
      const camera = document.createElement('canvas').captureStream()
      const isReady = new Promise((resolve) => window.addEventListener('ready', resolve))
      navigator.mediaDevices.getUserMedia = () => isReady.then(() => camera)
      Object.assign(window, { camera })
    })
    await followLink(page, '/qr-code-scanner', { scene: 'DEVICE' })
    await expect(page.locator('video')).toBeAttached()
    await page.goBack()
    await expect(page.locator('video')).toHaveCount(0)
    const isOn = () =>
      page.evaluate(() => {
        window.dispatchEvent(new Event('ready'))
        return (window as unknown as { camera: MediaStream }).camera.active
      })
    expect(await isOn()).toBe(true)
    await expect.poll(isOn).toBe(false)
  })
})
