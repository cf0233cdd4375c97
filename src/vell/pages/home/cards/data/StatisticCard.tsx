/*
 * Draws visit and call figures for a chosen period, each with its change against the period
 * before. The chosen period is the only state: together with the name of a measure it forms the
 * keys under which count, rate and trend are read from one flat record, so switching the period
 * needs no new request. Missing fields fall back to 0, a dash or no arrow, and a press on the
 * heading opens the data page.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { useState } from 'react'
import { Button } from '@/kit/Button'
import { Chevron } from '@/kit/Chevron'
import { css, styleVariables } from '@/kit/css'
import { Figure } from '@/kit/Figure'
import { IconDataArrow } from '@/kit/icons/IconDataArrow'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { Amount, Sparse } from '@/services/apis/types'
import { push } from '@/services/context'
import type { CardProps } from '../cardView'
import { plant, useViewPoint } from '../plant'
import { ToggleButton } from './ToggleButton'

const periods = [
  { value: 'yesterday', label: '昨日', before: '较前一日' },
  { value: 'recentSevenDay', label: '近7日', before: '较前7日' },
] as const
const measures = [
  { name: 'Visit', label: '访问次数' },
  { name: 'Call', label: '通话量' },
] as const

type Period = (typeof periods)[number]['value']
/**
 * Joins period and measure to the stem of the record's keys: `yesterday` and `Visit` give
 * `yesterdayVisit`, hence `yesterdayVisitCount` and `yesterdayVisitCountChangeRateTrend`. Renaming
 * a value in either table changes which fields are read.
 */
type Measure = `${Period}${(typeof measures)[number]['name']}`

type Report = Sparse<
  { date: string } & Record<`${Measure}Count`, Amount> &
    Record<`${Measure}CountChangeRate`, string> &
    Record<`${Measure}CountChangeRateTrend`, number>
>

/**
 * A trend that is not listed here adds no colour to the rate or the arrow.
 */
const trends: Partial<Record<number, string>> = { 1: 'text-success', 2: 'text-danger' }
const UP = 1

type FigureProps = {
  label: string
  count?: Amount | null
  before: string
  rate?: string | null
  trend: number
}

/**
 * A trend of 0 draws no arrow. `UP` leaves the arrow as it is and any other number turns it by 180
 * degrees, so 2 gives a turned arrow in `text-danger`.
 */
const ReportFigure = ({ label, count, before, rate, trend }: FigureProps) => (
  <View style="flex-1 gap-2">
    <Text style="text-12 text-2">{label}</Text>
    <Figure value={count ?? 0} style="text-24 text-600" />
    <View style="row items-center gap-4">
      <Text style="text-12 text-2">{before}</Text>
      <Text style={css('text-12 text-din', trends[trend])}>{rate || '-'}</Text>
      {trend ? (
        <IconDataArrow
          width={12}
          height={12}
          style={css(trends[trend], trend !== UP && { transform: [{ rotate: '180deg' }] })}
        />
      ) : null}
    </View>
  </View>
)

/** How many customers looked at the shop, and how many called. */
export function StatisticCard({ data, cardId, style }: CardProps<Report>) {
  const [period, setPeriod] = useState<Period>('yesterday')
  useViewPoint(cardId && `new_home_${cardId}_sw`)

  const open = () => {
    plant(`new_home_${cardId}_ck`, 'click-static')
    void push('/single-webview', { uri: '/v2/pages/merchant/data' })
  }
  // The lookup succeeds for each `Period`, as that type is derived from the same table; the empty
  // string only satisfies the type checker.
  const before = periods.find(({ value }) => value === period)?.before ?? ''
  return (
    <LinearGradient
      colors={[styleVariables.colorBrand5, styleVariables.colorWhite]}
      style={css('mh-12 mt-12 pa-12 rounded-8 gap-8', style)}
    >
      <Button type="flat" style="min-height-24 justify-start" hitSlop={10} onPress={open}>
        <Text role="heading" style="flex-1 text-16 text-500">
          数据报告
        </Text>
        <Text style="text-12 text-2">查看全部</Text>
        <Chevron style="ml-4" />
      </Button>
      <View style="row items-center justify-between">
        <Text style="text-12 text-3">{data?.date ? `${data.date} 更新` : ''}</Text>
        <ToggleButton options={[...periods]} value={period} onChange={setPeriod} />
      </View>
      <View style="row gap-12">
        {measures.map(({ name, label }) => (
          <ReportFigure
            key={name}
            label={label}
            before={before}
            count={data?.[`${period}${name}Count`]}
            rate={data?.[`${period}${name}CountChangeRate`]}
            trend={Number(data?.[`${period}${name}CountChangeRateTrend`]) || 0}
          />
        ))}
      </View>
    </LinearGradient>
  )
}
