/*
 * Builds a framed field that picks a company on the `/enterprise/picker` screen. The value is the
 * record itself, so no loader is set, and the name and details are read straight from it.
 */
import type { EnterpriseRecord } from '@/services/apis/types'
import { DetailsBox } from '../fields/DetailsBox'
import { routePicker } from '../fields/routePicker'
import { framed } from '../fields/FormItem'

/** One company, kept as its record. */
export const FormSingeleEnterprise = framed(
  routePicker<EnterpriseRecord>({
    route: '/enterprise/picker',
    event: 'change:enterprise',
    clearable: true,
    text: ({ name }) => name,
    // A record without an id shows its name alone.
    Details: ({ record: { id, legalPerson, unifiedSocialCreditCode } }) =>
      id ? (
        <DetailsBox
          labelWidth={128}
          rows={[
            { label: '法人', value: legalPerson },
            { label: '统一社会信用代码', value: unifiedSocialCreditCode },
          ]}
        />
      ) : null,
  }),
)
