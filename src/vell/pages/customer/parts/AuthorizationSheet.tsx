import type { Ref } from 'react'
import { PanelFooter } from '@/kit/PanelFooter'
import { Button } from '@/kit/Button'
import { Empty } from '@/kit/Empty'
import { LabelValueList } from '@/kit/LabelValueList'
import { ModalBottom } from '@/kit/overlays/ModalBottom'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { ScrollArea } from '@/kit/ScrollArea'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { SignSubject } from '@/services/apis/types'
import { listOf } from '@/services/listOf'

type Authorized = NonNullable<SignSubject['authorizeProjects']>[number]

const AuthorizedProject = ({ projectName, exps, expWarn, expWarnContent }: Authorized) => (
  <View style="gap-8">
    <Text style="text-14 text-500">{projectName || '-'}</Text>
    {listOf(exps).map(({ expStart, expEnd }, index) => (
      <View key={index} style="row justify-between gap-12">
        <Text style="text-14 text-2">授权书有效期</Text>
        <Text style="text-14 text-din">{`${expStart ?? ''} 至 ${expEnd ?? ''}`}</Text>
      </View>
    ))}
    {expWarn && expWarnContent ? <Text style="text-12 text-danger">{expWarnContent}</Text> : null}
  </View>
)

type Props = { ref: Ref<ModalHandle>; subject?: SignSubject; onClose: () => void }

/** For which sites a company lets the customer sign, and until when. */
export function AuthorizationSheet({ ref, subject, onClose }: Props) {
  const projects = subject?.authorizeProjects
  return (
    <ModalBottom ref={ref} type="alert" title="企业授权说明" gestureDisabled>
      <ScrollArea style="flex-auto max-height-400" contentContainerStyle="ph-16 pv-12 gap-12">
        <LabelValueList
          labelWidth={112}
          data={[
            { label: '授权类型', value: subject?.authTypeDesc },
            { label: '承租方企业名称', value: subject?.name },
          ]}
        />
        {projects ? (
          <>
            <Text style="text-16 text-500 mt-4">授权签约工程</Text>
            {listOf(projects).map((project, index) => (
              <View key={project.projectId ?? index} style="gap-12">
                {index ? <Separator /> : null}
                <AuthorizedProject {...project} />
              </View>
            ))}
          </>
        ) : (
          <Empty style="pv-24">暂无授权记录</Empty>
        )}
      </ScrollArea>
      <PanelFooter>
        <Button size="xxl" onPress={onClose}>
          知道了
        </Button>
      </PanelFooter>
    </ModalBottom>
  )
}
