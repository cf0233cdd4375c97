import type { RepairWorkOrder } from '@/services/apis/types'
import { navigate } from '@/services/context'

export const openDamageForm = ({ id, solution, repairType }: RepairWorkOrder) =>
  navigate('/repair/identify-damage-form', {
    repairWorkOrderId: id,
    repairSolutionId: solution?.repairSolutionId,
    repairType,
  })
