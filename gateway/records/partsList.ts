import type { PartsTreeNode } from '@/services/apis/types'

/** Yuan for an hour of a repairer's work. */
const HOUR_PRICE = 80

/** A part's price, the most of them in a machine, and the hours to repair, replace or add one; 0 where nobody has set them. */
const part = (
  id: string,
  name: string,
  materialPrice: number,
  limitCount: number,
  hours: [repair: number, change: number, add: number],
): PartsTreeNode => ({
  id,
  name,
  type: 2,
  repairPartId: `9${id}`,
  materialPrice,
  limitCount,
  workingHourQuotation: HOUR_PRICE,
  standardWorkingHours: hours.flatMap((standardWorkingHour, index) =>
    standardWorkingHour ? [{ repairType: index + 1, standardWorkingHour }] : [],
  ),
})

const group = (id: string, name: string, ...subNode: PartsTreeNode[]): PartsTreeNode => ({
  id,
  name,
  type: 1,
  subNode,
})

export const partsOfLifts = [
  group(
    '721',
    '电气系统',
    part('711', '控制手柄', 680, 1, [0, 0.5, 0.5]),
    part('722', '显示屏', 420, 1, [0, 0.5, 0.5]),
    part('723', '蓄电池', 560, 4, [0, 0.3, 0.3]),
    part('724', '限位开关', 65.5, 6, [0.5, 0.5, 0.5]),
  ),
  group(
    '725',
    '液压系统',
    part('712', '升降油缸密封件', 120, 4, [0, 1.5, 0]),
    part('726', '液压油管', 95, 12, [0, 0.5, 0.5]),
    part('727', '液压泵', 2350, 1, [3, 2, 0]),
  ),
  group(
    '728',
    '平台与底盘',
    part('729', '平台护栏', 380, 4, [1, 0.5, 0.5]),
    part('730', '轮胎', 320, 4, [0, 0.5, 0]),
    part('731', '护栏插销', 0.7, 20, [0, 0.1, 0.1]),
  ),
]

/** Excavators' parts are charged at what the list says: nobody enters a price for them. */
function listed(...given: Parameters<typeof part>): PartsTreeNode {
  const node = part(...given)
  return { ...node, price: node.materialPrice }
}

export const partsOfExcavators = [
  group(
    '741',
    '液压系统',
    listed('701', '液压主泵总成', 8600, 1, [6, 4, 0]),
    listed('742', '高压油管', 260, 12, [0, 1, 1]),
  ),
  group(
    '743',
    '工作装置',
    listed('702', '斗齿', 85, 5, [0, 0.3, 0.3]),
    listed('744', '铲斗', 5200, 1, [4, 1, 1]),
  ),
  group(
    '745',
    '易损易耗',
    listed('746', '柴油滤芯', 130, 2, [0, 0.3, 0]),
    listed('747', '履带板', 210, 98, [0, 0.5, 0.5]),
  ),
]
