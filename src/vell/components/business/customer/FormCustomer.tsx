/*
 * Builds a framed field on the shared `oneCustomer` settings: route, event, loading and label text
 * come from there, and only clearing and the details box are set here.
 */
import type { CustomerRecord, Id } from '@/services/apis/types'
import { DetailsBox } from '../fields/DetailsBox'
import { oneCustomer } from './recordPickers'
import { routePicker } from '../fields/routePicker'
import { framed } from '../fields/FormItem'

/** One customer, kept by id. */
export const FormCustomer = framed(
  routePicker<Id, CustomerRecord, CustomerRecord>({
    ...oneCustomer,
    clearable: true,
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
