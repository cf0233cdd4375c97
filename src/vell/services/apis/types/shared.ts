/** Ids arrive as texts or numbers and may exceed 2^53: keep them as they came, compare them as texts. */
export type Id = string | number

/** An id as records hold it, which may lack it: for params that must be given all the same. */
export type HeldId = Id | null | undefined

/** Money, figures and counts arrive as numbers or as decimal texts. */
export type Amount = string | number

/** A record as the server sends it, in which each member may be missing or null. */
export type Sparse<Members> = { [Name in keyof Members]?: Members[Name] | null }

declare const nothing: unique symbol

/** For endpoints that take no fields. */
export type Nothing = { [nothing]?: never }

/** What a list is asked for, and which page of it, counted from 1. */
export type Paged<Filters = object> = Filters & { page: number; size: number }

/** One page of a list; asked for with `Paged`. */
export type PageResult<Item> = Sparse<{
  records: Item[]
  last: boolean
  totalElements: number
  totalPages: number
}>

/** A row of a server dictionary; trees carry `children`. */
export type DictItem = Sparse<{
  code: Id
  name: string
  /** 1: offered for choice. */
  selectFlag: number
  children: DictItem[]
}>

/** A place. Positions are GCJ-02, as texts or numbers by their source. */
export type AddressRecord = Sparse<{
  provinceName: string
  provinceCode: Id
  cityName: string
  cityCode: Id
  districtName: string
  districtCode: Id
  address: string
  /** The place's short name. */
  addressTitle: string
  lng: Amount
  lat: Amount
  fullAddress: string
}>

/** An uploaded file: `url` is its key in the storage and goes to the server, `presignedUrl` shows it. */
export type FileRecord = Sparse<{
  presignedUrl: string
  url: string
  name: string
  extension: string
  fileName: string
  /** What an inspection of the picture found, "MATCH_RULE" for a hit. */
  result: string
}>

export type Tag = Sparse<{ tagId: Id; tagCode: string; tagName: string; tagColor: string }>

/** A province, city or district. */
export type AreaNode = Sparse<{ code: Id; name: string; children: AreaNode[] }>

export type City = Sparse<{ code: Id; name: string; lat: Amount; lng: Amount }>

/** The cities under one first letter. */
export type CityGroup = Sparse<{ prefix: string; list: City[] }>

/** A screen of the app that the server names. */
export type NavTarget = Sparse<{ pageName: string; params: Record<string, unknown> }>

/** A `NavTarget` as records hold it: its params may be a JSON text. */
export type DescribedTarget = Sparse<{ pageName: string; params: object | string }>
