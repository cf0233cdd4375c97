/*
 * Draws a group of cards and keeps, on top of the loaded data, what the merchant has done with
 * them since. Cards report a removal or a change through callbacks; these go into `hidden` and
 * `done`, and the next render passes both through `shownChildren` before drawing. The group's
 * `cardId` picks extras such as lines, sorting or a logo, and `layout` picks a row or a column.
 * What an empty group shows depends on whether it is a record list.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import type { ReactNode } from 'react'
import { NotificationHelper } from '@/components/business/session/NotificationHelper'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { Chevron } from '@/kit/Chevron'
import { css } from '@/kit/css'
import { useIsFocused } from '@/kit/hooks/useFocus'
import { IconEmptyColorful } from '@/kit/icons/IconEmptyColorful'
import { IconHomeCircleFilled } from '@/kit/icons/IconHomeCircleFilled'
import { IconHomeMessage } from '@/kit/icons/IconHomeMessage'
import { IconLeadsCircleFilled } from '@/kit/icons/IconLeadsCircleFilled'
import { PowerfulText } from '@/kit/PowerfulText'
import { ScrollArea } from '@/kit/ScrollArea'
import { Separator } from '@/kit/Separator'
import { View } from '@/kit/View'
import type { Id, TangramCard } from '@/services/apis/types'
import type { IconComponent } from '@/services/overlays'
import { cardView, hasCard, keyed, type CardProps, type CardTable } from '../cardView'
import { plant } from '../plant'
import { useCardLinks } from '../useCardLinks'
import { itemStyle, shownChildren } from './shownChildren'
import { TangramTitle } from './TangramTitle'

type Role = {
  /** A list of past records: when empty, its title links on to more and no picture says that it is empty. */
  isRecordList?: boolean
  /**
   * Draws a separator above each card but the first, in columns only.
   */
  hasLines?: boolean
  /**
   * Orders by ascending status from the start. Other groups are sorted too as soon as one of their
   * cards has changed.
   */
  isSorted?: boolean
  asksForNotices?: boolean
  Logo?: IconComponent
}

/** Groups with a look or a task of their own, by card id. */
const roles: Partial<Record<string, Role>> = {
  info_list: { isSorted: true },
  call_record_list: { isRecordList: true },
  lead_record_list: { isRecordList: true },
  lead_list: { hasLines: true, asksForNotices: true, Logo: IconLeadsCircleFilled },
  todo_card: { hasLines: true, Logo: IconHomeMessage },
}

/**
 * `data` is the loaded data that the changes belong to. Comparing it by identity makes them lapse
 * when new data comes, without an effect to reset them.
 */
type Done = { data: unknown; changed: Record<string, unknown>[] }

/** Cards under one title. A card that is done with is removed. */
export function ListGroup({ table, ...group }: CardProps<TangramCard[]> & { table: CardTable }) {
  const { cardId, tab, style, title, subTitle, desc, moreText, emptyText, action, data, layout } = group
  const { openAction } = useCardLinks()
  // Not tied to `data`: a removed id stays out even when later data lists it again.
  const [hidden, setHidden] = useState<Id[]>([])
  const [done, setDone] = useState<Done>({ data, changed: [] })
  const {
    isRecordList,
    hasLines,
    isSorted,
    asksForNotices,
    Logo = IconHomeCircleFilled,
  } = roles[String(cardId)] ?? {}

  // Newly loaded data already holds these changes.
  const changed = done.data === data ? done.changed : []
  const cards = shownChildren(data, { hidden, changed, sorted: isSorted }).filter((card) =>
    hasCard(table, card),
  )
  // Counted after removed cards and cards without a view are left out, so removing the last card
  // gives the group its empty look.
  const isEmpty = !cards.length
  const isRow = layout === 'horizontal'

  const isFocused = useIsFocused()
  // An effect event reads the current `tab` and `cardId` without making the effect below run again
  // for them. An empty `lead_list` on the `home` tab gives `home_tab_lead_list_empty_sw`.
  const tellShown = useEffectEvent(() => {
    if (cardId) plant(`${tab}_tab_${cardId}_${data?.length ? '' : 'empty_'}sw`, 'view')
  })
  // Reports when the screen gains focus and when new data comes while it has focus, but not when a
  // card is removed or changed.
  useEffect(() => {
    if (isFocused) tellShown()
  }, [isFocused, data])

  const openMore = () => {
    plant(`${tab}_tab_${cardId}_more_ck`, 'click-static')
    openAction(action)
  }

  // `index` counts the cards still shown, so when the first one goes, the next takes its place
  // without a separator or a left gap.
  const views = keyed(cards).map(({ key, card }, index) => {
    const view = cardView(table, key, card, {
      index,
      path: String(cardId ?? ''),
      tab,
      style: itemStyle(group, index),
      inHome: true,
      // Added to the latest state: another card may have changed since this was drawn.
      onItemChange: (record) =>
        setDone((now) => ({ data, changed: [...(now.data === data ? now.changed : []), record] })),
      onDelete: (id) => id && setHidden((ids) => [...ids, id]),
    })
    return hasLines && !isRow && index ? (
      <View key={key}>
        <Separator style="mt-12 mb-4" />
        {view}
      </View>
    ) : (
      view
    )
  })

  return (
    <Card style={css('overflow-hidden', style)}>
      {title ? (
        <TangramTitle
          Logo={tab === 'home' ? Logo : undefined}
          title={title}
          subTitle={subTitle}
          desc={isEmpty ? (isRecordList ? moreText : undefined) : desc}
          action={isEmpty && isRecordList ? openMore : undefined}
        />
      ) : null}
      <Items isRow={isRow} scrolls={group.itemMode === 'fixed'}>
        {views}
      </Items>
      {!isEmpty && action?.pageName ? (
        <>
          <Separator style="mt-12" />
          <Button type="flat" style="height-44 mb--12" textStyle="text-2" onPress={openMore}>
            <PowerfulText style="text-13 text-2">{moreText || '查看更多'}</PowerfulText>
            <Chevron style="ml-4" />
          </Button>
        </>
      ) : null}
      {isEmpty && !isRecordList ? (
        <View style="items-center pv-12">
          <IconEmptyColorful width={96} height={96} />
          {emptyText ? (
            <Button type="flat" style="min-height-44" onPress={openMore}>
              <PowerfulText style="text-13 text-2 text-center">{emptyText}</PowerfulText>
            </Button>
          ) : null}
        </View>
      ) : null}
      {asksForNotices ? <NotificationHelper inHome style="mh--12 mb--12 mt-12" /> : null}
    </Card>
  )
}

type ItemsProps = { isRow: boolean; scrolls: boolean; children: ReactNode }

/**
 * Only a row needs a box of its own: in a column the surrounding `Card` lays out the children, and
 * `scrolls` has no effect.
 */
function Items({ isRow, scrolls, children }: ItemsProps) {
  if (!isRow) return children
  if (!scrolls) return <View style="row">{children}</View>
  return (
    <ScrollArea horizontal style="full-width">
      {children}
    </ScrollArea>
  )
}
