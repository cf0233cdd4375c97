import { RefreshControl as SystemControl } from 'react-native'
import type { RefreshControlProps } from 'react-native'
import { useIsFocused } from './hooks/useFocus'

/** The system's spinner turns for ever once it had to end out of sight: it goes as soon as its list is left. */
export const RefreshControl = (props: RefreshControlProps) =>
  useIsFocused() ? <SystemControl {...props} /> : null
