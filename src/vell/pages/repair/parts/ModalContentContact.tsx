import { useState } from 'react'
import { SheetContent } from '@/components/business/screen/SheetContent'
import { IconRepairSolvedPhoneFilled } from '@/kit/icons/IconRepairSolvedPhoneFilled'
import { IconRepairSolvedSiteFilled } from '@/kit/icons/IconRepairSolvedSiteFilled'
import { Selector } from '@/kit/Selector'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'

const answers = [
  {
    Icon: IconRepairSolvedPhoneFilled,
    label: '是，已远程解决',
    subtitle: '问题已解决，电话完工',
    value: true,
  },
  {
    Icon: IconRepairSolvedSiteFilled,
    label: '否，需要到现场检修',
    subtitle: '请分派工单，按约定时间前往现场',
    value: false,
  },
]

/** Whether the call with the customer has solved the problem. */
export function ModalContentContact({ onConfirm }: { onConfirm: (isSolved: boolean) => void }) {
  const [isSolved, setIsSolved] = useState<boolean>()
  return (
    <SheetContent waits disabled={isSolved === undefined} onPress={() => onConfirm(isSolved === true)}>
      <Selector
        appearance="card"
        aria-label="是否已解决"
        options={answers}
        value={isSolved}
        onChange={({ value }) => setIsSolved(value)}
      >
        {({ item: { Icon, label, subtitle } }) => (
          <View style="row items-center gap-12 ph-16 height-90">
            <Icon width={48} height={48} />
            <View style="flex-1 gap-4">
              <Text style="text-16 text-500">{label}</Text>
              <Text style="text-12 text-2">{subtitle}</Text>
            </View>
          </View>
        )}
      </Selector>
    </SheetContent>
  )
}
