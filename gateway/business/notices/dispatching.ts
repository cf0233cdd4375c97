import type { Call } from '../../endpoints'
import { kilometres } from '../../platform/kilometres'
import { Refusal } from '../../refusal'
import { machines, spuOf, type Machine } from '../../records/machines'
import { notices, type Notice, type NoticeKind } from '../../records/notices'
import { orders } from '../../records/orders'
import type { Key } from '../../store'
import { noticeOf, partiesOf } from './noticeRecord'
import { yardOf, yardsOf } from '../machines/yards'

/** A notice whose machines are still to be chosen, or whose machines need a place to go to. */
export function waitingNotice<Name extends string>(call: Call<Name>, kind: NoticeKind, name: Name) {
  const notice = noticeOf(call, name)
  if (notice.kind !== kind) throw new Refusal(404, '通知单不存在')
  if (notice.stage === 'cancelled') throw new Refusal(400, '通知单已取消，无需调度')
  if (notice.stage !== 'dispatch') throw new Refusal(400, '通知单已调度，请勿重复操作')
  return notice
}

export const siteOf = (notice: Notice) => partiesOf(notice).project

/** The free machines that would do for a line, as the customer wants them: the nearest first, borrowed ones last. */
export function stockFor(call: Call, notice: Notice, spuId: Key) {
  const wanted = orders.get(notice.orderId).lines.find((line) => line.spuId === spuId)?.modelIds ?? []
  const wayOf = ({ place }: Machine) => kilometres(place, notice.site)
  return call
    .list(machines)
    .filter(
      (machine) =>
        machine.status === 'leaveUnused' &&
        spuOf(machine.id) === spuId &&
        (!wanted.length || wanted.includes(machine.modelId)),
    )
    .toSorted(
      (one, other) =>
        Number(one.isLent ?? false) - Number(other.isLent ?? false) || wayOf(one) - wayOf(other),
    )
}

/** The merchant's places, the nearest to the site first. */
export const yardsAround = (call: Call, notice: Notice) => {
  const { place } = siteOf(notice)
  return yardsOf(call)
    .map((yard) => ({ yard, way: kilometres(yard.place, place) }))
    .toSorted((one, other) => one.way - other.way)
}

/** How many machines of each type a notice moves. */
export function needsOf({ lines }: Pick<Notice, 'lines'>) {
  const needs = new Map<Key, number>()
  for (const { spuId, num } of lines) needs.set(spuId, (needs.get(spuId) ?? 0) + num)
  return needs
}

/** Refuses what is not exactly the machines that the notice needs. */
export function checkNeeds(notice: Notice, chosen: Machine[]) {
  const isMet = [...needsOf(notice)].every(
    ([spuId, num]) => chosen.filter((machine) => spuOf(machine.id) === spuId).length === num,
  )
  if (!isMet) throw new Refusal(400, '调度数量与通知单需求不符，请重新选择')
}

/** The machines are kept for the notice until they leave. */
export function reserve(notice: Notice, chosen: Machine[]) {
  checkNeeds(notice, chosen)
  for (const machine of chosen) {
    machines.update(machine, { status: 'readyDepart', orderId: notice.orderId })
  }
  notices.update(notice, { machineIds: chosen.map(({ id }) => id), stage: 'outbound' })
}

export const standsAt = (yardId: Key) => (machine: Machine) => yardOf(machine).id === yardId
