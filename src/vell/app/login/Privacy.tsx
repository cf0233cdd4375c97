import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useRef } from 'react'
import { css } from '@/kit/css'
import { IconCheckCircleFilled } from '@/kit/icons/IconCheckCircleFilled'
import { IconCircle } from '@/kit/icons/IconCircle'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { View } from '@/kit/View'
import { omega } from '@/services/omega'
import type { ScreenNavigation } from '@/services/routes'
import { storage } from '@/services/storage'
import { store, useStore } from '@/services/store'
import { userStore } from '@/services/stores/userStore'
import { documents, type Document } from './documents'

/** The line under the button that shows, gives and takes back the consent. */
export function Privacy({ navigation }: { navigation: ScreenNavigation }) {
  const { hasReadAndAuthorize } = useStore().state
  const hasActed = useRef(false)

  const askOnce = useCallback(() => {
    const mayAsk = async () => {
      const isAnswered = await storage.getItem('store:firstLaunched').catch(() => true)
      return !isAnswered && !hasActed.current && !store.state.hasReadAndAuthorize
    }
    // The user may agree while the timer runs, so the question is put to the test again.
    const timer = setTimeout(async () => {
      if (!(await mayAsk())) return
      hasActed.current = true
      navigation.navigate('/modal/privacy-dialog')
    }, 650)
    return () => {
      clearTimeout(timer)
      hasActed.current = true // the login has asked in the meantime, or the user has gone on to read the terms
    }
  }, [navigation])
  useFocusEffect(askOnce)

  const toggle = () => {
    hasActed.current = true
    omega.onEvent('rizad_loginputphone_agree_ck', { selected: !hasReadAndAuthorize })
    void userStore.setHasReadAndAuthorize(!hasReadAndAuthorize)
  }
  const link = (document: Document) => (
    <Text
      role="link"
      style="text-primary"
      onPress={() => navigation.navigate('/webview', documents[document])}
    >
      《{document}》
    </Text>
  )

  return (
    <View style="row wrap items-center">
      <Touchable
        role="checkbox"
        aria-checked={hasReadAndAuthorize}
        aria-label="同意用户协议和隐私政策"
        hitSlop={10}
        onPress={toggle}
        style="mr-6"
      >
        {hasReadAndAuthorize ? (
          <IconCheckCircleFilled width={18.5} height={18.5} style={css('text-brand-1')} />
        ) : (
          <IconCircle width={18.5} height={18.5} style={css('text-3')} />
        )}
      </Touchable>
      <Text style="text-2 text-12">
        同意Quarlo用户{link('用户协议')}及{link('隐私政策')}
      </Text>
    </View>
  )
}
