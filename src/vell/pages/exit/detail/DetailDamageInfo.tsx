import { Card } from '@/kit/Card'
import { Chevron } from '@/kit/Chevron'
import { Expander } from '@/kit/Expander'
import { Text } from '@/kit/Text'
import { Tile } from '@/kit/Tile'
import { Title } from '@/kit/Title'
import { View } from '@/kit/View'
import type { ExitDamage, NoticeTicket } from '@/services/apis/types'
import { push } from '@/services/context'
import { listOf } from '@/services/listOf'
import { money } from '@/services/money'
import { objectToQuery } from '@/services/objectToQuery'

const SHOWN = 3
const withoutAmount = ['PENDING', 'WAIT_ASSIGN']

function Damage({ id, amount, status, statusDesc, deviceInstanceInfo }: ExitDamage) {
  const { customerSellItemName, selfNo } = deviceInstanceInfo ?? {}
  const open = () =>
    push('/single-webview', { uri: `/v2/pages/repair/identify-damage-detail-lift?${objectToQuery({ id })}` })
  return (
    <Tile style="row items-center gap-8" throttleTime={300} onPress={open}>
      <View style="flex-1 gap-4">
        <Text style="text-12">{[customerSellItemName, selfNo].filter(Boolean).join(' ') || '-'}</Text>
        {withoutAmount.includes(status ?? '') ? null : (
          <>
            <Text style="text-20 text-500 text-danger">
              {money.print(amount ?? 0)}
              <Text style="text-16 text-danger">元</Text>
            </Text>
            <Text style="text-12 text-2">定损金额</Text>
          </>
        )}
      </View>
      <Text style="flex-none text-14 text-2">{statusDesc || '-'}</Text>
      <Chevron />
    </Tile>
  )
}

/** What the machines that came back will cost the customer; nothing when they are whole. */
export function DetailDamageInfo({ exitDamageInfoList }: NoticeTicket) {
  const damages = listOf(exitDamageInfoList)
  if (!damages.length) return null
  const row = (damage: ExitDamage, index: number) => <Damage key={damage.id ?? index} {...damage} />
  return (
    <Card style="gap-12">
      <View style="row items-center justify-between">
        <Title>定损单</Title>
        <Text style="text-14 text-2">{`共${damages.length}笔`}</Text>
      </View>
      {damages.slice(0, SHOWN).map(row)}
      {damages.length > SHOWN ? (
        <Expander dense openText="展开全部" closeText="收起全部">
          <View style="gap-12">{damages.slice(SHOWN).map(row)}</View>
        </Expander>
      ) : null}
    </Card>
  )
}
