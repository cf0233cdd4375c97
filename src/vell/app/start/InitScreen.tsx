import { useEffect, useState } from 'react'
import type { ReactNode } from 'react'
import { lazyScreen } from '@/components/lazyScreen'
import { NoConnection } from '@/components/NoConnection'
import { onActive } from '@/phone/appState'
import { onLink } from '@/phone/links'
import { hideSplash } from '@/phone/shell'
import { Page } from '@/kit/Page'
import { Spinner } from '@/kit/Spinner'
import { Farm } from '@/services/farm'
import { openWaiting, withUser } from '@/services/fromOutside'
import { ask } from '@/services/overlays'
import { isLoginEnded } from '@/services/request/failure'
import type { ScreenProps } from '@/services/routes'
import { sentry } from '@/services/sentry'
import { store, useStore } from '@/services/store'
import { merchantStore } from '@/services/stores/merchantStore'
import { userStore } from '@/services/stores/userStore'
import { appLink } from '../appLink'
import { chooseRoot } from './chooseRoot'
import { loadConfiguration, prepare } from './prepare'
import { roots } from './roots'
import { startSdks } from './startSdks'

type RootProps = { tab?: string } & ScreenProps

const Busy = ({ children }: { children?: ReactNode }) => (
  <Page style="items-center justify-center pb-90">{children ?? <Spinner />}</Page>
)

// One spinner, until the user and the file are there.
const screens = {
  staff: lazyScreen<RootProps>(roots.staff, Busy),
  merchant: lazyScreen<RootProps>(roots.merchant, Busy),
  guide: lazyScreen<RootProps>(roots.guide, Busy),
  accountException: lazyScreen<RootProps>(roots.accountException, Busy),
}

async function checkUpgrade() {
  const { appUpgrade } = await import('@/services/appUpgrade')
  await appUpgrade.checkAppUpgrade()
}

onLink((link) => void withUser(() => appLink(link)))

/** Yields why the user could not be loaded: another try may do, or another login. */
async function start() {
  try {
    await prepare()
    const user = await userStore.init()
    if (user) {
      void checkUpgrade()
      await openWaiting()
    }
  } catch (error) {
    if (!isLoginEnded(error)) return (error as Partial<Error> | undefined)?.message || '加载失败，请稍后再试'
  } finally {
    hideSplash()
  }
}

/** Asks first: where the app cannot load, the SMS code for the next login will hardly arrive either. */
async function askToLogOut() {
  const text = '退出后需要短信验证码才能再次登录，是否确定退出？'
  if (await ask({ title: '退出登录', text })) await userStore.logout(true)
}

/** Drivers report their way. If the server can't tell now whether they must, the next return to the app asks again. */
async function followDriver() {
  if (store.state.userInfo.identity !== 'LOGISTICS_PROVIDER') return
  const { workManager } = await import('@/services/workManager')
  await workManager.loopReportIfNeeded().catch(() => undefined)
}

/** The platform may have accepted a merchant, or opened his account again, while the app was in the background. */
const mayHaveChanged = () => /guide|accountException/.test(chooseRoot(store.state))

const followReturns = () =>
  onActive(() => {
    void loadConfiguration()
    if (store.state.token) void checkUpgrade()
    if (mayHaveChanged()) void userStore.refreshUserInfo()
    void followDriver()
  })

async function startLocation() {
  const { geolocation } = await import('@/services/geolocation')
  await geolocation
    .init()
    .catch((err: unknown) =>
      Farm.plant({ key: 'vell_app_location_sdk_init_error', params: { key: '***', err: String(err) } }),
    )
}

/** Starts the app and shows the first screen that the account may work on. */
export default function InitScreen(props: ScreenProps<'/init-screen'>) {
  const {
    token,
    userInfo,
    userExtra,
    isMerchantIdentity,
    splashScreenImage,
    hasLoadUserCache,
    hasReadAndAuthorize,
    aMapkey,
  } = useStore().state
  const root = chooseRoot({ token, userInfo, userExtra, isMerchantIdentity })
  const isNewSettleIn = root === 'guide'

  const [loss, setLoss] = useState<string>()
  const retry = () => setLoss(undefined)
  useEffect(() => {
    // Loads again when the user comes back, as from switching the network on in the phone's settings.
    if (loss) return onActive(() => setLoss(undefined))
    void start().then(setLoss)
  }, [loss])
  useEffect(followReturns, [])
  useEffect(() => {
    if (!hasLoadUserCache || !hasReadAndAuthorize) return
    startSdks()
    sentry.setUser({ username: userInfo.phone, id: userInfo.id })
  }, [hasLoadUserCache, hasReadAndAuthorize, userInfo])
  useEffect(() => {
    if (hasLoadUserCache) void followDriver()
  }, [hasLoadUserCache, userInfo])
  useEffect(() => {
    if (aMapkey) void startLocation()
  }, [aMapkey])
  useEffect(() => {
    if (isNewSettleIn) void merchantStore.newSettleInFlag()
  }, [isNewSettleIn])

  if (root === 'waiting' && loss) return <NoConnection reason={loss} retry={retry} logOut={askToLogOut} />
  // Only merchants have a start picture: their home shows it from the first moment, so that it never goes and comes back.
  const hasPicture = splashScreenImage && splashScreenImage.localImage
  if (root === 'waiting' && !hasPicture) return <Busy />
  const Root = screens[root === 'waiting' ? 'merchant' : root]
  return <Root {...props} tab={props.route.params?.tab} />
}
