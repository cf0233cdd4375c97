// A machine is found among many, its papers and its place are looked at, it goes back on the shelf; another gets a label.
import { expect, type Page } from '@playwright/test'
import { Apis } from '@/services/apis'
import type { FleetMachine } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { button, call, login, openFromPage, openLink, pause, photo, pressFor, scan, test, write } from './app'

// Every test of this file gets the camera and a fixed place, so no permission prompt interrupts
// scanning or the map.
test.use({ permissions: ['geolocation', 'camera'], geolocation: { latitude: 30.508, longitude: 114.393 } })

/**
 * `conditions` come after `size`, so a caller could set its own; by default up to 500 rows are
 * fetched.
 */
const fleet = async (token: string, conditions: object) =>
  listOf((await call(Apis.device.getSearchDeviceList, { size: 500, ...conditions }, token))?.records)

/**
 * Sets one filter and confirms it. `group` is for a filter whose choices are spread over tabs, and
 * the tab must be opened before its choice is picked.
 */
async function choose(page: Page, filter: string, choice: string, group?: string) {
  await button(page, filter).click()
  if (group) await page.getByRole('tab', { name: group, exact: true }).click()
  await page.getByRole('radio', { name: choice, exact: true }).click()
  await button(page, '确认').click()
}

/**
 * Wraps data in the envelope of a successful answer, so the app takes a faked reply for a good one
 * and only `data` is odd.
 */
const reply = (data: unknown) => ({ json: { code: 200, success: true, desc: '', data } })

test('a machine is found by three filters, read, seen on the map, put on the shelf and taken off it', async ({
  page,
}) => {
  const token = await login(page, 'manager')
  // 27 is the status that the filter below calls 已下架; the trip onto the shelf and off again has to
  // end with the same code.
  const [machine] = await fleet(token, { statusCode: 27 })
  const { brand, locationName, selfNo } = machine!

  await openLink(page, '/device/filter-search')
  await choose(page, '状态', '已下架')
  await choose(page, '品牌', brand!)
  await choose(page, '位置', locationName!, '仓库')
  // The expected number is worked out without the page's filters: rows with status 27 are narrowed
  // here by brand and place.
  const same = (await fleet(token, { statusCode: 27 })).filter(
    (row) => row.brand === brand && row.locationName === locationName,
  )
  await expect(page.getByText(`符合条件的设备共${same.length}台`)).toBeVisible()
  await page.getByText(selfNo!, { exact: true }).click()

  await button(page, '产品合格证.pdf').click()
  await expect(page.getByRole('heading', { name: '产品合格证.pdf' })).toBeVisible()
  await expect(page.locator('canvas').first()).toBeVisible()
  await button(page, '返回').last().click()
  await page.getByRole('button', { name: /^当前位置/ }).click()
  await expect(page.getByRole('heading', { name: '查看位置' })).toBeVisible()
  await button(page, '返回').last().click()

  await button(page, '上架').click()
  await expect(page.getByText('上架后设备状态更新，可被使用')).toBeVisible()
  await button(page, '下架').click()
  await button(page, '确定').click()
  await expect(button(page, '上架')).toBeVisible()
  const deviceInstanceId = machine!.id
  expect((await call(Apis.device.instanceDetail, { deviceInstanceId }, token))?.statusCode).toBe(27)
  // A colleague puts the machine back on the shelf first.
  await call(Apis.device.upShelves, { deviceInstanceId }, token)
  await pause(page) // he has just done the same
  // The page still offers 上架 because it doesn't know of the colleague's step; after the server's
  // refusal the button has to turn into 下架.
  await button(page, '上架').click()
  await expect(page.getByText('设备当前状态不可上架')).toBeVisible()
  await expect(button(page, '下架')).toBeVisible()
  await button(page, '返回').last().click()
  // The machine is on the shelf now, so the list filtered by 已下架 must have dropped it.
  await expect(page.getByText(selfNo!, { exact: true })).toBeHidden()
})

test('a free label goes on a machine for good, and says so when it can not', async ({ page }) => {
  const token = await login(page, 'warehouse')
  // Two machines without a label: the first is bound on the page, the second takes the label away
  // through the API.
  const [first, second] = listOf(await call(Apis.device.getNoQrcodeDeviceInstances, {}, token)).slice(-2)

  await openLink(page, '/device/filter-search')
  await button(page, '扫码').click()
  await expect(page.locator('video')).toBeAttached()
  await scan(page, 'OV:D/QR28101')
  await page.getByText('请选择设备出厂编号').click()
  // Typed in lower case, the number must still find the machine.
  await write(page.getByPlaceholder('输入设备出厂编号或自编号搜索'), first!.factoryNo!.toLowerCase())
  await page.getByText(`${first!.selfNo}-${first!.factoryNo}`).click()
  await expect(page.getByText(first!.warehouseName!, { exact: true })).toBeVisible()
  // eslint-disable-next-line no-restricted-syntax -- it looks disabled, yet tells what is missing
  await button(page, '立即绑定').click({ force: true })
  await expect(page.getByText('请确认绑码信息已填写完善')).toBeVisible()
  // The wait starts before the click, or the file chooser could open unheard; it is awaited only
  // afterwards.
  const choosing = page.waitForEvent('filechooser')
  await button(page, '上传设备铭牌照片').click()
  await (await choosing).setFiles(photo)
  await expect(button(page, '立即绑定')).toBeEnabled()

  // Somebody else has put this very label on another machine meanwhile.
  const { id: warehouseId } = listOf(await call(Apis.device.getWarehousesByUserId, {}, token))[0]!
  const other = { deviceInstanceId: second!.id, warehouseId, images: [{ url: 'plate.png' }] }
  // From here the label belongs to the second machine, so the page's own binding has to fail.
  await call(Apis.device.bindDeviceInstance, { ...other, qrcode: 'QR28101' }, token)
  await pressFor(button(page, '立即绑定'), button(page, '确定'))
  await button(page, '确定').click()
  await expect(page.getByText('该二维码已绑定其它设备')).toBeVisible()

  // The first machine is still without a label, as its binding was refused, so it can take the
  // next one.
  await openFromPage(page, '/device/info-entry', {
    qrcode: { qrcodeNo: 'QR28102' },
    boundData: { ...first, usable: true },
  })
  const again = page.waitForEvent('filechooser')
  await button(page, '上传设备铭牌照片').click()
  await (await again).setFiles(photo)
  await pressFor(button(page, '立即绑定'), button(page, '确定'))
  await button(page, '确定').click()
  await expect(page.getByText('设备绑码成功')).toBeVisible()
  const bound = await call(Apis.device.instanceDetail, { deviceInstanceId: first!.id }, token)
  expect(bound).toMatchObject({ qrcodeNo: 'QR28102', belongWarehouseName: first!.warehouseName })
})

test('odd records leave the fleet and its machines usable', async ({ page }) => {
  const token = await login(page, 'manager')
  const rows: FleetMachine[] = [
    { id: '1', selfNo: 'ODD1', statusCode: 6, projectName: '某工程', pageJumpUrl: '{no' },
  ]
  await page.route(`**${Apis.device.getSearchDeviceList.url}`, (route) =>
    route.fulfill(reply({ records: rows, totalElements: 1, last: true })),
  )
  // The page is opened with a status that it can't find, and must then show all machines with a
  // hint.
  const statusItem = { label: '已报废', value: { count: 3, statusName: 'SCRAPPED' } }
  await openLink(page, '/device/filter-search', { statusItem })
  await expect(page.getByText('没有找到该状态，已显示全部设备')).toBeVisible()
  await page.getByText('某工程').click()
  await expect(page.getByText('当前版本暂不支持打开该页面')).toBeVisible()

  // The faked list holds only for requests of this page; `call` is given no page, so a real
  // machine comes back.
  const [silent] = await fleet(token, { statusCode: 2 })
  // The document claims to exist, yet its one attachment has no address to load.
  const documents = [{ exists: true, typeName: 'POLICY', typeDesc: '保单', attachmentSimpleList: [{}] }]
  // The star at the end lets a query string follow.
  await page.route(`**${Apis.device.instanceDetail.url}*`, (route) =>
    route.fulfill(reply({ id: silent!.id, operatingCondition: null, attachmentSnapshotsV2: documents })),
  )
  await page.route(`**${Apis.device.deviceAttachment.url}*`, (route) => route.fulfill(reply({})))
  await page.route(`**${Apis.device.getDeviceInstanceOperatingCondition.url}*`, (route) =>
    route.fulfill(reply({})),
  )
  await openLink(page, '/device/instance-detail', { deviceInstanceId: silent!.id })
  await button(page, '保单.pdf').click()
  await expect(page.getByText('文件暂时无法打开，请稍后再试')).toBeVisible()
  await page.getByRole('button', { name: /^当前位置/ }).click()
  await expect(page.getByText('设备还没有上报位置')).toBeVisible()
})
