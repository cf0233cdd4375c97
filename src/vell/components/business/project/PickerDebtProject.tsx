import { Fragment, useEffect, useEffectEvent } from 'react'
import { Button } from '@/kit/Button'
import { Field } from '@/kit/Field'
import { Figure } from '@/kit/Figure'
import { useRequest } from '@/kit/hooks/useRequest'
import type { Phase } from '@/kit/ListStatus'
import { RetryLink } from '@/kit/RetryLink'
import { Separator } from '@/kit/Separator'
import { Skeleton } from '@/kit/Skeleton'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { Id, ReceivableProject } from '@/services/apis/types'
import { push } from '@/services/context'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { debtOf } from './debts'
import type { DebtValue } from './debts'
import { usePicking } from '../fields/usePicking'
import type { PickerProps, Picking } from '../fields/usePicking'

const picking: Picking<DebtValue, { value?: ReceivableProject[] | null }> = {
  route: '/project/debt-picker',
  event: 'pick:debt-project',
  neverDisabled: true,
  params: (debt) => ({ defaultValue: debt?.relProjects ?? [] }),
  take: ({ value }) => ({ value: debtOf(listOf(value)) }),
}

const openBill = ({ projectId, customerId, merchantSignSubjectId }: ReceivableProject) =>
  push('/project-billing/project-detail', { projectId, customerId, merchantSignSubjectId })

type Props = PickerProps<DebtValue> & { customerId?: Id | null }

/** Nobody is told that a customer owes nothing before it is known. */
function NoDebts({ phase, retry }: { phase: Phase; retry: () => void }) {
  if (phase === 'loading') return <Skeleton style="width-50% mv-4" />
  if (phase === 'idle') return <Text style="text-14 text-3">暂无欠款工程</Text>
  return <RetryLink onPress={retry} />
}

/** The projects on which a customer owes money: all of them unless some are chosen. */
export function PickerDebtProject(props: Props) {
  const { value, customerId, onChange } = props
  const open = usePicking(picking, props)
  const { data, phase, refresh } = useRequest(Apis.project.receivableProjectList, {
    query: { customerId },
    manual: !customerId,
  })

  const take = useEffectEvent((debts: ReceivableProject[]) => {
    // A visit that is continued comes with what was chosen.
    const chosen = debts.filter(({ projectId }) =>
      value?.relProjects.some((held) => isSameId(held.projectId, projectId)),
    )
    onChange?.({ value: debts.length ? debtOf(chosen.length ? chosen : debts) : null })
  })
  useEffect(() => {
    if (data !== undefined) take(listOf(data))
  }, [data])

  const projects = value?.relProjects ?? []
  return (
    <View style="gap-12">
      {projects.length ? (
        <>
          <Field label="待收款与已逾期金额" required>
            <View style="row items-baseline">
              <Text style="flex-1 text-14 text-2">待收款金额</Text>
              <Text style="text-14">¥</Text>
              <Figure value={value?.amount2Pay} style="text-24 text-600 ml-2" />
            </View>
            <Text style="text-12 text-2">
              已逾期金额：
              <Figure value={value?.amount2Overdue} />
            </Text>
          </Field>
          <Separator />
        </>
      ) : null}
      <Field label="关联工程" required>
        {projects.map((project, index) => (
          <Fragment key={project.projectId ?? index}>
            <View style="row items-center pv-8">
              <Text style="flex-1 text-16">{project.projectName}</Text>
              <Button type="flat" hitSlop={12} style="ml-12" onPress={() => openBill(project)}>
                详情
              </Button>
            </View>
            <Separator />
          </Fragment>
        ))}
        {value ? (
          <Button type="flat" style="mt-12 self-start" hitSlop={8} onPress={open}>
            修改关联工程
          </Button>
        ) : (
          <NoDebts phase={phase} retry={refresh} />
        )}
      </Field>
    </View>
  )
}
