import { Keyboard } from 'react-native'
import { lazyPart } from '@/kit/lazyPart'
import type { CameraEvent, Shot } from '@/services/overlays'
import { closeLayer, openLayer, refreshLayer } from './layers'
import type { LayerOptions } from './layers'

const PhotoCamera = lazyPart(async () => (await import('./PhotoCamera')).PhotoCamera)

/** Lies over its screen, and waits there while another one covers that. */
export function openCamera({ answer, fail }: CameraEvent) {
  const owner = {}
  let chosen: Shot | undefined
  let hasFailed = false
  const close = () => void closeLayer(owner)
  const choose = (photo: Shot) => {
    chosen = photo
    close()
  }
  const giveUp = () => {
    hasFailed = true
    close()
  }
  /** The finder, or the photo that was just taken: from that one the back key leads to the finder. */
  const describe = (photo?: Shot): LayerOptions => ({
    owner,
    life: 'screen',
    label: '拍照',
    style: { backgroundColor: '#000' },
    onEscape: photo && (() => look()),
    onHide: () => (hasFailed ? fail() : answer(chosen)),
    render: () => <PhotoCamera photo={photo} onLook={look} onTake={choose} onClose={close} onFail={giveUp} />,
  })
  const look = (photo?: Shot) => refreshLayer(owner, () => describe(photo))
  Keyboard.dismiss() // else the camera gets only the room above it
  openLayer(describe())
}
