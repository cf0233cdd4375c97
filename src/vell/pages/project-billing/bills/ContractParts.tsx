import { View } from '@/kit/View'
import type { ContractFees } from '@/services/apis/types'
import { HelpLabel } from '../parts/HelpLabel'
import { Yuan } from '../parts/Yuan'
import { isPartlyOpen } from './contractSummary'

/** Fees by whether their contract has come back; nothing while all have. */
export const ContractParts = ({ fees }: { fees: ContractFees }) =>
  isPartlyOpen(fees) ? (
    <View style="row gap-12">
      <View style="flex-1">
        <HelpLabel label="应收费用" text="合同已签回，计费金额和条款都已确认，计算得出的应收费用。">
          <Yuan value={fees.contractSignedAmount} />
        </HelpLabel>
      </View>
      <View style="flex-1">
        <HelpLabel
          label="预估费用"
          text="订单合同还未签回，预估计算的参考费用，可能因合同变更，预估费用变更。"
        >
          <Yuan value={fees.contractUnsignedAmount} />
        </HelpLabel>
      </View>
    </View>
  ) : null
