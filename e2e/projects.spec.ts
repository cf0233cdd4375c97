import { expect, type Page } from '@playwright/test'
import { Apis } from '@/services/apis'
import { button, call, holdBack, login, loseAnswer, openLink, test, tokenOf, write } from './app'

const search = (page: Page, text: string) => write(page.getByPlaceholder('搜索工程名称'), text)
const markers = (page: Page) => page.getByLabel('地图', { exact: true }).last().getByRole('button')

/** Turns one wheel after the other until it stands on the name. */
async function choose(page: Page, field: string, ...names: string[]) {
  await button(page, `${field}：请选择`).click()
  for (const [level, name] of names.entries()) {
    const wheel = page.getByRole('slider').nth(level)
    while ((await wheel.getAttribute('aria-valuetext')) !== name) await wheel.press('ArrowDown')
  }
  await button(page, '确定').click()
}

/** Adds a project for this journey, unless an earlier try has done so. */
async function add(projectName: string, areaAddress: object) {
  const token = await tokenOf('manager')
  const found = await call(Apis.project.listProject, { page: 1, projectName }, token)
  if (!found?.records?.length)
    await call(Apis.project.addProject, { projectName, areaAddress, markStatus: 0 }, token)
}

const site = (lng: number, lat: number, fullAddress: string) => ({
  lng,
  lat,
  fullAddress,
  address: fullAddress,
})

test.describe('with a position', () => {
  test.use({ permissions: ['geolocation'], geolocation: { latitude: 30.508, longitude: 114.393 } })

  test('a project gets its place on the map, is found in list, map and picker, and is edited', async ({
    page,
  }) => {
    await login(page, 'manager')
    await openLink(page, '/project/list')
    await button(page, '添加').click()
    await write(page.getByRole('textbox', { name: '工程名字' }), '云帆物流园')
    await button(page, '保存').click()
    await expect(page.getByText('工程所在地：必填')).toBeVisible()

    await button(page, '工程所在地：请选择地址').click()
    await expect(page.getByRole('button', { name: /^珞喻路光谷广场/ })).toBeVisible()
    await button(page, '确定').click()
    await write(page.getByRole('textbox', { name: '补充地址' }), '东门')
    await choose(page, '工程类别', '新建')
    await choose(page, '建筑类型', '工业建筑', '仓储', '物流仓库')
    await choose(page, '施工阶段', '主体施工')
    await page.getByRole('radio', { name: '否' }).click()
    // The answer gets lost, and whoever presses again makes no second one.
    await loseAnswer(page, Apis.project.addProject)
    await button(page, '保存').click()
    await expect(page.getByText(/^网络拥堵/)).toBeVisible()
    await button(page, '保存').click()

    await search(page, '云帆')
    await expect(page.getByRole('button', { name: /云帆物流园.*东门$/s })).toHaveCount(1)
    await button(page, '地图').click()
    await expect(page.getByText('当前选择工程点')).toBeVisible()
    await expect(markers(page).filter({ hasText: '云帆物流园' })).toBeVisible()

    await page.getByRole('button', { name: /云帆物流园.*东门$/s }).click()
    await button(page, '编辑').click()
    await expect(button(page, '建筑类型：物流仓库')).toBeVisible()
    await write(page.getByRole('textbox', { name: '补充地址' }), '西门')
    await button(page, '保存修改').click()
    await expect(page.getByText(/^地址：.*西门$/)).toBeVisible()

    await openLink(page, '/project/picker')
    await write(page.getByPlaceholder('请输入工程名称进行搜索'), '云帆')
    await page.getByText('云帆物流园').click()
    await expect(button(page, '确认添加')).toBeVisible()
    await expect(page.getByText(/西门$/)).toBeVisible()
  })

  test('projects at one place share a marker, and the one that is pressed is selected', async ({ page }) => {
    const place = site(114.4, 30.51, '星河路1号')
    await add('星河一标', place)
    await add('星河二标', place)
    await add('星河三标', site(114.44, 30.49, '星河路9号'))
    await add('星河无址', { provinceName: '湖北省', fullAddress: '湖北省' })
    await login(page, 'manager')
    await openLink(page, '/project/list')
    await search(page, '星河')
    await expect(page.getByText('星河无址', { exact: true })).toBeVisible()
    await button(page, '地图').click()
    await expect(markers(page).filter({ hasText: '此处工有2个工程' })).toBeVisible()
    await expect(page.getByText('星河无址', { exact: true })).toBeHidden()

    await button(page, '星河三标').click()
    await expect(markers(page).filter({ hasText: '星河三标' })).toBeVisible()
    await expect(markers(page).filter({ hasText: '此处工有' })).toBeHidden()
  })

  test('a thousand projects share bubbles on the map, but for the selected one', async ({ page }) => {
    const data = Array.from({ length: 1000 }, (_, index) => ({
      id: index + 1,
      projectName: `千帆${index + 1}号`,
      areaAddress: { lat: 30.6 + (index % 40) / 400, lng: 114.3 + Math.floor(index / 40) / 200 },
    }))
    await page.route(`**${Apis.project.searchNearProjects.url}*`, (route) =>
      route.fulfill({ json: { code: 200, success: true, data } }),
    )
    await login(page, 'manager')
    await openLink(page, '/project/list')
    await button(page, '地图').click()
    await expect(markers(page).filter({ hasText: '千帆1号' })).toBeVisible()
    const bubbles = page.getByRole('button', { name: /^\d+ 个位置$/ })
    await expect(bubbles.first()).toBeVisible()
    expect(await markers(page).count()).toBeLessThan(150)
  })
})

test('a position that never comes keeps nobody from the map, and late answers change nothing', async ({
  page,
}) => {
  await page.addInitScript(() => {
    navigator.geolocation.getCurrentPosition = () => undefined
  })
  await add('晨光一号', site(114.3, 30.6, '晨光路1号'))
  await add('晨光二号', site(114.31, 30.61, '晨光路2号'))
  await login(page, 'manager')
  await openLink(page, '/project/list')
  await search(page, '晨光')
  await expect(page.getByText('晨光二号', { exact: true })).toBeVisible()
  await button(page, '地图').click()
  await expect(markers(page).filter({ hasText: '导航去这里' })).toBeVisible()

  const first = /searchNearProjects.*%E4%B8%80%E5%8F%B7/
  const release = await holdBack(page, first)
  const asked = page.waitForRequest(first)
  await search(page, '晨光一号')
  const slow = await asked
  await search(page, '晨光二号')
  await expect(page.getByText('晨光一号', { exact: true })).toHaveCount(0)
  release()
  await (await slow.response())?.finished()
  await expect(page.getByText('晨光二号', { exact: true }).last()).toBeVisible()
  await expect(page.getByText('晨光一号', { exact: true })).toHaveCount(0)
})

test('a swipe makes a key project; one too far from the warehouse can’t be picked', async ({ page }) => {
  await add('远山风电场', site(114.35, 30.55, '远山路'))
  await login(page, 'manager')
  await openLink(page, '/project/list')
  await search(page, '远山')
  await expect(page.getByText(/项目$/)).toHaveCount(0) // what is found lies still
  const row = (await page.getByText('远山风电场').boundingBox())!
  await page.mouse.move(row.x + 150, row.y + 5)
  await page.mouse.down()
  await page.mouse.move(row.x, row.y + 5, { steps: 6 })
  await page.mouse.up()
  await button(page, '标记为重点').click()
  const project = page.getByRole('button', { name: /^远山风电场/ })
  await expect(project.getByRole('img', { name: '重点工程' })).toBeVisible()

  await openLink(page, '/project/picker')
  await write(page.getByPlaceholder('请输入工程名称进行搜索'), '宜昌东站')
  await page.getByText('宜昌东站住宅小区项目').click()
  await expect(page.getByText('此工程运输距离＞100km，禁止合作')).toBeVisible()
  await expect(button(page, '确认添加')).toBeHidden()
})

test('an excavator merchant names a site by its district alone', async ({ page }) => {
  await login(page, 'excavator')
  await openLink(page, '/project/form')
  await write(page.getByRole('textbox', { name: '工程名字' }), '清江土方')
  await page.getByRole('radiogroup', { name: '是否有详细地址' }).getByRole('radio', { name: '否' }).click()
  await choose(page, '工程所在地', '湖北省', '武汉市', '洪山区')
  await button(page, '保存').click()
  await expect(page.getByText('操作成功')).toBeVisible()
  const token = await tokenOf('excavator')
  const saved = (await call(Apis.project.listProject, { page: 1, projectName: '清江' }, token))?.records
  expect(saved).toMatchObject([{ areaAddress: { fullAddress: '湖北省武汉市洪山区' } }])

  await openLink(page, '/project/form', saved?.[0] ?? {})
  await expect(button(page, '工程所在地：湖北省 武汉市 洪山区')).toBeVisible()
})
