import { ActionsCard } from '@/components/business/screen/ActionsCard'
import { Header } from '@/kit/Header'
import { Page } from '@/kit/Page'
import type { TabScreenProps } from '../tabs/BottomTabs'

/** The merchant's cards have still to come; until then he reaches the settings, and by them the logout. */
export default function StorefrontMe({ navigation }: TabScreenProps) {
  return (
    <Page>
      <Header title="我的" Left={null} />
      <ActionsCard actions={[{ label: '设置', onPress: () => navigation.navigate('/me/settings') }]} />
    </Page>
  )
}
