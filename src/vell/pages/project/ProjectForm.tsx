import { useEffect, useRef, useState } from 'react'
import { RetryBanner } from '@/components/business/screen/RetryBanner'
import { Form } from '@/kit/form/Form'
import type { FormHandle } from '@/kit/form/types'
import { Header } from '@/kit/Header'
import { useFocus } from '@/kit/hooks/useFocus'
import { useRequest } from '@/kit/hooks/useRequest'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Page } from '@/kit/Page'
import { Apis } from '@/services/apis'
import { eventEmitter } from '@/services/events'
import { omega } from '@/services/omega'
import { showFailure } from '@/services/overlays'
import type { ScreenProps } from '@/services/routes'
import { useStore } from '@/services/store'
import { loadDictionaries } from './form/dictionaries'
import { fieldsOf, optionsFor } from './form/fields'
import type { Choice } from './form/fields'
import { payloadOf, startOf } from './form/values'
import type { ProjectValues } from './form/values'

type Props = ScreenProps<'/project/form'>

const tellResult = (result: { result: string; info?: string }) =>
  omega.onEvent('rizad_crm_project_form_submit_ck', result)

/** Makes a construction project, or edits one. */
export default function ProjectForm({ navigation, route, kind }: Props) {
  // Excavators also work on sites of which only the district is known.
  const isExcavator = kind === 'excavator'
  const { params } = route
  const [project] = useState(params ?? {})
  const isEdit = Object.keys(project).length > 0
  const { state } = useStore()
  const form = useRef<FormHandle<ProjectValues>>(null)

  const dictionaries = useRequest(loadDictionaries, { isLoading: true })
  useEffect(() => {
    if (!dictionaries.data) return
    const options = Object.entries(dictionaries.data).map(([name, offered]) => [
      name,
      { options: optionsFor(project, name as Choice, offered) },
    ])
    form.current?.setConfigs(Object.fromEntries(options))
  }, [dictionaries.data, project])
  useFocus(() => omega.onEvent('rizad_crm_project_form_sw', { type: isEdit ? 'edit' : 'add' }))

  const save = async (values: ProjectValues) => {
    const payload = payloadOf(values, state.userExtra ?? {})
    const { id } = project
    if (!id) return Apis.project.addProject(payload)
    await Apis.project.editProject({ ...payload, id })
    return id
  }
  const { submit } = useSubmit(save, {
    success: '操作成功',
    onDone: (id) => {
      eventEmitter.emit('change:project', { id })
      tellResult({ result: 'success' })
      navigation.goBack()
    },
    onFail: (error) => {
      tellResult({ result: 'failed', info: error instanceof Error ? error.message : undefined })
      showFailure(error)
      eventEmitter.emit('change:project', {})
    },
  })

  return (
    <Page>
      <Header title={isEdit ? '编辑工程' : '新增工程'} />
      {dictionaries.phase === 'failed' ? (
        <RetryBanner retry={dictionaries.refresh}>工程类别等选项加载失败</RetryBanner>
      ) : null}
      <Form<ProjectValues>
        ref={form}
        fields={fieldsOf(project, isExcavator)}
        initialValues={startOf(project, isExcavator)}
        submitText={isEdit ? '保存修改' : '保存'}
        onSubmit={({ values }) => submit(values)}
      />
    </Page>
  )
}
