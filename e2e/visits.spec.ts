// Visits are written down on the spot: with one hand, a weak network, and a phone that others use too.
import { expect, type Page } from '@playwright/test'
import { Apis } from '@/services/apis'
import {
  button,
  call,
  chooseFiles,
  followLink,
  login,
  loseAnswer,
  openLink,
  photo,
  pressFor,
  refuse,
  test,
  write,
} from './app'

const site = { latitude: 30.508, longitude: 114.393 }
test.use({ permissions: ['geolocation', 'camera'], geolocation: site })

/** A customer whom no other journey knows. */
async function addCustomer(token: string, name: string) {
  const phone = `137${String(Date.now()).slice(-8)}`
  await call(Apis.customer.add, { name, phone }, token)
  const [customer] = (await call(Apis.customer.page, { search: phone }, token))?.records ?? []
  return { id: customer?.id, phone }
}

const searchBoxes = {
  customer: '请输入客户姓名/企业/手机号进行搜索',
  project: '请输入工程名称进行搜索',
  colleague: '请输入BD姓名/手机号进行搜索',
}

async function pick(page: Page, kind: keyof typeof searchBoxes, search: string, name = search) {
  await write(page.getByPlaceholder(searchBoxes[kind]), search)
  await page.getByText(name).filter({ visible: true }).first().click()
  await button(page, '确认添加').click()
}

async function takePhoto(page: Page, label: string) {
  const choosing = page.waitForEvent('filechooser')
  await button(page, label).click()
  await (await choosing).setFiles(photo)
  await expect(button(page, `查看${label}`)).toBeVisible()
}

const content = (page: Page) => page.getByRole('textbox', { name: '跑动内容阐述' })
const talk = '客户二期下月开工，需要剪叉车六台'

test('a visit left by "back" goes on from its draft, and is sent once over a bad network', async ({
  page,
}) => {
  const token = await login(page, 'sales')
  const { id, phone } = await addCustomer(token, '严冬梅')
  await openLink(page, '/visit/form')
  await page.getByRole('radio', { name: '客户' }).click()
  await button(page, '跑动对象：请选择客户').click()
  await pick(page, 'customer', phone, '严冬梅')
  await page.getByRole('radio', { name: '需求沟通' }).click()
  await write(content(page), talk)
  await page.goBack()
  await expect(content(page)).toBeHidden()

  await followLink(page, '/visit/form')
  await expect(button(page, '跑动对象：严冬梅')).toBeVisible()
  await expect(page.getByRole('radio', { name: '需求沟通' })).toBeChecked()
  await expect(content(page)).toHaveValue(talk)
  await button(page, '提交').click()
  await expect(page.getByRole('group', { name: '上传资料' })).toContainText('必填')
  await takePhoto(page, '上传资料')

  await refuse(page, Apis.lead.add, '该客户今日已记录跑动')
  await button(page, '提交').click()
  await expect(page.getByText('该客户今日已记录跑动')).toBeVisible()
  await expect(content(page)).toHaveValue(talk)

  // The place is looked up again: a missing network must not be reported as a failing GPS.
  await page.context().setOffline(true)
  await button(page, '提交').click()
  await expect(page.getByText('网络拥堵，请检查网络连接')).toBeVisible()
  await page.context().setOffline(false)
  await page.goBack()
  await expect(content(page)).toBeHidden()
  await followLink(page, '/visit/form')
  await expect(button(page, '查看上传资料')).toBeVisible()
  await expect(page.getByText(/^位置：/)).toBeVisible()
  // The place in sight counts where it can't be looked up anew.
  await page.route('**/v3/geocode/regeo*', (route) => route.abort())
  // The answer gets lost, and whoever presses again makes no second one.
  await loseAnswer(page, Apis.lead.add)
  await button(page, '提交').click()
  await expect(page.getByText(/^网络拥堵/)).toBeVisible()
  await button(page, '提交').dblclick()
  await expect(page.getByText('提交成功')).toBeVisible()
  await expect(page.getByRole('heading', { name: '跑动记录' })).toBeVisible()
  await expect(page.getByText('严冬梅').first()).toBeVisible()
  const kept = await call(Apis.lead.page, { search: phone }, token)
  expect(kept?.records).toMatchObject([{ visitObjectId: id, purposes: [{ content: talk }] }])

  await followLink(page, '/customer/history', { id })
  await expect(page.getByText('跑动 需求沟通')).toBeVisible()
  await followLink(page, '/visit/form')
  await expect(content(page)).toHaveValue('')
})

test('colleagues on the same phone each have a draft of their own', async ({ page }) => {
  await login(page, 'manager')
  await openLink(page, '/visit/form')
  await page.getByRole('radio', { name: '客户' }).click()
  await write(content(page), talk)
  await login(page, 'sales')
  await followLink(page, '/visit/form')
  await expect(content(page)).toHaveValue('')
  await page.getByRole('radio', { name: '客户' }).click()
  await write(content(page), '客户暂无需求')
  await login(page, 'manager')
  await followLink(page, '/visit/form')
  await expect(content(page)).toHaveValue(talk)
})

test('a site is checked in at from near by, and leads on to the customer found there', async ({
  page,
  context,
}) => {
  const token = await login(page, 'manager')
  const areaAddress = { lat: site.latitude, lng: site.longitude, fullAddress: '珞喻路光谷广场' }
  const projectName = '严家湾跑动验收项目'
  await call(Apis.project.addProject, { projectName, areaAddress }, token)
  const earlier = (await call(Apis.lead.page, { visitType: 'VISIT', size: 50 }, token))?.records ?? []
  const old = earlier.findLast(({ visitObjectPhone }) => visitObjectPhone)
  const oldName = old?.visitObjectName ?? ''

  await openLink(page, '/visit/form', { experimental: true })
  await expect(page.getByText(/^位置：/)).toBeVisible()
  await page.getByRole('radio', { name: '工程' }).click()
  await button(page, '跑动对象：请选择工程').click()
  await pick(page, 'project', projectName)
  await page.getByRole('radio', { name: '线索挖掘' }).click()
  await page.getByRole('radio', { name: '已完工' }).click()
  await write(page.getByRole('textbox', { name: '工程来源' }), '路过')
  await write(page.getByRole('textbox', { name: '该地址现状' }), '已交付')
  await button(page, '挖掘到的客户：请选择').click()
  await write(page.getByPlaceholder(searchBoxes.customer), old?.visitObjectPhone ?? '')
  await page.getByRole('checkbox', { name: oldName }).click()
  await button(page, '确认').click()
  await expect(button(page, `挖掘到的客户：${oldName}（${old?.visitObjectPhone}）`)).toBeVisible()
  await chooseFiles(page, button(page, '上传资料'), '从相册选择', photo)
  await expect(button(page, '查看上传资料')).toBeVisible()

  // What counts is where the phone is by now, whatever the form has shown. A position of the last seconds is as new.
  await context.setGeolocation({ latitude: site.latitude + 0.03, longitude: site.longitude })
  const isTooFar = page.getByText('当前位置无法打卡，\n离目的地超过 2 公里')
  await page.waitForTimeout(5000)
  await button(page, '提交').click()
  await expect(isTooFar).toBeVisible()
  await context.setGeolocation(site)
  const isAsked = page.getByText(`挖掘到的${oldName}客户已创建超过一周，是否确认为本次跑动挖掘？`)
  await pressFor(button(page, '提交'), isAsked)
  await button(page, '确认提交').click()
  await button(page, '填写挖掘线索').click()
  await expect(button(page, `工程信息：${projectName}`)).toBeVisible()
  await page.goBack()
  await expect(button(page, '提交')).toBeHidden()
})

test('a manager writes down with whom he went along, and to whom', async ({ page }) => {
  const token = await login(page, 'manager')
  const { phone } = await addCustomer(token, '严家辉')
  await followLink(page, '/lead', { role: 'manager' })
  await button(page, '陪访对象：请选择').click()
  await pick(page, 'colleague', '罗敏')
  await button(page, '目的：请选择').click()
  await page.getByText('协助销售').click()
  await page.getByText('重点客户攻坚').click()
  await button(page, '完成').click()
  await button(page, '跑动对象：请选择').click()
  await pick(page, 'customer', phone, '严家辉')
  const text = page.getByRole('textbox', { name: '内容阐述' })
  await write(text, '只写了九个字的内容')
  await button(page, '提交').click()
  await expect(page.getByText('请填写陪访内容，且内容不少于10个字')).toBeVisible()
  await write(text, '一起向客户说明了长期租赁的价格')
  await takePhoto(page, '添加图片（必填）')
  await button(page, '提交').click()
  await expect(page.getByRole('tab', { name: '陪访' })).toHaveAttribute('aria-selected', 'true')
  await page.getByText('罗敏').first().click()
  await expect(page.getByText('一起向客户说明了长期租赁的价格')).toBeVisible()
  await expect(page.getByText('严家辉')).toBeVisible()
})

test.describe('without a position', () => {
  test.use({ permissions: [] })

  test('nothing is sent, and the answers stay', async ({ page }) => {
    const token = await login(page, 'sales')
    const { id } = await addCustomer(token, '严立平')
    const draft = {
      visitObjectType: 'CUSTOMER',
      visitObjectId: id,
      purpose: 'DEMAND',
      content: talk,
      photos: [{ url: 'gate.png' }],
    }
    await page.evaluate((value) => localStorage.setItem('visitForm', JSON.stringify({ value })), draft)
    let sent = 0
    await page.route(`**${Apis.lead.add.url}`, () => void sent++)
    await followLink(page, '/visit/form')
    await expect(page.getByText('请前往设置中开启定位权限')).toBeVisible()
    await button(page, '提交').click()
    await expect(page.getByText(/^无法获取你的位置信息，请前往设置中开启定位服务/)).toBeVisible()
    await expect(content(page)).toHaveValue(talk)
    expect(sent).toBe(0)
  })
})
