import { Apis } from '@/services/apis'
import { labelOf, LOGISTICS_METHODS } from '@/services/constants'
import { numberOf } from '@/services/numberOf'
import {
  checkNeeds,
  needsOf,
  reserve,
  siteOf,
  standsAt,
  stockFor,
  waitingNotice,
  yardsAround,
} from '../business/notices/dispatching'
import { findYard, keepAt, type Yard } from '../business/machines/yards'
import { on, type Call } from '../endpoints'
import { Refusal } from '../refusal'
import { rowsIn } from '../rowsIn'
import { machines, spuOf, type Machine } from '../records/machines'
import { classes, models } from '../records/models'
import { notices, type Notice } from '../records/notices'
import type { Key } from '../store'
import { minuteOf } from '../time'

const { acn } = Apis.distribution

/** What the server calls such a place. */
const STORAGE = 2

const headOf = (notice: Notice) => {
  const { name, place } = siteOf(notice)
  return {
    projectName: name,
    useCarAddress: { detailedAddress: place.fullAddress },
    logisticsMethodsDesc: labelOf(LOGISTICS_METHODS, notice.logisticsMethod),
    toBeDispatchDevices: [...needsOf(notice)].map(([spuId, count]) => ({ ...lineOf(spuId), count })),
  }
}

const lineOf = (spuId: Key) => ({
  customerSellItemId: spuId,
  customerSellItemName: classes.get(spuId).name,
})

const placeOf = ({ id, name }: Yard) => ({
  locationId: id,
  locationType: STORAGE,
  locationName: name,
})

const isBorrowed = ({ isLent }: Machine) => isLent ?? false

/** Machines by model, with how many there are. */
function modelsOf(found: Machine[]) {
  const ids = [...new Set(found.map(({ modelId }) => modelId))]
  return ids.map((id) => ({
    skuId: id,
    skuName: models.get(id).name,
    count: found.filter(({ modelId }) => modelId === id).length,
  }))
}

on(acn.info, (call) => {
  const notice = waitingNotice(call, 'ENTER_NOTICE', 'id')
  const missing = needsOf(notice)
  return {
    ...headOf(notice),
    enterSiteTime: minuteOf(notice.time),
    // The nearest machines come first.
    dispatchLocations: yardsAround(call, notice).map(({ yard, way }) => ({
      existLocation: {
        ...placeOf(yard),
        projectDistanceStr: `距工地${way.toFixed(1)}公里`,
        areaAddressModel: yard.place,
      },
      dispatchDevices: [...missing].map(([spuId, count]) => {
        const stock = stockFor(call, notice, spuId).filter(standsAt(yard.id))
        const taken = stock.slice(0, count)
        missing.set(spuId, count - taken.length)
        return {
          ...lineOf(spuId),
          inventory: stock.length,
          borrowInventory: stock.some(isBorrowed),
          lockDeviceSkuInventors: modelsOf(taken).map(({ count: totalLockQuantity, ...model }) => ({
            ...model,
            totalLockQuantity,
          })),
        }
      }),
    })),
  }
})

const yardIn = (call: Call, id: unknown) => {
  const yard = findYard(call, String(id))
  if (!yard) throw new Refusal(404, '存放地不存在')
  return yard
}

on(acn.getDeviceInventory, (call) => {
  const notice = waitingNotice(call, 'ENTER_NOTICE', 'noticeTicketId')
  const yard = yardIn(call, call.need('locationId'))
  const line = notice.lines.find(({ spuId }) => spuId === call.text('customerSellItemId'))
  const stock = line ? stockFor(call, notice, line.spuId).filter(standsAt(yard.id)) : []
  return {
    deviceSkuInventoryVos: modelsOf(stock).map(({ count, ...model }) => ({
      ...model,
      inventory: count,
      borrowInventory: stock.some((machine) => machine.modelId === model.skuId && isBorrowed(machine)),
    })),
  }
})

/** The rows of a plan, each with its place. */
const plannedRows = (call: Call<'dispatchLocations'>) =>
  rowsIn(call.data.dispatchLocations).flatMap(({ locationId, dispatchDevices }) => {
    const yard = yardIn(call, locationId)
    return rowsIn(dispatchDevices).map((row) => ({ yard, row }))
  })

on(acn.submit, (call) => {
  const notice = waitingNotice(call, 'ENTER_NOTICE', 'noticeTicketId')
  const chosen = new Set<Machine>()
  for (const { yard, row } of plannedRows(call)) {
    const line = notice.lines.find(({ spuId }) => spuId === String(row.customerSellItemId))
    const stock = line ? stockFor(call, notice, line.spuId).filter(standsAt(yard.id)) : []
    for (const { skuId, skuName, count } of rowsIn(row.deviceSkuInventors)) {
      const free = stock.filter((machine) => machine.modelId === String(skuId) && !chosen.has(machine))
      if (free.length < numberOf(count))
        throw new Refusal(400, `${yard.name}的${skuName}库存不足，请重新选择`)
      for (const machine of free.slice(0, numberOf(count))) chosen.add(machine)
    }
  }
  reserve(notice, [...chosen])
  return true
})

on(acn.exitInfo, (call) => {
  const notice = waitingNotice(call, 'EXIT_NOTICE', 'id')
  return {
    ...headOf(notice),
    exitSiteTime: minuteOf(notice.leavingTime ?? notice.time),
    customerOrderId: notice.orderId,
  }
})

const leaving = (notice: Notice, spuId: string) =>
  notice.machineIds.filter((id) => spuOf(id) === spuId).map((id) => machines.get(id))

on(acn.getLocationDevice, (call) => {
  const notice = waitingNotice(call, 'EXIT_NOTICE', 'noticeTicketId')
  if (!call.text('locationId')) throw new Refusal(400, '请选择目的地')
  return {
    existLocation: placeOf(yardIn(call, call.text('locationId'))),
    dispatchDevices: [...needsOf(notice).keys()].map((spuId) => ({
      ...lineOf(spuId),
      rentingNum: leaving(notice, spuId).length,
      borrowNum: leaving(notice, spuId).filter(isBorrowed).length,
    })),
  }
})

on(acn.submitExit, (call) => {
  const notice = waitingNotice(call, 'EXIT_NOTICE', 'noticeTicketId')
  const destinations = new Map<Machine, Yard>()
  for (const { yard, row } of plannedRows(call)) {
    const rest = leaving(notice, String(row.customerSellItemId)).filter(
      (machine) => !destinations.has(machine),
    )
    if (rest.length < numberOf(row.num)) throw new Refusal(400, '退场设备数量超出在租数量，请重新选择')
    for (const machine of rest.slice(0, numberOf(row.num))) destinations.set(machine, yard)
  }
  checkNeeds(notice, [...destinations.keys()])
  for (const [machine, yard] of destinations) keepAt(machine, yard)
  notices.update(notice, { stage: 'outbound' })
  return true
})
