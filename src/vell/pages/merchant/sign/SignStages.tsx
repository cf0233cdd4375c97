import { css, styleVariables } from '@/kit/css'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'

const stages = ['完善资料', '认证签约']

/** How far the signing has come. */
export const SignStages = ({ current }: { current: 0 | 1 }) => (
  <View
    role="group"
    aria-label={`当前步骤：${stages[current]}`}
    style="row justify-center bg-white pt-16 pb-12"
  >
    <View style="absolute left-25% right-25% top-20 height-1 bg-border" />
    {stages.map((stage, index) => {
      const isCurrent = index === current
      return (
        <View key={stage} style="width-50% items-center gap-8">
          <View style={css('width-10 height-10 rounded-5', isCurrent ? 'bg-primary' : styles.ring)} />
          <Text style={isCurrent ? 'text-14 text-1 text-500' : 'text-14 text-2'}>{stage}</Text>
        </View>
      )
    })}
  </View>
)

const styles = css.create({
  ring: css('bg-white border-1.5 border-solid', { borderColor: styleVariables.color3 }),
})
