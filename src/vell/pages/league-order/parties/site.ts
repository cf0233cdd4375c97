import type { OrderConstruction } from '@/services/apis/types'
import { listOf } from '@/services/listOf'

export const addressOf = ({ projectAddress, projectAddr }: OrderConstruction) =>
  projectAddress || projectAddr?.address || projectAddr?.addressTitle

/** The site's region; empty unless province, city and district are all known. */
export function regionOf({ projectLocation, provinceName, cityName, districtName }: OrderConstruction) {
  const names = [provinceName, cityName, districtName]
  return projectLocation || (names.every(Boolean) ? names.join('-') : '')
}

export function workOf(site: OrderConstruction) {
  if (site.constructionContent) return site.constructionContent
  const kinds = listOf(site.constructionContentTypeDescList).join('、') || '-'
  return site.projectContent ? `${kinds}（${site.projectContent}）` : kinds
}
