import { useRef } from 'react'
import { useAuth } from '@/components/business/session/useAuth'
import { Card } from '@/kit/Card'
import { Chevron } from '@/kit/Chevron'
import { css } from '@/kit/css'
import { IconHelpCircle } from '@/kit/icons/IconHelpCircle'
import { ModalBottom } from '@/kit/overlays/ModalBottom'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { ProjectBillHeader } from '@/services/apis/types'
import { BillBand } from '../parts/BillBand'
import { HelpLabel } from '../parts/HelpLabel'
import { ModalContentOverdue } from '../parts/ModalContentOverdue'
import { NameLines } from '../parts/NameLines'
import { Yuan } from '../parts/Yuan'

type Props = { data: ProjectBillHeader; onFunds: () => void; onReduction: () => void }

/** Where a project stands towards its customer. */
export function ProjectFigures({ data, onFunds, onReduction }: Props) {
  const { lessee, customerSignerName, lessor, customerBDName, dangerLevel } = data
  const canSeeFunds = useAuth().checkAuthority('ACCOUNT_AMOUNT')
  const sheet = useRef<ModalHandle>(null)
  const large = 'text-22 text-600'

  return (
    <Card style="pa-0 hidden">
      <BillBand title={data.projectName ?? ''} />
      <View style="pa-12 gap-12">
        <View style="gap-4">
          <View style="row gap-12">
            <View style="flex-1">
              <NameLines names={[['承租方', lessee]]} />
            </View>
            {canSeeFunds ? (
              <Touchable throttleTime={300} hitSlop={12} style="row items-center gap-4" onPress={onFunds}>
                <Text style="text-12 text-primary">查看资金</Text>
                <Chevron style="text-primary" />
              </Touchable>
            ) : null}
          </View>
          <NameLines
            names={[
              ['承租方签约人', customerSignerName],
              ['出租方名称', [lessor, customerBDName].filter(Boolean).join('-')],
            ]}
          />
        </View>
        <Separator />
        <View style="row gap-12">
          <View style="flex-1 gap-4">
            <HelpLabel label="待收款" title="待收款金额" text="该工程，待核销费用-存量资金，最小为0" />
            <Yuan value={data.unpaidAmount} style={large} />
          </View>
          <View style="flex-1 gap-4">
            <HelpLabel label="存量资金" text="关联该工程的资金（含预付款），已核销后剩余的金额" />
            <Yuan value={data.projectBalance} style={large} />
          </View>
        </View>
        {Number(dangerLevel) === 2 ? (
          <Touchable
            hitSlop={8}
            throttleTime={300}
            style="row items-center self-start"
            onPress={() => sheet.current?.show()}
          >
            <Text style="text-14 text-danger">其中逾期</Text>
            <IconHelpCircle width={12} height={12} style={css('text-danger mh-2')} />
            <Text style="text-14 text-danger">
              ：
              <Yuan value={data.overdueAmount} />
            </Text>
          </Touchable>
        ) : null}
        <View style="row wrap gap-12">
          <View style="min-width-46%">
            <HelpLabel label="总费用" text="该工程，已产生的总费用">
              <Yuan value={data.totalAmount} />
            </HelpLabel>
          </View>
          <View style="min-width-46%">
            <HelpLabel label="已核销" title="已核销金额" text="该工程，已完成资金核销的费用">
              <Yuan value={data.amountPaid} />
            </HelpLabel>
          </View>
        </View>
        <View style="row wrap gap-12">
          <View style="min-width-46%">
            <HelpLabel label="费用确认率" text="该工程，（账单确认金额，已核销金额，去重后金额）÷ 总费用">
              {data.feeConfirmationRate || 0}%
            </HelpLabel>
          </View>
          <View style="min-width-46%">
            <HelpLabel label="待核销" title="待核销金额" text="该工程，总费用-已核销金额">
              <Yuan value={data.unWriteOffAmount} />
            </HelpLabel>
          </View>
        </View>
        {data.totalReductionAmount ? (
          <Touchable hitSlop={8} throttleTime={300} style="row items-center gap-6" onPress={onReduction}>
            <Text style="text-12 text-2">
              总减免金额：
              <Yuan value={data.totalReductionAmount} />
            </Text>
            <Chevron />
          </Touchable>
        ) : null}
      </View>
      <ModalBottom ref={sheet} title="工程逾期明细">
        <ModalContentOverdue {...data} />
      </ModalBottom>
    </Card>
  )
}
