import { openActionLink } from '@/components/business/session/actionRouter'
import { Button } from '@/kit/Button'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { IconTimeCircle } from '@/kit/icons/IconTimeCircle'
import { RecordButton } from '@/kit/RecordButton'
import { Apis } from '@/services/apis'
import type { ClosureApplication } from '@/services/apis/types'
import { deployment } from '@/services/deployment'
import { Farm } from '@/services/farm'
import { Toast } from '@/services/overlays'
import type { ScreenNavigation } from '@/services/routes'
import { StateCard } from './StateCard'
import { usePlantedDrawing } from './usePlantedDrawing'

const plant = (button: string) =>
  Farm.plant({ key: `vell_app_account_unregister_${button}_ck`, method: 'click' })

const WITHDRAWN = [1, 2]
const ALREADY_CLOSED = 3

type Props = {
  application: ClosureApplication
  navigation: ScreenNavigation
  /** Loads the application anew. */
  renew: () => unknown
}

/** The request lies with the platform; until that has answered it can be taken back. */
export function Processing({ application: { id, applyTime }, navigation, renew }: Props) {
  usePlantedDrawing('pending')
  const { submit } = useSubmit(() => Apis.user.unregister.undo({ applyId: id }), {
    renew,
    onDone(answer) {
      const result = Number(answer)
      if (WITHDRAWN.includes(result)) {
        Toast.show('撤回成功')
        navigation.goBack()
      }
      if (result === ALREADY_CLOSED) {
        Toast.show('注销申请已处理完成，不可撤回')
        navigation.reset({ index: 0, routes: [{ name: '/init-screen' }] })
      }
    },
  })
  const undo = () => {
    plant('pending_undo')
    return submit()
  }
  const callService = () => {
    plant('contact_customer')
    openActionLink(navigation, deployment.CUSTOMER_SERVICE_LINK)
  }

  return (
    <StateCard
      Icon={IconTimeCircle}
      look="calm"
      title="账户注销处理中"
      text={`平台已于${applyTime ?? ''}收到您的注销申请，工作人员将在1-3个工作日内完成处理，请耐心等待。您也可以撤回注销申请，继续使用平台服务`}
    >
      <RecordButton size="xl" style="mt-16" onPress={undo}>
        撤回申请
      </RecordButton>
      <Button type="flat" style="height-44" onPress={callService}>
        联系专属客服
      </Button>
    </StateCard>
  )
}
