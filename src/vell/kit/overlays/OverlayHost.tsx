import { useEffect, useLayoutEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { useEvent } from '@/kit/hooks/useEvent'
import { overlayEvents } from '@/services/overlays'
import { hostFrame } from './anchor'
import { openAlert, openChoice, openConfirm } from './dialogs'
import { LayerView } from './LayerView'
import { closeLayer, followRoutes, isInSight, modalEvents, openLayer, useLayers } from './layers'
import type { RouteSource } from './layers'
import { LoadingCard } from './LoadingCard'
import { explainPermission } from './ModalPermission'
import { followReducedMotion } from './motion'
import { OverlayWindow } from './OverlayWindow'
import { pickMap } from './pickMap'
import { ToastCard } from './ToastCard'
import { useLoadingText } from './useLoadingText'
import { useToast } from './useToast'

/**
 * Draws everything that opens over the screens: the layers, over them the loading overlay, over all the toast.
 * Mounted once, after the navigator; `navigation` is the container's handle.
 */
export function OverlayHost({ navigation }: { navigation?: RouteSource }) {
  const { layers, path } = useLayers()
  const loadingText = useLoadingText()
  const toast = useToast()

  useEvent(modalEvents.EVENT_SHOW, openLayer)
  useEvent(modalEvents.EVENT_HIDE, () => closeLayer())
  useEvent(overlayEvents.ask, ({ answer, ...question }) => openConfirm(question).then(answer))
  useEvent(overlayEvents.notice, openAlert)
  useEvent(overlayEvents.choice, openChoice)
  useEvent(overlayEvents.mapChoice, pickMap)
  useEvent(overlayEvents.rationale, explainPermission)
  useLayoutEffect(() => navigation && followRoutes(navigation), [navigation])
  useEffect(followReducedMotion, [])

  const inSight = layers.filter((layer) => isInSight(layer, path))
  const isUsed = inSight.length > 0 || loadingText !== undefined || toast !== undefined
  return (
    <>
      <View ref={hostFrame} collapsable={false} pointerEvents="none" style={StyleSheet.absoluteFill} />
      {isUsed && (
        <OverlayWindow>
          <View pointerEvents="box-none" style={StyleSheet.absoluteFill}>
            {inSight.map((layer, index) => (
              <LayerView key={layer.id} layer={layer} isTop={index === inSight.length - 1} />
            ))}
            {loadingText !== undefined && <LoadingCard text={loadingText} />}
            {toast && <ToastCard toast={toast} isBelow={loadingText !== undefined} />}
          </View>
        </OverlayWindow>
      )}
    </>
  )
}
