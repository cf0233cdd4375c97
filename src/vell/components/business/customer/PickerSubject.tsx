import { Badge } from '@/kit/Badge'
import type { SignSubject } from '@/services/apis/types'
import { CascadingPicker } from '../fields/CascadingPicker'
import type { CascadingPickerProps } from '../fields/CascadingPicker'

/** Who signs, with the taxpayer's kind under it. */
export const PickerSubject = (props: CascadingPickerProps<SignSubject>) => (
  <CascadingPicker
    {...props}
    renderChosen={({ taxpayerQualificationTypeDesc: kind }) =>
      kind ? (
        <Badge size="sm" style="self-start mt-8">
          {kind}
        </Badge>
      ) : null
    }
  />
)
