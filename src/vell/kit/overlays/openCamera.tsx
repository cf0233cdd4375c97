import { lazyPart } from '@/kit/parts/lazyPart'
import type { CameraEvent, Shot } from '@/services/overlays'
import { closeLayer, openLayer } from './layers'

const PhotoCamera = lazyPart(async () => (await import('./PhotoCamera')).PhotoCamera)

/** Lies over its screen, and waits there while another one covers that. */
export function openCamera({ answer }: CameraEvent) {
  const owner = {}
  let photo: Shot | undefined
  const take = (taken: Shot) => {
    photo = taken
    closeLayer(owner)
  }
  openLayer({
    owner,
    life: 'screen',
    label: '拍照',
    style: { backgroundColor: '#000' },
    onHide: () => answer(photo),
    render: () => <PhotoCamera onTake={take} onClose={() => closeLayer(owner)} />,
  })
}
