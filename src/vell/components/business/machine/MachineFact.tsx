import { LabelValue } from '@/kit/LabelValue'
import type { LabelValueProps } from '@/kit/LabelValue'

/** A number or day on a machine's tile. The label takes no more than it needs: factory numbers have 17 letters. */
export const MachineFact = (props: Pick<LabelValueProps, 'label' | 'value' | 'style'>) => (
  <LabelValue {...props} labelWidth={62} labelStyle="mr-8" />
)
