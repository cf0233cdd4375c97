import { Button } from '@/kit/Button'
import type { Phase } from '@/kit/ListStatus'
import { RecordRow } from '@/kit/RecordRow'
import { Text } from '@/kit/Text'
import { Tile } from '@/kit/Tile'
import { View } from '@/kit/View'
import type { ApprovalTask, PageResult } from '@/services/apis/types'
import { navigate } from '@/services/context'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import { MoreRow } from './MoreRow'
import { TitledCard } from './TitledCard'

const openList = () =>
  navigate('/single-webview', { uri: '/v2/pages/approval/list?bizIdentityType=MERCHANT' })

const openApproval = ({ processInstanceId }: ApprovalTask, submitType?: 'REJECT' | 'PERMIT') => {
  const uri = `/v2/pages/approval/detail?processInstanceId=${processInstanceId}`
  return navigate('/single-webview', { uri: submitType ? `${uri}&submitType=${submitType}` : uri })
}

type Props = { approvals?: PageResult<ApprovalTask> | null; phase: Phase }

export function ApprovalCard({ approvals, phase }: Props) {
  const [first] = listOf(approvals?.records)
  const count = numberOf(approvals?.totalElements)
  const more = count > 0 ? { more: `查看${count}条待审批`, onMore: openList } : null
  return (
    <TitledCard title="我的审批" {...more}>
      {first ? (
        <Tile onPress={() => openApproval(first)} style="row items-center gap-8 min-height-66">
          <View style="flex-1 gap-2">
            <Text numberOfLines={1} style="text-14">
              {first.processName || '-'}
            </Text>
            <Text numberOfLines={1} style="text-12 text-3">
              {first.completeTime}
            </Text>
          </View>
          <RecordRow>
            <Button size="md" type="tertiary" onPress={() => openApproval(first, 'REJECT')}>
              驳回
            </Button>
            <Button size="md" onPress={() => openApproval(first, 'PERMIT')}>
              同意
            </Button>
          </RecordRow>
        </Tile>
      ) : (
        <MoreRow isWaiting={!approvals && phase === 'loading'} onPress={openList}>
          查看全部审批
        </MoreRow>
      )}
    </TitledCard>
  )
}
