import type { CustomerRecord, Id } from '@/services/apis/types'
import { DetailsBox } from '../pickers/DetailsBox'
import { oneCustomer } from '../pickers/recordPickers'
import { routePicker } from '../pickers/routePicker'
import { framed } from './FormItem'

/** One customer, kept by id. */
export const FormCustomer = framed(
  routePicker<Id, CustomerRecord, CustomerRecord>({
    ...oneCustomer,
    clearable: true,
    hidesIcon: true,
    Details: ({ record: { phone, customerTypeDesc } }) => (
      <DetailsBox
        rows={[
          { label: '联系方式', value: phone },
          { label: '客户类型', value: customerTypeDesc },
        ]}
      />
    ),
  }),
)
