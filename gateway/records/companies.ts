import { Collection, ofPlatform, type Key } from '../store'
import { creditCode, personName } from './names'

/** A company in the state's register, of which the platform may not have heard yet. */
export type Company = { id: Key; name: string; legalPerson: string; creditCode: string }

const towns = ['武汉', '湖北', '鄂州', '黄石', '荆楚']
const words = '安居 顺祥 兴盛 广厦 利民 鸿图 三峡 江汉 明珠 宝业 振华 联创'.split(' ')
const trades = ['建筑劳务', '市政工程', '园林工程', '幕墙工程', '设备安装', '建设集团']

export const companies = new Collection<Company>(38001, ofPlatform, (random) =>
  Array.from({ length: 60 }, (_, index) => ({
    // Towns, words and trades turn at different speeds, so that no name comes twice.
    name: `${towns[index % 5]}${words[index % 12]}${trades[Math.floor(index / 10)]}有限公司`,
    legalPerson: personName(random),
    creditCode: creditCode(random),
  })),
)
