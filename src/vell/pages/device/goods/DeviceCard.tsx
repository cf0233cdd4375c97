import { Fragment } from 'react'
import { Card } from '@/kit/Card'
import type { StylePart } from '@/kit/css'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { DeviceGoods } from '@/services/apis/types'
import { navigate } from '@/services/context'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import { omega } from '@/services/omega'
import { GoodsPicture } from './GoodsPicture'

type Props = {
  detail?: DeviceGoods
  /** In a list it leads to the goods' own page. */
  page?: 'list' | 'detail'
  style?: StylePart
}

/** A model that the merchant stocks, with its main measures. */
export function DeviceCard({ detail = {}, page = 'list', style }: Props) {
  const { deviceMerchantGoodsId, goodName, deviceModel, mainPictureUrl, inServiceTotal, total } = detail
  const measures = listOf(detail.deviceMerchantGoodsParamVOS).filter(({ showTop }) => showTop)
  const isList = page === 'list'
  const press = () => {
    omega.onEvent('rizad_devhome_detail_ck', { deviceMerchantGoodsId })
    if (isList) void navigate('/device/detail', { deviceMerchantGoodsId })
  }
  return (
    <Card
      effectless={!isList}
      role={isList ? undefined : 'none'}
      tabIndex={isList ? 0 : -1}
      style={style}
      onPress={press}
    >
      <View style="row gap-12">
        <GoodsPicture url={mainPictureUrl} />
        <View style="flex-1 min-height-80 justify-between gap-4">
          <Text numberOfLines={2} style="text-16 text-500">
            {goodName || '-'}
          </Text>
          <Text style="text-12 text-2">型号：{deviceModel || '-'}</Text>
          <View style="row items-center wrap gap-8">
            {measures.map(({ strVal, deviceParamEnUnit }, index) => (
              <Fragment key={index}>
                {index ? <View style="width-1 height-12 bg-line-2" /> : null}
                <Text style="text-12 text-2">{[strVal, deviceParamEnUnit].join('')}</Text>
              </Fragment>
            ))}
          </View>
        </View>
        {isList ? (
          <View style="row items-center self-start gap-4">
            <View style="width-6 height-6 rounded-3 bg-secondary" />
            <Text style="text-12 text-2">
              服务中 {numberOf(inServiceTotal)}/{numberOf(total)}
            </Text>
          </View>
        ) : null}
      </View>
    </Card>
  )
}
