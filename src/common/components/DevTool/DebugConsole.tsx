import { useEffect, useState } from 'react'
import { hotUpdate } from '@/phone/hotUpdate'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { Input } from '@/kit/Input'
import { LabelValueList } from '@/kit/LabelValueList'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { debugRows, readDebugInfos } from '@/services/debugInfos'
import type { DebugInfos } from '@/services/debugInfos'
import { configEnvMap, envConfig } from '@/services/environments'
import { Toast } from '@/services/overlays'
import { storage } from '@/services/storage'

const names = Object.keys(configEnvMap) as (keyof typeof configEnvMap)[]

/** The value must be stored before the app restarts. */
async function restartWith(key: string, value: string) {
  storage.setItem(key, value)
  await storage.getItem(key).catch(() => undefined)
  await hotUpdate.restart()
}

function switchTo(name: string) {
  if (name === envConfig.currentEnv) return
  Toast.show(`切换到${name}环境`)
  void restartWith('localEnv', name)
}

/** Who is logged in and where; other servers and web pages can be chosen here. */
export function DebugConsole({ publish }: { publish: (infos: DebugInfos) => void }) {
  const [infos] = useState(readDebugInfos)
  const [h5Url, setH5Url] = useState(configEnvMap[envConfig.currentEnv].LEAGUE_WEB_BASE_URL)

  useEffect(() => publish(infos), [publish, infos])
  useEffect(() => {
    storage.getItem<string>('h5Url').then(
      (stored) => stored && setH5Url(stored),
      () => undefined,
    )
  }, [])

  return (
    <ScrollArea contentContainerStyle="pa-12 gap-12">
      <Card>
        <LabelValueList alignment="justify" data={debugRows(infos)} />
      </Card>
      <Card>
        <Text role="heading" style="text-1 text-16 text-500">
          切换环境
        </Text>
        <View style="row wrap justify-between">
          {names.map((name) => (
            <Button
              key={name}
              type={name === envConfig.currentEnv ? 'primary' : 'tertiary'}
              style="width-31% mt-12"
              onPress={() => switchTo(name)}
            >
              {name}
            </Button>
          ))}
        </View>
      </Card>
      <Card>
        <Text role="heading" style="text-1 text-16 text-500 mb-12">
          当前H5地址
        </Text>
        <View style="row items-center gap-12">
          <View style="flex-1 height-36 justify-center ph-12 rounded-6 bg-fill-1">
            <Input
              aria-label="当前H5地址"
              autoCapitalize="none"
              value={h5Url}
              onChange={({ value }) => setH5Url(value.trim().toLowerCase())}
            />
          </View>
          <Button size="sm" onPress={() => restartWith('h5Url', h5Url)}>
            确认
          </Button>
        </View>
      </Card>
    </ScrollArea>
  )
}
