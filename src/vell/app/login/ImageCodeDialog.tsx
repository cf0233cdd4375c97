/*
 * Asks for the letters on a picture and passes the answer to the screen below. Each picture is
 * fetched under a random key; submitting emits that key with the typed code as change:imageCode
 * and closes the dialog. Here only the length is checked: CodeStep listens for the event and sends
 * the answer along with its request for the SMS code. An answer of the wrong length brings a
 * message and a new picture.
 */
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useRef, useState } from 'react'
import { TextInput } from 'react-native'
import { Button } from '@/kit/Button'
import { css, styleVariables } from '@/kit/css'
import { useRequest } from '@/kit/hooks/useRequest'
import { IconClose } from '@/kit/icons/IconClose'
import { Image } from '@/kit/Image'
import { RouteDialog } from '@/kit/overlays/RouteDialog'
import { ScrollArea } from '@/kit/ScrollArea'
import { fieldColors, oneLine } from '@/kit/typing/fieldLook'
import { Text } from '@/kit/Text'
import { Touchable } from '@/kit/Touchable'
import { Apis } from '@/services/apis'
import { eventEmitter } from '@/services/events'
import { omega } from '@/services/omega'
import { Toast } from '@/services/overlays'
import type { ScreenProps } from '@/services/routes'

const ANSWER_LENGTH = 4
const letters = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz'

/**
 * Picks from 52 letters: a random value of 0.5 gives index 26, the small "a". Digits never occur.
 */
export const randomStr = (length = 16) =>
  Array.from({ length }, () => letters[Math.floor(Math.random() * letters.length)]).join('')

const plantError = (msg: string) => omega.onEvent('rizad_loginputriskverify_error_sw', { msg })

/** Each picture has a key of its own, which goes back to the server with the answer. */
async function fetchPicture() {
  omega.onEvent('rizad_loginputriskverify_getverify_ck')
  const uuid = randomStr()
  try {
    // Key and picture are returned as one object, so after a refresh the answer cannot go out with
    // the key of an earlier picture.
    return { uuid, uri: await Apis.user.getImageCode({ imageType: 'USER_SMS_LOGIN', uuid }) }
  } catch (error) {
    plantError(String((error as Error).message))
    // Thrown on after the report, so that useRequest learns of the failure as well.
    throw error
  }
}

export default function ImageCodeDialog({ navigation }: ScreenProps) {
  const { data: picture, refresh } = useRequest(fetchPicture)
  const [code, setCode] = useState('')
  const input = useRef<TextInput>(null)
  // useFocusEffect runs again for every new function, so without useCallback each letter typed
  // would report another view.
  useFocusEffect(useCallback(() => omega.onEvent('rizad_loginputriskverify_sw'), []))
  // Takes the focus from the code field below the dialog, which would get what the user types.
  useEffect(() => {
    // A refreshed picture is a new object, so the focus also returns to the field after each
    // change of picture.
    if (picture) input.current?.focus()
  }, [picture])

  const look = css('full-width height-44 mt-16 text-1 text-18 text-center no-outline')
  // Leaves without emitting anything, so CodeStep gets no answer and sends no code.
  const close = () => {
    omega.onEvent('rizad_loginputriskverify_return_ck')
    navigation.goBack()
  }
  const submit = () => {
    // Three letters, or a press before any picture has come, fall through to the message and the
    // new picture below.
    if (picture?.uri && code.length === ANSWER_LENGTH) {
      // The screen below stays mounted under the dialog, so its listener is there to take the
      // answer, and the sending starts from there.
      eventEmitter.emit('change:imageCode', { uuid: picture.uuid, code })
      return navigation.goBack()
    }
    plantError(`input-error: ${code}`)
    Toast.show('图形验证码有误')
    void refresh()
  }

  // A press on the picture fetches another one under a new key. Until a picture is there the field
  // cannot be edited.
  return (
    <RouteDialog label="请输入图形验证码" style="pa-0" onEscape={close}>
      <ScrollArea
        alwaysBounceVertical={false}
        style="flex-none shrink-1"
        contentContainerStyle="pa-24 items-center"
      >
        <Button
          type="flat"
          aria-label="关闭"
          onPress={close}
          style="absolute top-4 right-4 width-44 height-44"
        >
          <IconClose width={20} height={20} style={css('text-3')} />
        </Button>
        <Text role="heading" style="text-1 text-18 text-500">
          请输入图形验证码
        </Text>
        <Text style="text-2 text-14 mt-4">输入完成后下发短信验证码</Text>
        <Touchable aria-label="看不清，换一张" onPress={refresh} style="items-center mt-20">
          <Image source={{ uri: picture?.uri ?? '' }} style="width-138 height-52 rounded-4 bg-fill-1" />
          <Text style="text-primary text-12 mt-6">看不清，换一张</Text>
        </Touchable>
        <TextInput
          // A field that is just becoming editable refuses the focus on phones; a new one takes it as it comes.
          key={String(Boolean(picture?.uri))}
          ref={input}
          autoFocus
          aria-label="图形验证码"
          value={code}
          editable={Boolean(picture?.uri)}
          placeholder="输入图形验证码"
          {...fieldColors}
          maxLength={ANSWER_LENGTH}
          maxFontSizeMultiplier={1.3}
          keyboardType="ascii-capable" // an iPhone's Chinese keyboard types blanks between the letters
          autoCapitalize="none"
          autoCorrect={false}
          onChangeText={setCode}
          onSubmitEditing={submit}
          style={css(look, oneLine(look), { borderBottomWidth: 1, borderColor: styleVariables.colorLine2 })}
        />
        <Button size="xl" style="full-width mt-24" onPress={submit}>
          获取验证码
        </Button>
      </ScrollArea>
    </RouteDialog>
  )
}
