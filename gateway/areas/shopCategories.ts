import { Apis } from '@/services/apis'
import type { ServiceCategory } from '@/services/apis/types'
import { on } from '../endpoints'
import { picture } from '../platform/pictures'
import { machineTree, type MachineNode } from '../records/models'

/** Of the machine tree, shops on the platform know the groups and the categories in them. */
on(Apis.merchant.manage.categoryAllTree, (call): ServiceCategory[] => {
  const category = ({ id, name, url, subNode }: MachineNode, level: number): ServiceCategory => ({
    id,
    name,
    url,
    subNode: level < 2 ? subNode.map((below) => category(below, level + 1)) : [],
  })
  return [false, true]
    .flatMap((excavators) => machineTree(excavators, (shape) => call.address(picture.machine(shape))))
    .map((group) => category(group, 1))
})
