import type { OrderConstruction } from '@/services/apis/types'
import { listOf } from '@/services/listOf'

export const addressOf = ({ projectAddress, projectAddr }: OrderConstruction) =>
  projectAddress || projectAddr?.address || projectAddr?.addressTitle

/** Only a complete region says where it is. */
export function regionOf({ projectLocation, provinceName, cityName, districtName }: OrderConstruction) {
  const names = [provinceName, cityName, districtName]
  return projectLocation || (names.every(Boolean) ? names.join('-') : '')
}

export function workOf(site: OrderConstruction) {
  if (site.constructionContent) return site.constructionContent
  const kinds = listOf(site.constructionContentTypeDescList).join('、') || '-'
  return site.projectContent ? `${kinds}（${site.projectContent}）` : kinds
}
