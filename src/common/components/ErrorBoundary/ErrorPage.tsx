import { useEffect, useState } from 'react'
import { Modal } from 'react-native'
import { hotUpdate } from '@/phone/hotUpdate'
import { hideSplash } from '@/phone/shell'
import { Button } from '@/kit/Button'
import { Card } from '@/kit/Card'
import { Column } from '@/kit/Column'
import { ErrorPicture } from '@/kit/failurePictures'
import { SafeArea } from '@/kit/SafeArea'
import { ScrollArea } from '@/kit/ScrollArea'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'

const ignore = () => undefined

const startedAt = Date.now()
const startTime = 30_000

/**
 * After a faulty hot update the app may fail at each start. So when it has failed soon after its start, a newer update is
 * downloaded before it restarts.
 */
async function fetchMend() {
  if (Date.now() - startedAt > startTime || !(await hotUpdate.current())) return
  const { deploymentKey } = await import('@/services/upgradeOffers')
  await hotUpdate.sync({ key: deploymentKey }, ignore, ignore)
}

/** The providers and the overlay host are gone while this shows, so it stands on plain widgets alone. */
export function ErrorPage({ error }: { error?: Error }) {
  const [showsTrace, setShowsTrace] = useState(false)
  const hideTrace = () => setShowsTrace(false)
  const [isLeaving, setIsLeaving] = useState(false)
  const leave = () => {
    setIsLeaving(true)
    void hotUpdate
      .restart()
      .catch(ignore)
      .finally(() => setIsLeaving(false))
  }
  useEffect(() => {
    hideSplash() // the start may not have come to that
    fetchMend().catch(ignore)
  }, [])

  return (
    <SafeArea>
      <Column style="bg-fill-1 justify-center ph-24">
        <Card style="items-center pv-32">
          <ErrorPicture />
          <Touchable onPress={() => setShowsTrace(true)} style="mt-12">
            <Text numberOfLines={3} style="text-primary text-14 text-center">
              {String(error ?? 'Error')}
            </Text>
          </Touchable>
          <Text style="text-2 text-14 mt-8">页面出错了，请重试</Text>
        </Card>
        <Button size="xxl" style="mt-24" loading={isLeaving} onPress={leave}>
          回到首页
        </Button>
        <Modal visible={showsTrace} transparent animationType="fade" onRequestClose={hideTrace}>
          <Touchable
            aria-label="关闭"
            effectless
            onPress={hideTrace}
            style={{ flex: 1, justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.5)' }}
          >
            <Card style="ma-24 max-height-60%">
              <ScrollArea>
                <Text style="text-2 text-12">{error?.stack?.slice(0, 404)}</Text>
              </ScrollArea>
            </Card>
          </Touchable>
        </Modal>
      </Column>
    </SafeArea>
  )
}
