// A customer from the photo of his identity card to the lists and pickers of everybody else.
import { expect, type Page, type Request } from '@playwright/test'
import { Apis } from '@/services/apis'
import {
  button,
  call,
  chooseFiles,
  field,
  followLink,
  leaveSent,
  login,
  loseAnswer,
  openLink,
  openShowcase,
  photo,
  refuse,
  test,
  write,
} from './app'

/** A photo of a card: the gateway recognises the lines that are appended to the picture's file. */
const cardPhoto = (...lines: string[]) => ({
  ...photo,
  buffer: Buffer.concat([photo.buffer, Buffer.from(lines.join('\n'))]),
})

const address = '湖北省武汉市武昌区中南路99号'
const front = (name: string, number: string) =>
  cardPhoto(`姓名 ${name}`, `住址 ${address}`, `公民身份号码 ${number}`)
const back = (until: string) => cardPhoto('中华人民共和国居民身份证', `有效期限 2010.05.01-${until}`)

async function photograph(page: Page, side: '人像' | '国徽', file: typeof photo) {
  await chooseFiles(page, button(page, `上传身份证${side}面`), '从相册选择', file)
}

const search = (page: Page) => page.getByPlaceholder('请输入客户姓名/企业/手机号查找')
const cards = (page: Page) => page.getByRole('button').filter({ hasText: '平台BD维护' })
/** A new person at each try, since the gateway may remember those of earlier tries. */
function somebody(surname: string) {
  const number = String(Date.now()).slice(-8)
  return { name: `${surname}${number}`, phone: `136${number}` }
}
test('a photographed card becomes a customer, whom every list and picker knows', async ({ page }) => {
  const token = await login(page, 'manager')
  const { name, phone } = somebody('欧阳')
  const saves: string[] = []
  page.on(
    'request',
    (request) => void (request.url().includes('/customer/add/') && saves.push(request.url())),
  )

  await openLink(page, '/customer')
  await button(page, '新增客户').click()
  await button(page, '添加身份证信息').click()
  await photograph(page, '人像', photo)
  await expect(page.getByText('未识别到身份证信息，请上传清晰照片')).toBeVisible()
  await write(field(page, '客户对接人姓名'), '错名')
  await write(field(page, '身份证号码'), '42010619751315231X')
  await button(page, '确认').click()
  await expect(page.getByText('身份证号码格式不正确').first()).toBeVisible()

  await photograph(page, '人像', front(name, '420106197508152319'))
  await expect(page.getByText('客户对接人姓名、身份证号码已按上传的身份证信息自动更新')).toBeVisible()
  await expect(field(page, '客户对接人姓名')).toHaveValue(name)
  await button(page, '确认').click()
  await expect(page.getByText('请上传身份证国徽面照片')).toBeVisible()
  await photograph(page, '国徽', back('2020.05.01'))
  await button(page, '确认').click()
  await expect(page.getByText('身份证已过期，请确认是否继续操作？')).toBeVisible()
  await button(page, '保存').click()

  await expect(field(page, '客户对接人姓名')).toHaveValue(name)
  // The card that is there corrects a wrong name once it is confirmed again.
  await write(field(page, '客户对接人姓名'), '错名')
  await button(page, '上传身份证照片').click()
  await write(field(page, '客户对接人姓名'), name)
  await button(page, '确认').click()
  await expect(field(page, '联系电话')).toBeVisible()
  await expect(field(page, '客户对接人姓名')).toHaveValue(name)
  await button(page, '带入身份证住址').click()
  await expect(field(page, '通讯地址')).toHaveValue(address)
  // The address taken from the card can be edited like any text.
  await write(field(page, '通讯地址'), `${address}二号楼`)
  await write(field(page, '联系电话'), phone)
  await page.getByRole('radio', { name: '否' }).first().click()
  await button(page, '保存').click()
  await expect(page.getByText('该客户为失信人，请谨慎合作').first()).toBeVisible()
  await button(page, '保存').dblclick()
  await expect(page.getByText('保存成功')).toBeVisible()
  expect(saves).toHaveLength(1)

  await write(search(page), phone)
  await expect(cards(page)).toHaveCount(1)
  await expect(cards(page)).toContainText(name)

  await openShowcase(page, '表单')
  await button(page, '客户：请选择').click()
  await write(page.getByPlaceholder('请输入客户姓名/企业/手机号进行搜索'), name)
  await page.getByText(name, { exact: true }).click()
  await expect(page.getByText('420106197508152319')).toBeVisible()
  const [kept] = (await call(Apis.customer.page, { search: phone }, token))?.records ?? []
  expect(kept).toMatchObject({
    contactAddress: { fullAddress: `${address}二号楼` },
    merchantCustomerFileVOList: [{ type: 'FRONT' }, { type: 'BACK' }],
  })
})

test('a customer whose answer is lost on the way counts as saved once the server says so', async ({
  page,
}) => {
  const token = await login(page, 'manager')
  const { name, phone } = somebody('司马')
  // The form opens as a copy of another customer, with that customer's address.
  await openLink(page, '/customer/form', { name, keyCustomer: 2, contactAddress: { fullAddress: address } })
  await write(field(page, '联系电话'), phone)
  await loseAnswer(page, Apis.customer.add)
  await button(page, '保存').click()
  await expect(page.getByText('网络拥堵，请检查网络连接')).toBeVisible()
  await button(page, '保存').click()
  await expect(page.getByText('保存成功')).toBeVisible()
  const found = (await call(Apis.customer.page, { search: phone }, token))?.records
  expect(found).toMatchObject([{ name, contactAddress: { fullAddress: address } }])
})

test('whoever types faster than the replies come sees what he asked for last', async ({ page }) => {
  const token = await login(page, 'manager')
  const wanted = (await call(Apis.customer.page, { size: 200 }, token))?.records?.at(-1)
  await openLink(page, '/customer')
  const asksForMany = (request: Request) => Boolean(request.postData()?.includes('"search":"139"'))
  await page.route(`**${Apis.customer.page.url}`, async (route) => {
    if (asksForMany(route.request())) await expect(cards(page)).toHaveCount(1)
    await route.fallback()
  })
  const asking = page.waitForRequest(asksForMany)
  const many = page.waitForResponse((response) => asksForMany(response.request()))
  await write(search(page), '139')
  await asking
  await write(search(page), wanted?.phone ?? '')
  await (await many).finished()
  await expect(cards(page)).toHaveCount(1)
  await expect(cards(page)).toContainText(wanted?.name ?? '')
})

test('the list that opens for a colleague holds his customers, until he is taken out of the filter', async ({
  page,
}) => {
  const token = await login(page, 'manager')
  const { id, name } = (await call(Apis.customer.getSalesBdList, {}, token))?.at(-1) ?? {}
  await openLink(page, '/customer', { initBds: [{ id, name }] })
  await expect(cards(page).first()).toBeVisible()
  await expect(cards(page).filter({ hasNotText: name ?? '' })).toHaveCount(0)
  await button(page, '筛选').click()
  await button(page, '重置').click()
  await button(page, '确定').click()
  await expect(cards(page).filter({ hasNotText: name ?? '' })).not.toHaveCount(0)
})

async function swipe(page: Page, text: string) {
  const box = (await page.getByText(text, { exact: true }).boundingBox())!
  const [x, y] = [box.x + 200, box.y + box.height / 2]
  await page.mouse.move(x, y)
  await page.mouse.down()
  await page.mouse.move(x - 120, y, { steps: 6 })
  await page.mouse.up()
}

test('a swipe marks a key customer, an edit keeps the mark; what the server refuses is taken back', async ({
  page,
}) => {
  const token = await login(page, 'manager')
  const own = {
    ...somebody('钱'),
    keyCustomer: 2,
    contactAddress: { fullAddress: address },
  }
  await call(Apis.customer.add, own, token)
  await openLink(page, '/customer', { initKeyword: own.phone })
  const medal = page.getByRole('img', { name: '重点客户' })

  await refuse(page, Apis.customer.editKeyCustomer, '无权标记该客户')
  await swipe(page, own.name)
  await button(page, '标记重点客户').click()
  await expect(page.getByText('无权标记该客户')).toBeVisible()
  await expect(medal).toBeHidden()
  await swipe(page, own.name)
  await button(page, '标记重点客户').click()
  await expect(medal).toBeVisible()
  await page.getByText(own.name, { exact: true }).click()
  await expect(page.getByText(`${own.name}（${own.phone}）`)).toBeVisible()
  await expect(medal.last()).toBeVisible()

  await button(page, '编辑').click()
  await expect(field(page, '联系电话')).toBeDisabled()
  const contractor = page.getByRole('radiogroup', { name: '客户是否总包' })
  await contractor.getByRole('radio', { name: '是' }).click()
  await button(page, '保存修改').click()
  await expect(page.getByText('总包', { exact: true }).last()).toBeVisible()
  await leaveSent(page)
  await expect(cards(page)).toContainText('总包')
  await expect(medal).toBeVisible()
})

test('a copy needs a phone of its own, and a namesake is pointed out', async ({ page }) => {
  const token = await login(page, 'manager')
  // Journeys beside this one pick the customers at the top by their names.
  const known = (await call(Apis.customer.page, { size: 200 }, token))?.records?.at(-1)
  await openLink(page, '/customer')
  await expect(cards(page).first()).toBeVisible()
  await followLink(page, '/customer/detail', { id: known?.id })
  await button(page, '复制').click()
  await write(field(page, '联系电话'), '23600008803')
  await button(page, '保存').click()
  await expect(page.getByText('请输入正确手机号').first()).toBeVisible()
  await write(field(page, '联系电话'), known?.phone ?? '')
  await button(page, '保存').click()
  await expect(page.getByText(`该手机号已登记为客户${known?.name}`)).toBeVisible()
  await write(field(page, '联系电话'), somebody('').phone)
  await button(page, '保存').click()
  await expect(page.getByRole('dialog')).toContainText(`已有同名客户${known?.name}（${known?.phone}）`)
  await page.getByRole('dialog').getByRole('button').click()
  await expect(page.getByText('保存成功')).toBeVisible()
  // Saving leads back to the list, past the detail of the customer that was copied.
  await expect(page.getByRole('heading', { name: '客户', exact: true })).toBeVisible()
  await expect(
    cards(page)
      .filter({ hasText: known?.name ?? '' })
      .first(),
  ).toBeVisible()
})

test('a collection target is added with a job of his own and picked at once', async ({ page }) => {
  const token = await login(page, 'manager')
  const own = somebody('吴')
  await call(Apis.customer.add, own, token)
  const [customer] = (await call(Apis.customer.page, { search: own.phone }, token))?.records ?? []
  await openLink(page, '/debtor/picker', { customerId: customer?.id })
  await expect(button(page, '确认')).toBeDisabled()
  await button(page, '手动新增催收对象').click()
  await expect(field(page, '手机号')).toHaveValue(own.phone)
  await page.getByText('其他', { exact: true }).click()
  await button(page, '确认').last().click()
  await expect(page.getByText('必填')).toBeVisible()
  await write(field(page, '其他职位'), '出纳')
  await button(page, '确认').last().click()
  await expect(page.getByText('新增成功')).toBeVisible()
  await page.getByRole('radio', { name: new RegExp(`${own.name}.*出纳`, 's') }).click()
  await expect(button(page, '确认')).toBeEnabled()

  // The person who was picked stays picked after being edited.
  await button(page, `编辑${own.name}`).click()
  await expect(field(page, '其他职位')).toHaveValue('出纳')
  await write(field(page, '手机号'), '23700008888')
  await button(page, '确认').last().click()
  await expect(page.getByText('请输入正确手机号')).toBeVisible()
  await write(field(page, '手机号'), '13700008888')
  await page.getByRole('radio', { name: '财务' }).click()
  await button(page, '确认').last().click()
  await expect(page.getByText('编辑成功')).toBeVisible()
  await expect(page.getByRole('radio', { name: /13700008888.*财务/s })).toBeChecked()
  const targets = await call(Apis.customer.getCollectionObjectList, { id: customer?.id }, token)
  expect(targets).toMatchObject([{ name: own.name, phone: '13700008888', jobOther: '' }])
})

test('a customer is read once each when he is opened, edited and saved', async ({ page }) => {
  const token = await login(page, 'manager')
  const known = (await call(Apis.customer.page, { size: 200 }, token))?.records?.at(-1)
  let readings = 0
  page.on('request', (request) => void (request.url().includes(`${Apis.customer.get.url}?`) && readings++))
  await openLink(page, '/customer/detail', { id: known?.id })
  await button(page, '编辑').click()
  await expect(field(page, '客户对接人姓名')).toHaveValue(known?.name ?? '')
  await button(page, '保存修改').click()
  await expect(page.getByText('保存成功')).toBeVisible()
  await expect(page.getByRole('heading', { name: '客户详情' })).toBeVisible()
  await expect.poll(() => readings).toBeGreaterThanOrEqual(3)
  await page.waitForLoadState('networkidle')
  expect(readings).toBe(3)
})
