import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { Field } from '@/kit/Field'
import { IconAddCircle } from '@/kit/icons/IconAddCircle'
import { View } from '@/kit/View'
import type { ProjectRecord } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { RemovableRow } from '../fields/RemovableRow'
import { usePicking } from '../fields/usePicking'
import type { Picking } from '../fields/usePicking'
import type { FormItemProps } from '../fields/FormItem'

const picking: Picking<ProjectRecord[], ProjectRecord[]> = {
  route: '/project/auth-picker',
  event: 'pick:project',
  params: (projects) => ({ defaultValue: listOf(projects) }),
  neverDisabled: true,
}

/** Several projects, kept as their records. */
export function FormMultiProject({ fieldProps, ...props }: FormItemProps<ProjectRecord[]>) {
  const { value, onChange } = props
  const open = usePicking(picking, props)
  const projects = listOf(value)
  return (
    <Field {...fieldProps}>
      <>
        <View style={css('gap-12', projects.length > 0 && 'mb-12')}>
          {projects.map((project, index) => (
            <RemovableRow
              key={project.id ?? index}
              text={project.projectName}
              onRemove={() => onChange?.({ value: projects.filter((other) => other !== project) })}
            />
          ))}
        </View>
        <Button type="secondary" size="xl" IconLeft={IconAddCircle} onPress={() => open()}>
          添加工程
        </Button>
      </>
    </Field>
  )
}
