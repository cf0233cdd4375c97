import { useEffect, useEffectEvent, useState } from 'react'
import { onBackPress } from '@/phone/backButton'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { Header } from '@/kit/Header'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import type { DebugInfos } from '@/services/debugInfos'
import { devices } from '@/services/devices'
import { maskSecrets } from '@/services/maskSecrets'
import { DebugConsole } from './DebugConsole'
import { clearRecords, getRecords } from './records'
import { RecordList } from './RecordList'

const tools = { requests: '请求', logs: '日志', infos: 'Infos' } as const
type Tool = keyof typeof tools

/** Empty until the tool has been opened once. */
let infos: DebugInfos | undefined
const publish = (next: DebugInfos) => void (infos = next)

const exportAll = () =>
  devices.DeviceClipBoard.set(JSON.stringify({ ...getRecords(), Infos: maskSecrets(infos ?? {}) }, null, 2))

/** The console: what the app has sent and written, and who uses it where. */
export function Panel({ onClose }: { onClose: () => void }) {
  const [tool, setTool] = useState<Tool>('requests')
  const close = useEffectEvent(onClose)
  useEffect(
    () =>
      onBackPress(() => {
        close()
        return true
      }),
    [],
  )

  const actions = (
    <>
      <Button type="flat" style="ph-6" onPress={clearRecords}>
        清空
      </Button>
      <Button type="flat" style="ph-6" onPress={exportAll}>
        导出
      </Button>
    </>
  )
  return (
    <View role="dialog" aria-label="调试" style="absolute top-0 bottom-0 left-0 right-0 bg-fill-1">
      <Header title="调试" onBack={onClose} Right={actions} />
      <View role="tablist" style="row bg-white border-bottom-0.5 border-line-1 border-solid">
        {(Object.keys(tools) as Tool[]).map((name) => (
          <Touchable
            key={name}
            role="tab"
            aria-selected={name === tool}
            style="flex-1 height-44 items-center justify-center"
            onPress={() => setTool(name)}
          >
            <Text style={css('text-15', name === tool ? 'text-primary text-500' : 'text-2')}>
              {tools[name]}
            </Text>
          </Touchable>
        ))}
      </View>
      <View style="flex-1">
        {tool === 'infos' ? <DebugConsole publish={publish} /> : <RecordList key={tool} kind={tool} />}
      </View>
    </View>
  )
}
