import { ActionsCard } from '@/components/business/screen/ActionsCard'
import { Card } from '@/kit/Card'
import { Text } from '@/kit/Text'
import { constants } from '@/services/constants/areas'
import type { ScreenProps } from '@/services/routes'
import { useStore } from '@/services/store'
import { legalPages, merchantPages, rulePages, type RuleDocument } from './ruleDocuments'
import { Caption, SettingsPage } from './SettingsPage'

/** The kinds of business that rent out machines. */
const rentalBusinesses = Object.values(constants.user.business.type)

export default function Rule({ navigation }: ScreenProps) {
  const { isMerchantIdentity, userExtra } = useStore().state
  const isRental = rentalBusinesses.some((type) => type === userExtra?.merchantBusinessType)

  const platformRules = [...(isMerchantIdentity ? merchantPages : []), ...(isRental ? rulePages : [])]

  const rowsOf = (documents: RuleDocument[]) =>
    documents.map(({ label, uri }) => ({
      label,
      onPress: () => navigation.navigate('/single-webview', { nativeTitle: label, uri }),
    }))

  return (
    <SettingsPage title="服务协议与规则">
      <Caption>法律条款</Caption>
      <ActionsCard actions={rowsOf(legalPages)} />
      <Caption>平台规则</Caption>
      {platformRules.length ? (
        <ActionsCard actions={rowsOf(platformRules)} />
      ) : (
        <Card>
          <Text style="text-14 text-3">暂无适用的规则</Text>
        </Card>
      )}
    </SettingsPage>
  )
}
