import { LEFT, PAGE, SIZE, wrapped, writePages, type Line } from '../../platform/papers'

/** What stands in a company's letter of authorisation. */
type AuthorityText = {
  /** To whom the letter goes. */
  store: string
  enterprise: string
  creditCode: string
  employee: string
  idCardNo: string
  phone: string
  department: string
  position: string
  /** None: for all sites. */
  sites: string[]
  months: number
}

const lineHeight = 26
const linesOnPage = 25

export function writeAuthority(letter: AuthorityText) {
  const { store, enterprise, creditCode, employee, idCardNo, phone, department, position, sites, months } =
    letter
  const title = '授权委托书'
  const lines = [
    `致：${store}`,
    '',
    `兹授权我司${department}${position}${employee}（身份证号：${idCardNo}，手机号：${phone}），代表我司与贵司签订下列工程的设备租赁合同及相关文件。其签署的文件我司均予认可，并承担相应的法律责任。`,
    '',
    sites.length ? '授权签约工程：' : '授权签约工程：我司全部工程',
    ...sites.map((site, index) => `${index + 1}、${site}`),
    `授权时效：自生效之日起${months}个月`,
    '',
    `授权企业（盖章）：${enterprise}`,
    `统一社会信用代码：${creditCode}`,
    `被授权员工（签字）：`,
    '生效日期：        年    月    日',
  ].flatMap(wrapped)

  const pages: Line[][] = []
  for (let first = 0; first < lines.length; first += linesOnPage) {
    const own = lines.slice(first, first + linesOnPage)
    pages.push(own.map((text, index) => ({ text, size: SIZE, left: LEFT, top: 160 + index * lineHeight })))
  }
  pages[0]?.unshift({ text: title, size: 22, left: (PAGE.width - title.length * 22) / 2, top: 100 })
  return writePages(pages)
}
