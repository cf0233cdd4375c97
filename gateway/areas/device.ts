import { Apis } from '@/services/apis'
import type {
  DeviceFigures,
  DeviceGoods,
  DeviceStatistics,
  SearchDictionary,
  StatusCounts,
} from '@/services/apis/types'
import { machinesWhere } from '../business/machines/fleet'
import { on, type Call } from '../endpoints'
import { picture } from '../platform/pictures'
import { Refusal } from '../refusal'
import { machines, machineStatuses, type Machine, type MachineStatus } from '../records/machines'
import { merchants } from '../records/merchants'
import { classes, machineTree, models, skuOf, type MachineModel } from '../records/models'
import { warehouses } from '../records/warehouses'
import type { Key } from '../store'

const hasExcavators = (call: Call) => merchants.find(call.account.merchantId)?.bizTypeCode === 6

const modelOf = (machine: Machine) => models.get(machine.modelId)

/** Machines by what `keyOf` says of them, in the order in which each key first comes. */
function grouped(machines: Machine[], keyOf: (model: MachineModel) => Key) {
  const groups = new Map<Key, Machine[]>()
  for (const machine of machines) {
    const key = keyOf(modelOf(machine))
    const group = groups.get(key)
    if (group) group.push(machine)
    else groups.set(key, [machine])
  }
  return [...groups]
}

const count = (machines: Machine[], ...statuses: MachineStatus[]) =>
  machines.filter(({ status }) => statuses.includes(status)).length

/** What the lists can be narrowed by, under the numbers that the app knows: 1 warehouse, 2 category, 3 goods, 4 model. */
type Filters = { '1'?: string[]; '2'?: string[]; '3'?: string[]; '4'?: string[] }

function filtered(call: Call<'deviceSearchDictionaryMap'>) {
  const filters = (call.data.deviceSearchDictionaryMap ?? {}) as Filters
  const passes = (ids: (string | number)[] | undefined, id: string) =>
    !ids?.length || ids.map(String).includes(id)
  return call.list(machines).filter((machine) => {
    const { categoryId, spuId, id } = modelOf(machine)
    return (
      passes(filters['1'], machine.warehouseId) &&
      passes(filters['2'], categoryId) &&
      passes(filters['3'], spuId) &&
      passes(filters['4'], id)
    )
  })
}

on(Apis.device.enableTreeSpu, (call) =>
  machineTree(hasExcavators(call), (shape) => call.address(picture.machine(shape))),
)

/** Machines of a variant that are free. No partner's machines can be designated here. */
on(Apis.device.getDeviceBySkuIdAndMerchantId, (call) => {
  const skuId = call.text('skuId')
  if (call.text('coordination') === '1') return []
  return call
    .list(machines)
    .filter(({ modelId, status }) => status === 'leaveUnused' && skuId === skuOf(modelId))
    .map(({ id, factoryNo }) => ({ deviceInstanceId: id, factoryNo }))
})

on(Apis.device.getWarehousesByUserId, (call) =>
  call.list(warehouses).map(({ id, name, place }) => ({
    id,
    name,
    address: place.fullAddress,
  })),
)

/** The device tab's list: one row for each type of machine. */
on(Apis.device.getHomeDeviceList, (call) => {
  const rows = grouped(filtered(call), ({ spuId }) => spuId).map(([spuId, machines]) => {
    const shape = call.list(models).find((model) => model.spuId === spuId)?.shape ?? 'scissor'
    return {
      spuId,
      spuName: classes.get(spuId).name,
      mainPictureUrl: call.address(picture.machine(shape)),
      badgeList: [
        { value: `总数 ${machines.length}`, color: 'grey', size: 'xs' },
        { value: `待租 ${count(machines, 'leaveUnused')}`, color: 'green', size: 'xs' },
        { value: `服务中 ${count(machines, 'inService')}`, color: 'blue', size: 'xs' },
      ],
    }
  })
  return call.page(rows)
})

const goodsRecord = (call: Call, modelId: Key, machines: Machine[]): DeviceGoods => {
  const model = models.get(modelId)
  return {
    deviceMerchantGoodsId: modelId,
    goodName: model.name,
    deviceModel: model.machineType,
    mainPictureUrl: call.address(picture.machine(model.shape)),
    total: machines.length,
    inServiceTotal: count(machines, 'inService'),
    leaveUnusedTotal: count(machines, 'leaveUnused'),
    deviceMerchantGoodsParamVOS: model.params.map(({ name, value, unit }, index) => ({
      deviceParamName: name,
      strVal: String(value),
      deviceParamEnUnit: unit,
      showTop: index === 0,
      showDetail: true,
    })),
  }
}

/** The excavator accounts' list: one row for each model. */
on(Apis.device.list, (call) => {
  const { records, ...page } = call.page(grouped(filtered(call), ({ id }) => id))
  return { ...page, records: records.map(([modelId, machines]) => goodsRecord(call, modelId, machines)) }
})

/** The caller's machines of the model that the call names. */
const ofGoods = (call: Call<'deviceMerchantGoodsId'>) => {
  const id = call.need('deviceMerchantGoodsId')
  return call.list(machines).filter(({ modelId }) => modelId === id)
}

on(Apis.device.deviceDetail, (call) => {
  const fleet = ofGoods(call)
  if (!fleet[0]) throw new Refusal(404, '设备货品不存在')
  return goodsRecord(call, fleet[0].modelId, fleet)
})

on(Apis.device.instanceStatus, () =>
  Object.values(machineStatuses).map(({ code, desc }) => ({ statusCode: code, statusDesc: desc })),
)

on(Apis.device.instanceList, (call) => {
  const { records, ...page } = call.page(
    machinesWhere(ofGoods(call), { statusCode: call.text('statusCode') }),
  )
  return {
    ...page,
    records: records.map(({ id, selfNo, qrcodeNo, factoryNo, status }) => ({
      id,
      selfNo,
      qrcodeNo,
      factoryNo,
      statusDesc: machineStatuses[status].desc,
    })),
  }
})

/** How many machines there are and are free. The board explains to its readers that all others count as out. */
function boardFigures(machines: Machine[]): DeviceFigures {
  const free = count(machines, 'leaveUnused')
  return {
    total: machines.length,
    waitRent: free,
    goOutRatio: machines.length
      ? `${(((machines.length - free) / machines.length) * 100).toFixed(1)}%`
      : undefined,
  }
}

/** The data board's table: one row for each type of machine. */
on(Apis.dashboard.device.stat, (call): DeviceStatistics => {
  const fleet = filtered(call)
  return {
    statistics: grouped(fleet, ({ spuId }) => spuId).map(([spuId, machines]) => ({
      deviceMerchantGoodsId: spuId,
      categoryId: classes.get(spuId).parentId,
      goodName: classes.get(spuId).name,
      ...boardFigures(machines),
    })),
    totalStatistic: boardFigures(fleet),
  }
})

/** "leaveUnused" is "LEAVE_UNUSED" in the search through the fleet. */
export const enumNameOf = (status: string) => status.replace(/[A-Z]/g, '_$&').toUpperCase()

/** Each state with its machines, and the panel's groups over them. */
function statusCounts(machines: Machine[], groups: Record<string, MachineStatus[]>): StatusCounts {
  const counted = (...states: MachineStatus[]) => {
    const found = machines.filter(({ status }) => states.includes(status))
    return { count: found.length, lendingIn: found.filter(({ isLent }) => isLent).length }
  }
  const keys = Object.keys(machineStatuses) as MachineStatus[]
  const entries = [
    ...keys.map((key) => [key, { ...counted(key), statusName: enumNameOf(key) }]),
    ...Object.entries(groups).map(([name, states]) => [name, counted(...states)]),
    ['allCount', counted(...keys)],
  ]
  return Object.fromEntries(entries)
}

on(Apis.device.getHomeStatusCount, (call) =>
  statusCounts(call.list(machines), {
    inWarehouse: ['leaveUnused', 'inReady', 'downShelvesCount'],
    inTransit: ['readyDepart', 'depart', 'delivered', 'exited'],
    underLease: ['inService', 'waitExited', 'lendingOut'],
  }),
)

/** The types of machine in stock under their categories. */
on(Apis.device.getDeviceModelDictionary, (call) =>
  grouped(call.list(machines), ({ categoryId }) => categoryId).map(([categoryId, machines]) => ({
    typeValueId: categoryId,
    typeValueName: classes.get(categoryId).name,
    type: '3',
    children: grouped(machines, ({ spuId }) => spuId).map(([spuId]) => ({
      typeValueId: spuId,
      typeValueName: classes.get(spuId).name,
      parentTypeValueId: categoryId,
      type: '3',
    })),
  })),
)

on(Apis.device.getDeivceDictionary, (call): SearchDictionary => {
  const fleet = call.list(machines)
  const rows = (typeName: string, ids: Key[], nameOf: (id: Key) => string) =>
    ids.map((id) => ({ typeName, typeValueId: id, typeValueName: nameOf(id) }))
  const idsBy = (keyOf: (model: MachineModel) => Key) => grouped(fleet, keyOf).map(([id]) => id)
  return {
    1: call.list(warehouses).map(({ id, name }) => ({
      typeName: '仓库',
      typeValueId: id,
      typeValueName: name,
    })),
    2: rows(
      '品类',
      idsBy(({ categoryId }) => categoryId),
      (id) => classes.get(id).name,
    ),
    3: rows(
      '商品',
      idsBy(({ spuId }) => spuId),
      (id) => classes.get(id).name,
    ),
    4: rows(
      '型号',
      idsBy(({ id }) => id),
      (id) => models.get(id).name,
    ),
  }
})
