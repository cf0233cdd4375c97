import { SheetContent } from '@/components/business/screen/SheetContent'
import { Text } from '@/kit/Text'
import { Tile } from '@/kit/Tile'
import { View } from '@/kit/View'
import type { Amount, CleanFeeRow } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { money } from '@/services/money'

const Fee = ({ label, fee }: { label: string; fee?: Amount | null }) => (
  <View style="flex-1 items-center gap-4">
    <Text style="text-12 text-2">{label}</Text>
    <Text style="text-12 text-danger">
      <Text style="text-20 text-500 text-din">{money.print(fee)}</Text>元/台
    </Text>
  </View>
)

/** What cleaning costs, by how dirty a machine is. */
export const ModalContentCleanFee = ({ cleanFeeData }: { cleanFeeData?: CleanFeeRow[] | null }) => (
  <SheetContent buttonText="关闭">
    <View style="gap-20">
      {listOf(cleanFeeData).map(({ pollutionLevel, levelDesc, typeFee1, typeFee2 }, index) => (
        <View key={index} style="gap-8">
          <Text style="text-16 text-500">{`污染等级 ${pollutionLevel ?? '-'}级`}</Text>
          <Text style="text-2">{levelDesc}</Text>
          <Tile style="row">
            <Fee label="剪叉车" fee={typeFee1} />
            <Fee label="臂式车" fee={typeFee2} />
          </Tile>
        </View>
      ))}
    </View>
  </SheetContent>
)
