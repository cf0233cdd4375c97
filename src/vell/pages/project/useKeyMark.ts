import { isKeyProject } from '@/components/business/project/isKeyProject'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Apis } from '@/services/apis'
import type { ProjectRecord } from '@/services/apis/types'
import { eventEmitter } from '@/services/events'
import { useStore } from '@/services/store'
import { editableOf } from './form/values'

/** Makes a listed project a key project, or no longer. */
export function useKeyMark() {
  const { state } = useStore()
  const mark = async (project: ProjectRecord) => {
    const { merchantId, storeId } = state.userExtra ?? {}
    const { id } = project
    const markStatus = isKeyProject(project) ? 0 : 1
    await Apis.project.editProject({ ...editableOf(project), id, markStatus, merchantId, storeId })
  }
  const { submit } = useSubmit(mark, {
    success: '操作成功',
    renew: () => eventEmitter.emit('change:project', {}),
  })
  return submit
}
