import { hotUpdate } from '@/phone/hotUpdate'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { Modal } from '@/kit/overlays/Modal'
import { View } from '@/kit/View'
import { configEnvMap, envConfig, type EnvironmentName } from '@/services/environments'
import { storage } from '@/services/storage'
import { Caption } from './SettingsPage'

const names = Object.keys(configEnvMap) as EnvironmentName[]

async function switchTo(name: EnvironmentName) {
  storage.setItem('localEnv', name)
  // Reading the value back makes sure that it is written before the app restarts.
  await storage.getItem('localEnv')
  await hotUpdate.restart()
}

const askToSwitch = (name: EnvironmentName) =>
  Modal.confirm({ title: `切换到${name}环境`, onConfirm: () => void switchTo(name) })

/** Lets a test build speak to another of the platform's environments. */
export const EnvironmentCard = () => (
  <>
    <Caption>后端环境</Caption>
    <Card style="row wrap pa-8">
      {names.map((name) => (
        <View key={name} style={{ width: '33.33%' }}>
          <Button
            style="ma-4"
            aria-selected={name === envConfig.currentEnv}
            type={name === envConfig.currentEnv ? 'primary' : 'tertiary'}
            onPress={() => name !== envConfig.currentEnv && askToSwitch(name)}
          >
            {name}
          </Button>
        </View>
      ))}
    </Card>
  </>
)
