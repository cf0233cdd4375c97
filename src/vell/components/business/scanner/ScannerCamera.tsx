import { useState } from 'react'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { lazyPart } from '@/kit/lazyPart'
import type { QrCameraProps } from '@/phone/camera/types'

const NoCamera = ({ retry }: { retry?: () => void }) =>
  retry ? (
    <Button
      type="flat"
      style={css('absolute self-center z-1', { top: '36%' })}
      textStyle="text-white"
      onPress={retry}
    >
      相机加载失败，点击重试
    </Button>
  ) : null

const QrCamera = lazyPart(async () => (await import('@/phone/camera/QrCamera')).QrCamera, NoCamera)

/** The camera, or a button to try again: its code may fail to load, or another app may be using the camera. */
export function ScannerCamera(props: Omit<QrCameraProps, 'onFail'>) {
  const [attempt, setAttempt] = useState(0)
  const [failed, setFailed] = useState<number>()
  return (
    <>
      <QrCamera key={attempt} {...props} onFail={() => setFailed(attempt)} />
      <NoCamera retry={failed === attempt ? () => setAttempt(attempt + 1) : undefined} />
    </>
  )
}
