import { push } from '@/services/context'
import type { FileViewerParams } from './FileViewerScreen'

/** Opens documents and pictures from anywhere. */
export const FileViewer = {
  open: (params: FileViewerParams) => push('/file-viewer', params),
}
