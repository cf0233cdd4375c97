import type { Ref } from 'react'
import { Money } from '@/components/business/costs/Money'
import { SheetContent } from '@/components/business/screen/SheetContent'
import { LabelValueList } from '@/kit/LabelValueList'
import { ModalBottom } from '@/kit/overlays/ModalBottom'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { RepairTravel } from '@/services/apis/types'
import { priceUtil } from '@/services/money'
import { numberOf } from '@/services/numberOf'
import { addressText } from './addressText'

/** How the fee for the way to the site was reached. */
export function TravelSheet({ ref, travel }: { ref: Ref<ModalHandle>; travel: RepairTravel }) {
  const { customerAddress, merchantAddress, travelDistance, travelPrice, travelCharge } = travel
  const sum = priceUtil.toTwoFloat(travelCharge)
  return (
    <ModalBottom ref={ref} persistent title="具体路途费用">
      <SheetContent>
        <LabelValueList
          alignment="justify"
          data={[
            { label: '客户地址', value: addressText(customerAddress) },
            { label: '商家地址', value: addressText(merchantAddress) },
            { label: '距离', value: numberOf(travelDistance) ? `${travelDistance}公里` : '-' },
            {
              label: '路途单价',
              value: `${priceUtil.toTwoFloat(travelPrice)}${numberOf(travelPrice) ? '元/公里' : ''}`,
            },
          ]}
        />
        <Separator style="mv-12" />
        <View style="row items-center justify-between">
          <Text>路途费总计</Text>
          {numberOf(travelCharge) ? (
            <Money amount={sum} style="text-20 text-500 text-danger" />
          ) : (
            <Text style="text-20 text-500 text-danger text-din">{sum}</Text>
          )}
        </View>
      </SheetContent>
    </ModalBottom>
  )
}
