import { Apis } from '@/services/apis'
import { isRecord } from '@/services/isRecord'
import { tagsWith, wishesOf } from '../business/orders/agreement'
import { availableDevice } from '../business/machines/availableDevice'
import { reserve, siteOf, stockFor, waitingNotice } from '../business/notices/dispatching'
import { processOf } from '../business/notices/excavatorSteps'
import { isPhone } from '../business/people/isPhone'
import { lastDayOf } from '../business/notices/noticeDays'
import { partiesOf, requirementsOf } from '../business/notices/noticeRecord'
import { sentPlace } from '../business/transport/sentPlace'
import { hindranceOf, yardOf } from '../business/machines/yards'
import { on, type Call } from '../endpoints'
import { Refusal } from '../refusal'
import { rowsIn } from '../rowsIn'
import { machines, spuOf, type Machine } from '../records/machines'
import { skuOf } from '../records/models'
import { notices, type Notice, type OwnVehicle } from '../records/notices'
import { orders } from '../records/orders'

const CUSTOMER = 2

on(Apis.excavator.enter.dispatchInfo, (call) => {
  const notice = waitingNotice(call, 'ENTER_NOTICE', 'noticeId')
  const { id, name, place } = siteOf(notice)
  const order = orders.get(notice.orderId)
  const wishes = wishesOf(order)
  const proposed = new Set<Machine>()
  return {
    processCode: processOf(notice)[0],
    logisticsMethod: notice.logisticsMethod === CUSTOMER ? CUSTOMER : 1,
    projectId: id,
    projectName: name,
    useCarAddress: { addressName: place.addressTitle, fullAddress: place.fullAddress },
    receiverOnSite: partiesOf(notice).receiver,
    deliveryDate: notice.time,
    deviceList: requirementsOf(notice).flatMap(({ lineId, customerSellItemId: spuId, count, tags }) => {
      const wish = wishes.get(lineId)
      // One machine is proposed for each line: the one that the customer wants, or the nearest of the ordered model.
      const stock = stockFor(call, notice, spuId).filter((machine) => !proposed.has(machine))
      const machine =
        stock.find(({ factoryNo }) => factoryNo === wish?.preferred) ??
        stock.find(({ modelId }) => skuOf(modelId) === wish?.skuId)
      if (machine) proposed.add(machine)
      return Array.from({ length: count }, (_, turn) => ({
        ...(machine && !turn ? availableDevice(machine, order) : undefined),
        skuId: spuId,
        skuName: wish?.name,
        tags: [...tags, ...(wish?.tags ?? [])],
        orderDeviceId: `${lineId}-${turn}`,
        sellItemId: spuId,
        customerSellItemId: spuId,
      }))
    }),
  }
})

/** Who moves each machine; nobody is named where the customer sees to that. */
function vehiclesOf(notice: Notice, moved: { machine: Machine; vehicle: OwnVehicle }[]) {
  if (notice.logisticsMethod === CUSTOMER) return undefined
  if (moved.some(({ vehicle: { plate, driver, phone } }) => !plate || !driver || !isPhone(phone))) {
    throw new Refusal(400, '请填写车牌号与物流司机信息')
  }
  return Object.fromEntries(moved.map(({ machine, vehicle }) => [machine.id, vehicle]))
}

const textOf = (value: unknown) => (typeof value === 'string' ? value.trim() : '')

/** Where a machine stands, as its merchant corrects it. What he adds behind the address is for whoever fetches it. */
function correctedPlace(sent: Record<string, unknown>, machine: Machine) {
  const { fullAddress: known, locationName = '' } = availableDevice(machine)
  const place = sentPlace(sent, machine.place)
  const { fullAddress, addressTitle, lat, lng } = place
  const isHere = lat === machine.place.lat && lng === machine.place.lng
  if (isHere && fullAddress === known + locationName) return machine.place
  return { ...place, addressTitle: fullAddress.slice(Math.max(fullAddress.indexOf(addressTitle), 0)) }
}

const machineIn = (call: Call, id: unknown) => {
  const machine = call.find(machines, String(id))
  if (!machine) throw new Refusal(404, '设备不存在')
  return machine
}

on(Apis.excavator.enter.submitDispatch, (call) => {
  const notice = waitingNotice(call, 'ENTER_NOTICE', 'noticeId')
  const moved = rowsIn(call.data.dispatchDeviceList).map((row) => {
    const machine = machineIn(call, row.deviceInstanceId)
    if (!stockFor(call, notice, spuOf(machine.id)).includes(machine)) {
      throw new Refusal(400, `设备${machine.factoryNo}${hindranceOf(machine)}，请重新选择`)
    }
    if (!isRecord(row.loadingAddress) || !row.loadingContactsId) {
      throw new Refusal(400, '请填写设备位置与装车联系人')
    }
    return {
      machine,
      lineId: textOf(row.orderDeviceId).split('-')[0]!,
      place: correctedPlace(row.loadingAddress, machine),
      loader: { contacts: textOf(row.loadingContacts), phone: textOf(row.loadingContactsPhone) },
      vehicle: {
        plate: textOf(row.logisticsCarNo),
        driver: textOf(row.driverName),
        phone: textOf(row.driverPhone),
      },
    }
  })
  const ownVehicles = vehiclesOf(notice, moved)
  const chosen = new Set(moved.map(({ machine }) => machine))
  if (chosen.size < moved.length) throw new Refusal(400, '同一台设备不能重复调度')
  reserve(notice, [...chosen])
  for (const { machine, place } of moved) machines.update(machine, { place })
  const loaders = Object.fromEntries(moved.map(({ machine, loader }) => [machine.id, loader]))
  const lineIds = Object.fromEntries(moved.map(({ machine, lineId }) => [machine.id, lineId]))
  notices.update(notice, { ownVehicles, loaders, lineIds })
  return true
})

on(Apis.excavator.exit.dispatchPre, (call) => {
  const notice = waitingNotice(call, 'EXIT_NOTICE', 'noticeId')
  const { name, place } = siteOf(notice)
  const { receiver: contact } = partiesOf(notice)
  return {
    processCode: processOf(notice)[0],
    logisticsMethod: notice.logisticsMethod === CUSTOMER ? CUSTOMER : 1,
    releaseTime: lastDayOf(notice),
    sourceLocation: place,
    stayProjectSite: Boolean(notice.stayDays),
    estimatedStayDay: notice.stayDays,
    estimatedLeaseEndDate: lastDayOf(notice),
    latestLeaveDate: notice.leavingTime ?? lastDayOf(notice),
    contactId: contact && notice.orderId,
    contactName: contact?.personName,
    contactPhone: contact?.phoneNo,
    dispatchExitOrderId: `TC${notice.id}`,
    exitNoticeTicketId: notice.id,
    noticeId: notice.id,
    projectName: name,
    exitDispatchDevices: notice.machineIds.map((id) => {
      const machine = machines.get(id)
      const deviceInstance = availableDevice(machine)
      return {
        skuName: deviceInstance.skuName,
        tags: tagsWith(orders.get(notice.orderId), notice, id),
        dispatchExitOrderId: `TC${notice.id}-${id}`,
        destinationType: 'BACK_WAREHOUSE',
        targetLocation: yardOf(machine).place,
        deviceInstance,
      }
    }),
  }
})

on(Apis.excavator.exit.submitDispatch, (call) => {
  const notice = waitingNotice(call, 'EXIT_NOTICE', 'noticeId')
  if (processOf(notice)[0] !== 20) throw new Refusal(400, '设备还未完成退场验机，无法调度')
  const rows = rowsIn(call.data.exitDispatchDevices)
  const moved = notice.machineIds.flatMap((id) => {
    const row = rows.find(
      ({ deviceInstance }) => isRecord(deviceInstance) && deviceInstance.deviceInstanceId === id,
    )
    if (!row?.destinationType) throw new Refusal(400, '请为每台设备选择去向')
    if (row.destinationType === 'STAY_IN_PROJECT') return []
    if (!isRecord(row.targetLocation)) throw new Refusal(400, '请填写送达位置')
    const machine = machines.get(id)
    const vehicle = {
      plate: textOf(row.carNo),
      driver: textOf(row.driverName),
      phone: textOf(row.driverPhone),
    }
    const place = row.destinationType === 'OTHER' ? sentPlace(row.targetLocation, machine.place) : undefined
    return [{ machine, vehicle, place }]
  })
  const ownVehicles = vehiclesOf(notice, moved)
  // A machine on its way to a warehouse counts as on its site until the warehouse has signed for it.
  for (const { machine, place = machine.place } of moved)
    machines.update(machine, { status: 'exited', place })
  notices.update(notice, {
    ownVehicles,
    leavingIds: moved.map(({ machine }) => machine.id),
    stage: 'transport',
  })
  return true
})
