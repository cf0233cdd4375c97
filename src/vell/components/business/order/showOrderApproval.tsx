import { Modal } from '@/kit/overlays/Modal'
import { Text } from '@/kit/Text'
import { Tile } from '@/kit/Tile'
import { View } from '@/kit/View'
import type { OrderApproval } from '@/services/apis/types'
import { navigate } from '@/services/context'

/** Tells how far an order's approval is, and leads to all of its steps. */
export function showOrderApproval(approval: OrderApproval | null | undefined) {
  const { appProgressDesc, progress, content, appProgress, apId, processInstanceId } = approval ?? {}
  return Modal.confirm({
    title: appProgressDesc,
    children: (
      <View style="gap-12">
        <Text style="text-16 text-center">{`目前审批节点：${progress || '暂无'}`}</Text>
        {content ? (
          <Tile>
            <Text style="text-14 text-2">{`${appProgress === 'REJECT' ? '驳回理由：' : ''}${content}`}</Text>
          </Tile>
        ) : null}
      </View>
    ),
    confirmText: '查看审批详情',
    cancelText: '知道了',
    onConfirm: () =>
      navigate('/webview', {
        uri: '/league/approval-process/detail',
        approveTaskId: apId,
        processInstanceId,
      }),
  })
}
