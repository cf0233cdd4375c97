import type { CardInstance } from '@/services/apis/types'

/** The merchant's cards as the wallet shows them: first those in effect, then those to come, then all others. */
export function cardSections(cards: CardInstance[]) {
  const groups = [
    { title: '生效中', cards: cards.filter(({ instanceStatus }) => instanceStatus === 2) },
    { title: '待生效', cards: cards.filter(({ instanceStatus }) => instanceStatus === 1) },
    { cards: cards.filter(({ instanceStatus }) => instanceStatus !== 1 && instanceStatus !== 2) },
  ]
  // The way to the shop stands beside the first title.
  return groups
    .filter((group) => group.cards.length)
    .map((group, index) => ({ ...group, leadsToShop: index === 0 && group.title !== undefined }))
}
