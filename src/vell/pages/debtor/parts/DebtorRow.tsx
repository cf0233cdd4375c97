import { Badge } from '@/kit/Badge'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { useFreshness } from '@/kit/hooks/useFreshness'
import { IconEdit } from '@/kit/icons/IconEdit'
import { ChoiceMark } from '@/kit/ChoiceMark'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { CollectionObject } from '@/services/apis/types'

type Props = { target: CollectionObject; isChosen: boolean; onChoose: () => void; onEdit: () => void }

export function DebtorRow({ target, isChosen, onChoose, onEdit }: Props) {
  const { name, signatoryFlag, phone, jobOther, jobDesc } = target
  const { freshness } = useFreshness()
  return (
    <View style="row items-center bg-white">
      <Button
        type="flat"
        aria-label={`编辑${name ?? ''}`}
        disabled={freshness !== 'fresh'}
        style="width-44 self-stretch"
        onPress={onEdit}
      >
        <IconEdit width={20} height={20} style={css('text-2')} />
      </Button>
      <Touchable
        role="radio"
        aria-checked={isChosen}
        style="flex-1 row items-center pv-12 pr-12 gap-12"
        onPress={onChoose}
      >
        <View style="flex-1 gap-4">
          <View style="row items-center gap-8">
            <Text style="text-16">{name || '-'}</Text>
            {signatoryFlag ? (
              <Badge size="sm" color="orange">
                订单签署人
              </Badge>
            ) : null}
          </View>
          <Text style="text-12 text-2">{`手机号：${phone || '-'}`}</Text>
          <Text style="text-12 text-2">{`职位：${jobOther || jobDesc || '-'}`}</Text>
        </View>
        <ChoiceMark isChecked={isChosen} />
      </Touchable>
    </View>
  )
}
