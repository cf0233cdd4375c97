import { Image } from '@/kit/Image'
import { Text } from '@/kit/Text'
import { Tile } from '@/kit/Tile'
import { View } from '@/kit/View'
import type { ReorganizeTicket } from '@/services/apis/types'
import { shortName, timeTexts } from './ticketTexts'

const NumberLine = ({ label, number }: { label: string; number?: string | null }) => (
  <Text numberOfLines={1} style="text-12 text-2">{`${label} ${number || '-'}`}</Text>
)

/** The machine that is made ready, and the time for it. */
export function ItemBody({ ticket }: { ticket: ReorganizeTicket }) {
  const { picUrl, selfNo, qrcodeNo, factoryNo, deviceName, machineType, createTime } = ticket
  const { label, value } = timeTexts(ticket)
  return (
    <View style="gap-12">
      <View style="row gap-12">
        <Image source={picUrl} resizeMode="cover" containerStyle="rounded-4" style="width-80 height-80" />
        <View style="flex-1 gap-4">
          <Text numberOfLines={1} style="text-16 text-600">
            {selfNo || '-'}
          </Text>
          <Text style="text-14">
            <Text>{shortName(deviceName)}</Text>
            <Text style="text-3"> | </Text>
            <Text>{machineType || '-'}</Text>
          </Text>
          {(selfNo || '') === (qrcodeNo || '') ? null : <NumberLine label="二维码" number={qrcodeNo} />}
          {factoryNo ? <NumberLine label="出厂编号" number={factoryNo} /> : null}
        </View>
      </View>
      <Tile style="gap-4">
        <Text style="text-12 text-2">{`开始时间：${createTime || '-'}`}</Text>
        <View style="row items-center gap-8">
          <Text style="text-12 text-2">{label}</Text>
          <Text style="text-14 text-600 text-warning">{value}</Text>
        </View>
      </Tile>
    </View>
  )
}
