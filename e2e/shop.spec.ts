// What a merchant is to the platform and to customers: his contract, his shop's page, who looks after his customers,
// and the number by which he logs in. A small merchant of its own keeps it apart from all other journeys.
import { expect } from '@playwright/test'
import { Apis } from '@/services/apis'
import {
  button,
  call,
  chooseFiles,
  field,
  followLink,
  login,
  openFromPage,
  openLink,
  photo,
  refuse,
  SMS_CODE,
  tapTwice,
  test,
  tokenOf,
  watch,
  webPage,
  write,
} from './app'

/**
 * Several tests log in with this number and save to the same merchant, so a test here cannot count
 * on finding the shop untouched.
 */
const owner = '13800000061'
const { merchant } = Apis

/** New digits at each try, since the gateway may remember the numbers of earlier tries. */
const digits = () => String(Date.now()).slice(-8)

test('a merchant signs for his company, once, although the answers get lost on the way', async ({
  page,
  takePhone,
}) => {
  const token = await login(page, owner)
  // One number serves both the company's name and its credit code: ten fixed characters and these
  // eight digits give the eighteen that such a code has.
  const number = digits()
  const name = `武汉立信${number}租赁有限公司`
  const company = await call(
    Apis.enterprise.add,
    { name, unifiedSocialCreditCode: `91420100MB${number}`, legalPerson: '邓立信' },
    token,
  )
  const address = '武汉市青山区和平大道809号'
  // The company has to exist first, because its id from the call above is what ties it to the
  // merchant.
  await call(merchant.enterprise.create, { enterpriseId: company?.id, address }, token)
  // Asks the gateway anew at each call, so the same helper gives the unsigned subject to open the
  // screen with and, at the end, the signed one to check.
  const subjectOf = async () =>
    (await call(merchant.enterprise.list, {}, token))?.find((subject) => subject.name === name)
  await openFromPage(page, '/merchant/sign', { data: await subjectOf() })

  await page.getByRole('radio', { name: '经营人' }).click()
  await expect(field(page, '您的姓名')).toHaveValue('邓立信')
  await page.getByRole('radio', { name: '法人', exact: true }).click()
  // Digits seven to fourteen of an identity number are the date of birth. Here they read 19881312,
  // and there is no month 13, so the next step must be refused. The number written later has
  // 19880512 in that place and gets through.
  await write(field(page, '法人身份证号'), '420107198813120014')
  await write(field(page, '银行账号'), '6217001234567890')
  // Nobody types the bank's name in this test: the form has to fill it in once the account number
  // is there.
  await expect(field(page, '银行开户行')).toHaveValue('中国建设银行')
  await button(page, '下一步').click()
  await expect(page.getByText('身份证号码格式不正确').first()).toBeVisible()
  await write(field(page, '法人身份证号'), '420107198805120014')
  await button(page, '开户行所在省市：请选择').click()
  await page.getByRole('slider').first().press('ArrowDown')
  await page.getByRole('slider').nth(1).press('ArrowDown')
  await button(page, '确定').click()
  await write(field(page, '银行开户支行全称'), '中国建设银行武汉青山支行')
  await button(page, '下一步').click()
  // The summary shows the sixteen digits in groups of four, so the number as it was typed would
  // not be found here.
  await expect(page.getByText('6217 0012 3456 7890')).toBeVisible()

  // Collects the kind of each contract request, in order. The listener must be in place before the
  // button is pressed, since it does not see earlier requests. The pattern has matched before
  // `exec` runs, so there is surely something to find.
  const added: string[] = []
  page.on('request', (request) => {
    if (/(add|edit)-contract/.test(request.url())) added.push(/add|edit/.exec(request.url())![0])
  })
  // The contract itself gets through, but reading it back is refused. The submit button must then
  // be gone, and loading again may only read: one `add` in the list shows that neither the double
  // click nor the reload sent the contract a second time.
  await refuse(page, merchant.contract.detail, '网络繁忙')
  await button(page, '确认提交').dblclick()
  await expect(page.getByText('网络繁忙')).toBeVisible()
  await expect(button(page, '确认提交')).toBeHidden()
  await button(page, '重新加载').click()
  await expect(page.getByText('待签约')).toBeVisible()
  expect(added).toEqual(['add'])

  // It is signed on another phone while it is being corrected here.
  await button(page, '修改资料').click()
  await button(page, '下一步').click()
  const other = await takePhone(owner)
  await openFromPage(other, '/merchant/sign', { data: await subjectOf() })
  await button(other, '去签约').click()
  await webPage(other).getByRole('button', { name: '确认签署' }).click()
  await expect(other.getByText('您已完成入驻签约')).toBeVisible()
  // This page still holds the form from before the signing. Sending it now must lead to the signed
  // state rather than back to a contract that waits for a signature.
  await button(page, '确认提交').click()
  await expect(page.getByText('您已完成入驻签约')).toBeVisible()
  expect((await subjectOf())?.verificationStatus).toBe(2)
})

test('who runs the business for the legal person sends him the link to sign once more', async ({ page }) => {
  const token = await login(page, owner)
  const company = { name: '武汉代办租赁有限公司', unifiedSocialCreditCode: '91420100MB00000001' }
  const enterprise = await call(Apis.enterprise.add, { ...company, legalPerson: '方远' }, token)
  const address = '武汉市青山区和平大道809号'
  await call(merchant.enterprise.create, { enterpriseId: enterprise?.id, address }, token)
  // The contract is added by a direct call, so the test starts at the screen that waits for the
  // signature. The person named in it and the legal person differ, and so do their phones: the
  // message has to go to the legal person's number, not to that of the one who is logged in.
  const contract = {
    lesseeSignSubjectId: enterprise?.id,
    identityType: 2,
    identityName: '邓立信',
    identityCardId: '420107198805120014',
    identityPhone: owner,
    legalPersonName: '方远',
    legalPersonPhone: '13700001234',
    bankAccount: '6217001234567890',
    headBankName: '中国建设银行',
    bankName: '中国建设银行武汉青山支行',
  }
  await call(merchant.contract.add, contract, token)
  // Takes the first subject of the list. The text expected below names this legal person and his
  // phone, so another company's subject would be noticed there.
  const [subject] = (await call(merchant.enterprise.list, {}, token)) ?? []
  await openFromPage(page, '/merchant/sign', { data: subject })
  await expect(page.getByText(/短信已发送至 13700001234，请联系法人 方远/)).toBeVisible()
  await button(page, '复制签署链接').click()
  await expect(page.getByText('复制成功')).toBeVisible()
  // Counting starts before the taps. Two quick taps may cost the legal person only one message.
  const sent = await watch(page, { url: `${merchant.reSendSms.url}?*` })
  await tapTwice(page, '重新发送短信')
  await expect(page.getByText('发送成功')).toBeVisible()
  expect(sent.count).toBe(1)
})

test('a shop gets its categories, models and photos, and loses nothing when its profile does not load', async ({
  page,
}) => {
  const token = await login(page, owner)
  const shop = () => call(merchant.manage.detail, {}, token)
  const name = `立信机械${digits()}`
  const failOnce = () => refuse(page, merchant.manage.detail, '服务繁忙')

  // The refusal is set up before the form opens, because opening it is what loads the profile.
  // Without a profile there must be no save button: saving a form that never got its values could
  // overwrite the shop with blanks.
  await failOnce()
  await openLink(page, '/merchant/manage/form', { field: 'storeName' })
  await expect(page.getByText('加载失败')).toBeVisible()
  await expect(button(page, '保存')).toBeHidden()
  await button(page, '重新加载').click()
  await write(field(page, '店铺名称'), name)
  // Leaving with a changed name brings up a question, and the answer chosen here saves before it
  // leaves.
  await button(page, '返回').last().click()
  await page.getByText('返回保存', { exact: true }).click()
  await expect(page.getByText('保存成功')).toBeVisible()

  await followLink(page, '/merchant/manage/summary')
  // The entry may be a button or plain text. `first` keeps the click from failing when both are
  // found.
  await button(page, '设备管理')
    .or(page.getByText('设备管理', { exact: true }))
    .first()
    .click()
  await button(page, '选择品类').click()
  const lifts = page.getByRole('checkbox', { name: '剪叉车' })
  // A checkbox toggles, and an earlier run may have saved this category already; clicking without
  // looking would then take it away.
  if (!(await lifts.isChecked())) await lifts.click()
  await refuse(page, merchant.manage.update, '保存失败')
  await button(page, '保存').click()
  await expect(page.getByText('保存失败')).toBeVisible()
  // After the refused save the list is opened again and saved without ticking anything, so the
  // choice must have survived the failure.
  await button(page, '选择品类').click()
  await button(page, '保存').click()
  await expect(page.getByText('保存成功')).toBeVisible()
  await expect(page.getByText('型号：').first()).toBeVisible() // which models there are comes with the saved profile
  await button(page, '型号管理').first().click()
  const range = page.getByRole('checkbox', { name: '8米电动剪叉车' })
  if (!(await range.isChecked())) await range.click()
  await button(page, '确定提交').click()
  await expect(page.getByText(/型号：.*8米电动剪叉车/)).toBeVisible()

  await button(page, '图片管理').first().click()
  const upload = button(page, '上传高空设备-剪叉车照片')
  const board = { ...photo, name: 'board.svg', mimeType: 'image/svg+xml' }
  // Draws a small picture with a phone number written on it, which the app has to notice. Saving
  // then brings up a notice instead of finishing, and the picture is deleted before a plain photo
  // takes its place.
  await chooseFiles(page, upload, '从相册选择', {
    ...board,
    buffer: Buffer.from(
      '<svg xmlns="http://www.w3.org/2000/svg" width="60" height="60"><text>13800138000</text></svg>',
    ),
  })
  await expect(page.getByText(/照片可能包含联系电话/)).toBeVisible()
  await button(page, '保存').click()
  await button(page, '我知道了').click()
  await page.getByRole('button', { name: /^删除/ }).last().click()
  await chooseFiles(page, upload, '从相册选择', photo)
  await expect(page.getByRole('button', { name: /^删除/ }).last()).toBeVisible()
  // Counts from here on, so the saves made earlier in this test are left out and the double click
  // must add exactly one.
  const saves: string[] = []
  page.on('request', (request) => void (request.url().includes('update-shop-details') && saves.push('save')))
  await button(page, '保存').dblclick()
  await expect(page.getByRole('heading', { name: '设备管理' })).toBeVisible()
  expect(saves).toHaveLength(1)

  const { storeName, inServiceAllCategoryDevice } = (await shop()) ?? {}
  expect(storeName).toBe(name)
  const category = inServiceAllCategoryDevice?.find(({ level }) => level === 2)
  // For arrays `toMatchObject` also compares the length: a second model range would fail, while
  // further properties of the one range are allowed.
  expect(category).toMatchObject({ modelRangeList: [{ name: '8米电动剪叉车' }] })
  expect(category?.storeBusinessScopeModel?.length).toBeGreaterThan(0)
})

test('a main photo that the platform refuses is a task, and no screen calls it under review any more', async ({
  page,
}) => {
  await login(page, owner)
  await followLink(page, '/merchant/manage/summary')
  await page.getByText('去设置主图').click()
  await chooseFiles(page, page.getByRole('button', { name: /主图/ }).first(), '从相册选择', photo)
  await button(page, '保存').click()
  await expect(page.getByText('主图审核中')).toBeVisible()
  await button(page, '店铺预览').click()
  const refusal = webPage(page).getByRole('button', { name: '模拟主图审核不通过' })
  await refusal.click()
  // Waits until the refusal has gone through. Going back at once could leave the page while the
  // photo is still under review.
  await expect(refusal).toBeHidden()
  await page.goBack()
  await expect(page.getByText('主图审核未通过')).toBeVisible()
  // One more step back reaches the screen with the list of tasks, where the refused photo must
  // turn up as something to do, with the reason given in the form behind it.
  await page.goBack()
  await button(page, '去上传').click()
  await expect(page.getByText(/审核未通过，原因：照片模糊/)).toBeVisible()
})

test('a manager hands the customers of one colleague to another', async ({ page }) => {
  const token = await login(page, owner)
  // Needs a team of at least two: the first gives up his customers, the second receives them. The
  // single step down on the wheel below has to land on that second colleague.
  const [from, to] = (await call(Apis.me.team.saleBdList, {}, token)) ?? []
  const number = digits()
  const name = `陈${number}`
  // The customer is created for the first colleague, so that there is surely one to hand over and
  // to look up afterwards.
  await call(Apis.customer.add, { name, phone: `137${number}`, salesBdId: from?.id }, token)
  await openLink(page, '/me/teams')
  await button(page, `转交${from?.name}的客户`).click()
  await button(page, '转交').click()
  await expect(page.getByText('必填', { exact: true })).toBeVisible()
  await button(page, '转交给：请选择其他人员').click()
  await page.getByRole('slider').press('ArrowDown')
  await button(page, '确定').click()
  const sent: unknown[] = []
  page.on('request', (request) => {
    if (request.url().includes(Apis.me.team.handover.url)) sent.push(request.postDataJSON())
  })
  // Both the button and the confirmation are double-clicked. Two open questions would make the
  // text ambiguous and fail the check, and a second request would show in `sent`, which must hold
  // exactly one.
  await button(page, '转交').dblclick()
  await expect(page.getByText(`确认将客户转交给${to?.name}吗？`)).toBeVisible()
  await button(page, '确定').dblclick()
  await expect(page.getByText('转交成功')).toBeVisible()
  await expect(page.getByRole('heading', { name: '我的团队' })).toBeVisible()
  expect(sent).toEqual([{ toBdId: to?.id, toBdName: to?.name, toBdPhone: to?.phone, fromBdId: from?.id }])
  const [customer] = (await call(Apis.customer.page, { search: name }, token))?.records ?? []
  expect(customer?.salesBdId).toBe(to?.id)
})

test('a member of staff proves his new number and goes on with it', async ({ page }, { retry }) => {
  // Each try may use up a login number by changing it, so a retry takes another: try 0 the first,
  // try 1 the second, and from try 2 on the index finds nothing and the owner steps in.
  const old = (['13800000062', '13800000063'] as const)[retry] ?? owner
  const next = `136${digits()}` as const
  const token = await login(page, old)
  // His id is noted before the change. Logging in with the new number must later give the same id,
  // which shows that the account was moved and no second one created.
  const user = await call(Apis.user.getUserInfo, {}, token)
  await openLink(page, '/merchant/manage/form', { field: 'storeInChargePersonPhone' })
  await expect(page.getByText(`当前手机号：${old}`)).toBeVisible()
  await write(field(page, '新手机号'), next)
  await button(page, '获取验证码').dblclick()
  await expect(page.getByText(/秒后重新获取验证码/)).toBeVisible()
  await write(field(page, '验证码'), '000000')
  await button(page, '保存').click()
  await expect(page.getByText('验证码错误')).toBeVisible()
  await write(field(page, '验证码'), SMS_CODE)
  await button(page, '保存').dblclick()
  await expect(page.getByText('保存成功')).toBeVisible()

  // From now on codes go to the new number.
  await followLink(page, '/me/unregister')
  await page.getByRole('checkbox', { name: '同意账号注销协议' }).click()
  await button(page, '下一步').click()
  await page.getByText('继续注销', { exact: true }).click()
  // The middle four digits are hidden: 13612345678 would appear as 136****5678.
  await expect(page.getByText(`136****${next.slice(-4)}`)).toBeVisible()
  expect((await call(Apis.user.getUserInfo, {}, await tokenOf(next)))?.id).toBe(user?.id)

  await button(page, '短信验证').click()
  const code = field(page, '验证码').last()
  await write(code, '000000')
  await button(page, '提交注销申请').click()
  await expect(page.getByText('验证码错误')).toBeVisible()
  await write(code, SMS_CODE)
  await button(page, '提交注销申请').click()
  await expect(page.getByRole('heading', { name: '账户注销处理中' })).toBeVisible()
  const { applyDetail } = Apis.user.unregister
  // The token from before the change of number is still used, so the change must not have ended
  // that session.
  expect(await call(applyDetail, {}, token)).toMatchObject({ state: 'PENDING' })
  await button(page, '撤回申请').click()
  await expect(page.getByText('撤回成功')).toBeVisible()
  await expect(page.getByRole('heading', { name: '账户注销处理中' })).toBeHidden()
  // Once withdrawn, the application has to be gone from the gateway too, not just from the screen.
  expect(await call(applyDetail, {}, token)).toBeNull()
})
