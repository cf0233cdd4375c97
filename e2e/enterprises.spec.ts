// Companies: found in a register or entered by hand, those that a merchant signs for, and their letters.
import { expect, type Page } from '@playwright/test'
import { Apis } from '@/services/apis'
import {
  button,
  call,
  chooseFiles,
  field,
  login,
  loseAnswer,
  openLink,
  photo,
  pressFor,
  test,
  write,
} from './app'

const search = (page: Page) => page.getByPlaceholder('请输入企业名称进行搜索')
const shown = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true })

test("a company that no register knows comes with its customer, who shows among the store's figures", async ({
  page,
}) => {
  // A new company at each try, since the gateway may remember those of earlier tries.
  const number = String(Date.now()).slice(-8)
  // Branches have long names.
  const company = `明天${number}建筑工程有限公司武汉光谷分公司`
  const wanted = company.replace('明天', '明天 ')
  const token = await login(page, 'manager')
  const [known] = (await call(Apis.customer.page, { search: '有限公司' }, token))?.records ?? []
  const { id, phone, authStatus, enterpriseList, ...others } = known ?? {}
  await openLink(page, '/customer/form', { ...others, name: `钱${number}` })
  await write(field(page, '联系电话'), `135${number}`)
  await button(page, '添加所属企业').click()

  // Without a network nobody knows whether there is such a company.
  await page.route(/page-by-(local|remote)-name/, (route) => route.abort(), { times: 2 })
  await write(search(page), wanted)
  await button(page, '重新加载').click()
  await expect(page.getByText('您输入的企业不存在')).toBeVisible()
  await button(page, '手动添加企业').click()
  await expect(field(page, '公司名')).toHaveValue(wanted)
  await write(field(page, '公司名'), enterpriseList?.[0]?.name ?? '')
  await write(field(page, '法人'), '钱明天')
  await write(field(page, '统一社会信用代码'), `91420100MA${number}`)
  await button(page, '确认添加').click()
  await expect(page.getByText(/已登记，请核对公司名与统一社会信用代码/)).toBeVisible()
  await write(field(page, '公司名'), company)
  await button(page, '确认添加').dblclick()

  await expect(page.getByText(company, { exact: true })).toBeVisible()
  await button(page, '保存').click()
  await expect(page.getByText('保存成功')).toBeVisible()

  await openLink(page, '/dashboard')
  const figure = page.getByRole('radio', { name: /^新增客户/ })
  await expect(figure).toHaveText(/新增客户\/个[1-9]\d*昨日/)
  await figure.click()
  await button(page, `钱${number}`).or(shown(page, company)).first().click()
  await expect(page.getByRole('heading', { name: '客户详情' })).toBeVisible()

  const [added] = (await call(Apis.customer.page, { search: company }, token))?.records ?? []
  await openLink(page, '/customer/detail', { id: added?.id })
  await button(page, '企业授权').click()
  await button(page, '生成授权书').click()
  await expect(field(page, '授权企业')).toHaveValue(company)
  await write(field(page, '任职部门'), '工程部')
  await write(field(page, '职务'), '项目经理')
  await button(page, '生成授权书').last().click()
  await expect(page.getByRole('img', { name: '第1页' })).toBeVisible()
})

test('a letter of authorisation is written, opened, mended and handed in signed', async ({ page }) => {
  const token = await login(page, 'manager')
  const { customerId: id } = (await call(Apis.leagueOrder.detail, { orderId: '21002' }, token)) ?? {}
  await openLink(page, '/customer/detail', { id })
  await button(page, '企业授权').click()
  await button(page, '生成授权书').click()

  await write(field(page, '任职部门'), '工程部')
  await write(field(page, '职务'), '项目经理')
  await page.getByRole('radio', { name: '指定工程' }).click()
  await button(page, '生成授权书').last().click()
  await expect(page.getByRole('alert').first()).toHaveText('必填')
  await button(page, '添加工程').click()
  await page.getByRole('checkbox').first().click()
  await button(page, '确定').click()
  const site = page.getByRole('button', { name: /^移除/ })
  await expect(site).toBeVisible()

  await page.route('**/storage/**', (route) => route.abort(), { times: 1 })
  await button(page, '生成授权书').last().click()
  await expect(page.getByText('文件无法打开')).toBeVisible()
  await button(page, '重新加载').click()
  await expect(page.getByRole('img', { name: '第1页' })).toBeVisible()

  await button(page, '修改信息').click()
  await expect(field(page, '职务')).toHaveValue('项目经理')
  await expect(site).toBeVisible()
  await page.goBack()

  await button(page, '上传授权书').click()
  await button(page, '提交').click()
  await expect(page.getByText('请上传签署文件')).toBeVisible()
  await chooseFiles(page, button(page, '上传签署文件'), '从相册选择', photo)
  await expect(button(page, '更换签署文件')).toBeVisible()
  await button(page, '生效开始日期：请选择').click()
  await button(page, '确定').click()
  const lettersOf = async () => {
    const [company] =
      (await call(Apis.customer.getCustomerSignSubject, { id }, token))?.enterpriseSubjectList ?? []
    return { status: company?.authStatusEnum, count: company?.authorizeProjects?.[0]?.exps?.length ?? 0 }
  }
  const { count } = await lettersOf()
  await loseAnswer(page, Apis.customer.uploadAuthorizationLetter)
  await button(page, '提交').click()
  await expect(page.getByText('上传授权书失败')).toBeVisible()
  await pressFor(button(page, '提交'), page.getByText('提交成功，2-3个工作日内完成审核'))
  expect(await lettersOf()).toEqual({ status: 2, count: count + 1 })
})

test('a merchant finds a company however quickly he types, and signs for it once', async ({ page }, {
  retry,
}) => {
  const name = ['三峡', '江汉'][retry] ?? ''
  const company = shown(page, new RegExp(`${name}.*有限公司`)).first()
  const token = await login(page, 'excavator')
  const known = (await call(Apis.merchant.enterprise.list, {}, token))?.length ?? 0
  await openLink(page, '/enterprise/subject/list')
  await expect(page.getByText('已认证')).toBeVisible()

  // The answer to the first search comes after that to the second.
  await page.route(`**${Apis.enterprise.pageByLocalName.url}*`, async (route) => {
    if (decodeURIComponent(route.request().url()).includes('name=湖北')) await page.waitForTimeout(1800)
    await route.continue()
  })

  const add = async () => {
    await button(page, '新增企业主体').click()
    await button(page, '企业名称：请选择').click()
    const isAsked = page.waitForRequest(/page-by-local-name/)
    await write(search(page), '湖北')
    await isAsked
    await write(search(page), name)
    await expect(company).toBeVisible()
    await page.waitForTimeout(1000)
    await company.click()
    await expect(shown(page, /^91420100MA/)).toBeVisible()
    await button(page, '确认添加').click()
    await write(field(page, '详细地址'), '武汉市江夏区文化大道18号')
    await button(page, '提交').click()
  }
  // The gateway adds the first company, but its answer gets lost.
  await loseAnswer(page, Apis.merchant.enterprise.create)
  await add()
  await expect(page.getByText('网络拥堵，请检查网络连接')).toBeVisible()
  await button(page, '提交').click()
  await expect(page.getByRole('heading', { name: '企业主体信息' })).toBeVisible()
  await expect(button(page, '去签约')).toBeVisible()
  await page.goBack()
  await expect(company).toBeVisible()
  expect(await call(Apis.merchant.enterprise.list, {}, token)).toHaveLength(known + 1)
})
