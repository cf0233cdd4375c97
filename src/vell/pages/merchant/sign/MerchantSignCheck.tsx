import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { Footer } from '@/kit/Footer'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { ScrollArea } from '@/kit/ScrollArea'
import { Apis } from '@/services/apis'
import { eventEmitter } from '@/services/events'
import { withNulls } from '@/services/withNulls'
import type { SignContract } from './contract'
import { EnterpriseInfo } from './EnterpriseInfo'
import { MerchantSignInfo } from './MerchantSignInfo'
import type { Signing } from './useSigning'

const { add, edit } = Apis.merchant.contract

const save = ({ id, ...contract }: SignContract) =>
  id ? edit({ ...withNulls(contract), contractId: id }) : add(contract)

type Props = { data: Signing; onRefused: () => void }

/** Shows once more what was written, and sends it. */
export function MerchantSignCheck({ data: { enterprise, contract }, onRefused }: Props) {
  const { submit } = useSubmit(() => save(contract), {
    events: ['refresh:enterprise-subject-list'],
    // After a failure the contract is looked up again: it may have been signed meanwhile.
    renew: (isDone) => isDone || onRefused(),
    // An edit may answer without it.
    onDone: (contractId) => eventEmitter.emit('merchant:detail', { contractId: contractId ?? contract.id }),
  })
  return (
    <>
      <ScrollArea style="flex-1" contentContainerStyle="pb-12">
        <Card>
          <EnterpriseInfo data={enterprise} />
        </Card>
        <MerchantSignInfo contract={contract} />
      </ScrollArea>
      <Footer style="row">
        <Button size="xxl" type="tertiary" onPress={() => eventEmitter.emit('merchant:edit')}>
          修改信息
        </Button>
        <Button size="xxl" onPress={() => submit()}>
          确认提交
        </Button>
      </Footer>
    </>
  )
}
