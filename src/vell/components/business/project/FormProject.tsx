import type { Id, ProjectRecord } from '@/services/apis/types'
import { DetailsBox } from '../fields/DetailsBox'
import { oneProject } from '../customer/recordPickers'
import { routePicker } from '../fields/routePicker'
import { framed } from '../fields/FormItem'

/** One project, kept by id. */
export const FormProject = framed(
  routePicker<Id, ProjectRecord, ProjectRecord>({
    ...oneProject,
    clearable: true,
    Details: ({ record: { areaAddress } }) => (
      <DetailsBox rows={[{ label: '地址', value: areaAddress?.fullAddress }]} />
    ),
  }),
)
