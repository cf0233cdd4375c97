import { CameraView } from 'expo-camera'
import { use, useRef, useState } from 'react'
import type { ReactNode } from 'react'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { useSingleFlight } from '@/kit/hooks/useSingleFlight'
import { IconCamera } from '@/kit/icons/IconCamera'
import { IconCheck } from '@/kit/icons/IconCheck'
import { IconClose } from '@/kit/icons/IconClose'
import { IconFlashlight } from '@/kit/icons/IconFlashlight'
import { Image } from '@/kit/Image'
import { useInsets } from '@/kit/hooks/useInsets'
import { StatusBar } from '@/kit/StatusBar'
import { View } from '@/kit/View'
import type { IconComponent, Shot } from '@/services/overlays'
import { Away } from './away'

type ToolProps = {
  Icon: IconComponent
  label: string
  isMain?: boolean
  isOn?: boolean
  disabled?: boolean
  onPress: () => unknown
}

const Tool = ({ Icon, label, isMain, isOn, ...button }: ToolProps) => (
  <Button
    type="flat"
    aria-label={label}
    aria-pressed={isOn}
    style={css(
      'items-center justify-center',
      isMain ? 'width-72 height-72 rounded-36' : 'width-50 height-50 rounded-25',
      isMain || isOn ? 'bg-white' : { backgroundColor: 'rgba(255, 255, 255, 0.2)' },
    )}
    {...button}
  >
    <Icon
      width={isMain ? 32 : 24}
      height={isMain ? 32 : 24}
      style={css(isMain || isOn ? 'text-1' : 'text-white')}
    />
  </Button>
)

const Tools = ({ children }: { children: ReactNode }) => (
  <View style="row items-center justify-around pv-24">{children}</View>
)

type FinderProps = {
  onTake: (photo: Shot) => void
  onClose: () => void
  /** No camera starts here. */
  onFail: () => void
}

function Finder({ onTake, onClose, onFail }: FinderProps) {
  const camera = useRef<CameraView>(null)
  const [isReady, setIsReady] = useState(false)
  const [isLit, setIsLit] = useState(false)
  const guarded = useSingleFlight()
  const take = () =>
    guarded(async () => {
      const photo = await camera.current?.takePictureAsync().catch((cause: unknown) => {
        throw new Error('拍照失败，请重试', { cause })
      })
      if (photo) onTake({ uri: photo.uri, width: photo.width, height: photo.height })
    })
  return (
    <>
      <CameraView
        ref={camera}
        facing="back"
        ratio="4:3"
        // Enough for what is stored: a larger photo only takes the phone's memory.
        pictureSize="2560x1920"
        enableTorch={isLit}
        // Android's white flash would stay on the window when the camera closes before the flash ends.
        animateShutter={false}
        onCameraReady={() => setIsReady(true)}
        onMountError={onFail}
        style={css('flex-1')}
      />
      <Tools>
        <Tool Icon={IconFlashlight} label="手电筒" isOn={isLit} onPress={() => setIsLit(!isLit)} />
        <Tool isMain Icon={IconCamera} label="拍照" disabled={!isReady} onPress={take} />
        <Tool Icon={IconClose} label="取消" onPress={onClose} />
      </Tools>
    </>
  )
}

type Props = FinderProps & {
  photo?: Shot
  /** Shows the photo that was just taken, or the finder again. */
  onLook: (photo?: Shot) => void
}

/** Takes one photo, which the user looks at before he hands it over. */
export function PhotoCamera({ photo, onLook, onTake, onClose, onFail }: Props) {
  const { top, bottom } = useInsets()
  const isAway = use(Away)
  return (
    <View style={css('flex-1', { paddingTop: top, paddingBottom: bottom })}>
      {!isAway && <StatusBar barStyle="light-content" />}
      {photo ? (
        <>
          <Image source={photo} aria-label="照片" containerStyle="flex-1" style="flex-1 bg-transparent" />
          <Tools>
            <Tool Icon={IconCamera} label="重拍" onPress={() => onLook()} />
            <Tool isMain Icon={IconCheck} label="使用照片" onPress={() => onTake(photo)} />
            <Tool Icon={IconClose} label="取消" onPress={onClose} />
          </Tools>
        </>
      ) : (
        // Under another screen the camera rests.
        !isAway && <Finder onTake={onLook} onClose={onClose} onFail={onFail} />
      )}
    </View>
  )
}
