import type { Random } from '../random'

const surnames = [
  ...'王李张刘陈杨黄赵吴周徐孙马朱胡郭何林高罗郑梁谢宋唐许邓冯韩曹曾彭萧蔡潘田董袁于余叶蒋杜苏魏程吕丁沈任',
]
const given =
  '伟 芳 建军 秀英 丽 强 磊 洋 勇 艳 杰 娟 涛 明 超 霞 平 刚 桂英 文 辉 力 志明 永红 海波 国强 晓燕 红梅 建华 小龙 立军 春梅 振华 卫东 丽娜 俊峰 新宇 雪梅 德胜 玉兰'.split(
    ' ',
  )

export const personName = (random: Random) => random.pick(surnames) + random.pick(given)

/** A number that no network hands out: the digits after the prefix count up from zero. */
export const phoneNumber = (prefix: number, count: number) => `${prefix}0000${String(count).padStart(4, '0')}`

/** An identity-card number of the home city with a valid last character. */
export function idCardNumber(random: Random) {
  const born = `${random.int(1965, 1998)}${String(random.int(1, 12)).padStart(2, '0')}${random.int(10, 28)}`
  const body = `4201${random.pick(['02', '04', '06', '11', '15'])}${born}${random.digits(3)}`
  const weights = [7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2]
  const sum = weights.reduce((total, weight, index) => total + weight * Number(body[index]), 0)
  return body + '10X98765432'[sum % 11]
}

/** The same number as somebody has copied it who did not look closely: its last character is missing. */
export const misread = (idCardNo: string) => idCardNo.slice(0, -1)

/** A company's credit code with a valid last character. */
export function creditCode(random: Random) {
  const letters = '0123456789ABCDEFGHJKLMNPQRTUWXY'
  const body = `91420100MA${Array.from({ length: 7 }, () => random.pick([...letters])).join('')}`
  const sum = [...body].reduce(
    (total, letter, index) => total + letters.indexOf(letter) * (3 ** index % 31),
    0,
  )
  return body + letters[(31 - (sum % 31)) % 31]
}
