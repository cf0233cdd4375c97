import { push } from '@/services/context'
import type { AttachmentViewerParams } from './AttachmentViewerScreen'

/** Opens a record's attachments from anywhere. */
export const AttachmentViewer = {
  open: (params: AttachmentViewerParams) => push('/attachment-viewer', params),
}
