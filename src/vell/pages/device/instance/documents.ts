import { shareCommonParams } from '@/components/business/screen/ModalShare'
import { FileViewer } from '@/components/business/viewers/FileViewer'
import { Apis } from '@/services/apis'
import type { DeviceInstance, HeldId } from '@/services/apis/types'
import { DEVICE_ATTACHMENT_TYPE } from '@/services/constants'
import { listOf } from '@/services/listOf'
import { objectToQuery } from '@/services/objectToQuery'
import { omega } from '@/services/omega'
import { Toast } from '@/services/overlays'

const types = Object.values(DEVICE_ATTACHMENT_TYPE)

export type MachineDocument = {
  /** The type's name, as the server knows it. */
  type: string
  id?: HeldId
  /** Stands before the first document of a type. */
  caption?: string
  text: string
  title: string
  /** Without its ending. */
  fileName: string
}

/** The files of each type. A file without a name gets the name of its type. */
export const filesOf = ({ attachmentSnapshotsV2 }: DeviceInstance): MachineDocument[] =>
  listOf(attachmentSnapshotsV2)
    .filter(({ exists }) => exists)
    .flatMap(({ typeName, typeDesc, attachmentSimpleList }) =>
      listOf(attachmentSimpleList).map(({ deviceAttachmentId, name, extension }, index) => {
        const fileName = name || typeDesc || '设备资料'
        const text = index ? fileName : `${fileName}.${extension || 'pdf'}`
        return {
          type: typeName ?? '',
          id: deviceAttachmentId,
          caption: index ? undefined : (typeDesc ?? ''),
          text,
          title: text,
          fileName,
        }
      }),
    )

/** One document of each type, named after the machine. */
export const papersOf = (machine: DeviceInstance): MachineDocument[] =>
  listOf(machine.attachmentSnapshots).flatMap(({ exists, type }) => {
    const row = types.find((one) => one.type === type)
    if (!exists || !row) return []
    const number = row === DEVICE_ATTACHMENT_TYPE.PRODUCT_MANUAL ? machine.machineType : machine.factoryNo
    const title = `${machine.brandName ?? ''}${number ?? ''}${row.titleSuffix}`
    return [{ type: row.value, caption: row.label, text: `${row.label}.pdf`, title, fileName: title }]
  })

/** "rizad_devcode_devqualify_ck" tells of the press, "rizad_devqualify_…" of what is done in the viewer. */
function eventsOf(type: string) {
  const opened = types.find(({ value }) => value === type)?.umengEvent
  const stem = opened?.replace('devcode_', '').replace(/_ck$/, '')
  return {
    opened,
    viewer: stem && { display: `${stem}_sw`, download: `${stem}_download_ck`, share: `${stem}_share_ck` },
  }
}

/** `isStillFocused`: who has gone on to another screen waits for it no more. */
export async function openDocument(
  deviceInstanceId: HeldId,
  document: MachineDocument,
  isStillFocused: () => boolean,
) {
  const { type, id, title, fileName } = document
  const events = eventsOf(type)
  if (events.opened) omega.onEvent(events.opened)
  const source = () =>
    Apis.device.deviceAttachment({
      deviceInstanceId,
      attachmentType: type,
      deviceAttachmentId: id ?? undefined,
    })
  const file = await source()
  if (!file || !isStillFocused()) return
  if (!file.url) return Toast.show('文件暂时无法打开，请稍后再试')
  const extension = file.extension || 'pdf'
  const shareTitle = `查看${title}`
  const { thumbImageUrl } = shareCommonParams
  const page = `/file-viewer?${objectToQuery({
    bizType: 'DEVICE_ATTACHMENT',
    title,
    shareTitle,
    shareImage: thumbImageUrl,
    deviceInstanceId,
    attachmentType: type,
    convertToImage: true,
  })}`
  await FileViewer.open({
    value: [{ fileName: `${fileName}.${extension}`, uri: file.url, extension, source }],
    title,
    shareable: true,
    shareConfig: {
      title: shareTitle,
      description: shareTitle,
      thumbImageUrl,
      path: `/pages/h5/single-webview?url=${encodeURIComponent(page)}`,
    },
    events: events.viewer || undefined,
  })
}

/** All documents in one archive. */
export async function downloadAll(deviceInstanceId: HeldId) {
  const archive = await Apis.device.getAllDownLoadInfo({ deviceInstanceId })
  if (!archive?.url || !archive.filename) return Toast.show('下载失败')
  const { DownloadFile } = await import('@/services/downloads')
  // The download shows its own progress, so the screen does not wait for a large archive.
  void DownloadFile({ url: archive.url, fileName: archive.filename })
}
