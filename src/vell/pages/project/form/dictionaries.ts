import { Apis } from '@/services/apis'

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
  const [projectType, buildingCategory, constructionStage, ownerType, generalContractorType] = answers
  return { projectType, buildingCategory, constructionStage, ownerType, generalContractorType }
}
