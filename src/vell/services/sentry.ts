import { crashReporter } from '@/device/crashReporter'
import type { UserInfo } from './apis/types'
import { deployment } from './deployment'
import { envConfig } from './environments'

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
    }),
  setUser: ({ username, id }: { username?: UserInfo['phone']; id?: UserInfo['id'] }) =>
    crashReporter.setUser({ username: username ?? undefined, id: id ?? undefined }),
}
