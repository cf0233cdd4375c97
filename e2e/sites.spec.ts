// Machines find their way: from the merchant's places to a site, from there back, and between those places.
import { expect, type Page } from '@playwright/test'
import { Apis } from '@/services/apis'
import type { EntryDistribution } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import {
  button,
  call,
  followLink,
  holdBack,
  login,
  loseAnswer,
  loseCall,
  openLink,
  test,
  TO_END,
  webPage,
  write,
} from './app'

/**
 * `exact` matters here, since a name would otherwise match as a part of a longer one. Of several
 * groups with the same name the first is taken.
 */
const group = (page: Page, name: string) => page.getByRole('group', { name, exact: true }).first()

/**
 * Opens a field's wheel, moves it one step down and confirms. The button's name is the label
 * followed by the current value, so only its beginning is matched. The label goes into the pattern
 * as it is, which means that characters special to a regular expression would have to be escaped
 * by the caller.
 */
async function pickFirst(page: Page, field: string) {
  await page.getByRole('button', { name: new RegExp(`^${field}：`) }).click()
  await page.getByRole('slider').last().focus()
  await page.keyboard.press('ArrowDown')
  await button(page, '确定').click()
}

test('an entry is distributed as it is needed, whatever was planned, and handed to a carrier', async ({
  page,
}) => {
  const noticeId = '23036'
  const token = await login(page, 'manager')
  const info = `**${Apis.distribution.acn.info.url}`
  // Fetches the real answer and changes only the plan in it, so that places, models and stock stay
  // those of the gateway. The route has to stand before the form is opened.
  await page.route(info, async (route) => {
    const response = await route.fetch()
    const reply = (await response.json()) as { data: EntryDistribution | null }
    // Flattens the devices of all places into one list and keeps those in stock. `Number` also
    // takes counts sent as text, and a missing count becomes NaN, which is not above 0. The
    // entries are still the objects inside `reply`, so changing them in the loop changes the
    // answer that is passed on.
    const stocked = listOf(reply.data?.dispatchLocations).flatMap(({ dispatchDevices }) =>
      listOf(dispatchDevices).filter(({ inventory }) => Number(inventory) > 0),
    )
    // The order needs one machine, but every place with stock is asked to send one.
    for (const stock of stocked) {
      // The plan names a model under an id of its own, so the form has to cope with planned
      // machines that do not match the stock line they stand on.
      stock.lockDeviceSkuInventors = [{ skuId: 'x', skuName: '已停产', totalLockQuantity: 1 }]
    }
    await route.fulfill({ json: reply })
  })

  /** What the work list offers to do about it. */
  const act = async (tab: RegExp, action: string) => {
    // Tabs are matched by their beginning, and the card by the name of its project, so the right
    // action is pressed even when other cards offer the same one.
    await page.getByRole('tab', { name: tab }).click()
    const card = page.getByRole('button').filter({ hasText: '后湖大道数据中心项目' })
    await card.getByRole('button', { name: action }).click()
  }
  await openLink(page, '/order/enter-exit-list', { noticeType: 'ENTER_NOTICE' })
  await act(/^待调度/, '进场调度')
  // Two places are asked for one machine each while the order needs one. That makes two of one,
  // and the form must refuse to send it.
  await expect(page.getByText('已选2台/共1台')).toBeVisible()
  await button(page, '提交').click()
  await expect(page.getByText('勾选设备未满足进场需求，无法提交')).toBeVisible()

  const choose = (place: string) => group(page, place).getByRole('button', { name: '选设备' }).click()
  // One machine is needed and the other place still has one planned, so 1 - 1 = 0 are left to
  // choose here. Confirming at zero gives up this place's share, after which the other place may
  // choose 1 - 0 = 1.
  await choose('东西湖吴家山仓')
  await expect(page.getByText(/可选择数量为0/)).toBeVisible()
  await page.getByRole('button', { name: /^确认/ }).click()
  await choose('江夏庙山仓')
  await expect(page.getByText(/可选择数量为1/)).toBeVisible()
  await button(page, '增加').first().click()
  // With that one machine chosen the order is full, so the button to add another model must be
  // disabled as well.
  await expect(button(page, '增加').nth(1)).toBeDisabled()
  await page.getByRole('button', { name: '确认 （共1台）' }).click()
  await expect(page.getByText('已选1台/共1台')).toBeVisible()
  await button(page, '提交').dblclick()
  await expect(page.getByText('进场调度提交成功')).toBeVisible()

  await act(/^待出入库/, '提交物流承运单')
  // Holds the estimate back until `answer` is called. In between, the carrier is chosen but the
  // estimate is still missing, and the form may not be submitted.
  const answer = await holdBack(page, `**${Apis.transport.freightEstimate.url}`)
  await pickFirst(page, '物流公司')
  await expect(button(page, '确认提交')).toBeDisabled()
  answer()
  // Only the answer gets lost: the form learns that the order was handed over, and says so.
  await loseAnswer(page, Apis.transport.expressOrderSubmit)
  await button(page, '确认提交').click()
  await expect(page.getByText(/^网络拥堵/)).toBeVisible()
  await expect(page.getByText('该通知单已提交承运单，请勿重复提交')).toBeVisible()
  await button(page, '返回').last().click()
  await expect(page.getByRole('tab', { name: /^待调度/ })).toBeVisible()
  // Asks the gateway itself whether the order was handed over, because the form never received the
  // answer to its own request.
  const notice = await call(Apis.enter.notice.detail, { noticeId }, token)
  expect(notice?.transportId).toBeTruthy()

  // Whoever comes too late is told so, and led back.
  await page.unroute(info)
  await followLink(page, '/distribution/form', { noticeId })
  await expect(page.getByText('通知单已调度，请勿重复操作')).toBeVisible()
  await expect(page.getByRole('tab', { name: /^待调度/ })).toBeVisible()
})

test('machines leave a site for two places', async ({ page }) => {
  const noticeId = '23038'
  const token = await login(page, 'manager')
  await openLink(page, '/distribution/exit-form', { noticeId })
  await button(page, '新增目的地').click()
  // A second destination is refused as long as the first has no machines.
  await expect(page.getByText('请先调配目的地1的退场设备')).toBeVisible()

  // Ticks the line of machines at a destination and then presses the plus button once for each
  // machine. The calls below send two and one, which together are all the machines to be returned.
  const send = async (destination: string, count: number) => {
    await group(page, destination).getByRole('checkbox').click()
    for (let machine = 0; machine < count; machine++) {
      await group(page, destination).getByRole('button', { name: '增加' }).click()
    }
  }
  await button(page, '目的地1：请选择').click()
  await page.getByRole('radio', { name: /江夏庙山仓/ }).click()
  await button(page, '确认').click()
  await send('目的地1', 2)
  await button(page, '新增目的地').click()
  await button(page, '目的地2：请选择').click()
  // A place that serves as the first destination cannot be chosen for the second too.
  await expect(page.getByRole('radio', { name: /江夏庙山仓/ })).toBeDisabled()
  await page.getByRole('tab', { name: '其他存放地' }).click()
  await page.getByRole('radio', { name: /存放地2:王家湾大修厂/ }).click()
  await button(page, '确认').click()
  await send('目的地2', 1)
  await expect(page.getByText('退场设备未全部分配完成，请继续分配或新增目的地')).toBeHidden()
  await button(page, '提交').click()
  await expect(page.getByText('调度成功')).toBeVisible()
  // The promise is handed to `expect` without awaiting it first; otherwise the rejection would end
  // the test. The refusal proves that the gateway has the notice down as dispatched.
  await expect(call(Apis.distribution.acn.exitInfo, { id: noticeId }, token)).rejects.toThrow('通知单已调度')
})

test('an excavator comes from where it stands, on a lorry with a plate', async ({ page }) => {
  const noticeId = '23063'
  await login(page, 'excavator')
  await openLink(page, '/distribution/form', { noticeId })
  // One of the ordered model is proposed.
  await page.getByRole('button', { name: /^设备编号：CLG856H/ }).click()
  await page.getByRole('radio').first().click()
  await button(page, '提交').last().click()
  await expect(page.getByRole('button', { name: /^设备位置：湖北省/ })).toBeVisible()
  // A lower-case letter makes the plate invalid. The same plate with a capital A is accepted
  // below, so the letter's case is the whole difference.
  await write(page.getByRole('textbox', { name: '车牌号' }), '鄂a12345')
  await write(page.getByRole('textbox', { name: '物流司机姓名' }), '丁师傅')
  await write(page.getByRole('textbox', { name: '物流司机手机号' }), '13600000108')
  await button(page, '提交').click()
  await expect(page.getByText('请输入正确车牌号', { exact: true })).toBeVisible()
  await write(page.getByRole('textbox', { name: '车牌号' }), '鄂A12345')
  await button(page, '提交').click()
  await expect(page.getByText('调度成功')).toBeVisible()
  await expect(page.getByText('待设备出库')).toBeVisible()
})

test('of three excavators one returns to its yard, and two stay on the site', async ({ page }) => {
  const noticeId = '23067'
  const token = await login(page, 'excavator')
  const notice = await call(Apis.excavator.exit.dispatchPre, { noticeId }, token)
  // Each machine on the notice is inspected before the exit form is opened. The web page must have
  // closed before the next link is followed, hence the wait until no frame is left.
  for (const { deviceInstance } of listOf(notice?.exitDispatchDevices)) {
    const query = `deviceInstanceId=${deviceInstance?.deviceInstanceId}&noticeId=${noticeId}`
    await openLink(page, '/single-webview', { uri: `/v2/pages/fulfillment/exitinspection?${query}` })
    await webPage(page).getByRole('button', { name: '提交验机结果' }).click()
    await expect(page.locator('iframe')).toHaveCount(0)
  }

  // Sets where one machine goes. `machine` counts from 0 in the order of the form, and the keys
  // are pressed one after another on the wheel that opens.
  const send = async (machine: number, ...keys: string[]) => {
    await page
      .getByRole('button', { name: /^设备去向：/ })
      .nth(machine)
      .click()
    await page.getByRole('slider').last().focus()
    for (const key of keys) await page.keyboard.press(key)
    await button(page, '确定').click()
  }
  await followLink(page, '/distribution/exit-form', { noticeId })
  await expect(page.getByRole('button', { name: /^设备去向：/ })).toHaveCount(3)
  // One step down means that the machine stays on the site and needs no delivery address. With two
  // of three set so, a single address field is left.
  await send(1, 'ArrowDown')
  await send(2, 'ArrowDown')
  const address = page.getByRole('button', { name: /^送达位置：/ })
  await expect(address).toHaveCount(1)
  // Two steps down choose a destination whose address has to be picked by hand. Two steps up lead
  // back to the yard, whose address is filled in and locked; the prompt from before must not
  // linger.
  await send(0, 'ArrowDown', 'ArrowDown')
  await expect(address).toHaveAccessibleName('送达位置：请选择地址')
  await send(0, 'ArrowUp', 'ArrowUp')
  await expect(address).toHaveAccessibleName(/^送达位置：湖北省/)
  await expect(address).toBeDisabled()

  await page.getByRole('button', { name: /^装车联系人：/ }).click()
  await write(page.getByPlaceholder('请输入姓名'), '李工')
  await write(page.getByPlaceholder('请输入联系方式'), '13700000002')
  await button(page, '提交').last().click()
  await write(page.getByRole('textbox', { name: '车牌号' }), '鄂A12345')
  await write(page.getByRole('textbox', { name: '物流司机姓名' }), '丁师傅')
  await write(page.getByRole('textbox', { name: '物流司机手机号' }), '13600000108')
  await button(page, '提交').click()
  await expect(page.getByText('调度成功')).toBeVisible()
  await expect(page.getByText('待客户确认')).toBeVisible()
})

test('machines move to a new site, also after the form was left and one of them has gone', async ({
  page,
}) => {
  const token = await login(page, 'manager')
  const places = listOf(await call(Apis.storageLocation.page, {}, token))
  const placeOf = (name: string) => places.find((place) => place.name === name) ?? {}
  const [out, other] = [placeOf('藏龙岛临时仓'), placeOf('王家湾大修厂')]
  const around = await call(Apis.deviceTransfer.devicePage, { lat: out.lat, lng: out.lng, size: 300 }, token)
  // Machines without an `outDistance` count as standing at the place of departure. The first two
  // are used: a colleague will move one away, the other is really transferred. `far` is one with a
  // distance, kept for the warning.
  const [gone, moved] = listOf(around?.records).filter(({ outDistance }) => !outDistance)
  const far = listOf(around?.records).find(({ outDistance }) => outDistance)

  await openLink(page, '/device-transfer/form')
  await button(page, '调出位置：请选择').click()
  await write(page.getByPlaceholder('搜索地址'), '藏龙岛临')
  await page.getByRole('button', { name: /^藏龙岛临时仓/ }).click()

  await button(page, '调入位置：请选择').click()
  // Machines cannot be moved to the place they leave, so it is shown here but disabled.
  await expect(page.getByRole('button', { name: /^藏龙岛临时仓/ })).toBeDisabled()
  await button(page, '新增暂存地').click()
  await write(page.getByPlaceholder('搜索地点'), '吴家山')
  await button(page, '吴家山保税物流中心 东吴大道').click()
  await button(page, '确定').click()
  await write(page.getByRole('textbox', { name: '修改暂存地名称' }), '东吴临时仓')
  await page.getByRole('radio', { name: '临时仓' }).click()
  await button(page, '提交保存').click()
  // A new place close to a known one needs a confirmation before it is added.
  await expect(page.getByText(/^当前定位和东西湖吴家山仓.*距离小于5公里，请确认是否添加$/)).toBeVisible()
  // The gateway keeps the place, and only its answer gets lost: the list shows the place.
  await loseAnswer(page, Apis.storageLocation.add)
  await button(page, '继续添加').click()
  await expect(page.getByText('网络拥堵，请检查网络连接')).toBeVisible()
  await expect(page.getByRole('textbox', { name: '修改暂存地名称' })).toHaveValue('东吴临时仓')
  await button(page, '返回').last().click()
  await page
    .getByRole('button', { name: /^东吴临时仓/ })
    .first()
    .click()
  await expect(button(page, '调入位置：东吴临时仓')).toBeVisible()

  const tick = (asset: typeof moved) => page.getByRole('checkbox', { name: asset?.factoryNo ?? '' })
  await button(page, '+ 选择资产').click()
  await tick(gone).click()
  await tick(moved).click()
  await button(page, '下一步').click()
  await page.getByRole('radio', { name: '否' }).click()
  await write(page.getByRole('textbox', { name: '调拨理由' }), '场地周转')

  // The form is left; a colleague moves one of the machines meanwhile.
  await button(page, '返回').click()
  const transfer = { transferOutId: out.id, transferInId: other.id, transferDeviceInstanceIds: [gone?.id] }
  // Moves one of the ticked machines away by a direct call, so the form that was left behind knows
  // nothing of it until it is submitted.
  await call(Apis.deviceTransfer.add, transfer, token)
  await followLink(page, '/device-transfer/form')
  // Place and reason must have been kept while the form was closed. The machines are kept too,
  // which is why submitting now runs into the one that has gone.
  await expect(button(page, '调入位置：东吴临时仓')).toBeVisible()
  await expect(page.getByRole('textbox', { name: '调拨理由' })).toHaveValue('场地周转')
  await button(page, '提交').click()
  await expect(page.getByText(/已不在调出位置附近，请重新选择/)).toBeVisible()

  await button(page, '+ 选择资产').click()
  // The machine that is still there keeps its tick, so only the missing one has to be replaced.
  await expect(tick(moved)).toBeChecked()
  await tick(far).click()
  await button(page, '下一步').click()
  await expect(page.getByText(`所选调出位置与设备${far?.factoryNo}超过5公里，确认是否选择设备`)).toBeVisible()
  await button(page, '取消').click()
  // A second click takes the distant machine out again, so that just the one nearby goes into the
  // transfer.
  await tick(far).click()
  await button(page, '下一步').click()
  // The first double click meets the lost call and the second one succeeds, so the form must stay
  // filled in and ready after a failure.
  await loseCall(page, Apis.deviceTransfer.add)
  await button(page, '提交').dblclick()
  await expect(page.getByText('网络拥堵，请检查网络连接')).toBeVisible()
  await button(page, '提交').dblclick()
  await expect(page.getByText('创建成功')).toBeVisible()

  await followLink(page, '/device-transfer/list')
  await page.getByRole('button', { name: /东吴临时仓/ }).click()
  await expect(page.getByText('场地周转')).toBeVisible()
  await expect(page.getByText(moved?.factoryNo ?? '')).toBeVisible()
})

test('a number of machines is typed anew, corrected in its middle and left empty', async ({ page }) => {
  const { info, getDeviceInventory } = Apis.distribution.acn
  // Answers are changed so that 30 machines are wanted and, further down, 30 of one model are in
  // stock. All numbers typed below stay within that limit. Both routes are set before the login,
  // ahead of any request for them.
  await page.route(`**${info.url}*`, async (route) => {
    const reply = (await (await route.fetch()).json()) as { data: EntryDistribution }
    for (const line of listOf(reply.data.toBeDispatchDevices)) line.count = 30
    await route.fulfill({ json: reply })
  })
  const stock = { deviceSkuInventoryVos: [{ skuId: '1', skuName: 'GTJZ0808', inventory: 30 }] }
  await page.route(`**${getDeviceInventory.url}*`, (route) =>
    route.fulfill({ json: { code: 200, success: true, desc: '', data: stock } }),
  )
  await login(page, 'manager')
  await openLink(page, '/distribution/form', { noticeId: '23004' })
  // Waits for the distance to the site to appear before the selection is opened.
  await expect(page.getByRole('button', { name: /^收起.+ 距工地[\d.]+公里$/ }).first()).toBeVisible()
  await page.getByRole('button', { name: '选设备' }).first().click()

  const count = page.getByRole('textbox', { name: 'GTJZ0808' })
  const press = async (...keys: string[]) => {
    for (const key of keys) await page.keyboard.press(key)
  }
  await count.tap()
  // Goes to the end and deletes two characters. The field must then stay empty instead of jumping
  // to 0, or the next digits would be typed next to a zero.
  await press(TO_END, 'Backspace', 'Backspace')
  await expect(count).toHaveValue('')
  await expect(button(page, '确认')).toBeVisible()
  await press('1', '2')
  await expect(button(page, '确认 （共12台）')).toBeVisible()
  // From 12 the caret moves between the digits, Backspace removes the 1, and the new 2 joins the
  // one that is left: 22.
  await press('ArrowLeft', 'Backspace', '2')
  await expect(button(page, '确认 （共22台）')).toBeVisible()
  // "3.5" counts as 3: there are no half machines, and dropping the point alone would make it 35.
  await press(TO_END, 'Backspace', 'Backspace', '3', '.', '5')
  await expect(button(page, '确认 （共3台）')).toBeVisible()
  await press('Backspace', 'Backspace')
  await count.blur()
  // Empty is allowed only while typing; once the field is left it reads 0.
  await expect(count).toHaveValue('0')
})
