import { context } from '@/services/context'
import type { AttachmentViewerParams } from './viewers/AttachmentViewerScreen'

/** Opens a record's attachments from anywhere. */
export const AttachmentViewer = {
  open: async (params: Partial<AttachmentViewerParams> = {}) =>
    (await context()).navigation.push('/attachment-viewer', params),
}
