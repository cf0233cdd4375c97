import { useEffect, useRef, useState, type RefObject } from 'react'
import type { StatusBarProps } from 'react-native'
import type { WebViewHandle } from '@/phone/webView/types'
import type { AppNavigation } from '../context'
import { isRecord } from '../isRecord'
import { showFailure } from '../overlays'
import { recordIn } from '../recordIn'
import { notePlace, type pickAndStore, type UploadOptions } from '../upload'
import { dispatch } from './dispatch'
import { MESSAGE_TYPE, readMessage, writeMessage } from './messages'
import { isOwnPage, originOf, type OwnPages } from './ownPages'

type PageError = { type?: string; [member: string]: unknown }

type PageState = {
  title: string
  pathname: string
  /** In the form that the page has chosen. */
  headerRightConfig?: unknown
  error?: PageError
  /** What the page has asked for. */
  statusBar?: StatusBarProps
  /** For the handlers, by the type of message. */
  handlerOptions: Record<string, unknown>
}

type Options = {
  ownPages: OwnPages
  /** The page that the screen opened. */
  address?: string
  /** Its path, for hosts that tell pages where they started. */
  pathname?: string
  routeParams: object
  navigation?: AppNavigation
  upload: typeof pickAndStore
}

const text = (data: unknown) => (typeof data === 'string' ? data : '')

function changeOf(
  type: string,
  data: unknown,
  { handlerOptions, statusBar }: PageState,
): Partial<PageState> | undefined {
  switch (type) {
    case MESSAGE_TYPE.SET_TITLE:
      return { title: text(data) }
    case MESSAGE_TYPE.SET_PATHNAME:
      return { pathname: text(data) }
    case MESSAGE_TYPE.SET_HEADER_RIGHT:
      return { headerRightConfig: data }
    case MESSAGE_TYPE.SET_ERROR:
      return { error: data ? { ...(isRecord(data) && data) } : undefined }
    case MESSAGE_TYPE.SET_STATUS_BAR: {
      const { hiddenAnimation, ...wishes } = recordIn(data)
      return { statusBar: { ...statusBar, ...wishes, showHideTransition: hiddenAnimation } as StatusBarProps }
    }
    case MESSAGE_TYPE.SET_HANDLER_OPTIONS:
      return { handlerOptions: { ...handlerOptions, ...(isRecord(data) && data) } }
  }
}

/**
 * The talk between the app and the page in a web view. Only the platform's own pages are heard, and only they
 * get answers, wherever a link has led the view meanwhile.
 */
export function useH5Message(view: RefObject<WebViewHandle | null>, options: Options) {
  const { ownPages, address = '', pathname, routeParams, navigation, upload } = options
  const [state, setState] = useState<PageState>({ title: '', pathname: pathname ?? '', handlerOptions: {} })
  // The newest state: several messages may come before the screen is drawn again.
  const latest = useRef(state)
  /** The address of the platform's page that sent the last message. */
  const speaker = useRef<string>(undefined)

  // Photos get the place printed on them, which takes a while to find: so it is asked for before the first photo.
  const { watermarked, withWatermark } = (state.handlerOptions.uploadFile ?? {}) as UploadOptions
  const isStamped = Boolean(watermarked || withWatermark)
  useEffect(() => {
    if (isStamped) void notePlace()
  }, [isStamped])

  const change = (values: Partial<PageState>) => {
    latest.current = { ...latest.current, ...values }
    setState(latest.current)
  }

  const postMessage = (type: string, data?: unknown) => {
    const page = speaker.current ?? address
    const origin = originOf(page)
    if (origin && isOwnPage(page, ownPages)) view.current?.post(writeMessage(type, data), origin)
  }

  const hear = (message: string) => {
    const { type, data } = readMessage(message)
    const values = changeOf(type, data, latest.current)
    if (values) return change(values)
    const isPathRequest = type === MESSAGE_TYPE.GET_PATH_DATA
    const paths = { rootPathname: pathname, currentPathname: latest.current.pathname }
    void dispatch(type, isPathRequest ? paths : data, {
      navigation,
      routeParams,
      upload,
      options: latest.current.handlerOptions[type],
      post: postMessage,
    })
  }

  const onMessage = (message: string, sender: string) => {
    if (!isOwnPage(sender, ownPages)) return
    speaker.current = sender
    try {
      hear(message)
    } catch (error) {
      showFailure(error)
    }
  }

  return { ...state, postMessage, onMessage, clearError: () => change({ error: undefined }) }
}
