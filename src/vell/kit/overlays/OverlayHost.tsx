import { useLayoutEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useEvent } from '@/kit/hooks/useEvent'
import { useIsThere } from '@/kit/shared/landmarks'
import { strayTouches } from '@/kit/touch/strayTouches'
import { overlayEvents } from '@/services/overlays'
import { hostFrame } from './anchor'
import { Away } from './away'
import { openAlert, openChoice, openConfirm } from './dialogs'
import { LayerView } from './LayerView'
import {
  closeLayer,
  followRoutes,
  isInSight,
  isModal,
  isOnlyNote,
  modalEvents,
  openLayer,
  useLayers,
} from './layers'
import type { Layer, RouteSource } from './layers'
import { LoadingCard } from './LoadingCard'
import { explainPermission } from './ModalPermission'
import { openCamera } from './openCamera'
import { OverlayWindow } from './OverlayWindow'
import { pickMap } from './pickMap'
import { ToastCard } from './ToastCard'
import { useLinger } from './useLinger'
import { useLoadingText } from './useLoadingText'
import { useSystemAlert } from './useSystemAlert'
import { useToast } from './useToast'

/**
 * Draws everything that opens over the screens: the layers, over them the loading overlay, over all the toast.
 * Mounted once, after the navigator; `navigation` is the container's handle.
 */
export function OverlayHost({ navigation }: { navigation?: RouteSource }) {
  const { layers, leaving, path } = useLayers()
  const { text, isPicking, isSending } = useLoadingText()
  const loading = useLinger(text)
  const toast = useLinger(useToast())
  const hasRetry = useIsThere('retry')
  const [wasInApp, setWasInApp] = useState(false)

  useEvent(modalEvents.EVENT_SHOW, openLayer)
  useEvent(modalEvents.EVENT_HIDE, () => closeLayer())
  useEvent(overlayEvents.ask, ({ answer, ...question }) => openConfirm(question).then(answer))
  useEvent(overlayEvents.notice, openAlert)
  useEvent(overlayEvents.choice, openChoice)
  useEvent(overlayEvents.mapChoice, pickMap)
  useEvent(overlayEvents.rationale, explainPermission)
  useEvent(overlayEvents.camera, openCamera)
  useLayoutEffect(() => navigation && followRoutes(navigation), [navigation])
  useSystemAlert()

  const inSight = layers.filter((layer) => isInSight(layer, path))
  const modal = inSight.findLastIndex(isModal)
  const top = inSight.findLast((layer) => !isOnlyNote(layer))
  const placeOf = (layer: Layer) => {
    const index = inSight.indexOf(layer)
    if (index === -1) return leaving.includes(layer) ? 'leaving' : 'away'
    if (layer === top) return 'top'
    return index < modal ? 'under' : 'open'
  }
  // A dialog that is closing keeps its place among the others while it moves out.
  const drawn = [...layers, ...leaving].sort((one, other) => one.id - other.id)
  // On an iPhone an `OverlayWindow` that opens would cover the album in which the user picks photos. So the card is drawn in
  // the app then, unless a sheet holds the window open already. It stays there until it goes: moved, it would fade in again,
  // over a newer dialog.
  const isInApp = loading.shown !== undefined && (wasInApp || (isPicking && !top))
  if (isInApp !== wasInApp) setWasInApp(isInApp)
  // Its words would show beside those of the toast that takes its place.
  const loadingText = loading.isLeaving && toast.shown ? '' : loading.shown
  const card = loadingText !== undefined && (
    <Away value={loading.isLeaving}>
      <LoadingCard text={loadingText} {...{ isSending, isPicking }} isUnderDialog={top !== undefined} />
    </Away>
  )
  const isUsed = drawn.length > 0 || (card && !isInApp) || toast.shown !== undefined
  return (
    <>
      <View ref={hostFrame} pointerEvents="none" style={StyleSheet.absoluteFill} />
      {isInApp && card}
      {isUsed && (
        <OverlayWindow isModal={modal !== -1 || (Boolean(card) && !isInApp)}>
          <View {...strayTouches} pointerEvents="box-none" style={StyleSheet.absoluteFill}>
            {drawn.map((layer) => (
              <LayerView key={layer.id} layer={layer} place={placeOf(layer)} />
            ))}
            {!isInApp && card}
            <Away value={toast.isLeaving}>
              {toast.shown && <ToastCard toast={toast.shown} isBelow={hasRetry || text !== undefined} />}
            </Away>
          </View>
        </OverlayWindow>
      )}
    </>
  )
}
