import { Badge } from '@/kit/Badge'

export type Inspection = {
  /** The machine has been inspected. */
  isChecked?: boolean | null
  /** How many items were found at fault. */
  checkResultErrNum?: number | null
}

const small = { type: 'pure', size: 'xs' } as const

export const DeviceTag = ({ children }: { children: string }) => (
  <Badge {...small} color="purple">
    {children}
  </Badge>
)

export function InspectionBadge({ isChecked, checkResultErrNum }: Inspection) {
  const faults = Number(checkResultErrNum) || 0
  if (isChecked && faults <= 0) {
    return (
      <Badge {...small} color="green">
        设备正常
      </Badge>
    )
  }
  return (
    <Badge {...small} color="orange">
      {isChecked ? `${faults}项异常` : '未验机'}
    </Badge>
  )
}
