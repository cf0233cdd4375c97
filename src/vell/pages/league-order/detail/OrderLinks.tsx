import { openDescribed } from '@/components/business/hooks/openDescribed'
import { useAuth } from '@/components/business/session/useAuth'
import { Card } from '@/kit/Card'
import { PowerfulText } from '@/kit/PowerfulText'
import { Row } from '@/kit/Row'
import type { OrderLinkRow } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import type { ScreenNavigation } from '@/services/routes'

type Props = { rows?: (OrderLinkRow | null)[] | null; navigation: ScreenNavigation }

/** What else the server has to say about an order, and where it leads. */
export function OrderLinks({ rows, navigation }: Props) {
  const { checkAuthority } = useAuth()
  const shown = listOf(rows).filter(({ extinfo }) => !extinfo?.valid || checkAuthority('ORDER_WORK_SHEET'))
  if (!shown.length) return null
  return (
    <Card type="rows">
      {shown.map((row, index) => (
        <Row
          key={index}
          label={row.name}
          onPress={row.pageName ? () => void openDescribed(row, navigation) : undefined}
        >
          <PowerfulText numberOfLines={1} style="text-14 text-2 max-width-200">
            {row.text}
          </PowerfulText>
        </Row>
      ))}
    </Card>
  )
}
