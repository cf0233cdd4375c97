import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { IconLocation } from '@/kit/icons/IconLocation'
import { IconPhoneFilled } from '@/kit/icons/IconPhoneFilled'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { ClueRecord } from '@/services/apis/types'
import { region } from '@/services/baseUtils'
import { devices } from '@/services/devices'
import { customerNameOf, isMasked } from './clueTexts'

/** Whose lead it is, and for which site. */
export function ClueCustomer({ clue }: { clue: ClueRecord }) {
  const { customerPhone, projectName, projectAddress } = clue
  const phone = isMasked(clue) ? undefined : customerPhone
  return (
    <View style="gap-4">
      <View style="row items-center pr-56">
        <Text style={css('text-18 text-600', { flexShrink: 1 })}>{customerNameOf(clue) || '-'}</Text>
        {phone ? (
          <>
            <Text style="text-16">{`（${phone}）`}</Text>
            <Button type="flat" aria-label="拨打电话" hitSlop={12} onPress={() => devices.tel(phone)}>
              <IconPhoneFilled width={18} height={18} style={css('text-primary')} />
            </Button>
          </>
        ) : null}
      </View>
      <Text style="text-12 text-2">{projectName}</Text>
      <View style="row items-center">
        <IconLocation width={14} height={14} style={css('text-3 mr-4')} />
        <Text style="flex-1 text-12 text-2">{region.getName(projectAddress) || '-'}</Text>
      </View>
    </View>
  )
}
