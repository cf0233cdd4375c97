import { getDeviceInfo } from '@/phone/deviceInfo'
import { onOtherTab } from '@/phone/keyValueStore'
import { platform } from '@/phone/platform'
import { randomId } from '@/phone/randomId'
import { restartApp } from '@/phone/shell'
import { app } from '../app'
import { API_CHANNEL, envConfig, environmentReady } from '../environments'
import { Farm } from '../farm'
import { Loading, Toast } from '../overlays'
import { maskSecrets } from '../secrets'
import { store } from '../store'
import { userStore } from '../stores/userStore'
import { getAuthorization, isLoginReplaced } from './authorization'
import { requestCreatorClient, type ReplyEnvelope } from './client'
import { LOGGED_IN_ELSEWHERE, LOGIN_EXPIRED } from './failure'
import { sendThrough, type EndpointOptions, type Method, type RequestData } from './endpoint'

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
  return encodeURIComponent(model) || 'unknown'
}

let model: Promise<string> | undefined

/** Before the privacy consent nothing about the phone leaves it. No call fails for want of the name. */
async function modelName() {
  if (!store.state.hasReadAndAuthorize) return 'unknown'
  model ??= readModel().catch(() => 'unknown')
  return model
}

/** Ends the login that the call was made with; a reply to an older login's call ends nothing. */
async function endLogin({ code, desc }: ReplyEnvelope, authorization: string) {
  if (code !== LOGIN_EXPIRED && code !== LOGGED_IN_ELSEWHERE) return
  if (!authorization || authorization !== (await getAuthorization())) return
  void userStore.logout()
  if (code === LOGIN_EXPIRED) Toast.show(desc || '登陆失效，请重新登录！')
  else Toast.show(desc || '您的账号已在其他地方登录。', { duration: 3500 })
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
        if (status === 200) void endLogin(envelope, token)
        // The tracking gateway's own failures must not feed it.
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
