/*
 * Fills forms as a user would, with pickers opened, left and opened again, and checks what reaches
 * the server or stays on the page. Each test logs in, opens a showcase page by its title and uses
 * two shared helpers: one makes image files in memory, the other hands them to an upload button.
 * Text drawn into such an image decides how the app judges it. The long form is compared with the
 * visit that the API returns afterwards, the others with what the page shows.
 */
import { expect, type Locator, type Page } from '@playwright/test'
import { Apis } from '@/services/apis'
import { button, call, chooseFiles, login, openShowcase, scan, test, touchQuickly, write } from './app'

const site = (name: string, text = '') => ({
  name,
  mimeType: 'image/svg+xml',
  buffer: Buffer.from(
    `<svg xmlns="http://www.w3.org/2000/svg" width="60" height="60"><text>${text}</text></svg>`,
  ),
})

async function upload(page: Page, trigger: string, ...files: ReturnType<typeof site>[]) {
  await chooseFiles(page, button(page, trigger), '从相册选择', files)
}

test.use({ permissions: ['geolocation', 'camera'], geolocation: { latitude: 30.508, longitude: 114.393 } })

test('a long form is filled over many pickers and sent once', async ({ page }) => {
  const token = await login(page, 'manager')
  const [customer] = (await call(Apis.customer.page, { page: 1 }, token))?.records ?? []
  const projects = (await call(Apis.project.listProject, { page: 1 }, token))?.records ?? []
  const [one, two] = projects.map(({ projectName }) => projectName ?? '')
  const sent: string[] = []
  // `void` drops the result of the expression, so the listener returns nothing; it is attached
  // before the form opens and so sees every submit.
  page.on('request', (request) => void (request.url().includes('/visit/add') && sent.push(request.url())))
  await openShowcase(page, '表单')

  await button(page, '客户：请选择').click()
  await page.getByText(customer?.name ?? '', { exact: true }).click()
  await expect(button(page, '确认添加')).toBeVisible()
  await page.goBack()
  await expect(button(page, '客户：请选择')).toBeVisible()
  await button(page, '客户：请选择').click()
  await page.getByText(customer?.name ?? '', { exact: true }).click()
  await button(page, '确认添加').click()
  await expect(button(page, `客户：${customer?.name}`)).toBeVisible()

  await button(page, '添加工程').click()
  await page.getByRole('checkbox', { name: one }).click()
  await page.goBack()
  await expect(button(page, `移除${one}`)).toBeHidden()
  await button(page, '添加工程').click()
  // Had the tick from the first visit survived, this click would take it off, and the sent form
  // would lack its first project.
  await page.getByRole('checkbox', { name: one }).click()
  await page.getByRole('checkbox', { name: two }).click()
  await button(page, '确定').click()
  await expect(button(page, `移除${two}`)).toBeVisible()

  await button(page, '拜访地点：请选择地址').click()
  await expect(page.getByRole('button', { name: /^珞喻路光谷广场/ })).toBeVisible()
  await button(page, '取消').click()
  await expect(button(page, '拜访地点：请选择地址')).toBeVisible()
  await button(page, '拜访地点：请选择地址').click()
  await expect(page.getByRole('button', { name: /^珞喻路光谷广场/ })).toBeVisible()
  await button(page, '确定').click()
  await write(page.getByRole('textbox', { name: '补充地址' }), '3号楼')

  await button(page, '开始日期：请选择').click()
  await button(page, '确定').click()
  await button(page, '结束日期：请选择').click()
  await button(page, '确定').click()
  await button(page, '扫码').click()
  await expect(page.locator('video')).toBeAttached()
  await scan(page, 'OV:D/QR20001')
  const machine = page.getByRole('textbox', { name: '设备出厂编号' })
  await expect(machine).not.toHaveValue('')

  // This attempt lacks a photo and must send nothing: `sent` holds just one request at the end.
  await button(page, '提交').click()
  await expect(page.getByText('现场照片：必填')).toBeVisible()
  await upload(page, '上传现场照片', site('gate.svg'), site('crane.svg'))
  await expect(button(page, '查看现场照片')).toHaveCount(2)

  await button(page, '提交').dblclick()
  await expect(page.getByText('提交成功')).toBeVisible()
  expect(sent).toHaveLength(1)
  const found = await call(Apis.lead.page, { search: customer?.phone, visitType: 'VISIT' }, token)
  const visit = found?.records?.[0]
  // Fields not named here may differ, but the arrays must agree in length and order, so photos and
  // projects have to arrive as they were picked.
  expect(visit).toMatchObject({
    visitObjectId: customer?.id,
    visitAddress: { fullAddress: expect.stringMatching(/光谷广场.*3号楼$/) },
    photos: [{ name: 'gate.svg' }, { name: 'crane.svg' }],
    purposes: [
      {
        customerContent: {
          projects: [{ projectName: one }, { projectName: two }],
          factoryNo: await machine.inputValue(),
          from: expect.stringMatching(/^\d{4}-\d\d-\d\d$/),
        },
      },
    ],
  })
})

test('a licence is kept only by the company that it belongs to', async ({ page }) => {
  await login(page, 'manager')
  await openShowcase(page, '表单')
  const photo = '武汉宏达建筑工程有限公司营业执照'
  // Three photos for one place: the first shows no company, the second another company's number,
  // and only the third the right one. A refused photo leaves the upload button as it was.
  await upload(page, `上传${photo}`, site('cat.svg'))
  await expect(page.getByText('未识别到企业信息，请更换照片')).toBeVisible()
  await upload(page, `上传${photo}`, site('other.svg', '统一社会信用代码 91420100MA4KXY1234'))
  await expect(page.getByText('营业执照照片信息，与所选企业不符，请更换照片')).toBeVisible()
  await expect(button(page, `上传${photo}`)).toBeVisible()
  await upload(page, `上传${photo}`, site('own.svg', '统一社会信用代码 91420100MA4K2HD57X'))
  await expect(button(page, `查看${photo}`)).toBeVisible()
})

test('a shop takes photos in the order that they are dragged into, and warns of phone numbers', async ({
  page,
}) => {
  await login(page, 'merchant')
  await openShowcase(page, '店铺')
  const first = button(page, '店铺照片1')
  const last = button(page, '店铺照片4')
  const photoOf = (place: Locator) => place.locator('img').first().getAttribute('src')
  // Photos are told apart by their address, which is noted before the drag since the place numbers
  // stay while the photos move.
  const moved = await photoOf(last)
  const [from, to] = [await last.boundingBox(), await first.boundingBox()]
  await page.mouse.move(from!.x + 20, from!.y + 40)
  await page.mouse.down()
  // The press is held for 400 ms before moving, which lets the drag begin.
  await page.waitForTimeout(400)
  await page.mouse.move(to!.x + 30, to!.y + 40, { steps: 6 })
  await page.mouse.up()
  await expect(first.locator('img').first()).toHaveAttribute('src', moved!)

  // Back again, quicker than the page draws; the first time the system takes the finger away.
  const start = { x: to!.x + 20, y: to!.y + 40 }
  // The shift from the first place to the last: with the last at x 220 and the first at x 20, it
  // is 200 across.
  const way = [from!.x - to!.x, from!.y - to!.y] as const
  // A cancelled touch must leave the photo in the first place, and only a lifted finger drops it
  // in the last. The order matters, as both runs start at the first place.
  for (const [end, place] of [
    ['touchcancel', first],
    ['touchend', last],
  ] as const) {
    await touchQuickly(page, start, ['touchstart', 0, 0])
    await page.waitForTimeout(400)
    await touchQuickly(page, start, ['touchmove', ...way], [end, ...way])
    await expect.poll(() => photoOf(place)).toBe(moved)
  }

  // The phone number drawn in the picture is what sets off the warning.
  await upload(page, '上传高空设备-臂车照片', site('board.svg', '租机电话 13800138000'))
  await expect(page.getByText('照片可能包含联系电话，存在信息安全风险，建议更换其他照片')).toBeVisible()
})
