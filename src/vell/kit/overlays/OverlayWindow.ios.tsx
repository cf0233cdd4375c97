import { FullWindowOverlay } from 'react-native-screens'
import { Column } from '@/kit/Column'
import type { OverlayWindowProps } from './OverlayWindow'

/** iOS puts screens that slide over others above the whole app; this window lies above those. */
export const OverlayWindow = ({ isModal, children }: OverlayWindowProps) => (
  <FullWindowOverlay unstable_accessibilityContainerViewIsModal={isModal}>
    <Column>{children}</Column>
  </FullWindowOverlay>
)
