import { Dimensions } from 'react-native'
import { getClipboard, setClipboard } from '@/phone/clipboard'
import { pickDocument } from '@/phone/documents'
import { canOpen, open } from '@/phone/links'
import { openSettings } from '@/phone/permissions'
import { dial } from '@/phone/phoneCall'
import { isIOS } from '@/phone/platform'
import { shareText } from '@/phone/share'
import type { Amount } from './apis/types'
import { app } from './app'
import { deployment } from './deployment'
import { MapLinking } from './MapLinking'
import { showFailure, Toast } from './overlays'

const DESIGN_WIDTH = 375

/** A size of the design, drawn 375 wide, on this screen. What is no number comes back unchanged. */
export function px2dp<Size>(size: Size) {
  const number = Number(size)
  return Number.isNaN(number) ? size : Math.trunc((number * Dimensions.get('window').width) / DESIGN_WIDTH)
}

const office = 'application/vnd.openxmlformats-officedocument'

const documentTypes = {
  plainText: 'text/plain',
  xlsx: `${office}.spreadsheetml.sheet`,
  xls: 'application/vnd.ms-excel',
  doc: 'application/msword',
  docx: `${office}.wordprocessingml.document`,
  pdf: 'application/pdf',
  ppt: 'application/vnd.ms-powerpoint',
  pptx: `${office}.presentationml.presentation`,
  images: 'image/*',
}

export type DocumentType = keyof typeof documentTypes

const isOneOf = (types: string[], type: string) =>
  types.some((allowed) => (allowed.endsWith('/*') ? type.startsWith(allowed.slice(0, -1)) : type === allowed))

/** One document. Fails without a message when the user backs out or takes a type that is not allowed. */
async function getDeviceFile({ fileTypes }: { fileTypes?: DocumentType[] } = {}) {
  const types = fileTypes?.length
    ? fileTypes.map((name) => documentTypes[name])
    : Object.values(documentTypes)
  const file = await pickDocument(types).catch(showFailure)
  if (!file) throw new Error()
  // Some phones and browsers don't tell a file's type: then the ending of its name does.
  const known = Object.entries(documentTypes).find(([name]) => file.name.toLowerCase().endsWith(`.${name}`))
  if (!isIOS && !isOneOf(types, file.type) && !isOneOf(types, known?.[1] ?? '')) {
    Toast.show('不能选择该文件类型！')
    throw new Error()
  }
  return file
}

type Target = {
  lat?: Amount | null
  lng?: Amount | null
  address?: string | null
  addressTitle?: string | null
}

/** What screens ask of the phone. */
export const devices = {
  px2dp,

  tel(number?: string | number | null) {
    if (number) dial(number).catch(() => undefined)
  },

  /** Offers the phone's map apps for a place. */
  geo({ lat, lng, address, addressTitle }: Target) {
    const place = { lat: lat || '39.55', lng: lng || '116.20', type: 'gcj02' }
    MapLinking.markLocation(place, addressTitle ?? '', address ?? '').catch(() => undefined)
  },

  openMobileSettings: openSettings,

  DeviceClipBoard: {
    async set(text: string | Promise<string>) {
      const copying = setClipboard(text).then(
        () => true,
        () => false,
      )
      await text // fails with its own reason, which says more than the toast below
      Toast.show((await copying) ? '复制成功' : '复制失败，请重试')
    },
    get: getClipboard,
  },

  async openUrl(url?: string | null) {
    if (url && (await canOpen(url).catch(() => false))) await open(url).catch(() => undefined)
  },

  share: (title = '', message = '') =>
    shareText(title || app.displayName, message || deployment.WEB_SITE_URL).catch(() => undefined),

  getDeviceFile,
}
