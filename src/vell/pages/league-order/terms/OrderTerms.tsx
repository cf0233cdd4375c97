import { DetailCardSettlementTerm } from '@/components/business/order/DetailCardSettlementTerm'
import { Card } from '@/kit/Card'
import { Row } from '@/kit/Row'
import type { LeaseOrder } from '@/services/apis/types'
import { navigate } from '@/services/context'

type Props = {
  detailData: LeaseOrder
  /** The order is not made yet. */
  forBusiness?: boolean
}

/** How an order is paid, and the way to everything else that it says. */
export const OrderTerms = ({ detailData, forBusiness }: Props) => (
  <>
    <DetailCardSettlementTerm detailData={detailData} />
    <Card type="rows">
      <Row label="费用分担" onPress={() => navigate('/league-order/detail/costs-page', { detailData })} />
      <Row label="计费约定" onPress={() => navigate('/league-order/detail/valuation-page', { detailData })} />
      <Row
        label="主体信息"
        onPress={() => navigate('/league-order/detail/subject-page', { detailData, forBusiness })}
      />
      <Row
        label="施工信息"
        onPress={() => navigate('/league-order/detail/construction-page', { detailData })}
      />
    </Card>
  </>
)
