import { Collection, ofPlatform, type Key } from '../store'

/** What a picture of a machine shows; the gateway draws one for each. */
export type Shape = 'scissor' | 'boom' | 'forklift' | 'excavator' | 'loader' | 'roller' | 'generator'

/** A level of the machine tree above the models: a group, a category in it, and a type of machine. */
export type MachineClass = {
  id: Key
  parentId?: Key
  name: string
  level: 1 | 2 | 3
  excavators: boolean
}

/** A maker's model of one type of machine. */
export type MachineModel = {
  id: Key
  /** The type of machine that it belongs to, level 3 of the tree. */
  spuId: Key
  spuName: string
  categoryId: Key
  categoryName: string
  brand: string
  /** The maker's own name for it, such as "XE215D". */
  machineType: string
  name: string
  shape: Shape
  excavators: boolean
  /** 1 electric, 2 diesel, 3 hybrid */
  engineMode: number
  monthRent: number
  dayRent: number
  params: { name: string; value: number; unit: string }[]
}

type Line = {
  group: string
  category: string
  type: string
  shape: Shape
  engineMode: number
  monthRent: number
  /** Brand and model, with its main measure and its weight in kilograms. */
  models: [string, string, number, number][]
  measure: [string, string]
}

const height: [string, string] = ['最大工作高度', 'm']
const load: [string, string] = ['额定载重', 't']
const bucket: [string, string] = ['斗容', 'm³']
const width: [string, string] = ['压实宽度', 'mm']
const power: [string, string] = ['额定功率', 'kW']

const lift = { group: '高空设备', measure: height }
const handling = { group: '搬运与电源' }
const digging = { group: '土方设备' }

// prettier-ignore
const lines: Line[] = [
  { ...lift, category: '剪叉车', type: '8米电动剪叉车', shape: 'scissor', engineMode: 1, monthRent: 1500, models: [['鼎力', 'JCPT0808HD', 8, 2120], ['临工', 'AS0808', 7.8, 2060], ['徐工', 'GTJZ0808', 8, 2160]] },
  { ...lift, category: '剪叉车', type: '10米电动剪叉车', shape: 'scissor', engineMode: 1, monthRent: 1900, models: [['鼎力', 'JCPT1008HD', 10, 2300], ['临工', 'AS1012', 10, 2850], ['中联', 'ZS1012HD', 10, 2750]] },
  { ...lift, category: '剪叉车', type: '12米电动剪叉车', shape: 'scissor', engineMode: 1, monthRent: 2400, models: [['鼎力', 'JCPT1212HD', 12, 2995], ['徐工', 'GTJZ1212', 12, 2960]] },
  { ...lift, category: '剪叉车', type: '14米电动剪叉车', shape: 'scissor', engineMode: 1, monthRent: 3000, models: [['鼎力', 'JCPT1412HD', 13.8, 3350], ['中联', 'ZS1414HD', 13.9, 3420]] },
  { ...lift, category: '剪叉车', type: '18米越野剪叉车', shape: 'scissor', engineMode: 2, monthRent: 7800, models: [['鼎力', 'JCPT1823RT', 18, 7700]] },
  { ...lift, category: '臂车', type: '16米电动曲臂车', shape: 'boom', engineMode: 1, monthRent: 8800, models: [['鼎力', 'GTBZ16AE', 16, 6750], ['临工', 'A16JE', 16.1, 6900]] },
  { ...lift, category: '臂车', type: '20米柴动曲臂车', shape: 'boom', engineMode: 2, monthRent: 12500, models: [['中联', 'ZA20J', 22, 9950], ['徐工', 'GTBZ20AJ', 20, 9800]] },
  { ...lift, category: '臂车', type: '22米柴动直臂车', shape: 'boom', engineMode: 2, monthRent: 13800, models: [['中联', 'ZT22J', 22.1, 12100], ['徐工', 'XGS22', 22, 11800]] },
  { ...lift, category: '臂车', type: '28米柴动直臂车', shape: 'boom', engineMode: 2, monthRent: 19800, models: [['徐工', 'XGS28', 28.3, 17900], ['临工', 'T28J', 28, 17500]] },
  { ...handling, category: '叉车', type: '3吨柴动叉车', shape: 'forklift', engineMode: 2, monthRent: 3200, measure: load, models: [['杭叉', 'CPCD30', 3, 4300], ['合力', 'K30', 3, 4350]] },
  { ...handling, category: '叉车', type: '3吨电动叉车', shape: 'forklift', engineMode: 1, monthRent: 3600, measure: load, models: [['杭叉', 'CPD30', 3, 4600], ['比亚迪', 'ECB30', 3, 4450]] },
  { ...handling, category: '发电机', type: '100千瓦静音发电机', shape: 'generator', engineMode: 2, monthRent: 4500, measure: power, models: [['康明斯', 'C110D5', 100, 1850]] },
  { ...digging, category: '挖掘机', type: '小型挖掘机', shape: 'excavator', engineMode: 2, monthRent: 13000, measure: bucket, models: [['三一', 'SY60C', 0.23, 6050], ['徐工', 'XE60D', 0.24, 6010], ['临工', 'E660F', 0.22, 5950]] },
  { ...digging, category: '挖掘机', type: '中型挖掘机', shape: 'excavator', engineMode: 2, monthRent: 28000, measure: bucket, models: [['三一', 'SY215C', 0.93, 21900], ['徐工', 'XE215D', 0.9, 21500], ['柳工', 'CLG922E', 1, 22000], ['小松', 'PC200-8', 0.8, 19900]] },
  { ...digging, category: '挖掘机', type: '大型挖掘机', shape: 'excavator', engineMode: 2, monthRent: 46000, measure: bucket, models: [['三一', 'SY365H', 1.6, 36000], ['卡特', 'CAT336', 1.88, 37200]] },
  { ...digging, category: '装载机', type: '5吨装载机', shape: 'loader', engineMode: 2, monthRent: 16000, measure: bucket, models: [['柳工', 'CLG856H', 3, 17300], ['临工', 'L955F', 3, 16800]] },
  { ...digging, category: '压路机', type: '22吨压路机', shape: 'roller', engineMode: 2, monthRent: 18000, measure: width, models: [['徐工', 'XS223J', 2130, 22000], ['柳工', 'CLG6622E', 2130, 22000]] },
]

const named = (name: string, level: number, parentId?: Key) => {
  const row = classes
    .all()
    .find((one) => one.name === name && one.level === level && one.parentId === parentId)
  if (!row) throw new Error(`No ${name} among the machine classes`)
  return row.id
}

/** The tree's three upper levels. */
export const classes = new Collection<MachineClass>(4001, ofPlatform, () => {
  const rows = new Map<string, MachineClass>()
  const open = (key: string, name: string, level: 1 | 2 | 3, excavators: boolean, parentId?: Key) => {
    const row = rows.get(key) ?? { id: String(4001 + rows.size) as Key, name, level, excavators, parentId }
    rows.set(key, row)
    return row.id
  }
  for (const { group, category, type } of lines) {
    const excavators = group === digging.group
    const groupId = open(group, group, 1, excavators)
    const categoryId = open(`${group}/${category}`, category, 2, excavators, groupId)
    open(`${group}/${category}/${type}`, type, 3, excavators, categoryId)
  }
  return [...rows.values()]
})

export const models = new Collection<MachineModel>(4101, ofPlatform, () =>
  lines.flatMap(({ group, category, type, measure, models: makes, shape, engineMode, monthRent }) => {
    const categoryId = named(category, 2, named(group, 1))
    const spuId = named(type, 3, categoryId)
    return makes.map(([brand, machineType, value, weight], index) => ({
      spuId,
      spuName: type,
      categoryId,
      categoryName: category,
      brand,
      machineType,
      name: `${brand}${machineType}`,
      shape,
      excavators: group === digging.group,
      engineMode,
      monthRent: monthRent + index * 100,
      dayRent: Math.ceil(monthRent / 200) * 10,
      params: [
        { name: measure[0], value, unit: measure[1] },
        { name: '整机重量', value: weight, unit: 'kg' },
      ],
    }))
  }),
)

/** Each model of an excavator comes in one variant. */
export const skuOf = (modelId: Key) => `${modelId}1`

export type MachineNode = {
  id: string
  name: string
  url: string
  machineType?: string
  subNode: MachineNode[]
}

/**
 * The machine tree as pickers read it: groups, categories, types, models. Excavator accounts also get each
 * model's variants below it. `picture` turns a shape into an address.
 */
export function machineTree(excavators: boolean, picture: (shape: Shape) => string): MachineNode[] {
  const modelNode = (model: MachineModel): MachineNode => {
    const { id, name, machineType } = model
    const url = picture(model.shape)
    const sku = { id: skuOf(id), name: machineType, url, machineType, subNode: [] }
    return { id, name, url, machineType, subNode: excavators ? [sku] : [] }
  }
  const below = (parentId?: Key): MachineNode[] =>
    classes
      .all()
      .filter((row) => row.parentId === parentId && row.excavators === excavators)
      .map(({ id, name, level }) => {
        const own = models.all().filter((model) => [model.categoryId, model.spuId].includes(id))
        const url = own[0] ? picture(own[0].shape) : ''
        return { id, name, url, subNode: level === 3 ? own.map(modelNode) : below(id) }
      })
  return below()
}
