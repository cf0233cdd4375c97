import { css } from '@/kit/css'
import { IconLocationFilled } from '@/kit/icons/IconLocationFilled'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { BusinessRecord } from '@/services/apis/types'
import { region } from '@/services/baseUtils'
import { CallableName } from '../customer/CallableName'
import { businessWords } from './businessKinds'
import type { BusinessKind } from './businessKinds'

type Demand = Pick<BusinessRecord, 'customerName' | 'customerPhone' | 'projectName' | 'projectAddress'>

type Props = {
  /** A lead or an opportunity. */
  data: Demand & { status?: string | null }
  kind?: BusinessKind
  /** Why the lead or opportunity was lost, short enough for the card. */
  reason?: string
  showsProject?: boolean
  /** Leaves room for a badge in the card's corner. */
  hasBadge?: boolean
}

/** Who wants machines, and where. */
export function DemandCustomer(props: Props) {
  const { data, kind = 'standard', reason, showsProject = true, hasBadge = false } = props
  const { status, customerName, customerPhone, projectName, projectAddress } = data
  const place = region.getName(projectAddress) || businessWords[kind].noRegion
  const beside = hasBadge && 'pr-56'
  return (
    <>
      {status === 'DEFEAT' ? (
        <>
          <Text style={css('text-14 text-danger', beside)}>{`战败原因：${reason ?? ''}`}</Text>
          <Separator />
        </>
      ) : null}
      <View style="gap-4">
        <View style={beside}>
          <CallableName name={customerName} phone={customerPhone} />
        </View>
        {showsProject && projectName ? <Text style="text-12 text-2">{projectName}</Text> : null}
        {place ? (
          <View style="row items-center gap-4">
            <IconLocationFilled width={14} height={14} style={css('text-3')} />
            <Text style="text-12 text-2">{place}</Text>
          </View>
        ) : null}
      </View>
    </>
  )
}
