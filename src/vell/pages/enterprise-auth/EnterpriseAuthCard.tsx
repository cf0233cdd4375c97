import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { Tile } from '@/kit/Tile'
import { View } from '@/kit/View'
import type { SignSubject } from '@/services/apis/types'
import { navigate } from '@/services/context'
import { listOf } from '@/services/listOf'
import type { AuthorizedCustomer } from './letter'

type Props = { customer: AuthorizedCustomer; enterprise: SignSubject }

/** A company for which the customer may sign, and the sites for which he may. */
export function EnterpriseAuthCard({ customer, enterprise }: Props) {
  const projects = listOf(enterprise.authorizeProjects)
  return (
    <Card style="gap-12">
      <Text style="text-16 text-500">{enterprise.name || '-'}</Text>
      <Separator />
      {projects.length ? (
        <>
          <Text style="text-14 text-2">{`共${projects.length}个授权签约工程`}</Text>
          {projects.map(({ projectId, projectName, exps, expWarn, expWarnContent }, projectIndex) => (
            <Tile key={projectId ?? projectIndex} style="gap-4">
              <Text style="text-14">{projectName || '-'}</Text>
              {listOf(exps).map(({ expStart, expEnd }, index) => (
                <Text key={index} style="text-12 text-2">
                  {`授权书有效期：${expStart ?? '-'} 至 ${expEnd ?? '-'}`}
                </Text>
              ))}
              {expWarn && expWarnContent ? <Text style="text-12 text-danger">{expWarnContent}</Text> : null}
            </Tile>
          ))}
          <Separator />
        </>
      ) : null}
      <View style="row justify-end gap-8">
        <Button
          size="md"
          type="secondary"
          onPress={() => navigate('/enterprise-auth/form', { enterprise, customer })}
        >
          生成授权书
        </Button>
        <Button size="md" onPress={() => navigate('/enterprise-auth/upload', { enterprise, customer })}>
          上传授权书
        </Button>
      </View>
    </Card>
  )
}
