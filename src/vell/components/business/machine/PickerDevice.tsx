/*
 * Edits a list of demand lines through two other screens: one picks the models, the other edits a
 * single line. Each screen has a Picking that says what to send and how its answer becomes the
 * next list. The lines themselves belong to the form and come in as `value`; the complaints from
 * the last validation are the only state held here. The form reaches `validate` and `focus`
 * through the ref, and the row of a faulty line shows its complaint and opens the same editor as
 * the line.
 */
import { useImperativeHandle, useRef, useState } from 'react'
import type { Ref } from 'react'
import { Badge } from '@/kit/Badge'
import { Button } from '@/kit/Button'
import { Chevron } from '@/kit/Chevron'
import { css } from '@/kit/css'
import type { FieldItemHandle } from '@/kit/Field'
import { IconAdd } from '@/kit/icons/IconAdd'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { ViewHandle } from '@/kit/View'
import type { DemandLine, Id } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { SPUName } from './SPUName'
import { demandBadges } from './demandBadges'
import { complaintAbout } from './demandRules'
import { StockWarning } from './StockWarning'
import { usePicking } from '../fields/usePicking'
import type { PickerProps, Picking } from '../fields/usePicking'

const models: Picking<DemandLine[], Record<string, DemandLine>> = {
  route: '/device/picker',
  reuses: true,
  event: 'change:device',
  params: (lines) => ({
    defaultValue: Object.fromEntries(listOf(lines).map((line) => [String(line.spuId), line])),
  }),
  take: (answer) => ({ value: listOf(Object.values(answer)) }),
}

const oneLine: Picking<DemandLine[], { value?: DemandLine | null }> = {
  route: '/device/form',
  reuses: true,
  event: 'change:device-form',
  // Replaces the line with the same `spuId` in its place and keeps the order of the others. An
  // answer that matches no line changes nothing; one without a `value` gives no new list.
  take({ value: changed }, lines) {
    if (!changed) return
    // A number of 0, an empty one or one that can't be read means that the line is to be removed.
    const isGone = !Number(changed.num)
    return {
      value: listOf(lines).flatMap((line) =>
        isSameId(line.spuId, changed.spuId) ? (isGone ? [] : [changed]) : [line],
      ),
    }
  },
}

type Props = PickerProps<DemandLine[]> & {
  ref?: Ref<FieldItemHandle>
  /** Where the machines will work: it decides the store's prices. */
  projectId?: Id | null
  /** Lines without prices. */
  simple?: boolean
}

/** The machines that a customer asks for: one line for each model. */
export function PickerDevice({ ref, projectId, simple = false, ...props }: Props) {
  const { value, disabled } = props
  const lines = listOf(value)
  const box = useRef<ViewHandle>(null)
  const [complaints, setComplaints] = useState<(string | undefined)[]>([])
  // Excavator merchants, too, need the standard screens here: only those answer by this field's events.
  const shared = { projectId, isBusiness: !simple, screen: 'standard' }
  // `shared` is spread last, so its values win over props of the same name.
  const openModels = usePicking(models, { ...props, ...shared })
  const openLine = usePicking(oneLine, { ...props, ...shared })

  // There is no dependency list, so the handle is renewed on every render and `focus` reads the
  // current complaints and lines.
  useImperativeHandle(ref, () => ({
    validate(tried = value) {
      // Keeps one entry for each line, undefined where all is well, because the rows look up their
      // complaint by index. Simple lines have no prices to check and always pass. The result is
      // true when something is wrong.
      const found = simple ? [] : listOf(tried as DemandLine[] | null).map(complaintAbout)
      setComplaints(found)
      return found.some(Boolean)
    },
    focus({ scrollRef }) {
      // Estimates how far down the field the first faulty line lies, taking all lines as equally
      // high. With the third of four lines at fault the share is 2 / 4 = 0.5, so the scroll goes
      // half the field's height further. The `Math.max` turns the -1 of no complaint into the top,
      // and `|| 1` avoids dividing by 0 for an empty list.
      const share = Math.max(0, complaints.findIndex(Boolean)) / (lines.length || 1)
      void scrollRef?.current?.scrollIntoView(box.current, {
        getScrollPosition: (_, field, offset) => ({
          x: 0,
          y: field.y + offset.y - 200 + field.height * share,
        }),
      })
    },
  }))

  // Sends all models of the type along with the line, not just the chosen ones, under the names
  // `id` and `name`.
  const edit = (line: DemandLine) =>
    openLine({
      defaultValue: line,
      spu: {
        id: line.spuId,
        name: line.spuName,
        subNode: listOf(line.spuMapping?.allMappings).map((model) => ({
          id: model.spuMappingId,
          name: model.spuMappingName,
        })),
      },
    })

  return (
    <View ref={box}>
      {lines.map((line, index) => (
        <View key={line.spuId ?? index}>
          <DemandRow line={line} simple={simple} disabled={disabled} onPress={() => edit(line)} />
          {complaints[index] ? (
            // Some of these texts ask the user to tap them.
            <Touchable disabled={disabled} style="pb-8" onPress={() => edit(line)}>
              <Text role="alert" style="text-12 text-danger">
                {complaints[index]}
              </Text>
            </Touchable>
          ) : null}
          <StockWarning line={line} />
          <Separator />
        </View>
      ))}
      <Button
        type="secondary"
        size="xl"
        IconLeft={IconAdd}
        disabled={disabled}
        style={css(lines.length > 0 && 'mt-12')}
        onPress={() => openModels()}
      >
        添加设备
      </Button>
    </View>
  )
}

type RowProps = { line: DemandLine; simple: boolean; disabled?: boolean; onPress: () => void }

function DemandRow({ line, simple, disabled, onPress }: RowProps) {
  const { spuName, num, spuMapping } = line
  // Decides which list SPUName gets: the chosen `mappings` when 2, otherwise `allMappings`. The
  // `Number` call lets the text '2' count as well.
  const isPartial = Number(spuMapping?.selectSpuType) === 2
  const badges = demandBadges(line)
  return (
    <Touchable disabled={disabled} style="pv-12 gap-8" onPress={onPress}>
      <View style="row items-center">
        <SPUName
          name={spuName}
          number={num}
          isCRM
          partial={isPartial}
          childrenNodes={isPartial ? spuMapping?.mappings : spuMapping?.allMappings}
          style="flex-1"
        />
        {disabled ? null : <Chevron style="ml-8" />}
      </View>
      {!simple && badges.length ? (
        <View style="row wrap gap-8">
          {badges.map((badge) => (
            <Badge key={badge}>{badge}</Badge>
          ))}
        </View>
      ) : null}
    </Touchable>
  )
}
