import type { LeaseOrder } from '@/services/apis/types'
import { lesseeRows, lessorRows } from './partyRows'
import { addressOf, regionOf, workOf } from './site'

const subject: LeaseOrder['subject'] = {
  lessee: { unifiedSocialCreditCode: 'C1', legalPerson: '王五', contractSignerName: '赵六' },
}
const textsOf = (rows: { label: string; value?: string | null }[]) =>
  rows.map(({ label, value }) => `${label}=${value ?? ''}`)

test('a person shows a masked number, a company its code and legal person', () => {
  const party = { partyBUnifiedSocialCreditCode: '420106199001011234', partyBLegalPerson: '张三' }
  expect(textsOf(lesseeRows({ basic: party }, false)).slice(0, 2)).toEqual([
    '身份证=420106********1234',
    '通讯地址=',
  ])
  const company = { ...party, partyBNature: 'ENTERPRISE', partyBUnifiedSocialCreditCode: 'C2' }
  expect(textsOf(lesseeRows({ basic: company, subject }, false)).slice(0, 4)).toEqual([
    '信用代码=C2',
    '法人代表=张三',
    '法人代表=王五',
    '通讯地址=',
  ])
})

test('an order to be knows the parties from their records', () => {
  expect(textsOf(lesseeRows({ basic: { partyBUnifiedSocialCreditCode: 'X' }, subject }, true))).toEqual([
    '信用代码=C1',
    '法人代表=王五',
    '通讯地址=',
    '合同签署人=赵六',
    '签署人身份证=',
  ])
  expect(textsOf(lessorRows({}, true))).toEqual(['通讯地址=', '联系人='])
})

test("each authorised person's rows stand together, and dial his own number", () => {
  const authorizers = [
    { authorizerName: '甲', authorizerPhone: '13900000001', authorizerIdNumber: '1234' },
    { authorizerName: '乙', authorizerPhone: '13900000002' },
  ]
  const rows = lesseeRows({ basic: { authorizers, partyBSignerPhone: '13900000009' } }, false).slice(-4)
  expect(textsOf(rows)).toEqual([
    '现场授权人 1=甲 13900000001',
    '授权人 1 身份证=1234',
    '现场授权人 2=乙 13900000002',
    '授权人 2 身份证=',
  ])
  expect(rows[2]?.phone).toBe('13900000002')
})

test.each([
  [{ provinceName: '湖北省', cityName: '武汉市' }, ''],
  [{ provinceName: '湖北省', cityName: '武汉市', districtName: '洪山区' }, '湖北省-武汉市-洪山区'],
  [{ projectLocation: '光谷', provinceName: '湖北省' }, '光谷'],
])('a site in %j lies in "%s"', (site, region) => expect(regionOf(site)).toBe(region))

test.each([
  [{ constructionContent: '安装', constructionContentTypeDescList: ['钢结构'] }, '安装'],
  [{ constructionContentTypeDescList: ['钢结构', '幕墙'], projectContent: '夜间' }, '钢结构、幕墙（夜间）'],
  [{ constructionContentTypeDescList: [], projectContent: '夜间' }, '-（夜间）'],
  [{}, '-'],
])('%j is the work "%s"', (site, work) => expect(workOf(site)).toBe(work))

test('the address falls back to what the place is called', () =>
  expect([
    addressOf({ projectAddress: '甲路', projectAddr: { address: '乙路' } }),
    addressOf({ projectAddr: { addressTitle: '光谷广场' } }),
  ]).toEqual(['甲路', '光谷广场']))
