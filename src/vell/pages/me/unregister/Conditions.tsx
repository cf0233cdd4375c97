import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { IconCheckCircleFilled } from '@/kit/icons/IconCheckCircleFilled'
import { IconCloseCircleFilled } from '@/kit/icons/IconCloseCircleFilled'
import { IconWarningCircle } from '@/kit/icons/IconWarningCircle'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { ClosureCheck } from '@/services/apis/types'
import { conditions } from './conditionTexts'
import { StateCard } from './StateCard'
import { usePlantedDrawing } from './usePlantedDrawing'

/** What still keeps the account from being closed. */
export function Conditions({ check, onClose }: { check: ClosureCheck; onClose: () => void }) {
  usePlantedDrawing('checking')
  return (
    <StateCard
      Icon={IconWarningCircle}
      look="warning"
      title="您的账号当前不满足注销条件"
      text="请按平台规定处理完成后再试"
    >
      <View style="gap-12 mv-16">
        {conditions.map(({ flag, text }) => {
          const isMet = check[flag] === true
          const Mark = isMet ? IconCheckCircleFilled : IconCloseCircleFilled
          return (
            <View
              key={flag}
              style="row items-center gap-8"
              aria-label={`${text}：${isMet ? '已满足' : '未满足'}`}
            >
              <Mark width={20} height={20} style={css(isMet ? 'text-success' : 'text-danger')} />
              <Text style="flex-1 text-14">{text}</Text>
            </View>
          )
        })}
      </View>
      <Button size="xl" onPress={onClose}>
        我知道了
      </Button>
    </StateCard>
  )
}
