import { watchScreen } from '@/kit/overlays/layers'
import { Apis } from '@/services/apis'
import { envConfig } from '@/services/environments'
import { objectToQuery } from '@/services/objectToQuery'
import { showFailure } from '@/services/overlays'
import { underLoading } from '@/services/underLoading'
import { AttachmentViewer } from '../viewers/AttachmentViewer'
import { FileViewer } from '../viewers/FileViewer'
import type { OrderPdf } from './orderPapers'

const exportOf = ({ id, pdfTemplate, electronicSeal, subjectId }: OrderPdf) => ({
  id,
  pdfTemplate,
  ...(electronicSeal && { subjectId }),
})

const addressOf = (paper: OrderPdf, sign: string | null) =>
  `${envConfig.BASE_URL}tolmere/v1/merchantapp/order/export${paper.electronicSeal ? '-with-seal' : ''}?${objectToQuery({ ...exportOf(paper), sign })}`

/** `sign` asks for the signature of the address, which a later look needs anew. */
async function fileOf(paper: OrderPdf, sign: () => Promise<string | null>) {
  const find = async () => ({ url: addressOf(paper, await sign()) })
  return { fileName: paper.fileName, ...(await find()), source: find }
}

type Options = OrderPdf & {
  /** All documents of the list, to be swiped through, and the index of this one. */
  pdfAttachments?: OrderPdf[]
  selectedIndex?: number
}

/** Opens a document that the server writes anew. Each address needs a signature, which the server gives out. */
export async function openOrderPdf({ pdfAttachments = [], selectedIndex, ...paper }: Options) {
  const isOpen = watchScreen()
  try {
    if (pdfAttachments.length > 1) {
      const value = await underLoading(() =>
        Promise.all(pdfAttachments.map((one) => fileOf(one, () => Apis.leagueOrder.pdfSign(exportOf(one))))),
      )
      // Who has gone back meanwhile wants no document any more.
      if (isOpen()) await AttachmentViewer.open({ value, index: selectedIndex })
      return
    }
    const { id, pdfTemplate } = paper
    const file = await underLoading(() => fileOf(paper, () => Apis.leagueOrder.pdfSign({ id, pdfTemplate })))
    if (isOpen()) await FileViewer.open({ value: [file] })
  } catch (error) {
    showFailure(error)
  }
}
