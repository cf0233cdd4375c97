import type { CardInfo } from '@/services/apis/types'
import { listOf } from '@/services/listOf'

type Rule = { label: string; desc?: string }

const FIXED = 'FIXED'

function scopeRule(
  isFixed: boolean,
  given: CardInfo['cityNames'],
  words: [all: string, many: string, list: string],
): Rule {
  const [all, many, list] = words
  const names = listOf(given)
  if (!isFixed) return { label: `${all}线索可用` }
  if (names.length === 1) return { label: `限{${names[0]}}线索可用` }
  return { label: `${many}线索可用`, desc: `${list}：${names.join('、')}` }
}

/** For which leads a card is good, and how long; {braces} mark what matters. */
export function cardRules(card: CardInfo | null | undefined, withDays = false): Rule[] {
  const { cityInfoUsedScope, categoryInfoUsedScope, cityNames, categoryNames, expireDay } = card ?? {}
  const isCityFixed = cityInfoUsedScope?.cityUsedScopeType === FIXED
  const isCategoryFixed = categoryInfoUsedScope?.categoryUsedScopeType === FIXED
  return [
    scopeRule(isCityFixed, cityNames, ['全国', '多区域', '可用城市']),
    scopeRule(isCategoryFixed, categoryNames, ['所有品类', '多品类', '可用品类']),
    ...(withDays && Number(expireDay) ? [{ label: `有效期{${expireDay}天}` }] : []),
  ]
}
