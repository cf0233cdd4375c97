import { Apis } from '@/services/apis'
import type { DictItem } from '@/services/apis/types'
import { listOf } from '@/services/listOf'

/** Drops empty lists of children: the picker would open a further column with nothing to choose. */
const withoutEmptyLevels = (items: DictItem[] | null | undefined): DictItem[] =>
  listOf(items).map(({ children, ...item }) => {
    const below = withoutEmptyLevels(children)
    return below.length ? { ...item, children: below } : item
  })

/** The options of the form's pickers: all of them or none. */
export async function loadDictionaries() {
  const { getDictList, getDictTree } = Apis.common
  const answers = await Promise.all([
    getDictList({ dictType: 'FRANCHISING_PROJECT_TYPE' }),
    getDictTree({ dictType: 'FRANCHISING_PROJECT_BUILDING_CATEGORY' }),
    getDictList({ dictType: 'FRANCHISING_PROJECT_CONSTRUCTION_STAGE' }),
    getDictList({ dictType: 'FRANCHISING_OWNER_TYPE' }),
    getDictList({ dictType: 'FRANCHISING_GENERAL_CONTRACTOR_TYPE' }),
  ])
  const [projectType, buildingCategory, constructionStage, ownerType, generalContractorType] =
    answers.map(withoutEmptyLevels)
  return { projectType, buildingCategory, constructionStage, ownerType, generalContractorType }
}
