import { positionOf } from '@/components/business/map/places'
import type { AddressRecord, HeldId, ProjectRecord } from '@/services/apis/types'
import { withNulls } from '@/services/withNulls'

/** What the form asks for. */
export type ProjectValues = Pick<
  ProjectRecord,
  | 'projectName'
  | 'areaAddress'
  | 'projectType'
  | 'buildingCategory'
  | 'constructionStage'
  | 'markStatus'
  | 'ownerType'
  | 'generalContractorType'
  | 'whetherHasAddress'
>

/** The members of a project that can be edited. */
export const editableOf = (project: ProjectRecord): ProjectValues => ({
  projectName: project.projectName,
  areaAddress: project.areaAddress,
  projectType: project.projectType,
  constructionStage: project.constructionStage,
  ownerType: project.ownerType,
  generalContractorType: project.generalContractorType,
  buildingCategory: project.buildingCategory,
  markStatus: project.markStatus,
})

/** A site that is known by its district alone has no place on the map; a new one is expected to have one. */
const startsOnMap = ({ areaAddress }: ProjectRecord) =>
  Boolean(positionOf(areaAddress)) || !areaAddress?.provinceName

export const startOf = (project: ProjectRecord, isExcavator: boolean): ProjectValues => ({
  ...editableOf(project),
  ...(isExcavator && { whetherHasAddress: startsOnMap(project) }),
})

const districtText = ({ provinceName, cityName, districtName }: AddressRecord) =>
  [provinceName, cityName, districtName].map((name) => name ?? '').join('')

export type Owner = { merchantId?: HeldId; storeId?: HeldId }

/** What is saved: a site without an address on the map is called by its district. */
export const payloadOf = (values: ProjectValues, { merchantId, storeId }: Owner): ProjectRecord => ({
  ...withNulls(values),
  merchantId,
  storeId,
  ...(values.whetherHasAddress === false && {
    areaAddress: { ...values.areaAddress, fullAddress: districtText(values.areaAddress ?? {}) },
  }),
})
