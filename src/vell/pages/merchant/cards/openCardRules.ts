import { navigate } from '@/services/context'
import { staticPages } from '@/services/staticPages'

export const openCardRules = () =>
  void navigate('/webview', { nativeTitle: '卡购买使用规则', uri: staticPages.cardRules })
