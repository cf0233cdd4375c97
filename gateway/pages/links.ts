import { html } from 'hono/html'
import type { FileRecord } from '@/services/apis/types'
import { photoFiles } from '../business/notices/noticeRecord'
import type { Content } from './layout'
import type { Visit } from './pageForm'

/** Opens one of the app's screens, or another page, over this one. */
export const linkTo = (target: object, content: string | Content) =>
  html`<button type="button" class="link" data-push="${JSON.stringify(target)}">${content}</button>`

export const screenLink = (text: string, uri: string, params: object) =>
  linkTo({ routeType: 'NATIVE', uri, ...params }, text)

const isPicture = ({ extension }: FileRecord) => /(svg|png|jpe?g|gif|bmp|webp)$/i.test(extension ?? '')

/** Pictures and documents, which the app's viewer opens. */
export const filesView = (files: FileRecord[]) =>
  html`<div class="photos">
    ${files.map((file, index) =>
      linkTo(
        { routeType: 'NATIVE', uri: '/file-viewer', value: files, index },
        isPicture(file)
          ? html`<img src="${file.presignedUrl ?? file.url}" alt="${file.fileName}" />`
          : (file.fileName ?? '文件'),
      ),
    )}
  </div>`

/** Photos by what is kept of them; nothing where there are none. */
export const photosView = (visit: Visit, photos: string[] = []) =>
  photos.length ? filesView(photoFiles(photos, visit)) : undefined
