// One business, from the first word to the last machine back in its yard. Each of the staff does his part on his own
// phone, and after each part every figure that the others see is true.
import { expect, type Locator, type Page } from '@playwright/test'
import dayjs from 'dayjs'
import { Apis } from '@/services/apis'
import type { HeldId, NoticeDeviceInstance } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import {
  button,
  call,
  chooseFiles,
  field,
  followLink,
  openLink,
  photo,
  pressFor,
  scan,
  slide,
  test,
  tokenOf,
  turnWheel,
  webPage,
  write,
} from './app'
import { Books, tab, textOn, type Moves } from './books'

test.use({ permissions: ['geolocation', 'camera'], geolocation: { latitude: 30.508, longitude: 114.393 } })

const site = '汉口江滩医院住院楼项目'
const [boom, forklift] = ['16米电动曲臂车', '3吨电动叉车']
/** What each machine costs by the day and by the month, and the freight for bringing and fetching both. */
const [prices, freight] = [
  [
    { day: 440, month: 8800 },
    { day: 180, month: 3600 },
  ],
  300,
]

/** By the day, until that costs as much as by the month; each machine to the cent. */
const rentFor = (days: number) =>
  prices.reduce((sum, { day, month }) => {
    const rent = Math.min(day * days, month * Math.max(days / 30, 1))
    return sum + Math.round(rent * 100) / 100
  }, 0)

/** What the rent of both machines has come to since they arrived, month by month; who came from 10:00 on pays for half of the first day. */
function billSince(begin: string) {
  const arrival = dayjs(begin)
  const months = new Map<string, number>()
  let days = 0
  let due = arrival.hour() < 10 ? 1 : arrival.hour() < 15 ? 0.5 : 0
  for (let day = arrival.startOf('day'); day.isBefore(dayjs()); day = day.add(1, 'day')) {
    const month = day.format('YYYY-MM')
    months.set(month, (months.get(month) ?? 0) + rentFor(days + due) - rentFor(days))
    days += due
    due = 1
  }
  return { months: [...months.values()], total: rentFor(days) }
}

const radio = (page: Page, name: string) => page.getByRole('radio', { name, exact: true })

/** Waits until the platform's page has closed and the app's own screen is back. */
const closed = (page: Page) => expect(page.locator('iframe')).toHaveCount(0)

async function pressOnPage(page: Page, name: string) {
  await webPage(page).getByRole('button', { name }).click()
  await closed(page)
}

/** A figure at the top of a home. */
async function figureAt(page: Page, name: string) {
  const figure = page.getByRole('button', { name: new RegExp(`^${name} \\d`) })
  return Number(/\d+/.exec((await figure.getAttribute('aria-label')) ?? ''))
}

async function noticeAt(noticeType: string) {
  const query = { noticeType, size: 200 }
  const rows = (await call(Apis.order.enterExitNotice.listV2, query, await tokenOf('manager')))?.records
  return listOf(rows).find(({ projectName }) => projectName === site)?.noticeId
}

/** The machines that are kept for the site. */
async function machinesFor(noticeId: HeldId) {
  const notice = await call(Apis.enter.notice.detail, { noticeId }, await tokenOf('manager'))
  return listOf(notice?.transportWorkOrderList)
    .flatMap(({ transportDeviceList }) => listOf(transportDeviceList))
    .flatMap(({ deviceInstanceList }) => listOf(deviceInstanceList))
}

/** Finds the site's notice under what is to be done next, and does it. */
async function takeUp(page: Page, noticeType: string, todo: string, action: string) {
  await openLink(page, '/order/enter-exit-list', { noticeType })
  await tab(page, new RegExp(`^${todo} \\d`)).click() // the counts come late, and move the tabs
  const card = page.getByRole('button').filter({ hasText: site }).first()
  await card.getByRole('button', { name: action }).click()
}

/** Holds a machine's label before the camera until the app has seen it. */
async function scanLabel(page: Page, open: string, { qrcodeNo }: NoticeDeviceInstance, ...signs: Locator[]) {
  await pressFor(button(page, open), button(page, '扫码'))
  await button(page, '扫码').click()
  await expect(page.locator('video')).toBeAttached()
  await expect(async () => {
    await scan(page, `OV:D/${qrcodeNo}`)
    const isSeen = async () => (await Promise.all(signs.map((sign) => sign.isVisible()))).includes(true)
    await expect.poll(isSeen, { timeout: 1000 }).toBe(true)
  }).toPass()
}

const inspection = (page: Page) => webPage(page).getByRole('button', { name: '提交验机结果' })

/** Finds machines by their numbers, and looks them over. */
async function inspect(page: Page, machines: NoticeDeviceInstance[]) {
  for (const { selfNo } of machines) {
    await pressFor(button(page, '去验机'), page.getByLabel('自编号或出厂编号'))
    await write(page.getByLabel('自编号或出厂编号'), selfNo ?? '')
    await page
      .getByText(selfNo ?? '', { exact: true })
      .last()
      .click()
    await pressOnPage(page, '提交验机结果')
  }
}

/** The customer confirms in his own program that machines came or left. */
async function confirm(page: Page, name: 'enterId' | 'exitId', noticeId: HeldId) {
  await followLink(page, '/single-webview', { uri: `/pages/jump/jump?${name}=${noticeId}` })
  await pressOnPage(page, '确认单据')
}

/** The manager finds what waits for his word at the top of his own page. */
async function agree(manager: Page, matter: string) {
  await manager.goto('/')
  await tab(manager, '我的').click()
  await manager.getByText(new RegExp(`${matter}$`)).waitFor()
  await button(manager, '同意').click()
  await pressOnPage(manager, '同意')
}

async function giveLead(manager: Page) {
  await openLink(manager, '/clue', { defaultSearch: site })
  await button(manager, '线索分配').click()
  await radio(manager, '李晓彤').click()
  await button(manager, '线索分配').last().click()
  await expect(manager.getByText('线索分配成功')).toBeVisible()
}

async function offer(sales: Page) {
  await sales.goto('/')
  await sales
    .getByText(`${site}需要设备，请联系客户并转为商机。`)
    .locator('xpath=following::*[@role="button"][1]')
    .click()
  await button(sales, '转为商机').click()
  await sales.getByText(/^\d{17}[\dX]$/).waitFor() // the customer comes late, and moves the machines down
  for (const machine of [boom, forklift]) {
    await sales.getByRole('button', { name: new RegExp(`^${machine} ×`) }).click()
    if (machine === forklift) await button(sales, '减少').first().click()
    await write(sales.getByRole('textbox', { name: /^预计租赁时长/ }), '20')
    await button(sales, '保存').last().click()
  }
  // A change of machines asks for the freight anew.
  await expect(sales.getByText('租赁20天')).toHaveCount(2)
  await radio(sales, '商家配送').click()
  await expect(radio(sales, '商家配送')).toBeChecked()
  await write(sales.getByRole('textbox', { name: /^预计对客运费/ }), String(freight))
  await turnWheel(sales, '客户签约主体')
  await turnWheel(sales, '商户签约主体')
  await turnWheel(sales, '结算付款方式', 2)
  await radio(sales, '先付款后开票').click()
  await turnWheel(sales, '优惠方案')
  await button(sales, '提交审批').click()
  await expect(sales.getByText('填写商机信息')).toBeHidden()
}

async function makeOrder(sales: Page) {
  await openLink(sales, '/business')
  await tab(sales, /^审批通过/).click()
  const deal = sales.getByRole('button').filter({ hasText: site }).first()
  await deal.getByRole('button', { name: '创建订单' }).click()
  await pressFor(button(sales, '创建订单'), button(sales, '更多授权人'))
  await button(sales, '更多授权人').click()
  await sales.getByText('手动新增授权人').click()
  await write(field(sales, '姓名'), '李静')
  await write(field(sales, '手机号'), '13700009999')
  await write(field(sales, '身份证号码'), '11010519491231002X')
  const added = sales.getByRole('checkbox', { name: '李静' })
  await pressFor(button(sales, '确认').last(), added)
  await added.click()
  await sales.getByRole('button', { name: /^确认（已选/ }).click()
  const answer = sales.waitForResponse(`**${Apis.leagueOrder.createOrder.url}`)
  await button(sales, '确认').click()
  const { data } = (await (await answer).json()) as { data: { orderId: string } }
  await expect(sales.getByText('订单已推送给承租方')).toBeVisible()
  return data.orderId
}

/** What was agreed is to be paid before the machines come: the freight. */
async function payAhead(sales: Page, id: string) {
  await openLink(sales, '/order/sign-order-detail', { id })
  await button(sales, '发起进场').click()
  await expect(sales.getByText(`还需预付 ${freight.toFixed(2)} 元`)).toBeVisible()
  await button(sales, '创建收款码').click()
  await pressOnPage(sales, '模拟客户付款')
}

async function askForMachines(sales: Page, id: string) {
  await openLink(sales, '/order/sign-order-detail', { id })
  await button(sales, '发起进场').click()
  // Pressed at their left ends: further right a press lists the models.
  const position = { x: 12, y: 12 }
  for (const index of [0, 1]) await sales.getByRole('radio').nth(index).click({ position })
  await button(sales, '下一步').click()
  await button(sales, '继续进场').click()
  await write(field(sales, '现场接收人'), '李')
  await sales.getByText(/^李静 1\d{10}$/).click()
  await sales.getByRole('button', { name: /^预期进场时间：/ }).click()
  await button(sales, '确定').click()
  await radio(sales, '平台运送').click()
  await write(field(sales, '对客往返运费'), String(freight))
  await button(sales, '提交').click()
  await expect(sales.getByText('提交成功')).toBeVisible()
}

async function chooseMachines(manager: Page) {
  await takeUp(manager, 'ENTER_NOTICE', '待调度', '进场调度')
  await expect(manager.getByText('已选2台/共2台')).toBeVisible()
  await button(manager, '提交').click()
  await expect(manager.getByText('进场调度提交成功')).toBeVisible()
}

async function askCarrier(manager: Page) {
  await takeUp(manager, 'ENTER_NOTICE', '待出入库', '提交物流承运单')
  await turnWheel(manager, '物流公司')
  await button(manager, '确认提交').click()
  await expect(manager.getByText('进场物流承运单已提交')).toBeVisible()
}

async function sendDriver(carrier: Page) {
  await carrier.goto('/')
  await button(carrier, '待派车 1单').click()
  await button(carrier, '前往派车').click()
  await button(carrier, '添加运输车辆及司机').click()
  await radio(carrier, '10吨板车').click()
  await carrier.getByRole('radio', { name: /^鄂A/ }).first().click()
  await carrier.getByRole('radio', { name: '刘大勇' }).click()
  await button(carrier, '完成').click()
  await button(carrier, '分配任务').click()
  await button(carrier, '完成').click()
  await expect(carrier.getByText('分配完毕').last()).toBeVisible()
  await slide(carrier, '确认派车')
  await expect(carrier.getByText('派车成功')).toBeVisible()
}

async function takeOut(keeper: Page, machines: NoticeDeviceInstance[]) {
  await takeUp(keeper, 'ENTER_NOTICE', '待出入库', '设备出库')
  for (const machine of machines) {
    await scanLabel(keeper, '去出库', machine, inspection(keeper))
    await inspection(keeper).click()
    await expect(keeper.getByText(machine.selfNo ?? '', { exact: true })).toBeVisible()
  }
  await pressFor(button(keeper, '出库完毕（共2台）'), keeper.getByText('设备出库成功'))
}

async function load(driver: Page, machines: NoticeDeviceInstance[], customer: string) {
  // Earlier jobs come before it.
  const job = driver.getByText(`客户：${customer}`).last()
  await job.locator('xpath=following::*[@role="button" and .="查看详情"][1]').click()
  await expect(driver.getByText(customer, { exact: true })).toBeVisible()
  await slide(driver, '到达装车地')
  const seen = ['装车中 (1/2)', '装车完毕，请点击拍照']
  for (const [index, machine] of machines.entries())
    await scanLabel(driver, '装车', machine, driver.getByText(seen[index] ?? ''))
  await button(driver, '拍照').click()
  const choosing = driver.waitForEvent('filechooser')
  await button(driver, '我知道了').click()
  await (await choosing).setFiles(photo)
  await expect(driver.getByText('照片预览，已上传1张')).toBeVisible()
  await slide(driver, '前往卸货地')
  await expect(driver.getByText(/^全程/).first()).toBeVisible()
}

async function unload(driver: Page) {
  await slide(driver, '到达卸货地')
  await expect(driver.getByText('请及时卸车，等待验机签收')).toBeVisible()
}

/** The machines have served for a month already, as it turns out: hands back since when. */
async function correctBegin(manager: Page, noticeId: HeldId) {
  await openLink(manager, '/enter/detail', { noticeId })
  await button(manager, '修改时间').last().click()
  await manager.getByText('请选择', { exact: true }).click()
  const [year, month] = [manager.getByRole('slider').first(), manager.getByRole('slider').nth(1)]
  // They stand on the planned time, which near midnight is the next day's.
  if (parseInt((await month.getAttribute('aria-valuetext')) ?? '') > 1) await month.press('ArrowUp')
  else {
    await year.press('ArrowUp')
    for (let turned = 0; turned < 11; turned++) await month.press('ArrowDown')
  }
  await button(manager, '确定').click()
  const sent = manager.waitForRequest(`**${Apis.enter.notice.updateLeaseTime.url}`)
  await button(manager, '提交').click()
  const { leaseTime } = (await sent).postDataJSON() as { leaseTime: string }
  await expect(manager.getByText(`设备起租时间：${leaseTime.slice(0, 16)}`)).toBeVisible()
  return leaseTime
}

async function report(manager: Page, { selfNo }: NoticeDeviceInstance) {
  await followLink(manager, '/single-webview', { uri: '/v2/pages/repair/create' })
  const page = webPage(manager)
  await write(page.getByLabel('设备自编号'), selfNo ?? '')
  await write(page.getByLabel('故障描述'), '平台升到一半停住')
  await write(page.getByLabel('报修联系人'), '李静')
  await write(page.getByLabel('联系电话'), '13700009999')
  await pressOnPage(manager, '提交报修')
}

async function openRepair(repairer: Page, stage: RegExp, { selfNo }: NoticeDeviceInstance) {
  await repairer.goto('/')
  await tab(repairer, '订单').click()
  await tab(repairer, stage).click()
  const card = repairer.getByText(selfNo ?? '').filter({ visible: true })
  await card.first().click()
}

async function photograph(page: Page, label: string) {
  await chooseFiles(page, button(page, `上传${label}`), '从相册选择', photo)
  await expect(button(page, `查看${label}`)).toBeVisible()
}

async function planRepair(repairer: Page, machine: NoticeDeviceInstance) {
  await repairer.goto('/')
  await expect(repairer.getByText(`${machine.selfNo}无法升降：平台升到一半停住`)).toBeVisible()
  await openRepair(repairer, /^待处理/, machine)
  await button(repairer, '已联系客户').click()
  await repairer.getByRole('radio', { name: '否，需要到现场检修' }).click()
  await button(repairer, '确认').click()
  await write(field(repairer, '电话沟通纪要'), '马上到')
  await button(repairer, '提交').click()
  const himself = repairer.getByRole('radio', { name: '陈志强' })
  await pressFor(button(repairer, '派工'), himself)
  await himself.click()
  await button(repairer, '确认').click()
  await slide(repairer, '到达现场')
  await button(repairer, '填写维修方案').click()
  await button(repairer, '添加').click()
  await repairer.getByText('电气系统', { exact: true }).click()
  await repairer.getByText('控制手柄', { exact: true }).last().click()
  for (const answer of ['损坏', '自然损耗', '更换']) await radio(repairer, answer).click()
  await photograph(repairer, '维修前照片')
  await write(repairer.getByRole('textbox', { name: /^总配件费/ }), '680')
  await button(repairer, '保存').click()
  await button(repairer, '提交审批').click()
  await expect(repairer.getByRole('heading', { name: '审核中' })).toBeVisible()
}

async function repair(repairer: Page, machine: NoticeDeviceInstance) {
  await openRepair(repairer, /^处理中/, machine)
  await button(repairer, '填写处理结果').click()
  await radio(repairer, '可现场修复').click()
  await photograph(repairer, '控制手柄维修后照片')
  await photograph(repairer, '控制手柄配件对比照片')
  await button(repairer, '提交').click()
  await expect(repairer.getByRole('heading', { name: '确认中' })).toBeVisible()
}

/** Hands back what the customer has paid. */
async function collect(manager: Page, begin: string) {
  await openLink(manager, '/project-billing/project-list')
  await write(manager.getByRole('textbox').last(), site)
  await manager.getByText(site, { exact: true }).last().click()
  await expect(manager.getByRole('heading', { name: '工程费用详情' })).toBeVisible()
  const { months, total } = billSince(begin)
  for (const sum of [total, ...months])
    await expect(manager.getByText(`${sum.toFixed(2)}元`, { exact: true }).last()).toBeVisible()
  await button(manager, '去收款').click()
  await button(manager, `修改收款金额：${total.toFixed(2)}`).waitFor()
  await button(manager, '去收款').last().click()
  await pressOnPage(manager, '模拟客户付款')
  return total
}

async function askForExit(sales: Page, id: string) {
  await openLink(sales, '/order/sign-order-detail', { id })
  await button(sales, '发起退场').click()
  for (const index of [0, 1]) await sales.getByRole('radio').nth(index).click()
  await expect(sales.getByText('已选2台设备')).toBeVisible()
  await button(sales, '下一步').click()
  await expect(sales.getByText(/^最早可.*退场$/)).toBeVisible() // the wheels begin there
  await sales.getByRole('button', { name: /^计划退租时间：/ }).click()
  await button(sales, '确定').click()
  await expect(sales.getByRole('button', { name: /^计划离场时间：\d{4}/ })).toBeVisible()
  await field(sales, '现场接收人').click()
  await sales.getByText(/^李静 1\d{10}$/).click()
  await radio(sales, '商家配送').click()
  await button(sales, '提交').click()
  await expect(sales.getByText('设备退场成功')).toBeVisible()
}

async function chooseYard(manager: Page) {
  await takeUp(manager, 'EXIT_NOTICE', '待调度', '退场调度')
  await button(manager, '目的地1：请选择').click()
  await manager.getByRole('radio', { name: /江夏庙山仓/ }).click()
  await button(manager, '确认').click()
  for (const index of [0, 1]) {
    await manager.getByRole('checkbox').nth(index).click()
    await button(manager, '增加').nth(index).click()
  }
  await button(manager, '提交').click()
  await expect(manager.getByText('调度成功')).toBeVisible()
}

async function takeBack(keeper: Page, machines: NoticeDeviceInstance[]) {
  await takeUp(keeper, 'EXIT_NOTICE', '待出入库', '签收入库')
  for (const machine of machines) {
    const added = keeper.getByText(`${machine.selfNo} 已加入本次签收`)
    await scanLabel(keeper, '去验机', machine, inspection(keeper), added)
    if (await inspection(keeper).isVisible()) await pressOnPage(keeper, '提交验机结果')
    // A forklift needs no inspection, so the search stays open for the next machine.
    else await button(keeper, '返回').last().click()
  }
  await button(keeper, '确认签收').click()
  await button(keeper, '确认签收（2台）').click()
  await expect(keeper.getByText('提交成功')).toBeVisible()
}

test('a lead becomes an order, whose machines work, break, are paid for and come back', async ({
  takePhone,
}) => {
  const [manager, sales] = [await takePhone('manager'), await takePhone('sales')]
  const books = new Books(manager)
  await books.begin()

  /** What somebody does, and what it changes for everybody. */
  const step = (name: string, act: () => Promise<unknown>, moves: Moves) =>
    test.step(name, async () => {
      await act()
      await books.expect(moves)
    })

  await step('the manager gives a lead to a colleague', () => giveLead(manager), {
    首页: { 客户: 1, 工程: 1 },
    看板: { 新增客户: 1, 新增工程: 1 },
  })
  await step('she offers machines for it', () => offer(sales), {
    首页: { 审批角标: 1 },
    我的: { 待审批: 1 },
    线索: { 待转化: -1 },
    商机: { 审批中: 1 },
    看板: { 新增商机: 1 },
  })
  await agree(manager, `${site}-商机报价审批`)
  await books.glance({ 首页: { 审批角标: -1 }, 我的: { 待审批: -1 }, 商机: { 审批中: -1, 审批通过: 1 } })
  const orderId = await makeOrder(sales)
  await books.glance({ 订单: { 签约订单: 1 }, 商机: { 审批通过: -1, 待签约: 1 }, 看板: { 新增订单: 1 } })
  await step(
    'the customer signs',
    async () => {
      await followLink(sales, '/single-webview', { uri: `/v2/pages/common/sign?id=${orderId}` })
      await pressOnPage(sales, '确认签署')
    },
    { 商机: { 待签约: -1, 已签约: 1 }, 我的: { 计费工程: 1 } },
  )

  await payAhead(sales, orderId)
  await askForMachines(sales, orderId)
  await books.glance({ 进场: { 待调度: 1 } })
  await step('the manager chooses machines', () => chooseMachines(manager), {
    设备: { 闲置: -2, 在途: 2, 待租: -2, 曲臂车待租: -1 },
    在途: { 待发车: 2 },
    仓库: { 吴家山闲置: -2 },
    进场: { 待调度: -1, 待出入库: 1 },
  })

  const [carrier, driver] = [await takePhone('carrier'), await takePhone('driver')]
  const trips = { waiting: await figureAt(driver, '待出车'), open: await figureAt(driver, '运输中') }
  await askCarrier(manager)
  await sendDriver(carrier)
  const noticeId = await noticeAt('ENTER_NOTICE')
  const machines = await machinesFor(noticeId)
  const keeper = await takePhone('warehouse')
  await takeOut(keeper, machines)
  await books.glance({ 进场: { 待出入库: -1, 待验机: 1 } })
  await driver.goto('/')
  await expect(driver.getByText(new RegExp(`装车，.*到${site}：`))).toBeVisible()
  await button(driver, `待出车 ${trips.waiting + 1}单`).click()
  const { subject } = (await call(Apis.leagueOrder.detail, { orderId }, await tokenOf('manager'))) ?? {}
  await load(driver, machines, subject?.lessee?.name ?? '')
  await books.glance({ 在途: { 待发车: -2, 已发车: 2 }, 仓库: { 吴家山在库: -2 } })
  await step('the driver is there', () => unload(driver), { 在途: { 已发车: -2, 已到达: 2 } })

  await takeUp(manager, 'ENTER_NOTICE', '待验机', '前往验机')
  await inspect(manager, machines)
  await books.glance({ 进场: { 待验机: -1, 待确认: 1 } })
  await driver.goto('/')
  await expect(button(driver, `待出车 ${trips.waiting}单`)).toBeVisible()
  await expect(button(driver, `运输中 ${trips.open}单`)).toBeVisible()
  const begin = await correctBegin(manager, noticeId)
  await step('the customer takes the machines over', () => confirm(manager, 'enterId', noticeId), {
    首页: { 服务中: 2 },
    订单: { 服务中: 2, 进行中: 2 },
    设备: { 在途: -2, 在租: 2, 曲臂车服务中: 1 },
    在途: { 已到达: -2 },
    在租: { 服务中: 2 },
    我的: { 待收款: billSince(begin).total, 预付待收: 1 },
    进场: { 待确认: -1 },
  })

  const broken = machines[0]!
  const repairer = await takePhone('repairer')
  await report(manager, broken)
  await books.glance({ 首页: { 设备角标: 1 }, 维修: { 待处理: 1 } })
  await planRepair(repairer, broken)
  await books.glance({
    首页: { 设备角标: -1, 审批角标: 1 },
    我的: { 待审批: 1 },
    维修: { 待处理: -1, 处理中: 1 },
  })
  await agree(manager, `${broken.selfNo}-维修方案审批`)
  await repair(repairer, broken)
  await step('the broken machine is repaired', () => agree(manager, `${broken.selfNo}-维修结果确认`), {
    首页: { 审批角标: -1 },
    我的: { 待审批: -1 },
    维修: { 处理中: -1 },
  })

  const paid = await collect(manager, begin)
  await books.glance({ 我的: { 待收款: -paid, 预付待收: -1 } })

  await step('the machines are no longer needed', () => askForExit(sales, orderId), {
    设备: { 曲臂车服务中: -1 },
    在租: { 服务中: -2, 待退场: 2 },
    退场: { 待调度: 1 },
  })
  await chooseYard(manager)
  await books.glance({ 退场: { 待调度: -1, 待验机: 1 } })
  await takeUp(manager, 'EXIT_NOTICE', '待验机', '前往验机')
  let lastDay = ''
  const letGo = async () => {
    await inspect(manager, machines)
    lastDay = dayjs().format('YYYY-MM-DD')
  }
  await step('the machines leave the site', letGo, {
    首页: { 服务中: -2 },
    订单: { 进行中: -2, 已完成: 2 },
    设备: { 在途: 2, 在租: -2 },
    在途: { 已退场: 2 },
    在租: { 待退场: -2 },
    退场: { 待验机: -1, 待出入库: 1 },
  })
  await takeBack(keeper, machines)
  await books.glance({
    设备: { 在途: -2, 闲置: 2, 待租: 2, 曲臂车待租: 1 },
    在途: { 已退场: -2 },
    仓库: { 庙山在库: 2, 庙山闲置: 2 },
    退场: { 待出入库: -1, 待确认: 1 },
  })
  const exitId = await noticeAt('EXIT_NOTICE')
  await step('the customer confirms that they have left', () => confirm(manager, 'exitId', exitId), {
    退场: { 待确认: -1 },
  })
  await openLink(sales, '/order/sign-order-detail', { id: orderId })
  await expect(sales.getByRole('heading', { name: '已结束' })).toBeVisible()
  const order = await textOn(sales)
  expect(order).toContain(`租赁预计结束日：${lastDay}`)
  expect(order).toContain('在租 0 台 进 2 台 退 2 台')
})
