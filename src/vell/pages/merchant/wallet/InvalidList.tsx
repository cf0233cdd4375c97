import { useState } from 'react'
import { CouponPage } from './CouponPage'
import { WalletTabs } from './WalletTabs'

const tabs = [
  { key: 'redeemed', title: '已使用优惠券', panel: <CouponPage status="REDEEMED" /> },
  { key: 'expired', title: '已过期优惠券', panel: <CouponPage status="EXPIRED" /> },
] as const

/** The coupons that were used or have expired lately. */
export default function InvalidList() {
  const [active, setActive] = useState<(typeof tabs)[number]['key']>('redeemed')
  return <WalletTabs tabs={tabs} active={active} onChange={setActive} />
}
