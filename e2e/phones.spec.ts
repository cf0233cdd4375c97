// Plays the scripts that the Android and the iOS app carry: what only phones do, and what their engine refuses. Other
// journeys try the rest in a browser.
import { expect } from '@playwright/test'
import dayjs from 'dayjs'
import { Apis } from '@/services/apis'
import { listOf } from '@/services/listOf'
import { money } from '@/services/money'
import { sleep } from '@/services/sleep'
import { imageCodeOf } from '../gateway/platform/imageCode'
import { call, SMS_CODE, test, tokenOf, type Kind, type Who } from './app'
import type { Platform } from './phones/native'
import { Phone } from './phones/Phone'
import { paramsFor, paramsForShop } from './records'
import { screensOf, shopScreens } from './walk/screens'

const platforms: Platform[] = ['android', 'ios']
const screensAtOnce = 30

type Group = {
  kind: Kind
  screens: string[]
  /** Tells with which params a user opens a screen; undefined when there is no record that it could show. */
  load: () => Promise<(screen: string) => object | undefined>
}

const groups: Group[] = [
  { kind: 'manager', screens: screensOf.manager, load: () => paramsFor('manager') },
  { kind: 'excavator', screens: screensOf.excavator, load: () => paramsFor('excavator') },
  { kind: 'merchant', screens: shopScreens, load: paramsForShop },
]

/** Opens screen after screen, presses the tabs of each, and types into its fields. */
async function openAll(platform: Platform, { kind, screens, load }: Group) {
  const faults: string[] = []
  const paramsOf = await load()
  let phone = await Phone.of(kind, platform)
  for (const screen of screens) {
    const params = paramsOf(screen)
    if (!params) continue
    if (!(await phone.open(screen, params))) faults.push(`${screen}: loads for ever`)
    await phone.pressTabs()
    const found = [...(await phone.tryFields()), ...phone.faults()]
    faults.push(...found.map((fault) => `${screen}: ${fault}`))
    if (!found.length) continue
    // What comes next may fail for the same reason.
    phone.stop()
    phone = await Phone.of(kind, platform)
  }
  phone.stop()
  expect(faults).toEqual([])
}

for (const platform of platforms) {
  for (const group of groups) {
    for (let first = 0; first < group.screens.length; first += screensAtOnce) {
      const screens = group.screens.slice(first, first + screensAtOnce)
      const names = `the ${group.kind}'s screens ${screens[0]} to ${screens.at(-1)}`
      test(`${platform}: ${names} open, with their tabs and fields`, () =>
        openAll(platform, { ...group, screens }))
    }
  }
}

/** Plays a job on both phones, each of which may be somebody's already. */
function play(job: string, who: Who | undefined, steps: (phone: Phone) => Promise<unknown>) {
  for (const platform of platforms) {
    test(`${platform}: ${job}`, async () => {
      const phone = await Phone.of(who, platform)
      await steps(phone)
      phone.stop()
      expect(phone.faults()).toEqual([])
    })
  }
}

/** An advertisement comes over a merchant's home, which has a cross of its own. */
async function closeAd(phone: Phone) {
  await phone.find('查看活动')
  await phone.settle() // an iPhone takes no touch on what is still clear, as at the start of its fade
  await phone.press('关闭')
}

for (const kind of ['manager', 'repairer', 'driver', 'carrier', 'excavator', 'merchant'] as const) {
  play(`the ${kind}'s home takes presses on its tabs`, kind, async (phone) => {
    if (kind === 'merchant') {
      await closeAd(phone)
      await phone.find('广告') // the banner between his cards
    }
    await phone.find('我的') // once that has gone
    expect(await phone.pressTabs()).toContain('我的')
  })
}

play('the clock at the top can be read on dark heads and on light ones', 'manager', async (phone) => {
  expect(phone.clock()).toBe('light')
  await phone.press('我的')
  expect(phone.clock()).toBe('dark')
  await phone.open('/qr-code-scanner', {})
  expect(phone.clock()).toBe('light')
  await phone.press('返回')
  expect(phone.clock()).toBe('dark')
})

play("and so on a merchant's", 'merchant', async (phone) => {
  await closeAd(phone)
  await phone.press('首页')
  expect(phone.clock()).toBe('light')
})

play('a new user agrees and logs in, key by key', undefined, async (phone) => {
  await phone.press('同意并继续')
  expect(phone.clock()).toBe('dark')
  await phone.press('请输入手机号')
  await phone.type('1380000<00001')
  expect(await phone.read('请输入手机号')).toBe('138 0000 0001')
  await phone.press('下一步')
  await phone.find('验证码发送成功')
  if (phone.platform === 'android') phone.owner.brokenKeys = ['first', 'second'] // as on some phones by Xiaomi
  await phone.type(SMS_CODE)
  await phone.find('业务管理')
  await phone.restart()
  await phone.find('业务管理')
})

play('a new merchant reads a picture before he gets his code', undefined, async (phone) => {
  await phone.press('同意并继续')
  await phone.press('请输入手机号')
  await phone.type('13312345678')
  await phone.press('下一步')
  await phone.find('输入图形验证码')
  await phone.type(imageCodeOf(/uuid=(\w+)/.exec(phone.called.join())?.[1] ?? ''))
  await phone.press('获取验证码')
  await phone.find('验证码发送成功')
  await phone.type(SMS_CODE)
  await phone.find('商户入驻')
})

play('sums are typed key by key, or pasted', 'manager', async (phone) => {
  const paramsOf = await paramsFor('manager')
  await phone.open('/project-billing/payment', paramsOf('/project-billing/payment') ?? {})
  await phone.press(/^修改收款金额/)
  await phone.type('1250.5')
  expect(await phone.read('收款金额')).toBe('1250.5')
  await phone.open('/performance/enter', paramsOf('/performance/enter') ?? {})
  expect(phone.isTyping()).toBe(false) // the keyboard would come back with the covered field, or open in another one
  await phone.write('对客往返运费', '1200')
  expect(await phone.read('对客往返运费')).toBe('1200')
  await phone.open('/business/modify/price', { canEdit: true })
  await phone.press('加装防护围栏')
  await phone.paste('1,200.00')
  await phone.type('5')
  expect(await phone.read('加装防护围栏')).toBe('1200')
  await phone.type('<<34')
  expect(await phone.read('加装防护围栏')).toBe('1234')
})

play('fields are as they should be after another form was closed', 'manager', async (phone) => {
  const paramsOf = await paramsFor('manager')
  await phone.open('/performance/enter', paramsOf('/performance/enter') ?? {})
  await phone.press('返回')
  await phone.open('/device/form', paramsOf('/device/form') ?? {})
  expect(await phone.tryFields()).toEqual([]) // iPhones use the closed form's fields there
})

play('who leaves out the machine whose count he types changes no other count', 'manager', async (phone) => {
  const paramsOf = await paramsFor('manager')
  await phone.open('/distribution/exit-form', paramsOf('/distribution/exit-form') ?? {})
  await phone.press('目的地1：请选择')
  await phone.press(/仓$/)
  await phone.press('确认')
  const [one = '', other = ''] = phone.text().match(/\S+(?= 在租)/g) ?? []
  for (const name of [one, other]) {
    await phone.press(name)
    await phone.write(`${name}数量`, '1')
  }
  await phone.press(other)
  expect(phone.isTyping()).toBe(false) // Android would go on in the first field
})

play(
  "a machine's number is written while the keyboard still composes its letters",
  'warehouse',
  async (phone) => {
    await phone.open('/qr-code-scanner', {})
    await phone.press('手动输入二维码')
    expect(await phone.tryFields()).toEqual([])
  },
)

play('a greyed button tells why it is grey, wherever it is pressed', 'manager', async (phone) => {
  await phone.open('/device/info-entry', {})
  await phone.pressEdge('立即绑定')
  await phone.find('请确认绑码信息已填写完善')
  expect(phone.owner.heard).toEqual(['请确认绑码信息已填写完善'])
})

play(
  'a driver clocks in, though the phone was locked while it asked for his position',
  'driver',
  async (phone) => {
    await phone.press('去查看')
    phone.owner.permissions = 'open'
    await phone.slide('到达装车地')
    phone.owner.permissions = 'granted'
    await phone.lookAway()
    await phone.find('打卡成功')
  },
)

for (const answer of ['refused', 'rough'] as const) {
  play(
    `a driver whose exact place is ${answer} clocks in once he has allowed it`,
    'driver',
    async (phone) => {
      await phone.press('去查看')
      phone.owner.permissions = answer
      await phone.slide('到达装车地')
      await phone.find('获取定位失败，请检查定位权限设置再重试。')
      phone.owner.permissions = 'granted'
      phone.owner.isLost = true
      await phone.slide('到达装车地')
      await phone.find('暂时无法获取位置，请稍后再试')
      phone.owner.isLost = false
      await phone.slide('到达装车地')
      await phone.find('打卡成功')
    },
  )
}

play('a camera that another program holds costs no photo', 'sales', async (phone) => {
  phone.owner.isCameraTaken = true
  await phone.open('/visit/form', {})
  await phone.find(/青菱河路/) // the question for his place lies over the form before
  await phone.press('上传资料') // on Android the app's finder comes and goes at once, and the phone's own camera opens
  await phone.find('查看上传资料')
})

play('a busy phone tells of a swipe by its last move, and the tab turns', 'manager', async (phone) => {
  await phone.open('/dashboard', {})
  await phone.touch(await phone.find(/^数据更新于/), 'middle', -200)
  await phone.press('品类')
  await phone.find('叉车')
})

play('a swipe beyond the first tab opens nothing', 'manager', async (phone) => {
  await phone.press('订单')
  await phone.touch(await phone.find(/项目$/, 0), 'middle', 150)
  await phone.find('签约订单')
})

play(
  'a tab shows its own page after a finger scrolled another one and drifted aside',
  'manager',
  async (phone) => {
    await phone.open('/dashboard', {})
    await phone.press('设备数据')
    const [finger] = await phone.lay('各类数据说明')
    finger!.move(0, -20)
    finger!.scroll(20)
    for (let step = 0; step < 3; step++) finger!.move(40)
    finger!.lift()
    await phone.press('销售数据')
    await phone.press('自定义')
    await phone.find('开始日期')
  },
)

play('two fingers turn one tab, as does one beside a thumb that rests', 'repairer', async (phone) => {
  await phone.open('/repair/repair-list', {})
  const [one, other] = await phone.lay('待派工', '待沟通')
  for (let step = 0; step < 4; step++) {
    one!.drift(-50)
    other!.move(-50)
  }
  one!.lift()
  await phone.find('检修中')
  // The one that stays has turned its tab, also when another finger lands.
  other!.move(-1)
  const [third] = await phone.lay('检修中')
  other!.move(-1)
  third!.lift()
  other!.lift()
  await phone.settle()
  const [thumb] = await phone.lay('检修中')
  const [finger] = await phone.lay('维修中')
  for (let step = 0; step < 4; step++) {
    thumb!.drift(-1)
    finger!.move(-50)
  }
  finger!.lift()
  await phone.find(/^耗时/)
  thumb!.lift()
})

play(
  'a document follows the finger that stays, and turns once it is small again',
  'manager',
  async (phone) => {
    await phone.open('/order/sign-order-detail', { id: '21002' })
    await phone.press('租赁合同签约模板.pdf')
    await phone.press('左右滑动，查看多个文件')
    for (const scale of [2, 1]) {
      const [one, other] = await phone.lay('加载中', '加载中')
      one!.enlarge(scale)
      one!.lift()
      for (let step = 0; step < 4; step++) other!.move(50)
      other!.lift()
      await phone.settle()
      await phone.find(`文件${scale}/2`)
    }
  },
)

play('the first press counts after two fingers have pinched a map', 'manager', async (phone) => {
  await phone.open('/address/location', { lat: 30.5, lng: 114.3 })
  for (let time = 0; time < 2; time++) {
    const [one, other] = await phone.lay('地图', '地图')
    one!.move(40)
    one!.lift()
    other!.move(-40)
    other!.lift()
  }
  await phone.press('返回')
  await phone.find('业务管理')
})

play('a thumb that rests on a button presses nothing when another finger leaves', 'sales', async (phone) => {
  const [thumb] = await phone.lay('去创建')
  const [other] = await phone.lay('我的')
  other!.lift()
  thumb!.lift()
  await phone.settle()
  await phone.find('去创建')
  const [glove, edge] = await phone.lay('去创建', '去创建')
  edge!.lift()
  glove!.lift()
  await phone.find('创建订单')
  await phone.settle()
  const [resting, palm] = await phone.lay('创建订单', '商机详情')
  palm!.lift()
  resting!.lift()
  await phone.settle()
  const [finger] = await phone.lay('创建订单', '商机详情')
  finger!.lift()
  await phone.find('填写商机信息')
})

play('a driver clocks in once, with his palm on the screen', 'driver', async (phone) => {
  await phone.press('去查看')
  const [thumb, palm] = await phone.lay('右滑到达装车地', '运输明细')
  for (let step = 0; step < 5; step++) thumb!.move(50)
  palm!.lift()
  thumb!.lift()
  await phone.find('打卡成功')
  expect(phone.called.filter((url) => url.endsWith('driver-clock'))).toHaveLength(1)
})

play('a date is the one to which a screen reader or a thumb has turned it', 'manager', async (phone) => {
  await phone.open('/dashboard', {})
  await phone.press('自定义')
  const [yesterday, before] = [1, 2].map((days) => dayjs().date(Math.max(1, dayjs().date() - days)))
  expect(await phone.turnBack('日')).toEqual({ text: yesterday!.format('DD日') })
  const [thumb, other] = await phone.lay('日', '开始日期')
  thumb!.move(0, 40)
  other!.move(0, -90)
  other!.lift()
  thumb!.lift()
  const palm = phone.layPalm()
  await phone.press('开始日期')
  palm!.lift()
  await phone.press('确定')
  await phone.find(before!.format('YYYY/MM/DD-结束日期'))
})

play('a busy phone gets four presses at once, and a repeated one is one', 'manager', async (phone) => {
  const token = await tokenOf('manager')
  const noticeType = 'ENTER_NOTICE'
  const notices = await call(Apis.order.enterExitNotice.listV2, { noticeType, size: 200 }, token)
  const pending = notices?.records?.findLast((notice) => notice?.noticeStatus === 'PENDING')
  const { noticeId } = pending ?? {}
  const reasons = await call(Apis.performance.enter.cancelReasonList, { noticeTicketType: noticeType }, token)
  const [one = '', other = ''] = listOf(reasons).map(({ desc }) => desc ?? '')
  await phone.open('/enter/cancel', { noticeTicketId: noticeId, noticeType })
  await phone.pressAtOnce(one, other, other, '提交')
  const remark = async () => (await call(Apis.enter.notice.detail, { noticeId }, token))?.cancelRemark ?? ''
  await expect.poll(remark).toContain(one)
  expect(await remark()).toContain(other)
})

play('a busy phone deletes the very destinations whose buttons were pressed', 'manager', async (phone) => {
  await phone.open('/distribution/exit-form', { noticeId: '23038' })
  for (const [index, place] of [/^江夏庙山仓/, /王家湾大修厂/, /藏龙岛临时仓/].entries()) {
    if (index) await phone.press('新增目的地')
    await phone.press(`目的地${index + 1}：请选择`)
    if (index) await phone.press('其他存放地')
    await phone.press(place)
    await phone.press('确认')
    await phone.press('3吨电动叉车')
    await phone.press('增加')
  }
  await phone.pressAtOnce(await phone.find('删除', 0), await phone.find('删除', 1))
  expect(phone.text()).toMatch(/江夏庙山仓(?!.*(大修厂|临时仓))/)
})

play('a contract is downloaded and opened', 'manager', async (phone) => {
  await phone.open('/order/sign-order-detail', { id: '21002' })
  await phone.press('租赁合同签约模板.pdf')
  await phone.press('左右滑动，查看多个文件')
  await phone.press('下载')
  await phone.answer('打开')
  expect(phone.owner.handedOver.join()).toContain('.pdf')
})

play('a fund is spread over two projects', 'manager', async (phone) => {
  const token = await tokenOf('manager')
  const [fund] = (await call(Apis.projectBilling.unlinkedAmountList, { page: 1 }, token))?.records ?? []
  const projects = (await call(Apis.projectBilling.projectPage, { page: 1, size: 2 }, token))?.records ?? []
  const shares = [money.subtract(fund?.payAmount, 1), '1']
  await phone.open('/project-billing/link-amount', { unlinkedData: fund, checkedList: projects })
  for (const [index, project] of projects.entries())
    await phone.write(`关联金额：${project?.projectName}`, String(shares[index]))
  await phone.press('确认关联')
  expect(phone.isTyping()).toBe(false) // the keyboard would take half of the sheet's room
  await phone.press('已阅读')
  await phone.press('确认')
  await phone.find('资金关联成功')
  const parts = await call(Apis.projectBilling.amountSplitList, { payFlowSeqId: fund?.payFlowSeqId }, token)
  expect(parts?.map((part) => Number(part?.splitAmount))).toEqual(shares.map(Number))
})

play('a merchant pays for a lead, and calls the customer', 'merchant', async (phone) => {
  await phone.open('/merchant/lead/detail', { id: '24003' })
  await phone.press('立即联系')
  await phone.press(/^确认支付\d+元$/)
  await phone.find('购买成功')
  await phone.find('实付金额')
  await phone.press('立即联系')
  await phone.find(/拨打隐私号/)
})

play("a merchant chooses his shop's main photo from the album", 'merchant', async (phone) => {
  await phone.open('/merchant/manage/form', { field: 'storePics' })
  phone.owner.backsOut = true
  await phone.press(/主图/)
  await phone.press('从相册选择')
  phone.owner.backsOut = false
  await phone.press(/主图/)
  await phone.press('从相册选择')
  await phone.press('保存')
  const shop = await call(Apis.merchant.manage.detail, {}, await tokenOf('merchant'))
  expect(shop?.storeMainImage).toMatchObject({ checkStatus: 1 })
})

play('an opportunity is handed in, and an approved one becomes an order', 'manager', async (phone) => {
  const token = await tokenOf('manager')
  const { records } = await call(Apis.business.page, { page: 1, size: 100 }, token)
  const [refused, approved] = ['APPROVAL_FAILED', 'APPROVED'].map((status) =>
    records?.find((record) => record?.status === status),
  )
  const load = (record: typeof refused) => call(Apis.business.get, { id: record?.id }, token)

  await phone.open('/business/form', { id: refused?.id })
  await phone.write('内部备注', '客户着急')
  await phone.press('提交审批')
  await phone.find('业务管理')
  expect(await load(refused)).toMatchObject({ status: 'WAIT_APPROVAL', note: '客户着急' })

  await phone.open('/business/form', { id: approved?.id })
  await phone.press('创建订单')
  await phone.press(approved?.customerName ?? '')
  await phone.press('确认')
  await phone.find('订单已推送给承租方')
  expect(await load(approved)).toMatchObject({ status: 'WAIT_SIGN', orderId: expect.anything() })
})

play('a photo is taken, stamped with its place, stored and sent', 'sales', async (phone) => {
  const token = await tokenOf('sales')
  const [customer] = (await call(Apis.customer.page, { page: 1 }, token))?.records ?? []
  await phone.open('/visit/form', {})
  await phone.press('客户')
  await phone.press('跑动对象：请选择客户')
  await phone.press(customer?.name ?? '')
  await phone.press('确认添加')
  await phone.press('需求沟通')
  await phone.write('跑动内容阐述', '客户二期下月开工，需要剪叉车六台')
  await phone.press('上传资料')
  // While the phone's own camera is open, Android may end the app: so there the app takes photos by itself.
  if (phone.platform === 'android') {
    await phone.press('拍照')
    expect(phone.isTyping()).toBe(false) // the keyboard would cover half of the picture
    expect(phone.clock()).toBe('light') // on the camera's black ground
    await phone.press('使用照片')
  }
  await phone.find('查看上传资料')
  await phone.press('提交')
  await phone.find('跑动记录')
  const [visit] = (await call(Apis.lead.page, { visitType: 'VISIT' }, token))?.records ?? []
  const { photos } = await call(Apis.lead.detail, { id: visit?.id ?? '' }, token)
  const stored = await fetch(photos?.[0]?.presignedUrl ?? '')
  expect(await stored.text()).toMatch(/a photo[^]*武汉市·青菱河路/)
  expect(phone.owner.pictures).toHaveLength(1) // shown without being fetched
  expect(phone.storage.copies()).toEqual([])
})

play('a driver loads by scan, photographs, departs and arrives', 'driver', async (phone) => {
  const transportWorkOrderId = '28001'
  const order = await call(Apis.delivery.enter.detail, { transportWorkOrderId }, await tokenOf('driver'))
  await phone.open('/delivery/detail', { transportWorkOrderId })
  await phone.slide('到达装车地')
  await phone.find('打卡成功')
  const lines = listOf(order?.driverTransportWorkOrderDeviceList)
  phone.owner.isCameraTaken = true // by another program, for a moment
  for (const { qrcodeNo } of lines.flatMap((line) => listOf(line.serviceOrderDevice))) {
    await phone.press('装车')
    await phone.press('扫码')
    if (phone.owner.isCameraTaken) {
      await phone.find('相机加载失败，点击重试')
      phone.owner.isCameraTaken = false
      await phone.press('相机加载失败，点击重试')
    }
    await phone.scan(qrcodeNo)
  }
  await phone.find('装车完毕，请点击拍照')
  await phone.press('拍照')
  await phone.press('我知道了')
  if (phone.platform === 'android') {
    await phone.find('手电筒') // the finder comes once the example has gone
    await phone.press('拍照')
    await phone.press('使用照片')
  }
  await phone.find('照片预览，已上传1张')
  // The card that tells of the upload takes touches until it has faded out.
  await expect.poll(() => phone.text()).not.toMatch(/上传中|加载中/)
  await phone.slide('前往卸货地')
  await phone.find(/^全程/)
  const time = phone.move(30.6)
  const token = await tokenOf('driver')
  const seen = async () =>
    (await call(Apis.common.latestLocation, {}, token)) as { locateTime?: number } | null
  await expect.poll(async () => (await seen())?.locateTime, { timeout: 30_000 }).toBe(time)
  await phone.slide('到达卸货地')
  await phone.find('请及时卸车，等待验机签收')
})

play('a repairer finds a machine in another tab than the first', 'repairer', async (phone) => {
  const token = await tokenOf('repairer')
  const rows = listOf((await call(Apis.repair.page, { status: 'HANDLING', size: 200 }, token))?.records)
  const selfNo = rows.at(-1)?.selfNo ?? ''
  await phone.open('/repair/repair-list', {})
  await phone.press(/^处理中/)
  await phone.write('可输入自编号、出厂编号、设备名称、二维码ID', selfNo)
  await phone.press(selfNo)
  await phone.find('客户报修信息')
})

play('a repairer plans a new part, with a photo of the old one', 'repairer', async (phone) => {
  const token = await tokenOf('repairer')
  const rows = listOf((await call(Apis.repair.page, { status: 'HANDLING', size: 200 }, token))?.records)
  const orders = await Promise.all(rows.map(({ id }) => call(Apis.repair.detail, { id }, token)))
  const order = orders.find((one) => one?.owner && one.status === 'HANDLING')
  await phone.open('/repair/detail', { id: order?.id })
  await phone.press('填写维修方案')
  await phone.press('添加')
  await phone.press('平台与底盘')
  await phone.press('轮胎')
  for (const answer of ['磨损', '自然损耗', '更换']) await phone.press(answer)
  await phone.press('上传维修前照片')
  await phone.press('从相册选择')
  await phone.find('查看维修前照片')
  await phone.write('总配件费  (元)', '320')
  await phone.press('保存')
  await phone.press('提交审批')
  await phone.find('审核中')
  const planned = await call(Apis.repair.detail, { id: order?.id }, token)
  expect(planned?.details).toMatchObject([{ errCost: '320', beforeFiles: [{}] }])
})

play('an order gets one more person, and is signed on paper', 'sales', async (phone) => {
  await phone.press('去创建')
  await phone.press('创建订单') // leads to the offer, which has such a button too
  await phone.press('创建订单')
  await phone.press('更多授权人')
  await phone.press('手动新增授权人')
  await phone.write('姓名', '李静')
  await phone.write('手机号', '13700009999')
  await phone.write('身份证号码', '11010519491231002X')
  await phone.press('确认')
  await phone.press('李静')
  await phone.press('确认（已选2名）')
  await phone.press('确认')
  await phone.press('查看订单')
  await phone.find(/13700009999/)
  await phone.press('合同签约')
  await phone.press('企业线下签（标准合同）')
  await phone.press('上传文件')
  await phone.press('从相册选择')
  await phone.press('订单签约日期：请选择年月日')
  await phone.press('确定')
  await phone.press('上传并提交审批')
  await phone.find('审批中')
})

play("an order's machines are sent for, to a person whom the form suggests", 'manager', async (phone) => {
  const orderId = '21067' // waits for its machines
  await phone.open('/order/sign-order-detail', { id: orderId })
  await phone.press('发起进场')
  await phone.press('下一步')
  await phone.write('现场接收人', '邓')
  await phone.find(/^邓涛 1\d{10}$/)
  await sleep(300) // they take no press before they can have been seen
  await phone.press(/^邓涛 1\d{10}$/)
  expect(await phone.read('联系电话')).toMatch(/^1\d{10}$/)
  expect(phone.isTyping()).toBe(true)
  await phone.press('预期进场时间：请选择')
  expect(phone.isTyping()).toBe(false) // the wheels get its room
  await phone.press('确定')
  await phone.press('提交')
  await phone.find('提交成功')
})

play('a customer is written down from the photos of his identity card', 'manager', async (phone) => {
  const [name, idCardNo, fullAddress] = ['欧阳春', '42011519980624125X', '武汉市武昌区中南路99号']
  const sides = {
    人像: ['a photo', `姓名 ${name}`, `住址 ${fullAddress}`, `公民身份号码 ${idCardNo}`],
    国徽: ['a photo', '中华人民共和国居民身份证', '有效期限 2010.05.01-2050.05.01'],
  }
  await phone.open('/customer/form', { keyCustomer: 2 })
  await phone.press('添加身份证信息')
  for (const [side, lines] of Object.entries(sides)) {
    phone.owner.photo = lines.join('\n')
    await phone.press(`上传身份证${side}面`)
    await phone.press('从相册选择')
    await phone.find(`更换身份证${side}面`)
  }
  await phone.press('确认')
  await phone.press('带入身份证住址')
  await phone.write('联系电话', '13612340001')
  await phone.press('保存')
  await phone.find('保存成功')
  const found = await call(Apis.customer.page, { search: '13612340001' }, await tokenOf('manager'))
  expect(found?.records).toMatchObject([{ name, idCardNo, contactAddress: { fullAddress } }])
})
