import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { IconLocationFilled } from '@/kit/icons/IconLocationFilled'
import { IconPhoneFilled } from '@/kit/icons/IconPhoneFilled'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { BusinessRecord } from '@/services/apis/types'
import { devices } from '@/services/devices'
import { businessWords, regionText } from './businessKinds'
import type { BusinessKind } from './businessKinds'

type Props = {
  data: BusinessRecord
  kind: BusinessKind
  /** Why it was lost, in the words that there is room for. */
  reason?: string
  showsProject?: boolean
}

/** Whose opportunity it is, and where. */
export function BusinessCustomer({ data, kind, reason, showsProject }: Props) {
  const { status, customerName, customerPhone, projectName, projectAddress } = data
  const region = regionText(projectAddress) || businessWords[kind].noRegion
  return (
    <>
      {status === 'DEFEAT' ? (
        <>
          <Text style="text-14 text-danger">{`战败原因：${reason ?? ''}`}</Text>
          <Separator />
        </>
      ) : null}
      <View style="gap-4">
        <View style="row items-center gap-8">
          <Text style={css('text-18 text-500', { flexShrink: 1 })}>
            {customerName || '-'}
            {customerPhone ? `（${customerPhone}）` : ''}
          </Text>
          {customerPhone ? (
            <Button type="flat" aria-label="拨打电话" hitSlop={12} onPress={() => devices.tel(customerPhone)}>
              <IconPhoneFilled width={20} height={20} style={css('text-primary')} />
            </Button>
          ) : null}
        </View>
        {showsProject && projectName ? <Text style="text-12 text-2">{projectName}</Text> : null}
        {region ? (
          <View style="row items-center gap-4">
            <IconLocationFilled width={14} height={14} style={css('text-3')} />
            <Text style="text-12 text-2">{region}</Text>
          </View>
        ) : null}
      </View>
    </>
  )
}
