/*
 * Names a device model with the amount wanted, and opens a dialog that lists its models. Both
 * looks share that dialog but open it differently: the sales look has a line of text below the
 * name, the other a help icon beside it. `partial` changes the wording in both the sales line and
 * the dialog, while the caller must pass the list that fits it.
 */
import { Badge } from '@/kit/Badge'
import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { IconHelpCircle } from '@/kit/icons/IconHelpCircle'
import { Modal } from '@/kit/overlays/Modal'
import { PressBox } from '@/kit/PressBox'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { Amount } from '@/services/apis/types'
import { listOf } from '@/services/listOf'

type Props<Model> = {
  name?: string | null
  number?: Amount | null
  leasingDays?: Amount | null
  serialNumber?: string | null
  entryDate?: string | null
  /** The models that are meant: only these when `partial`, else all of the category. */
  childrenNodes?: readonly Model[] | null
  /**
   * The property of a model that holds its name. It is read by this key at run time, so a wrong
   * key is no type error and gives blank lines in the dialog.
   */
  childrenNameKey?: string
  partial?: boolean
  /** The look of sales screens. */
  isCRM?: boolean
  style?: StylePart
}

/** A device model with the number wanted, and which models of its category will do. */
export function SPUName<Model extends object>({
  name,
  number,
  leasingDays,
  serialNumber,
  entryDate,
  childrenNodes,
  childrenNameKey = 'spuMappingName',
  partial = false,
  isCRM = false,
  style,
}: Props<Model>) {
  const models = listOf(childrenNodes)
  // With days the number always shows, even as 0: 2 machines for 30 days give '2台×30天', and no
  // number gives '0台×30天'. Without days, 2 gives '×2台' and a missing number gives nothing.
  const count = leasingDays ? `${number || 0}台×${leasingDays}天` : number ? `×${number}台` : ''

  // A list that isn't partial gets a first line saying that all models will do and that these are
  // examples. Each model then takes a line of its own.
  const showModels = () =>
    Modal.alert({
      title: `已选${name ?? ''}`,
      text: [
        ...(partial ? [] : ['该设备下所有型号，如:']),
        ...models.map((model) => String(Reflect.get(model, childrenNameKey) ?? '')),
      ].join('\n'),
      confirmText: '我知道了',
    })
  // One element for both looks. In the sales look it shows only when there are models, since the
  // press does nothing otherwise.
  const help = <IconHelpCircle width={16} height={16} style={css('text-3')} />

  return (
    <View style={css('gap-8', style)}>
      <View style="row wrap items-center gap-8">
        <Text style="text-16 text-500">{name}</Text>
        {serialNumber ? <Badge size="sm">{serialNumber}</Badge> : null}
        {count ? <Text style="text-14 text-warning">{count}</Text> : null}
        {!isCRM && childrenNodes ? (
          <Touchable aria-label="查看型号" hitSlop={12} onPress={showModels}>
            {help}
          </Touchable>
        ) : null}
      </View>
      {entryDate ? <Text style="text-14 text-2">{`预计${entryDate}入场`}</Text> : null}
      {isCRM ? (
        <PressBox
          // Not higher: a press above or below opens the machine. Browsers widen small targets themselves.
          hitSlop={{ left: 12, right: 12 }}
          style="row items-center gap-4 self-start"
          onPress={models.length ? showModels : undefined}
        >
          <Text style="text-12 text-2">{partial ? `已选${models.length}种型号` : '不限型号'}</Text>
          {models.length ? help : null}
        </PressBox>
      ) : null}
    </View>
  )
}
