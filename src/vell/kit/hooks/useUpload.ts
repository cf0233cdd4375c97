import { NavigationContext } from '@react-navigation/native'
import { use, useEffect } from 'react'
import { notePlace, pickAndStore, type UploadConfigs, type UploadOptions } from '@/services/upload'
import { useIsMounted } from './useIsMounted'

type Settings = { watermarked?: boolean; uploadConfigs?: UploadConfigs; inspection?: string[] }

/** Yields a way to wait until the user is on the screen. */
function useComeback() {
  const navigation = use(NavigationContext)
  return () =>
    new Promise<void>((resolve) => {
      if (!navigation || navigation.isFocused()) return resolve()
      const end = navigation.addListener('focus', () => {
        end()
        resolve()
      })
    })
}

/**
 * Gives the way to let the user pick files and store them. With `watermarked` the place for the photos' stamps is
 * looked up as soon as the screen opens; each call says itself whether it stamps.
 */
export function useUpload({ watermarked = false, uploadConfigs, inspection }: Settings = {}) {
  useEffect(() => {
    if (watermarked) void notePlace()
  }, [watermarked])
  const comeback = useComeback()
  const isMounted = useIsMounted()
  return (options: Omit<UploadOptions, 'inspection' | 'isWanted' | 'comeback'> = {}) =>
    pickAndStore({
      ...options,
      inspection,
      uploadConfigs: options.uploadConfigs ?? uploadConfigs,
      isWanted: isMounted,
      comeback,
    })
}
