import { expect, type Page } from '@playwright/test'
import { Apis } from '@/services/apis'
import {
  button,
  followLink,
  holdBack,
  login,
  loseCall,
  openLink,
  openShowcase,
  scan,
  test,
  write,
} from './app'

async function openFields(page: Page) {
  await login(page, 'manager')
  await openShowcase(page, '地图')
  await expect(button(page, '工程地址：请选择')).toBeVisible()
}

async function dragMap(page: Page) {
  const map = (await page.getByLabel('地图', { exact: true }).last().boundingBox())!
  const [x, y] = [map.x + map.width / 2, map.y + map.height / 2]
  await page.mouse.move(x, y + 100)
  await page.mouse.down()
  await page.mouse.move(x, y - 100, { steps: 8 })
  await page.mouse.up()
}

test.describe('with position and camera', () => {
  test.use({ permissions: ['geolocation', 'camera'], geolocation: { latitude: 30.508, longitude: 114.393 } })

  test('an address is found on the map and corrected by hand; "back" answers nothing', async ({ page }) => {
    await openFields(page)
    await button(page, '工程地址：请选择').click()
    await expect(page.getByRole('button', { name: /^珞喻路光谷广场/ })).toHaveAttribute(
      'aria-selected',
      'true',
    )
    await page.goBack()
    await expect(button(page, '工程地址：请选择')).toBeVisible()

    await button(page, '工程地址：请选择').click()
    await expect(button(page, '切换城市，当前武汉市')).toBeVisible()
    await write(page.getByPlaceholder('搜索地点，异地请先切换城市'), '江滩')
    await button(page, '汉口江滩 沿江大道').click()
    // The map has moved to the chosen place and lists what is near it.
    await expect(button(page, '汉口江滩地铁站 沿江大道12号')).toBeVisible()
    await button(page, '确认').click()

    const address = page.getByRole('textbox', { name: '工程地址' })
    await expect(address).toHaveValue('湖北省武汉市江岸区沿江大道汉口江滩')
    await write(address, '沿江大道汉口江滩3号门')
    await expect(address).toHaveValue('沿江大道汉口江滩3号门')
  })

  test('another city moves the map there, and its address is taken', async ({ page }) => {
    await openFields(page)
    await button(page, '工程地址：请选择').click()
    await button(page, '切换城市，当前武汉市').click()
    await page.getByText('广州市').click()
    await expect(page.getByRole('button', { name: /广州市人民政府地铁站/ })).toBeVisible()
    await expect(button(page, '切换城市，当前广州市')).toBeVisible()
    await button(page, '确认').click()
    await expect(page.getByRole('textbox', { name: '工程地址' })).toHaveValue(/^广东省广州市/)
  })

  test('an address chosen on a screen that lies over the form stays out of its field', async ({ page }) => {
    const choose = async (name: RegExp) => {
      await page.getByRole('button', { name }).last().click()
      await button(page, '确认').click()
    }
    await openFields(page)
    await button(page, '工程地址：请选择').click()
    await choose(/^珞喻路光谷广场/)
    const address = page.getByRole('textbox', { name: '工程地址' })
    await expect(address).toHaveValue(/光谷广场$/)
    await followLink(page, '/address-selector')
    await choose(/^光谷广场公交站/)
    await expect(address).toHaveValue(/光谷广场$/)
  })

  test('a field that waits for its address takes none from a map that a link opens meanwhile', async ({
    page,
  }) => {
    await openFields(page)
    await button(page, '工程地址：请选择').click()
    await expect(page.getByRole('button', { name: /^珞喻路光谷广场/ })).toBeVisible()
    await followLink(page, '/address-selector', { cityName: '武汉市' })
    await page
      .getByRole('button', { name: /^光谷广场公交站/ })
      .last()
      .click()
    await button(page, '确认').click()
    await button(page, '返回').click()
    await expect(button(page, '工程地址：请选择')).toBeVisible()
  })

  test('machines go to the place that is ticked on the map, where their site had no coordinates', async ({
    page,
  }) => {
    await login(page, 'excavator')
    await page.route(`**${Apis.excavator.order.enterApply.url}*`, async (route) => {
      const response = await route.fetch()
      const reply = (await response.json()) as { data: { projectAddr: object } }
      Object.assign(reply.data.projectAddr, { lat: null, lng: null })
      await route.fulfill({ response, json: reply })
    })
    // The pin's own address arrives before the list of places near it.
    await holdBack(page, '**/v3/place/around*')
    await openLink(page, '/performance/enter/use-card', { id: '21064' })
    const complaint = page.getByText('详细地址未明确，请选择准确的用车地址')
    await complaint.click()
    await expect(page.getByRole('button', { name: /^珞喻路光谷广场/ })).toHaveAttribute(
      'aria-selected',
      'true',
    )
    await button(page, '确定').click()
    await expect(page.getByText(/珞喻路光谷广场$/)).toBeVisible()
    await expect(complaint).toBeHidden()
  })

  test('dragging the map lists the places there and keeps the choice', async ({ page }) => {
    await openFields(page)
    await button(page, '工程地址：请选择').click()
    const chosen = page.getByRole('button', { name: /^珞喻路光谷广场/ })
    await expect(chosen).toHaveAttribute('aria-selected', 'true')
    const neighbour = button(page, '光谷广场公交站 珞喻路29号')
    await expect(neighbour).toBeVisible()

    for (let pull = 0; pull < 4; pull++) await dragMap(page)
    await expect(neighbour).toBeHidden()
    await expect(chosen).toHaveAttribute('aria-selected', 'true')
  })

  test('a map that was moved never hands over the place before, however slow the network', async ({
    page,
  }) => {
    await login(page, 'manager')
    await openShowcase(page, '表单')
    await button(page, '拜访地点：请选择地址').click()
    await expect(page.getByRole('button', { name: /^珞喻路光谷广场/ })).toBeVisible()

    const lose = await holdBack(page, '**/v3/geocode/regeo*', (route) => route.abort())
    for (let pull = 0; pull < 4; pull++) await dragMap(page)
    await expect(button(page, '确定')).toBeDisabled()
    await expect(page.getByText('正在获取所选位置的地址...')).toBeVisible()
    lose()
    await expect(page.getByText('未能获取所选位置的地址')).toBeVisible()
    await expect(button(page, '确定')).toBeDisabled()

    // Where the map service knows no address, it answers with empty lists.
    const nowhere = { province: [], city: [], district: [], adcode: [] }
    const nothing = { status: '1', regeocode: { formatted_address: [], addressComponent: nowhere } }
    await page.unroute('**/v3/geocode/regeo*')
    const asked = page.waitForResponse('**/v3/geocode/regeo*')
    await page.route('**/v3/geocode/regeo*', (route) => route.fulfill({ json: nothing }))
    await button(page, '重试').click()
    await asked
    await expect(page.getByText('未能获取所选位置的地址')).toBeVisible()
    await expect(button(page, '确定')).toBeDisabled()

    await page.unroute('**/v3/geocode/regeo*')
    await button(page, '重试').click()
    await button(page, '确定').click()
    const address = page.getByRole('textbox', { name: '拜访地点' })
    await expect(address).toHaveValue(/^湖北省/)
    await expect(address).not.toHaveValue(/光谷广场/)
  })

  test('a place found far away keeps its name, whatever is known of its address', async ({ page }) => {
    await login(page, 'manager')
    await openShowcase(page, '表单')
    await button(page, '拜访地点：请选择地址').click()
    await expect(page.getByRole('button', { name: /^珞喻路光谷广场/ })).toBeVisible()
    await page.route('**/v3/geocode/regeo*', (route) => route.abort())
    await write(page.getByPlaceholder('搜索地点'), '盘龙城')
    await button(page, '盘龙城 盘龙大道').click()
    await button(page, '确定').click()
    await expect(page.getByRole('textbox', { name: '拜访地点' })).toHaveValue(/盘龙大道盘龙城$/)
  })

  test('a position that comes late takes away neither what was found nor what was chosen', async ({
    page,
  }) => {
    await page.addInitScript(() => {
      const { geolocation } = navigator
      const look = geolocation.getCurrentPosition.bind(geolocation)
      const waiting: (() => void)[] = []
      geolocation.getCurrentPosition = (...asked) => void waiting.push(() => look(...asked))
      window.addEventListener('satellites', () => waiting.splice(0).forEach((ask) => ask()))
    })
    const findPhone = async () => {
      await page.evaluate(() => window.dispatchEvent(new Event('satellites')))
      await page.waitForTimeout(1000)
    }
    await login(page, 'manager')
    await openLink(page, '/address-selector')
    const search = page.getByPlaceholder('搜索地点，异地请先切换城市')
    await write(search, '盘龙城')
    const found = button(page, '盘龙城 盘龙大道')
    await expect(found).toBeVisible()
    await search.blur()
    await findPhone()
    await found.click()
    await expect(found).toHaveAttribute('aria-selected', 'true')

    await openLink(page, '/address-selector')
    await write(search, '盘龙城')
    await found.click()
    await expect(found).toHaveAttribute('aria-selected', 'true')
    await findPhone()
    await expect(found).toHaveAttribute('aria-selected', 'true')
  })

  test('a code leads to its machine; a foreign one is refused and can be tried again', async ({ page }) => {
    await openFields(page)
    await button(page, '扫码').click()
    await expect(page.getByText('请扫描Quarlo设备二维码')).toBeVisible()
    await expect(page.locator('video')).toBeAttached()
    await scan(page, 'https://other.example/ticket/7')
    await expect(page.getByText('当前二维码不在Quarlo上哦，请重新尝试')).toBeVisible()

    await button(page, '重新扫码').click()
    await expect(page.locator('video')).toBeAttached()
    await scan(page, 'OV:D/QR20001')
    await expect(page.getByText('设备 JC0001')).toBeVisible()
  })
})

test('who refuses the position is told so and still finds the place', async ({ page }) => {
  await openFields(page)
  await button(page, '工程地址：请选择').click()
  await expect(page.getByText('未能获取您的位置，可搜索地点或拖动地图选择')).toBeVisible()
  await expect(button(page, '确认')).toBeDisabled()
  await write(page.getByPlaceholder('搜索地点，异地请先切换城市'), '盘龙城')
  await button(page, '盘龙城 盘龙大道').click()
  await button(page, '确认').click()
  await expect(page.getByRole('textbox', { name: '工程地址' })).toHaveValue(/盘龙大道盘龙城$/)
})

test('a city is found by a part of its name, a region level by level', async ({ page }) => {
  await openFields(page)
  await button(page, '城市：请选择').click()
  await write(page.getByPlaceholder('请输入城市名称进行搜索'), '武')
  await page.getByText('武汉市', { exact: true }).click()
  await expect(button(page, '城市：武汉市')).toBeVisible()

  await loseCall(page, Apis.common.area.tree)
  await button(page, '地区：请选择').click()
  await button(page, '重新加载').click()
  for (const name of ['湖北省', '武汉市', '洪山区'])
    await page.getByText(name, { exact: true }).last().click()
  await expect(button(page, '地区：湖北省武汉市洪山区')).toBeVisible()
})
