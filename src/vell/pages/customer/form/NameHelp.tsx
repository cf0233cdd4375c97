import { Text } from '@/kit/Text'
import type { CustomerRecord } from '@/services/apis/types'

export const dishonest = '该客户为失信人，请谨慎合作'

export const DishonestWarning = ({ text }: { text?: string | null }) => (
  <Text style="text-12 text-warning">{text || dishonest}</Text>
)

/** What stands under the name: the warning that came with the record, or what to write there. */
export function nameHelp({ name, dishonestFlag, dishonestToast }: CustomerRecord) {
  if (dishonestFlag) return <DishonestWarning text={dishonestToast} />
  return name ? '' : '请输入对接租赁合作的客户人员姓名'
}
