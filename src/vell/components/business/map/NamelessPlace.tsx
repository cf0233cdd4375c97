import { Button } from '@/kit/Button'
import { Spinner } from '@/kit/Spinner'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'

type Props = { isLost: boolean; retry: () => void }

/** Stands in the list for the place under the pin until its name is known. */
export const NamelessPlace = ({ isLost, retry }: Props) => (
  <View
    role="status"
    style="row items-center gap-8 ph-12 min-height-64 bg-white border-bottom-0.5 border-line-1"
  >
    {isLost ? null : <Spinner width={16} />}
    <Text style="flex-1 text-14 text-2">
      {isLost ? '未能获取所选位置的地址' : '正在获取所选位置的地址...'}
    </Text>
    {isLost ? (
      <Button size="sm" type="secondary" onPress={retry}>
        重试
      </Button>
    ) : null}
  </View>
)
