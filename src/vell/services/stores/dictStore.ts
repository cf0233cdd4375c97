/*
 * Fetches a dictionary by its type code and puts the rows into the store under that same code.
 * Both loaders share `sync` and differ only in the endpoint. They yield no rows, so callers read
 * them from the store.
 */
import { Apis } from '../apis'
import type { DictItem } from '../apis/types'
import { store } from '../store'

export const DICT_TYPE = {
  projectType: 'FRANCHISING_PROJECT_TYPE',
  constructionStage: 'FRANCHISING_PROJECT_CONSTRUCTION_STAGE',
  buildingCategory: 'FRANCHISING_PROJECT_BUILDING_CATEGORY',
  ownerType: 'FRANCHISING_OWNER_TYPE',
  contractorType: 'FRANCHISING_GENERAL_CONTRACTOR_TYPE',
  leadTarget: 'TOLMERE_VISIT_PURPOSE',
  leadWithTarget: 'TOLMERE_AC_VISIT_PURPOSE',
} as const

type DictType = (typeof DICT_TYPE)[keyof typeof DICT_TYPE]

/** A dictionary that cannot be loaded keeps its last rows. */
async function sync(dictType: DictType, load: (query: object) => Promise<DictItem[] | null>) {
  // A failed request and a null reply both end as null and change nothing; an empty list does
  // replace the rows.
  const items = await load({ dictType }).catch(() => null)
  if (items) store.setState({ [dictType]: items })
}

/** Server dictionaries, which stand in the state under their type. */
export const dictStore = {
  initialValue: {},
  syncDictByType: (dictType: DictType) => sync(dictType, Apis.common.getDictList),
  syncDictTreeByType: (dictType: DictType) => sync(dictType, Apis.common.getDictTree),
}
