import { Fragment } from 'react'
import { Button } from '@/kit/Button'
import { Modal } from '@/kit/overlays/Modal'
import { RecordRow } from '@/kit/RecordRow'
import { Separator } from '@/kit/Separator'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { HeldId, NoticeTrainee } from '@/services/apis/types'
import { listOf } from '@/services/listOf'

type Props = {
  trainees?: (NoticeTrainee | null)[] | null
  /** Without it nobody can be taken off the list. */
  onDelete?: (id: HeldId) => unknown
  onEdit?: (trainee: NoticeTrainee) => unknown
}

/** Who was shown on the site how the machines work. */
export function TraineeRows({ trainees, onDelete, onEdit }: Props) {
  const remove = ({ id, name }: NoticeTrainee) =>
    Modal.confirm({ title: `确认删除“${name ?? ''}”吗？`, onConfirm: () => onDelete?.(id) })

  return listOf(trainees).map((trainee, index) => (
    <Fragment key={trainee.id ?? index}>
      {index ? <Separator /> : null}
      <View style="gap-4">
        <View style="row items-center gap-16">
          <Text style="flex-1 text-16 text-500">{trainee.name || '-'}</Text>
          {onDelete || onEdit ? (
            <RecordRow style="gap-16">
              {onDelete ? (
                <Button type="flat" hitSlop={12} textStyle="text-danger" onPress={() => remove(trainee)}>
                  删除
                </Button>
              ) : null}
              {onEdit ? (
                <Button type="flat" hitSlop={12} onPress={() => onEdit(trainee)}>
                  编辑
                </Button>
              ) : null}
            </RecordRow>
          ) : null}
        </View>
        {trainee.operationNo ? <Text style="text-14 text-2">{`操作证：${trainee.operationNo}`}</Text> : null}
        {trainee.idCardNo ? <Text style="text-14 text-2">{`身份证号：${trainee.idCardNo}`}</Text> : null}
      </View>
    </Fragment>
  ))
}
