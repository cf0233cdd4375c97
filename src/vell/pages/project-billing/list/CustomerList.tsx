import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import type { ScreenProps } from '@/services/routes'
import { ReceivableView } from './ReceivableView'

/** What customers owe for their projects. */
export default function CustomerList(props: ScreenProps<'/project-billing/project-list'>) {
  return (
    <Page>
      <Header title={props.route.params?.type === 'LINK_AMOUNT' ? '选择工程' : '工程费用'} />
      <ReceivableView {...props} view="store" />
    </Page>
  )
}
