import type { FileRecord, MainPhoto } from '@/services/apis/types'
import { drawnPhoto } from '../platform/photos'
import { picture } from '../platform/pictures'
import type { Key } from '../store'
import { classes } from './models'

/** How the platform's look at the main photo stands. */
export const [UNDER_REVIEW, APPROVED, REJECTED] = [1, 2, 3] as const

/** What a merchant tells customers on the page of his shop. Its name and place are the merchant's own. */
export type ShopProfile = {
  photos: FileRecord[]
  mainPhoto?: MainPhoto
  /** The main photo that the platform approved last: it stays in force while a new one is under review. */
  approvedPhoto?: FileRecord
  introduction: string
  tagIds: string[]
  contactPhone: string
  /** First-level categories, also those without one below them yet. */
  groupIds: Key[]
  categories: { id: Key; photos: FileRecord[]; rangeIds: Key[] }[]
  /** For which of them the assistant takes orders. */
  assistedIds: Key[]
}

export const shopTags = [
  '24小时服务',
  '设备车龄新',
  '当天可进场',
  '免费送货',
  '持证机手',
  '支持月结',
  '可开专票',
  '售后及时',
  '价格优惠',
].map((tagDesc, index) => ({ id: String(901 + index), tagDesc }))

const empty: Omit<ShopProfile, 'contactPhone'> = {
  photos: [],
  introduction: '',
  tagIds: [],
  groupIds: [],
  categories: [],
  assistedIds: [],
}

/** Every shop starts empty, but for one that has been at work for a while. */
export function startProfile(contactPhone: string, isAtWork: boolean): ShopProfile {
  if (!isAtWork) return { ...empty, contactPhone }
  const named = (name: string) => classes.all().filter((row) => row.name === name && row.level < 3)
  const [group] = named('高空设备')
  const [lifts] = named('剪叉车')
  const [booms] = named('臂车')
  const photo = { ...drawnPhoto('forklift'), url: picture.machine('scissor') }
  const entry = ({ id }: { id: Key }, photos: FileRecord[]) => ({ id, photos, rangeIds: [] })
  return {
    ...empty,
    contactPhone,
    photos: [photo],
    groupIds: group ? [group.id] : [],
    categories: [...(lifts ? [entry(lifts, [photo])] : []), ...(booms ? [entry(booms, [])] : [])],
  }
}

/** The ranges among which a merchant chooses for a category. */
export const rangesOf = (categoryId: string) =>
  classes.all().filter(({ level, parentId }) => level === 3 && parentId === categoryId)

/** What can be rented, of which size, and how it looks. */
const showsMachines = ({ categories }: ShopProfile) =>
  categories.every(({ id, rangeIds }) => rangeIds.length || rangesOf(id).length < 2) &&
  categories.some(({ photos }) => photos.length)

/** The parts that have still to be completed; each counts a fifth. */
export const missingIn = (profile: ShopProfile) =>
  Object.entries({
    storePics: profile.photos.length,
    storeMainImage: profile.mainPhoto,
    storeIntroduction: profile.introduction,
    distinctiveTags: profile.tagIds.length,
    businessScope: showsMachines(profile),
  }).flatMap(([column, content]) => (content ? [] : [column]))
