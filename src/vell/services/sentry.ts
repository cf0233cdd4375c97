import { crashReporter } from '@/phone/crashReporter'
import type { UserInfo } from './apis/types'
import { deployment } from './deployment'
import { envConfig } from './environments'
import { stringFormat } from './masking'
import { maskText } from './maskSecrets'

/** Reports crashes, from the privacy consent on. */
export const sentry = {
  initSDK: () =>
    crashReporter.init({
      enabled: true,
      dsn: deployment.SENTRY_DSN,
      tracesSampleRate: 1,
      sendDefaultPii: false,
      environment: envConfig.currentEnv,
      attachScreenshot: true,
      mask: maskText,
    }),
  /** The phone's last four digits tell users apart well enough. */
  setUser: ({ username, id }: { username?: UserInfo['phone']; id?: UserInfo['id'] }) =>
    crashReporter.setUser({
      username: stringFormat.phoneEncrypt(username) ?? undefined,
      id: id ?? undefined,
    }),
}
