/*
 * Decides how a machine is to be named and leads there. A parent calls `show` through the ref; the
 * server may be asked whether numbers are allowed, and the call then either goes straight to the
 * scanner or opens a sheet with two choices. Typing replaces the sheet by a card inside the same
 * modal, while scanning closes the modal first. The options given to `show` are kept in state,
 * because both ways need them after the sheet is up.
 */
import { useImperativeHandle, useRef, useState } from 'react'
import type { Ref } from 'react'
import { Button } from '@/kit/Button'
import { css } from '@/kit/css'
import { IconClose } from '@/kit/icons/IconClose'
import { IconCodeInput } from '@/kit/icons/IconCodeInput'
import { IconCodeScan } from '@/kit/icons/IconCodeScan'
import { ModalElement } from '@/kit/overlays/ModalElement'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { SheetCard } from '@/kit/overlays/SheetCard'
import { Text } from '@/kit/Text'
import { Tile } from '@/kit/Tile'
import { View } from '@/kit/View'
import { Apis } from '@/services/apis'
import type { IconComponent } from '@/services/overlays'
import { underLoading } from '@/services/underLoading'
import { useIsStillFocused } from '@/kit/hooks/useFocus'
import { scan } from './scan'
import type { ScanOptions } from './scan'
import { SelfNoCard } from './SelfNoCard'

/**
 * The promise of `show` settles once the sheet has been told to open or the scan call has settled,
 * not when a machine is found; that is told by the options' `onSuccess`.
 */
export type SelfCodeInputHandle = { show(options?: ScanOptions): Promise<void>; hide(): void }

/**
 * Scenes outside this list go to the scanner without asking the server.
 */
const exits = ['EXIT_FIELD_CHECKING', 'EXIT_FIELD', 'EXIT_FIELD_LOADING']

async function mayNameByNumber({ scene = '', extra }: ScanOptions) {
  // Needs `extra` as well, since it is all that the check sends.
  if (!exits.includes(scene) || !extra) return false
  // A failed check counts as "no", so an error here leads to the scanner and doesn't stop the
  // user.
  const check = () => Apis.qrCode.checkSelfNoEnable(extra)
  return Boolean(await underLoading(check).catch(() => false)) // the scanner always works
}

const Choice = ({ Icon, label, onPress }: { Icon: IconComponent; label: string; onPress: () => void }) => (
  <Tile style="flex-1 items-center pv-16" onPress={onPress}>
    <Icon width={32} height={32} style={css('text-primary')} />
    <Text style="text-14 text-1 mt-8">{label}</Text>
  </Tile>
)

/** At exits a machine may also be named by its own number: asks for that or for a scan. */
export function SelfCodeInputModal({ ref }: { ref?: Ref<SelfCodeInputHandle> }) {
  const modal = useRef<ModalHandle>(null)
  const newest = useRef(0) // counts the calls of `show`: only the latest may open something
  const isStillFocused = useIsStillFocused()
  const [options, setOptions] = useState<ScanOptions>({})
  const [isTyping, setIsTyping] = useState(false)

  // Raising the count also cancels a `show` that still waits for the server, which could otherwise
  // open the sheet after it was hidden.
  const hide = () => {
    newest.current++
    modal.current?.hide()
  }
  const show = async (given: ScanOptions = {}) => {
    // If `show` is called twice, the calls hold 1 and 2; when the first gets its reply, 1 no
    // longer equals the count and it gives up.
    const call = ++newest.current
    const hasChoice = await mayNameByNumber(given)
    // Checked after the wait, because the user may have left the screen or hidden the modal
    // meanwhile.
    if (call !== newest.current || !isStillFocused()) return
    if (!hasChoice) return scan(given)
    setOptions(given)
    // An earlier use may have ended on the typing card, and `hide` doesn't reset that; without
    // this line the sheet would be skipped.
    setIsTyping(false)
    modal.current?.show()
  }
  // Without a dependency list the handle is renewed on each render, so the parent reaches the
  // current functions.
  useImperativeHandle(ref, () => ({ show, hide }))

  // Hides first, so that the modal doesn't lie over the scanner. `options` are those of the `show`
  // that opened the sheet.
  const goScan = () => {
    hide()
    void scan(options)
  }

  return (
    <ModalElement
      ref={modal}
      label="输入自编号"
      persistent={isTyping}
      slides={!isTyping}
      style={isTyping ? 'justify-center items-center' : 'justify-end'}
      onEscape={hide}
    >
      {isTyping ? (
        <SelfNoCard options={options} onClose={hide} />
      ) : (
        <SheetCard style="ph-16 pt-12">
          <Button type="flat" aria-label="关闭" style="self-end width-32 height-32" onPress={hide}>
            <IconClose width={20} height={20} style={css('text-3')} />
          </Button>
          <View style="row gap-12 mt-8 mb-24">
            <Choice Icon={IconCodeInput} label="输入自编号" onPress={() => setIsTyping(true)} />
            <Choice
              Icon={IconCodeScan}
              label={options.scene === 'EXIT_FIELD_LOADING' ? '扫码装车' : '扫码验机'}
              onPress={goScan}
            />
          </View>
        </SheetCard>
      )}
    </ModalElement>
  )
}
