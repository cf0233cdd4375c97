import { context } from '@/services/context'
import type { FileViewerParams } from './viewers/FileViewerScreen'

/** Opens documents and pictures from anywhere. */
export const FileViewer = {
  open: async (params: Partial<FileViewerParams> = {}) =>
    (await context()).navigation.push('/file-viewer', params),
}
