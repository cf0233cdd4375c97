import { useEffect } from 'react'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { CardPackage } from '@/services/apis/types'
import { Farm } from '@/services/farm'
import { CardPackItem } from '../cards/CardPackItem'

type Props = { data: CardPackage; isTicked: boolean; onToggle: () => void }

/** A card pack that makes this very lead cheaper, to be bought along with it. */
export function CardPackOffer({ data, isTicked, onToggle }: Props) {
  const { id, userCardPackageLeadsInfoPrice } = data
  useEffect(() => {
    const key = 'vell_app_lead_detail_payment_cardpack_sw'
    Farm.plant({ key, method: 'click-static', params: { cardPackageId: id } })
  }, [id])
  return (
    <View style="border-0.5 border-warning rounded-4 overflow-hidden">
      <Text style="bg-tag-warning text-12 text-warning ph-12 pv-4">
        {`勾选后本条线索可${userCardPackageLeadsInfoPrice ?? '-'}元获得`}
      </Text>
      <CardPackItem data={data} selectable checked={isTicked} style="ma-0" onPress={onToggle} />
    </View>
  )
}
