import { getDeviceInfo } from '@/phone/deviceInfo'
import { onOtherTab } from '@/phone/keyValueStore'
import { platform } from '@/phone/platform'
import { randomId } from '@/phone/randomId'
import { restartApp } from '@/phone/shell'
import { app } from '../app'
import { API_CHANNEL, envConfig, environmentReady } from '../environments'
import { Farm } from '../farm'
import { Loading, Toast } from '../overlays'
import { maskSecrets } from '../maskSecrets'
import { store } from '../store'
import { userStore } from '../stores/userStore'
import { getAuthorization, isLoginReplaced } from './authorization'
import { requestCreatorClient, wordsOf, type ReplyEnvelope } from './client'
import { sendThrough, type EndpointOptions, type Method, type RequestData } from './endpoint'
import { endOfLogin } from './failure'

const fixedHeaders = {
  Accept: '*/*',
  'Accept-Language': 'zh-CN,zh-TW;q=0.9,zh;q=0.8,en;q=0.7,en-US;q=0.6',
  channel: API_CHANNEL,
  appVersion: app.version,
  platform,
  'Rezo-Id': randomId(),
}

async function readModel() {
  const { model } = await getDeviceInfo()
  // Header values are Latin letters; a maker's name may not be.
  return model.replace(/[^ -~]+/g, encodeURIComponent) || 'unknown'
}

let model: Promise<string> | undefined

/** Before the privacy consent nothing about the phone leaves it. No call fails for want of the name. */
async function modelName() {
  if (!store.state.hasReadAndAuthorize) return 'unknown'
  model ??= readModel().catch(() => 'unknown')
  return model
}

/** Ends the login that the call was made with; a reply to an older login's call ends nothing. */
async function endLogin(envelope: ReplyEnvelope, status: number, authorization: string) {
  const end = endOfLogin(envelope.code, status)
  if (!end || !authorization || authorization !== (await getAuthorization())) return
  void userStore.logout()
  Toast.show(wordsOf(envelope) || end.words, { duration: end.duration })
}

let restarting: Promise<unknown> | undefined

/** Another tab has changed the login under this one, which then starts anew and sends nothing more as the old user. */
async function followOtherTab() {
  if (!restarting && !(await isLoginReplaced())) return
  restarting ??= restartApp()
  await new Promise(() => undefined)
}

async function send(url: string, method: Method, options: EndpointOptions, fetchData: RequestData) {
  await Promise.all([environmentReady, followOtherTab()])
  const [deviceModel, token] = await Promise.all([modelName(), getAuthorization()])
  const { userExtra, flag } = store.state
  const release = options.showLoading ? Loading.hold({ delay: 500 }) : undefined
  try {
    return await requestCreatorClient({
      ...options,
      url,
      method,
      fetchData,
      token,
      flag,
      baseURL: envConfig.BASE_URL,
      salt: envConfig.SALT,
      headers: {
        ...fixedHeaders,
        ktime: Date.now(),
        model: deviceModel,
        storeId: userExtra?.storeId ?? undefined,
        merchantId: userExtra?.merchantId ?? undefined,
      },
      onRefused(envelope, status) {
        void endLogin(envelope, status, token)
        // A failed report to the tracking gateway isn't reported itself: that would go on for ever.
        if (url.includes('event-tracking-gateway')) return
        const params = maskSecrets({ fetchUrl: url, fetchData, errorResult: envelope })
        Farm.plant({ key: 'app_fetch_error_record', method: 'error', params })
      },
    })
  } finally {
    release?.()
  }
}

sendThrough(send)
onOtherTab(() => void followOtherTab())
