import { IconSafe } from '@/kit/icons/IconSafe'
import { LabelValueList } from '@/kit/LabelValueList'
import { RecordButton } from '@/kit/RecordButton'
import { phoneUtil } from '@/services/masking'
import { useStore } from '@/services/store'
import { StateCard } from './StateCard'
import { usePlantedDrawing } from './usePlantedDrawing'

/** Asks who is closing the account. */
export function Identity({ onVerify }: { onVerify: () => void }) {
  usePlantedDrawing('checked')
  const { userExtra, userInfo } = useStore().state
  return (
    <StateCard Icon={IconSafe} look="calm" title="为保障账号安全，需验证您的身份">
      <LabelValueList
        alignment="justify"
        style="mv-16"
        data={[
          { label: '商户名称', value: userExtra?.merchantName },
          { label: '登录手机', value: phoneUtil.mask(userInfo.phone) },
        ]}
      />
      <RecordButton size="xl" onPress={onVerify}>
        短信验证
      </RecordButton>
    </StateCard>
  )
}
