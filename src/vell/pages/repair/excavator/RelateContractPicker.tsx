/*
 * Lets the user pick one of a machine's recent contracts, or say that it has none. The list's
 * query joins the machine from the route params with the business group and type from the stored
 * user; loadContracts turns it into one request and hands over the rows, and a press gives the
 * whole row to answer as 'pick:relate-contract'. Nothing is saved here.
 */
import { useAnswer } from '@/components/business/fields/useAnswer'
import { Header } from '@/kit/Header'
import { List } from '@/kit/List'
import { Page } from '@/kit/Page'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import type { PageRequest } from '@/kit/hooks/usePagedList'
import { Apis } from '@/services/apis'
import type { HeldId, RecentContract } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import type { ScreenProps } from '@/services/routes'
import { useStore } from '@/services/store'
import { NO_CONTRACT } from './noContract'

type Query = { deviceInstanceId?: HeldId; bizGroup?: HeldId; bizType?: HeldId }

/** The machine's newest contracts, and an entry for none: a machine in the yard has no contract. */
async function loadContracts({ query, setData }: PageRequest<RecentContract, Query>) {
  const reply = await Apis.common.deviceContract({ ...query, page: 1, size: 10 })
  // The entry for none is appended after the reply's rows, so ten contracts make eleven rows and
  // an empty reply still leaves one to pick. It has no contractId, and RepairCreate takes a
  // contract without one as not rented.
  setData([...listOf(reply?.records), { contractInfo: { projectName: NO_CONTRACT } }])
}

function Contract({ row, onPress }: { row: RecentContract; onPress: () => void }) {
  const { contractInfo, enterTime, exitTime } = row
  // The entry for none has no id and no times, so it yields no lines and just its title shows.
  const lines = [
    contractInfo?.id && `客户姓名：${contractInfo.customerName || '-'}`,
    enterTime && `进场时间：${enterTime}`,
    exitTime && `退场时间：${exitTime}`,
  ].filter(Boolean)
  return (
    <Touchable style="bg-white ph-12 pv-16 gap-4" onPress={onPress}>
      <Text style="text-16 text-500">{contractInfo?.projectName || '-'}</Text>
      {lines.map((line) => (
        <Text key={line} style="text-12 text-2">
          {line}
        </Text>
      ))}
    </Touchable>
  )
}

/** The contracts that a machine has worked for lately, or none. */
export default function RelateContractPicker({
  navigation,
  route,
}: ScreenProps<'/repair/picker-relate-contract'>) {
  const { deviceInstanceId } = route.params ?? {}
  const { bizGroupCode, bizTypeCode } = useStore().state.userExtra ?? {}
  const answer = useAnswer(navigation)
  return (
    <Page>
      <Header />
      <Separator />
      <List
        query={{ deviceInstanceId, bizGroup: bizGroupCode, bizType: bizTypeCode }}
        onRequest={loadContracts}
        ItemSeparatorComponent={Separator}
        renderItem={({ item }) => (
          <Contract row={item} onPress={() => answer('pick:relate-contract', item)} />
        )}
      />
    </Page>
  )
}
