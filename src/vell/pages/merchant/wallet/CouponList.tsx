import { useState } from 'react'
import { Button } from '@/kit/Button'
import { Chevron } from '@/kit/Chevron'
import { Footer } from '@/kit/Footer'
import { Text } from '@/kit/Text'
import type { ScreenProps } from '@/services/routes'
import { CardInstancePage } from './CardInstancePage'
import { CouponPage } from './CouponPage'
import { WalletTabs } from './WalletTabs'

type Tab = 'coupon' | 'cardpack'

const isTab = (tab: unknown): tab is Tab => tab === 'coupon' || tab === 'cardpack'

/** The merchant's wallet: what makes his leads cheaper. */
export default function CouponList({ navigation, route }: ScreenProps<'/merchant/coupon/list'>) {
  const { params } = route
  const [choice, setChoice] = useState<{ of: typeof params; tab: Tab }>()
  const wanted = isTab(params?.tab) ? params.tab : undefined
  const last = choice?.tab ?? 'coupon'
  // A link opens the tab that it names, also in a wallet that was open before.
  const active = choice && choice.of === params ? choice.tab : (wanted ?? last)

  const coupons = (
    <>
      <CouponPage status="PENDING" />
      <Footer style="items-center">
        <Button type="flat" hitSlop={20} onPress={() => navigation.navigate('/merchant/coupon/invalid-list')}>
          查看无效券
        </Button>
      </Footer>
    </>
  )
  const cards = (
    <>
      <CardInstancePage status="PENDING" />
      <Footer style="items-center">
        <Button type="flat" hitSlop={20} onPress={() => navigation.navigate('/merchant/cardpack/expired')}>
          <Text style="text-primary">查看失效卡</Text>
          <Chevron style="text-primary ml-4" />
        </Button>
      </Footer>
    </>
  )
  return (
    <WalletTabs
      tabs={[
        { key: 'coupon', title: '优惠券', panel: coupons },
        { key: 'cardpack', title: '卡', panel: cards },
      ]}
      active={active}
      onChange={(tab) => setChoice({ of: params, tab })}
    />
  )
}
