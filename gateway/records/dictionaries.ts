import type { Id } from '@/services/apis/types'
import { memberOf } from '../memberOf'

export type DictionaryItem = { code: string; name: string; selectFlag: number; children?: DictionaryItem[] }

/** Items as "CODE name", separated by commas. */
const list = (text: string): DictionaryItem[] =>
  text.split(',').map((item) => {
    const [code = '', name = ''] = item.trim().split(' ')
    return { code, name, selectFlag: 1 }
  })

const group = (text: string, ...children: DictionaryItem[][]): DictionaryItem[] =>
  list(text).map((item) => ({ ...item, children: children.flat() }))

const dictionaries: Record<string, DictionaryItem[]> = {
  FRANCHISING_PROJECT_TYPE: list('NEW_BUILDING 新建, REBUILDING 改扩建, MAINTENANCE 维护保养'),
  FRANCHISING_PROJECT_CONSTRUCTION_STAGE: list(
    'FOUNDATION 基础施工, STRUCTURE 主体施工, STEEL 钢结构安装, FACADE 外墙施工, INSTALLATION 机电安装, DECORATION 装饰装修',
  ),
  FRANCHISING_PROJECT_BUILDING_CATEGORY: [
    ...group(
      'INDUSTRY 工业建筑',
      group('FACTORY 厂房', list('FACTORY_STEEL 钢结构厂房, FACTORY_CONCRETE 混凝土厂房')),
      group('STORAGE 仓储', list('WAREHOUSE 物流仓库, COLD_STORE 冷库')),
    ),
    ...group(
      'PUBLIC 公共建筑',
      group('COMMERCE 商业办公', list('MALL 商业综合体, OFFICE 写字楼')),
      group('EDUCATION 科教文卫', list('SCHOOL 学校, HOSPITAL 医院')),
    ),
    ...group('LIVING 居住建筑', group('RESIDENCE 住宅', list('HOUSING 住宅小区, APARTMENT 公寓'))),
  ],
  FRANCHISING_OWNER_TYPE: list('PRIVATE 民营企业, STATE 国有企业, FOREIGN 外资企业, GOVERNMENT 政府单位'),
  FRANCHISING_GENERAL_CONTRACTOR_TYPE: list('CENTRAL 央企, PROVINCIAL 地方国企, PRIVATE 民营企业'),
  FRANCHISING_CUSTOMER_TYPE: list(
    'GENERAL_CONTRACTOR 总包, SUBCONTRACTOR 分包, LABOUR_TEAM 劳务班组, OWNER 业主, PEER 同行',
  ),
  FRANCHISING_CUSTOMER_SOURCE: list(
    'VISIT 地推拜访, REFERRAL 转介绍, PLATFORM 平台线索, CALL 来电咨询, OLD_CUSTOMER 老客户',
  ),
  FRANCHISING_BUSINESS_CONSTRUCTION_CONTENT: list(
    'STEEL_WORK 钢结构安装, PIPE_WORK 管道安装, FIRE_WORK 消防安装, PAINT_WORK 涂料喷涂, LIGHT_WORK 灯具安装, CURTAIN_WALL 幕墙安装, OTHER 其他',
  ),

  TOLMERE_VISIT_PURPOSE: [
    ...group('MARKETING 营销', list('CLUE_MINING 线索挖掘, DEMAND 需求沟通, SIGNING 推进签约')),
    ...group('SERVICE 服务', list('SITE_VISIT 在场回访, COMPLAINT 投诉处理')),
    ...group('MONEY 回款', list('RECONCILIATION_COLLECTION 对账催收, BILL_SIGNING 账单签回')),
  ],
  TOLMERE_AC_VISIT_PURPOSE: [
    ...group(
      'SALES_OPERATIONS_ASSISTANCE 协助销售',
      list('KEY_CUSTOMER 重点客户攻坚, BIG_PROJECT 重点工程攻坚'),
    ),
    ...group('COACHING 辅导', list('SKILL 技能辅导')),
    ...group('CHECKING 检查', list('SITE_CHECK 现场检查, VISIT_CHECK 跑动抽查')),
  ],
  TOLMERE_VISIT_PURPOSE_COMMUNICATION_PLACE: list(
    'PROJECT_SITE 工地现场, CUSTOMER_OFFICE 客户公司, STORE 门店, NO_CUSTOMER_SEEN 未见到客户',
  ),
  TOLMERE_VISIT_PURPOSE_WORKING_STATUS: list(
    'STARTED 已开工, NOT_STARTED 未开工, COMPLETED 已完工, NOT_EXIST 工程不存在',
  ),
  TOLMERE_VISIT_PURPOSE_COMPETITOR_SITUATION: list('NONE 无竞品, SOME 部分竞品, ALL 全部竞品'),
  TOLMERE_VISIT_PURPOSE_COMMUNICATION_MODE: list('FACE 当面沟通, PHONE 电话沟通, WECHAT 微信沟通'),
  TOLMERE_VISIT_PURPOSE_COMMUNICATION_RESULT: list('1 已回款, 2 无实质进展, 3 已确认金额'),
  TOLMERE_VISIT_PURPOSE_REPAYMENT_COMMITMENT: list('1 承诺还款, 2 部分还款, 3 拒绝还款'),
  TOLMERE_VISIT_PURPOSE_COLLECTION_OBJECT_JOB: list('1 老板, 2 项目经理, 3 财务, 4 材料员, 99 其他'),

  REPAIR_WORK_ORDER_ISSUE_TYPE_PHONE: list(
    'OPERATION 操作不当, CHARGING 未充电, EMERGENCY_STOP 急停未复位, OTHER 其他',
  ),
  REPAIR_WORK_ORDER_ISSUE_TYPE_ERR_FREE: list('NO_FAULT 设备无故障, REPEATED_REPAIR 重复报修, OTHER 其他'),
  REPAIR_WORK_ORDER_ERR_SITE: list(
    'HYDRAULIC 液压系统, ELECTRIC 电气系统, POWER 动力系统, CHASSIS 行走底盘, STRUCTURE 结构件',
  ),
  REPAIR_WORK_ORDER_ERR_PROPERTY: list('NATURAL 自然损耗, HUMAN 人为损坏, QUALITY 质量问题'),
  REPAIR_WORK_ORDER_PLAN_TYPE: list('REPAIR 维修, REPLACE_PART 更换配件, CHANGE_DEVICE 更换设备'),
  REPAIR_WORK_ORDER_ERR_LEVEL: list('LOW 一般, MIDDLE 较重, HIGH 严重'),
  REPAIR_WORK_ORDER_ERR_TYPE: list('DAMAGED 损坏, MISSING 缺失, WORN 磨损'),
  REPAIR_WORK_ORDER_REPAIR_WAY: list('SELF 自修, MAKER 厂家维修, OUTSIDE 外协维修'),
  REPAIR_WORK_ORDER_SCENE_TYPE: list('1 可现场维修, 2 需返厂维修'),
  DAMAGE_ORDER_ADDITION_TYPE: list('MAN_HOUR 工时费, CLEAN 清洗费, TRAVEL 上门费, OTHERS 其他费用'),
  DAMAGE_ORDER_EXIT_ADDITION_TYPE: list('CLEAN 清洗费, MAN_HOUR 工时费, PAINT 补漆费, OTHERS 其他费用'),
  DAMAGE_ORDER_EXIT_ORIGIN_TYPE: list('DAMAGED 设备损坏, MISSING 配件缺失, DIRTY 设备污染'),

  EXCAVATOR_ORDER_STATUS: list(
    'WAIT_SIGN 待签约, WAIT_ENTER 待进场, SERVING 服务中, EXITED 已退场, END 已结束, CANCELED 已取消',
  ),
}

/** A dictionary by its type; one that nobody has filled is empty, as on the platform. */
export const dictionary = (type: string) => memberOf(dictionaries, type) ?? []

/** The name of a code, also of one deep in a tree. */
export function dictionaryName(type: string, code: Id | null | undefined): string {
  const search = (items: DictionaryItem[]): string | undefined => {
    for (const item of items) {
      const name = item.code === String(code) ? item.name : search(item.children ?? [])
      if (name) return name
    }
    return undefined
  }
  return search(dictionary(type)) ?? ''
}
