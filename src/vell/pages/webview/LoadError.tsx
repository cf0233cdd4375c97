import { Button } from '@/kit/Button'
import { Empty } from '@/kit/Empty'
import { View } from '@/kit/View'
import { hotUpdate } from '@/phone/hotUpdate'

const states: Record<string, { picture: 'network' | 'error'; text: string }> = {
  network: { picture: 'network', text: '网络拥堵 请重试' },
  error: { picture: 'error', text: '出错了 请重试' },
  oom: { picture: 'error', text: '内存不足 请关闭其它应用后重试' },
}

type Props = { type?: string; reload: () => void }

/** Lies over a page that could not load, has died or reports a fault. */
export function LoadError({ type = 'error', reload }: Props) {
  const state = states[type]
  return (
    <View style="absolute top-0 bottom-0 left-0 right-0 bg-white items-center justify-center">
      <Empty type={state?.picture ?? 'error'} style="pv-0">
        {state?.text}
      </Empty>
      <Button size="xl" style="width-185 mt-36" onPress={() => hotUpdate.restart()}>
        返回首页
      </Button>
      <Button type="flat" size="xl" style="width-185 mt-8" onPress={reload}>
        重新加载
      </Button>
    </View>
  )
}
