import type { NavTarget } from '@/services/apis/types'
import { machines } from '../../records/machines'
import { classes } from '../../records/models'
import { notices, type Notice } from '../../records/notices'
import {
  carrierOrders,
  isLoading,
  transports,
  type CarrierOrder,
  type Transport,
} from '../../records/transports'
import type { Collection, Key, Row } from '../../store'
import { linesOn, tripFor, tripWith, vehiclesFor } from './carriage'
import { partiesOf } from '../notices/noticeRecord'
import { routeOf, yardsOn, type Trip } from './stops'
import { change } from '../news/telling'

/** What somebody of the carrier has to do, in the words in which he is told of it. */
type Job = Record<'装车时间' | '装车地' | '卸车时间' | '卸车地' | '设备', string>

/** What leaves a site is chosen there; what leaves a yard is known by its own number, as on drivers' screens. */
const machinesText = ({ kind }: Notice, machineIds: Key[]) =>
  kind === 'EXIT_NOTICE'
    ? linesOn(machineIds)
        .map(({ spuId, num }) => `${num}台${classes.get(spuId).name}`)
        .join('、')
    : machineIds
        .map((id) => machines.get(id).selfNo)
        .toSorted()
        .join('、')

/** Nobody is sent for another year. */
const momentOf = (time: string) => time.slice(5, 16)

function jobOf(trip: Trip): Job {
  const notice = notices.get(trip.noticeId)
  const { loadingInfo, unloadingInfo } = routeOf(trip)
  const [yard, site] = [yardsOn(trip), partiesOf(notice).project.name]
  const isEntry = notice.kind === 'ENTER_NOTICE'
  return {
    装车时间: momentOf(loadingInfo.loadingTime),
    装车地: isEntry ? yard : site,
    卸车时间: momentOf(unloadingInfo.unloadingTime),
    卸车地: isEntry ? site : yard,
    设备: machinesText(notice, trip.machineIds),
  }
}

const isToArrive = (transport: Transport) => isLoading(transport) || transport.stage === 'ARRIVE_LOAD_LOADED'

/** A driver's job, until he has arrived with the machines. */
export const driversJob = (transport: Transport) =>
  isToArrive(transport) ? jobOf(tripWith(transport)) : undefined

/** A dispatcher's, until the last of them has arrived. */
export function dispatchersJob(order: CarrierOrder) {
  const sent = vehiclesFor(order)
  const isOpen = order.status !== 'CANCEL' && (!sent.length || sent.some(isToArrive))
  return isOpen ? jobOf(tripFor(order)) : undefined
}

export function jobText(job: Job | undefined) {
  if (!job) return ''
  const [day] = job.装车时间.split(' ')
  const arrival = job.卸车时间.replace(`${day} `, '')
  return `${job.装车时间}在${job.装车地}装车，${arrival}到${job.卸车地}：${job.设备}`
}

/** What a job was otherwise before. */
function changesOf(job: Job | undefined, was: Job | undefined) {
  if (!job || !was) return []
  const labels = Object.keys(job) as (keyof Job)[]
  return labels.filter((label) => job[label] !== was[label]).map((label) => `原${label}${was[label]}`)
}

type OfCarrier = Pick<CarrierOrder, 'noticeId'> & Row

type JobLine<R> = {
  of: Collection<R & OfCarrier>
  name: string
  look: (row: R) => Job | undefined
  who: (row: R) => Key[]
  isOff: (row: R) => boolean
  way: (row: R) => NavTarget
}

/** Somebody hears when what he has to do is another thing, or is his no more. */
function newsOf<R extends OfCarrier>({ of, name, look, who, isOff, way }: JobLine<R>) {
  const shared = { of, subject: 'TRANSPORT', look: (row: R) => ({ job: look(row) }), way } as const
  return [
    change({
      ...shared,
      title: `${name}已变更`,
      when: (row, { job }) => changesOf(look(row), job).length > 0,
      who: (row, was) => who(row).filter((id) => who(was).includes(id)),
      text: (row, { job }) => `改为${jobText(look(row))}（${changesOf(look(row), job).join('，')}）。`,
    }),
    change({
      ...shared,
      title: `${name}已取消`,
      when: (_, { job }) => job !== undefined,
      who: (row, was) => who(was).filter((id) => isOff(row) || !who(row).includes(id)),
      text: (_, { job }) => `原定${jobText(job)}，现已取消。`,
    }),
  ]
}

function logisticsPage({ noticeId }: OfCarrier) {
  const word = notices.get(noticeId).kind === 'EXIT_NOTICE' ? 'exit' : 'enter'
  return { pageName: '/single-webview', params: { uri: `/logistics-detail/${word}/${noticeId}` } }
}

/** What a carrier's people are told of their jobs. */
export const jobNews = [
  ...newsOf<Transport>({
    of: transports,
    name: '运输任务',
    look: driversJob,
    who: ({ driverId }) => [driverId],
    isOff: ({ stage }) => stage === 'CANCEL',
    way: ({ id }) => ({ pageName: '/delivery/detail', params: { transportWorkOrderId: id } }),
  }),
  ...newsOf<CarrierOrder>({
    of: carrierOrders,
    name: '承运单',
    look: dispatchersJob,
    who: ({ handedTo }) => handedTo,
    isOff: ({ status }) => status === 'CANCEL',
    way: logisticsPage,
  }),
]
