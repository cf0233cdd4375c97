import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import { CardInstancePage } from './CardInstancePage'

/** The lead cards that have expired or were given back. */
export default function ExpiredList() {
  return (
    <Page>
      <Header />
      <CardInstancePage status="EXPIRED" />
    </Page>
  )
}
