import { isRecord } from '../isRecord'

/** What pages and app say to each other. An answer carries the type of its request. */
export const MESSAGE_TYPE = {
  PUSH: 'push',
  BACK: 'back',
  REPLACE: 'replace',
  GET_LOCATION: 'getLocation',
  SET_CACHE_DATA: 'setCacheData',
  GET_CACHE_DATA: 'getCacheData',
  REMOVE_CACHE_DATA: 'removeCacheData',
  EVENT_EMIT: 'eventEmit',
  EVENT_LISTENER: 'eventListener',
  OMEGA: 'omega',
  GET_BASE_DATA: 'getBaseData',
  SET_STATUS_BAR: 'setStatusBar',
  GET_POSITION: 'getPosition',
  GET_ROUTE_PARAMS: 'getRouteParams',
  GET_PERMISSION: 'getPermission',
  SHARE: 'share',
  OPEN_EXCEL: 'openExcel',
  WECHAT_SHARE: 'wechatShare',
  UPLOAD_FILE: 'uploadFile',
  DOWNLOAD_FILE: 'downloadFile',
  OPEN_LOCATION: 'openLocation',
  SET_TITLE: 'setTitle',
  SET_PATHNAME: 'setPathname',
  SET_HEADER_RIGHT: 'setHeaderRight',
  SET_ERROR: 'setError',
  SET_HANDLER_OPTIONS: 'setHandlerOptions',
  GET_PATH_DATA: 'getPathData',
  GEO: 'geo',
  SCAN_CODE: 'scanCode',
  DEVICE_SEARCH: 'deviceSearch',
  REQUEST_PAYMENT: 'requestPayment',
  DEVICE: 'device',
} as const

export const ROUTE_TYPE = { H5: 'H5', NATIVE: 'NATIVE' } as const
export const H5_CACHE_PREFIX = 'H5'
export const H5_EVENT_PREFIX = 'H5'
export const WEB_VIEW_PAGE_NAME = '/webview'

export type BridgeMessage = { type: string; data?: unknown }

export function readMessage(text: string): BridgeMessage {
  const message: unknown = JSON.parse(text)
  return isRecord(message) && typeof message.type === 'string'
    ? { type: message.type, data: message.data }
    : { type: '' }
}

/** JSON leaves out the message of an error. */
const plain = (_: string, value: unknown) =>
  value instanceof Error ? { ...value, message: value.message } : value

/** Pages expect line feeds in this form, and turn them back. */
export const writeMessage = (type: string, data?: unknown) =>
  JSON.stringify({ type, data }, plain).replace(/\\n/g, '%ABCDEFG%')

/** What a page gets in place of an answer. */
export const failureOf = (error: unknown) => ({
  code: 'OV_MESSAGE_ERROR',
  message: (error as { message?: unknown } | null | undefined)?.message,
})
