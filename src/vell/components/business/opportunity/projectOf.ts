import type { BusinessRecord, ProjectRecord } from '@/services/apis/types'

type Told = Pick<BusinessRecord, 'projectId' | 'projectName' | 'projectAddress'>

/** What a lead or an opportunity tells of its project: enough to show it in the form at once. */
export const projectOf = ({
  projectId: id,
  projectName,
  projectAddress: areaAddress,
}: Told): ProjectRecord | undefined =>
  projectName && areaAddress?.fullAddress ? { id, projectName, areaAddress } : undefined
