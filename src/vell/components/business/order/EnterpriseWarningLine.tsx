import { Button } from '@/kit/Button'
import { Chevron } from '@/kit/Chevron'
import { useRequest } from '@/kit/hooks/useRequest'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { LeaseOrder } from '@/services/apis/types'
import { push } from '@/services/context'

/** The server's warning about a customer's permission to sign for his company on a site, with the way to renew it. */
export function EnterpriseWarningLine({
  projectId,
  customerId,
}: Pick<LeaseOrder, 'projectId' | 'customerId'>) {
  const { data } = useRequest(Apis.customer.getEnterpriseExpWarnInfo, {
    query: { projectId, merchantCustomerIdentityId: customerId },
    manual: !projectId || !customerId,
    reloadOn: ['refresh:customer-detail'], // a new letter was handed in
    isQuiet: true,
  })
  if (!data?.expWarn) return null
  const { merchantCustomerId, merchantCustomerName, enterpriseId, enterpriseName, authorizeProjects } = data

  const renew = () =>
    push('/enterprise-auth/list', {
      customer: { id: merchantCustomerId, name: merchantCustomerName },
      list: [{ identityId: enterpriseId, name: enterpriseName, authorizeProjects }],
    })
  return (
    <View style="row items-center gap-8">
      <Text style="flex-1 text-12 text-danger">{data.expWarnContent}</Text>
      <Button type="flat" hitSlop={12} textStyle="text-12" onPress={renew}>
        去认证
      </Button>
      <Chevron />
    </View>
  )
}
