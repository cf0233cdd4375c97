import { Chevron } from '@/kit/Chevron'
import { css } from '@/kit/css'
import { IconCloseCircleFilled } from '@/kit/icons/IconCloseCircleFilled'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { NoticeDeviceInstance } from '@/services/apis/types'
import { InstanceDevice } from '../machine/InstanceDevice'

/** "ADD" goes on with an inspection, "DETAIL" shows what one found. */
export type InspectionMode = 'ADD' | 'DETAIL'

type Props = {
  /** The machine's index in the card. */
  index: number
  machine: NoticeDeviceInstance
  isChecked: boolean
  checkResultErrNum?: number | null
  isLast: boolean
  onPress: (mode: InspectionMode) => unknown
  /** Makes room for another machine in place of a scanned one. */
  onClear?: () => void
}

const status = <Text style="text-14 text-warning">未验机</Text>

/** One machine: still to be scanned, scanned, or inspected. What was scanned here counts before what the server says. */
export function InspectionRow(props: Props) {
  const { index, machine, isChecked, checkResultErrNum, isLast, onPress, onClear } = props
  const name = `设备${index + 1}：`

  if (machine.checking) {
    return (
      <View style="row items-stretch rounded-8 bg-warning-6">
        <Touchable
          throttleTime={300}
          style="flex-1 row items-center gap-8 pa-12"
          onPress={() => onPress('ADD')}
        >
          <Text style="flex-1 text-14">{`${name}${machine.selfNo ?? ''}`}</Text>
          {onClear ? null : status}
          <Chevron />
        </Touchable>
        {onClear ? (
          <Touchable
            aria-label={`清空设备${index + 1}`}
            style="row items-center gap-4 pa-12"
            onPress={onClear}
          >
            {status}
            <IconCloseCircleFilled width={16} height={16} style={css('text-3')} />
          </Touchable>
        ) : null}
      </View>
    )
  }
  if (isChecked) {
    return (
      <>
        <InstanceDevice
          index={index}
          data={machine}
          isChecked
          checkResultErrNum={checkResultErrNum}
          itemStyle="ph-0"
          onPress={() => onPress('DETAIL')}
        />
        {isLast ? null : <Separator />}
      </>
    )
  }
  return (
    <View style="rounded-8 bg-warning-6 pa-12">
      <Text style="text-12 text-2">{`${name}待验机`}</Text>
    </View>
  )
}
