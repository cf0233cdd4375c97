import { Field } from '@/kit/Field'
import { Text } from '@/kit/Text'
import { Title } from '@/kit/Title'
import { View } from '@/kit/View'
import type { FormItemProps } from '../fields/FormItem'

type Props = FormItemProps<number> & { isExit?: boolean }

export const FormDistributionCountTitle = ({ isExit = false, value, fieldProps }: Props) => (
  <Field {...fieldProps}>
    <>
      <View style="row items-center gap-8">
        <Title>{isExit ? '退场设备' : '进场设备'}</Title>
        <Text style="text-2">{`共${value ?? 0}台设备`}</Text>
      </View>
    </>
  </Field>
)
