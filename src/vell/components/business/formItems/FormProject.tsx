import type { Id, ProjectRecord } from '@/services/apis/types'
import { DetailsBox } from '../pickers/DetailsBox'
import { oneProject } from '../pickers/recordPickers'
import { routePicker } from '../pickers/routePicker'
import { framed } from './FormItem'

/** One project, kept by id. */
export const FormProject = framed(
  routePicker<Id, ProjectRecord, ProjectRecord>({
    ...oneProject,
    clearable: true,
    hidesIcon: true,
    Details: ({ record: { areaAddress } }) => (
      <DetailsBox rows={[{ label: '地址', value: areaAddress?.fullAddress }]} />
    ),
  }),
)
