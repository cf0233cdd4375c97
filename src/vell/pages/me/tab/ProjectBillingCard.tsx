import { useId } from 'react'
import Svg, { Defs, LinearGradient, Path, Rect, Stop } from '@/kit/svg'
import { Authenticator } from '@/components/business/session/Authenticator'
import { Chevron } from '@/kit/Chevron'
import { css, styleVariables } from '@/kit/css'
import { Figure } from '@/kit/Figure'
import { IconRmbFilled } from '@/kit/icons/IconRmbFilled'
import type { Phase } from '@/kit/ListStatus'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { Amount, ProjectFigures } from '@/services/apis/types'
import { navigate, push } from '@/services/context'
import { TitledCard } from './TitledCard'

const { colorBrand1, colorBrand4, colorBrand5 } = styleVariables

/** Houses and a crane in a light sky, behind the figures. */
function Backdrop() {
  const id = useId()
  return (
    // On phones `width: 100%` of an absolute box leaves out its parent's padding, so this box is held by its edges.
    <View style="absolute top-0 bottom-0 left-0 right-0">
      <Svg
        aria-hidden
        viewBox="0 0 319 120"
        preserveAspectRatio="xMaxYMax slice"
        style={css('width-100% height-100%')}
      >
        <Defs>
          <LinearGradient id={`${id}billing`} x1="0" y1="0" x2="1" y2="1">
            <Stop offset="0" stopColor={colorBrand5} />
            <Stop offset="1" stopColor={colorBrand4} />
          </LinearGradient>
        </Defs>
        <Rect width="319" height="120" fill={`url(#${id}billing)`} />
        <Path fill={colorBrand1} fillOpacity="0.08" d="M206 120V84h22V68h26v22h12V52h28v68Z" />
        <Path
          stroke={colorBrand1}
          strokeOpacity="0.14"
          strokeWidth="2"
          fill="none"
          d="M242 68V24m-14 6h56m-42-6-14 6m14-6 42 6m-8 0v14"
        />
      </Svg>
    </View>
  )
}

type Props = {
  projects: { data?: ProjectFigures | null; phase: Phase }
  collections: { data?: { count?: Amount | null } | null; phase: Phase }
  isExcavator: boolean
}

export function ProjectBillingCard({ projects, collections, isExcavator }: Props) {
  const { data: figures, phase } = projects
  const sum = (value?: Amount | null) => <Figure value={value} phase={phase} missing="0.00" unit="元" />
  return (
    <TitledCard title="客户工程">
      <Touchable
        throttleTime={300}
        activeOpacity={0.8}
        onPress={() => push('/project-billing/project-list')}
        style="rounded-8 hidden pa-12 gap-4"
      >
        <Backdrop />
        <View style="row items-center gap-6">
          <Text style="text-14 text-2">
            共<Figure value={figures?.projectNum} phase={phase} missing="0" />
            个工程
          </Text>
          <Chevron />
        </View>
        <Text style="text-14 text-2 mt-8">{isExcavator ? '总费用' : '待收款总金额'}</Text>
        <Figure
          numberOfLines={1}
          value={isExcavator ? figures?.totalAmount : figures?.totalAmount2Pay}
          phase={phase}
          unit="元"
          style="text-28 text-600"
        />
        {isExcavator ? (
          // Keeps the place of what comes with the sums.
          <View style="min-height-48 gap-4">
            {Number(figures?.contractUnsignedAmount) > 0 ? (
              <>
                <Text style="text-14 text-2">应收费用 (合同签回) ：{sum(figures?.contractSignedAmount)}</Text>
                <Text style="text-14 text-2">
                  预估费用 (合同未签) ：{sum(figures?.contractUnsignedAmount)}
                </Text>
              </>
            ) : null}
          </View>
        ) : (
          <View style="row items-center gap-6">
            <Text style="text-14 text-danger">已逾期总金额：{sum(figures?.overdueAmount)}</Text>
            <Chevron style="text-danger" />
          </View>
        )}
      </Touchable>
      <Authenticator code="PROJECT_BILLING_PREPAY_LIST">
        <Touchable
          throttleTime={300}
          hitSlop={8}
          onPress={() => navigate('/project-billing/prepay-amount-list')}
          style="row items-center gap-8 mt-12"
        >
          <IconRmbFilled width={20} height={20} style="text-warning" />
          <Text style="flex-1 text-14">
            <Figure
              value={collections.data?.count}
              phase={collections.phase}
              missing="0"
              style="text-danger"
            />
            笔预付金需收取
          </Text>
          <Chevron />
        </Touchable>
      </Authenticator>
    </TitledCard>
  )
}
