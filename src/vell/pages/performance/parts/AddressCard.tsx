import type { ReactNode } from 'react'
import type { SiteAddress } from '@/services/apis/types'
import { SiteCard } from './SiteCard'

type Props = {
  addressInfo?:
    | (Pick<SiteAddress, 'detailedAddress'> & { projectName?: string | null; customerName?: string | null })
    | null
  children?: ReactNode
}

/** A launch's address with its project and customer. */
export function AddressCard({ addressInfo, children }: Props) {
  const { detailedAddress, projectName, customerName } = addressInfo ?? {}
  const lines = [`工程: ${projectName || '-'}`, `客户: ${customerName ?? ''}`]
  return (
    <SiteCard title={detailedAddress} lines={lines}>
      {children}
    </SiteCard>
  )
}
