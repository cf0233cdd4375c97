import { Apis } from '@/services/apis'
import type { HeldId, InspectionFee, InspectionPhoto } from '@/services/apis/types'
import { listOf } from '@/services/listOf'

/** Which machine of which notice is inspected. */
export type InspectedMachine = {
  noticeId: HeldId
  deviceInstanceId: HeldId
  deviceName?: string | null
  deviceNumber?: string | null
  /** The carrier's order, and the vehicle that brings the machine. */
  transportId?: HeldId
  transportWorkOrderId?: HeldId
  transportWorkOrderStatus?: string | null
}

export type Findings = { photos: InspectionPhoto[]; fees: InspectionFee[]; remark: string }

type Kind = {
  load: (machine: InspectedMachine) => Promise<Findings & { isClosed: boolean }>
  send: (machine: InspectedMachine, findings: Findings, isNew: boolean) => Promise<unknown>
}

const photoOf = ({ fileId, fileName, extension, url }: InspectionPhoto) => ({
  fileId,
  fileName,
  extension,
  url,
})

const { enter, exit } = Apis.inspection

/** How the inspections of machines that come and of those that leave are kept. */
export const inspectionKinds = {
  ENTER_NOTICE: {
    async load({ transportWorkOrderId, transportWorkOrderStatus, deviceInstanceId, noticeId }) {
      const query = { transportWorkId: transportWorkOrderId, deviceInstanceId, noticeTicketId: noticeId }
      const { checkImages, extraFeeList, remark } = (await enter.detail(query)) ?? {}
      return {
        photos: listOf(checkImages),
        fees: listOf(extraFeeList),
        remark: remark ?? '',
        isClosed: transportWorkOrderStatus === 'FINISHED',
      }
    },
    send({ deviceInstanceId, transportId, noticeId, transportWorkOrderId }, findings, isNew) {
      return (isNew ? enter.finishCheck : enter.edit)({
        deviceInstanceId,
        transportId,
        noticeTicketId: noticeId,
        transportWorkId: transportWorkOrderId,
        checkImages: findings.photos.map(photoOf),
        extraFeeList: findings.fees,
        remark: findings.remark,
      })
    },
  },
  EXIT_NOTICE: {
    async load({ deviceInstanceId, noticeId }) {
      const { files, feeItems, remark, isExit } =
        (await exit.detail({ deviceInstanceId, noticeTicketId: noticeId })) ?? {}
      return {
        photos: listOf(files),
        fees: listOf(feeItems),
        remark: remark ?? '',
        isClosed: Boolean(isExit),
      }
    },
    send({ deviceNumber, deviceInstanceId, noticeId }, findings, isNew) {
      return (isNew ? exit.finishCheck : exit.edit)({
        deviceNo: deviceNumber,
        deviceInstanceId,
        noticeTicketId: noticeId,
        files: findings.photos.map(photoOf),
        feeItems: findings.fees,
        remark: findings.remark,
      })
    },
  },
} satisfies Record<string, Kind>
