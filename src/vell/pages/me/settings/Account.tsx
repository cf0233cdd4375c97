import { ActionsCard } from '@/components/business/screen/ActionsCard'
import { openTarget } from '@/services/openTarget'
import { SettingsPage } from './SettingsPage'

/** The screens behind the two rows belong to a later version of the app: until then a press does nothing. */
export default function Account() {
  return (
    <SettingsPage title="帐号与安全">
      <ActionsCard
        actions={[
          { label: '更换手机号', onPress: () => openTarget({ pageName: 'ChangePhone' }) },
          { label: '实名认证', onPress: () => openTarget({ pageName: 'Verified' }) },
        ]}
      />
    </SettingsPage>
  )
}
