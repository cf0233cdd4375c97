import type { ProjectRecord } from '@/services/apis/types'
import { memberOf } from '../../memberOf'
import { dictionaryName } from '../../records/dictionaries'
import type { Project } from '../../records/projects'

/** The app's pictures: 0 city, 1 office, 2 park, 3 gym, 4 road, 5 machine. */
const pictures: Record<string, number> = {
  FACTORY_STEEL: 5,
  FACTORY_CONCRETE: 5,
  WAREHOUSE: 5,
  COLD_STORE: 5,
  MALL: 1,
  OFFICE: 1,
  SCHOOL: 3,
  HOSPITAL: 3,
}

/** A project as the app gets it. */
export function projectRecord(project: Project): ProjectRecord {
  const { id, name, place, merchantId, markStatus } = project
  const { projectType, buildingCategory, constructionStage, ownerType, generalContractorType } = project
  return {
    id,
    merchantId,
    projectName: name,
    // A site may be entered before anybody knows where it is.
    areaAddress: Object.keys(place).length ? place : null,
    projectType,
    projectTypeDesc: dictionaryName('FRANCHISING_PROJECT_TYPE', projectType),
    buildingCategory,
    buildingCategoryDesc: dictionaryName('FRANCHISING_PROJECT_BUILDING_CATEGORY', buildingCategory),
    buildingCategoryIcon: memberOf(pictures, buildingCategory) ?? 0,
    constructionStage,
    constructionStageDesc: dictionaryName('FRANCHISING_PROJECT_CONSTRUCTION_STAGE', constructionStage),
    ownerType,
    ownerTypeDesc: dictionaryName('FRANCHISING_OWNER_TYPE', ownerType),
    generalContractorType,
    generalContractorTypeDesc: dictionaryName('FRANCHISING_GENERAL_CONTRACTOR_TYPE', generalContractorType),
    markStatus,
    tagList: markStatus === 1 ? [{ tagId: 1, tagName: '重点工程', tagColor: 'orange' }] : [],
  }
}
