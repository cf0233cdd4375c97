import { useSingleFlight } from '@/kit/hooks/useSingleFlight'
import { useUpload } from '@/kit/hooks/useUpload'
import type { FileRecord } from '@/services/apis/types'
import { push } from '@/services/context'
import { sleep } from '@/services/sleep'
import { storage } from '@/services/storage'
import { exampleKeyOf } from './exampleKey'

/**
 * How long the example may take to fade out, in milliseconds. An iPhone that is still busy with it opens no camera, and
 * never says so: the form would wait for a photo for ever.
 */
const fading = 800

/** Photographs the loaded vehicle, after an example for whoever still wants to see it. */
export function useLoadingPhoto(
  noticeType: string | null | undefined,
  setPhotoUrls: (change: (held: FileRecord[]) => FileRecord[]) => void,
) {
  const upload = useUpload({ watermarked: true })
  const guarded = useSingleFlight()

  const take = async () => {
    const photos = await upload({ maxFiles: 1, sources: ['camera'], watermarked: true })
    setPhotoUrls((held) => [...held, ...photos])
  }

  // A second press before the camera opens doesn't show the example again: while that closes, an iPhone opens no camera.
  return () =>
    guarded(async () => {
      const key = exampleKeyOf(noticeType)
      const isKnown = key && (await storage.getItem<boolean>(key).catch(() => false))
      if (isKnown) return take()
      await push('/delivery/photo-example', {
        noticeType,
        noTipsVisible: true,
        onConfirm: () => void guarded(() => sleep(fading).then(take)),
      })
      return false // ends the guard at once, which would else refuse a quick `onConfirm`
    })
}
