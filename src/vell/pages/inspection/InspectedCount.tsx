import { Text } from '@/kit/Text'

/** How many of a notice's excavators were inspected. */
export const InspectedCount = ({ total, inspected }: { total: number; inspected: number }) => (
  <Text style="text-14 text-2 ph-12 pt-12">
    共{total}台设备，已验机<Text style="text-14 text-warning">{inspected}</Text>台
  </Text>
)
