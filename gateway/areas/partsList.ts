import { Apis } from '@/services/apis'
import type { PartsTreeNode } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { on } from '../endpoints'
import { machines } from '../records/machines'
import { models } from '../records/models'
import { partsOfExcavators, partsOfLifts } from '../records/partsList'

/** The parts of that name, and the groups that hold one. */
const named = (nodes: PartsTreeNode[], key: string): PartsTreeNode[] =>
  nodes.flatMap((node) => {
    if (node.name?.includes(key)) return [node]
    const subNode = named(listOf(node.subNode), key)
    return subNode.length ? [{ ...node, subNode }] : []
  })

on(Apis.repair.getParts, (call) => {
  const machine = call.text('deviceInstanceId')
    ? call.record(machines, 'deviceInstanceId', '设备不存在')
    : undefined
  const isExcavator = machine ? models.get(machine.modelId).excavators : call.merchant.bizTypeCode === 6
  return named(isExcavator ? partsOfExcavators : partsOfLifts, call.text('searchKey'))
})
