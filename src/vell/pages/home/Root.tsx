import { useState } from 'react'
import { useFocus } from '@/kit/hooks/useFocus'
import { lazyPart } from '@/kit/lazyPart'
import { InnerSplashScreen } from '@/components/business/session/InnerSplashScreen'
import { constants } from '@/services/constants/areas'
import { Farm } from '@/services/farm'
import { hasUser } from '@/services/fromOutside'
import { useStore } from '@/services/store'
import { reportSimCards } from './merchant/simReport'
import { TopSwitchHeader } from './merchant/TopSwitchHeader'
import { ZELRoot } from './merchant/ZELRoot'
import RootTabs from './RootTabs'

/** Own stores, cooperations and joined stores also have staff who work with the app. */
const withStaff = Object.values(constants.user.business.type)

const staffSide = { title: '业务管理', key: 'digital', Side: RootTabs }
const storefrontSide = { title: 'Quarlo', key: 'zel', Side: ZELRoot }

const AssistantChatDraggable = lazyPart(
  async () => (await import('./merchant/AssistantChatDraggable')).default,
)

/** Accounts of the platform's own people, who show the app around. */
const ASSISTANT_HIDDEN_PHONES = ['13800138001', '13800138002']

function Home() {
  const { userExtra, userInfo, loginHistory } = useStore().state
  const { phone } = userInfo
  const hasStaff = withStaff.some((type) => type === userExtra?.merchantBusinessType)
  const sides = hasStaff ? [staffSide, storefrontSide] : [storefrontSide]
  const [key, setKey] = useState<string>()
  const currentIndex = Math.max(
    0,
    sides.findIndex((side) => side.key === key),
  )
  const { Side } = sides[currentIndex] ?? storefrontSide

  useFocus(() => {
    Farm.plant({ key: 'vell_app_new_home_sw', method: 'view' })
    reportSimCards(loginHistory)
  })

  const homeHeader = (
    <TopSwitchHeader
      sides={sides}
      currentIndex={currentIndex}
      setCurrentIndex={(index) => setKey(sides[index]?.key)}
    />
  )
  return (
    <>
      <Side homeHeader={homeHeader} />
      {phone && !ASSISTANT_HIDDEN_PHONES.includes(phone) ? <AssistantChatDraggable /> : null}
    </>
  )
}

/**
 * The home of a settled merchant: his store's work, and his storefront on the platform. While his data is on its way
 * there is only the start picture.
 */
export default function Root() {
  const { token, userInfo } = useStore().state
  return <InnerSplashScreen>{hasUser({ token, userInfo }) && <Home />}</InnerSplashScreen>
}
