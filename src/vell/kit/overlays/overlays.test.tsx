/*
 * Renders `OverlayHost`, opens dialogs, sheets, toasts and the loading card through the calls that
 * the app uses, and checks what can be seen, pressed and awaited afterwards. Requests mostly go
 * through `open`, which wraps them in `act`; `settled` tells how a returned promise stands, and
 * `fakeNavigation` moves the user between screens. Time is faked, so a delay runs out only when a
 * test advances it. Open layers sit in a store that the tests share, so the cleanup after each
 * test has to close them.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { AccessibilityInfo, DeviceEventEmitter, Keyboard, Text, TextInput, View } from 'react-native'
import type { MeasureInWindowOnSuccessCallback } from 'react-native'
import { wantsLessMotion } from '@/kit/motion/lessMotion'
import { onBackPress } from '@/phone/backButton'
import { eventEmitter } from '@/services/events'
import { ask, coverForm, Loading, showFailure, Toast } from '@/services/overlays'
import { underLoading } from '@/services/underLoading'
import { loadLayout } from '../../../../scripts/tools/layOut'
import { turnApp } from '../../../../scripts/tools/turnApp'
import { Modal } from './Modal'
import type { ModalHandle } from './ModalElement'
import { OverlayHost } from './OverlayHost'
import { Modal as PackageModal } from './packageModal'
import { closeLayer } from './layers'

// The Android version listens for the device event `hardwareBackPress`, which `pressBack` sends
// further down. Jest lifts this call above the imports, so they already get this version.
jest.mock('react-native/Libraries/Utilities/BackHandler', () =>
  jest.requireActual<object>('react-native/Libraries/Utilities/BackHandler.android'),
)

/** A navigator reduced to what the host asks: where the user is, and when that changes. */
function fakeNavigation() {
  let routes = [{ key: 'home', params: undefined as object | undefined }]
  const listeners = new Set<() => void>()
  return {
    isReady: () => true,
    // Without an `index`, `currentPath` takes the last route as the current one; without nested
    // states its path has a single entry. After `go(['home', 'detail'])` that is `detail`, while
    // `home` still counts as open beneath it.
    getRootState: () => ({ routes }),
    addListener: (_: 'state', listener: () => void) => {
      listeners.add(listener)
      return () => listeners.delete(listener)
    },
    // Moves without telling the listeners, so that a test can open something between the move and
    // its announcement. `params` stays undefined on each route, which leaves the key alone to
    // decide whether `isUnchanged` holds.
    go: (next: string[]) => (routes = next.map((key) => ({ key, params: undefined }))),
    announce: () => act(() => listeners.forEach((listener) => listener())),
  }
}

/**
 * Tells how a promise stands without waiting for it: one that is still open gives `['pending']`
 * instead of blocking the test.
 */
const settled = async (promise: Promise<unknown>) => {
  const seen = jest.fn()
  promise.then(
    () => seen('resolved'),
    (error: unknown) => seen('rejected', error),
  )
  // An empty async `act` lets the callbacks of settled promises run, so that `seen` has been
  // called before it is read.
  await act(async () => undefined)
  return seen.mock.calls[0] ?? ['pending']
}
/**
 * Hands out what `show` returns, which `act` would not. The comma after `Result` keeps TSX from
 * reading the type parameter as a tag.
 */
const open = <Result,>(show: () => Result) => {
  let result!: Result
  // `void` hides the result from `act`: given a promise, it would take the callback for an async
  // one that has to be awaited.
  act(() => void (result = show()))
  return result
}

beforeEach(() => jest.useFakeTimers())
afterEach(() => {
  act(() => {
    // Without an owner `closeLayer` takes the top layer in sight, and answers false once there is
    // none, which ends the loop. A layer left open would show up in the next test's host.
    while (closeLayer());
    // Must come before the real timers return, or what is still scheduled would be lost. Timers
    // that these ones start in turn are not run, so a repeating one cannot keep the cleanup going.
    jest.runOnlyPendingTimers()
  })
  jest.useRealTimers()
})

describe('layers', () => {
  test('stack; a button closes its own one, the bare event the top one', () => {
    render(<OverlayHost />)
    const onHide = jest.fn()
    open(() => Modal.alert({ title: '第一' }))
    // Sent without an owner, so `openLayer` makes up a new one and this becomes a layer of its own
    // instead of replacing the first.
    open(() => eventEmitter.emit('show:modal', { render: () => <Text>第二</Text>, onHide }))
    open(() => Modal.alert({ title: '第三', confirmText: '好的' }))

    // The third dialog has its own button text, so this matches the lowest one alone. It has to be
    // looked up among hidden elements, since two layers lie above it.
    fireEvent.press(screen.getByText('确定', { includeHiddenElements: true }))
    expect(screen.queryByText('第一')).toBeNull()
    screen.getByText('第二', { includeHiddenElements: true })
    screen.getByText('第三')

    act(() => eventEmitter.emit('hide:modal'))
    expect(screen.queryByText('第三')).toBeNull()
    expect(onHide).not.toHaveBeenCalled()
    act(() => eventEmitter.emit('hide:modal'))
    expect(onHide).toHaveBeenCalledTimes(1)
  })

  // The first dialog remembers the path `home`, the second one `detail`, as the move has already
  // happened when it opens. At the announcement the current path is `detail`: the first no longer
  // matches and closes, the second does and stays.
  test('a change of route closes what was open before it, not what was opened after the move', async () => {
    const navigation = fakeNavigation()
    render(<OverlayHost navigation={navigation} />)
    const before = open(() => Modal.confirm({ title: '离开前' }))
    navigation.go(['home', 'detail'])
    open(() => Modal.alert({ title: '离开后' }))
    navigation.announce()
    expect(screen.queryByText('离开前')).toBeNull()
    screen.getByText('离开后')
    // Nobody has pressed a button, yet the promise must settle, or whoever awaits the answer would
    // hang after the change of route.
    expect(await settled(before)).toEqual(['resolved'])
  })

  test('a sheet that lives in its screen waits out of sight', () => {
    const navigation = fakeNavigation()
    const modal = { current: null as ModalHandle | null }
    render(
      <>
        <Modal.Bottom ref={modal} title="验机说明" life="screen">
          <Text>内容</Text>
        </Modal.Bottom>
        <OverlayHost navigation={navigation} />
      </>,
    )
    open(() => modal.current?.show())
    // `home` is still among the routes, so `isOpen` keeps the layer; the current path is now
    // `fee`, so `isInSight` hides it. Going back brings the content into view without another
    // `show`.
    navigation.go(['home', 'fee'])
    navigation.announce()
    expect(screen.queryByText('内容')).toBeNull()
    navigation.go(['home'])
    navigation.announce()
    screen.getByText('内容')
  })

  test('a question that waits with its screen is there again when the user is back', async () => {
    const navigation = fakeNavigation()
    render(<OverlayHost navigation={navigation} />)
    const go = (routes: string[]) => {
      navigation.go(routes)
      navigation.announce()
    }
    go(['home', 'form'])
    // Both questions are asked on `form`, but just the first is tied to the life of its screen.
    // Covering `form` with `notice` therefore ends the second and leaves the first pending.
    const [kept, left] = open(() => [
      ask({ title: '上传未完成', confirmText: '重新上传', life: 'screen' }),
      ask({ title: '其他' }),
    ])
    go(['home', 'form', 'notice'])
    expect(await settled(left)).toEqual(['resolved'])
    expect(await settled(kept)).toEqual(['pending'])
    expect(screen.queryByText('上传未完成')).toBeNull()
    go(['home', 'form'])
    fireEvent.press(screen.getByText('重新上传'))
    expect(await kept).toBe(true)

    const lost = open(() => ask({ title: '上传未完成', life: 'screen' }))
    // `form` is now gone from the routes, not merely covered, so even a question that lives with
    // its screen closes and its promise settles.
    go(['login'])
    expect(await settled(lost)).toEqual(['resolved'])
  })

  test('an element shows live content and closes only its own layer when it goes', () => {
    const modal = { current: null as ModalHandle | null }
    // The state lives in the screen while the content is drawn by the host: typed text has to
    // travel out to the screen and back into the open layer to show up in the greeting.
    function Screen() {
      const [name, setName] = useState('')
      return (
        <Modal ref={modal}>
          <TextInput placeholder="姓名" value={name} onChangeText={setName} />
          <Text>你好{name}</Text>
        </Modal>
      )
    }
    const view = (isOpen: boolean) => (
      <>
        {isOpen && <Screen />}
        <OverlayHost />
      </>
    )
    const { rerender } = render(view(true))
    open(() => modal.current?.show())
    fireEvent.changeText(screen.getByPlaceholderText('姓名'), '王')
    screen.getByText('你好王')
    // Lies on top when the screen goes. Closing without an owner would take this dialog instead of
    // the screen's own.
    open(() => Modal.alert({ title: '别人的' }))
    rerender(view(false))
    expect(screen.queryByPlaceholderText('姓名')).toBeNull()
    screen.getByText('别人的')
  })

  test('a hide while the anchor is being measured keeps the panel closed', () => {
    // Keeps the callbacks instead of answering them, so that the test decides when a measurement
    // arrives.
    const answers: MeasureInWindowOnSuccessCallback[] = []
    const anchor = {
      measureInWindow: (answer: MeasureInWindowOnSuccessCallback) => answers.push(answer),
    } as unknown as View
    const modal = { current: null as ModalHandle | null }
    render(
      <>
        <Modal ref={modal} anchorRef={{ current: anchor }}>
          <Text>建议</Text>
        </Modal>
        <OverlayHost />
      </>,
    )
    open(() => modal.current?.show())
    open(() => modal.current?.hide())
    // The answer to the first `show` comes after the `hide` and must not open the panel any more.
    // The numbers are x, y, width and height: the anchor reaches from 100 down to 140.
    open(() => answers[0]?.(0, 100, 300, 40))
    expect(screen.queryByText('建议')).toBeNull()
    open(() => modal.current?.show())
    // The second `show` has measured again, so its answer is the second one in the list.
    open(() => answers[1]?.(0, 100, 300, 40))
    screen.getByText('建议')
  })

  test('a sheet sends the keyboard away as it opens; a question leaves it to the text beneath', () => {
    render(<OverlayHost />)
    const dismiss = jest.spyOn(Keyboard, 'dismiss')
    open(() => Modal.confirm({ title: '删除？' }))
    expect(dismiss).not.toHaveBeenCalled()
    // Date sheets slide in, and `openLayer` dismisses the keyboard for sliding layers alone; the
    // question before it left the count at zero.
    open(() => Modal.pickDateTime())
    expect(dismiss).toHaveBeenCalledTimes(1)
  })

  test('a tap beside the content closes what is not persistent', () => {
    render(<OverlayHost />)
    open(() => Modal.confirm({ title: '确认' }))
    fireEvent.press(screen.getByTestId('backdrop', { includeHiddenElements: true }))
    screen.getByText('确认')
    // Has to go first: with two layers open, the lookup of `backdrop` below would find two matches
    // and throw.
    act(() => void closeLayer())
    open(() => Modal.actionSheet({ header: '来源', actions: [{ text: '相册' }] }))
    fireEvent.press(screen.getByTestId('backdrop', { includeHiddenElements: true }))
    expect(screen.queryByText('来源')).toBeNull()
  })
})

test('a date sheet hands over what its wheels show, and the next one may open from there', () => {
  // A time without a zone is read as local time, so the expected text is the same wherever the
  // test runs.
  jest.setSystemTime(new Date('2026-12-23T10:47:05'))
  render(<OverlayHost />)
  const onConfirm = jest.fn()
  open(() =>
    Modal.pickDateTime({
      title: '开始',
      onConfirm: (start) => {
        // Opens the second sheet from within the first one's callback: closing the first must not
        // take the new one along.
        onConfirm(start)
        Modal.pickDateTime({
          title: '结束',
          format: 'HH:mm',
          minuteInterval: 30,
          afterDate: start,
          onConfirm,
        })
      },
    }),
  )
  fireEvent.press(screen.getByText('确定'))
  screen.getByText('结束')
  const turnUp = { nativeEvent: { actionName: 'increment' } }
  // Turns the minute wheel the way a screen reader does. With steps of 30 minutes after 10:47 the
  // sheet starts at 11:00, and one step up makes 11:30.
  fireEvent(screen.getByLabelText('分'), 'accessibilityAction', turnUp)
  fireEvent.press(screen.getByText('确定'))
  expect(onConfirm.mock.calls).toEqual([['2026-12-23 10:47:05'], ['11:30']])
})

describe('on its way out', () => {
  // With movement allowed, `closeLayer` moves a closed layer to `leaving` instead of dropping it,
  // which is the state that this group looks at.
  beforeEach(() => void jest.mocked(wantsLessMotion).mockReturnValue(false))
  // A mocked return value outlasts the test that set it. Other tests expect a closed layer to be
  // gone at once, which needs true here.
  afterEach(() => void jest.mocked(wantsLessMotion).mockReturnValue(true))
  // Layers on their way out are hidden from screen readers, so a plain query misses them; with
  // this option it finds their pictures too.
  const hidden = { includeHiddenElements: true }

  test('a dialog has answered at once, and takes nothing more', async () => {
    render(<OverlayHost />)
    const onConfirm = jest.fn()
    const answer = open(() => Modal.confirm({ title: '删除？', onConfirm }))
    fireEvent.press(screen.getByText('确定'))
    expect(await settled(answer)).toEqual(['resolved', undefined])
    expect(screen.queryByText('删除？')).toBeNull()
    // Presses the button in the picture that is still moving out; the count of one shows that it
    // no longer reaches `onConfirm`.
    fireEvent.press(screen.getByText('确定', hidden))
    expect(onConfirm).toHaveBeenCalledTimes(1)
    act(() => jest.advanceTimersByTime(200))
    expect(screen.queryByText('删除？', hidden)).toBeNull()
  })

  test('a panel keeps what it has shown, though its owner has nothing more to show', () => {
    const view = (choice?: string) => (
      <>
        <Modal visible={choice !== undefined}>
          <Text>{choice}</Text>
        </Modal>
        <OverlayHost />
      </>
    )
    const { rerender } = render(view('待进场'))
    // Hides the panel and empties its children in the same render. The leaving layer must go on
    // showing its old content, or it would turn blank while it moves out.
    rerender(view())
    expect(screen.queryByText('待进场')).toBeNull()
    screen.getByText('待进场', hidden)
  })

  test('the loading overlay gives its place to the toast that follows', async () => {
    render(
      <View style={{ flex: 1 }}>
        <OverlayHost />
      </View>,
    )
    open(() => Loading.show())
    act(() => jest.advanceTimersByTime(0))
    open(() => {
      Loading.hide()
      Toast.show('保存成功')
    })
    act(() => jest.advanceTimersByTime(0))
    const layOut = await loadLayout()
    // Jest's renderer computes no positions, so the layout is worked out from the rendered tree.
    // Taken before and after the card goes, the place shows whether the toast jumps.
    const place = () => layOut(screen.toJSON()).texts.find(({ text }) => text === '保存成功')?.bottom
    const start = place()
    screen.getByTestId('loading', hidden)
    // The card's words go at once, though the card itself is still on its way out, so they do not
    // stand beside the toast's.
    expect(screen.queryByText('加载中...', hidden)).toBeNull()
    act(() => jest.advanceTimersByTime(200))
    expect(screen.queryByTestId('loading', hidden)).toBeNull()
    expect(place()).toBe(start)
  })

  test('a sheet that opens again is a new one, and has its handles', () => {
    const modal = { current: null as ModalHandle | null }
    const input = { current: null as TextInput | null }
    render(
      <>
        <Modal ref={modal}>
          <TextInput ref={input} placeholder="姓名" />
        </Modal>
        <OverlayHost />
      </>,
    )
    open(() => modal.current?.show())
    open(() => modal.current?.hide())
    open(() => modal.current?.show())
    // Opening again with the same owner takes the old picture out of `leaving`; otherwise there
    // would be two inputs here.
    expect(screen.getAllByPlaceholderText('姓名', hidden)).toHaveLength(1)
    act(() => jest.advanceTimersByTime(200))
    // By now the old picture's time would be up. Its end must not clear the ref that already
    // points to the new input.
    expect(input.current).not.toBeNull()
  })
})

describe('the two faces of a question', () => {
  // Each row holds the button, the callback it should call, how the package's promise ends, and
  // what `ask` answers. Cancelling rejects in the package alone; the kit's own `confirm` resolves
  // for both buttons.
  test.each([
    ['取消', 'onCancel', ['rejected', new Error()], false],
    ['确定', 'onConfirm', ['resolved', undefined], true],
  ] as const)('%s', async (button, callback, packageOutcome, answer) => {
    render(<OverlayHost />)
    const onPress = jest.fn()
    const options = { title: '删除？', [callback]: onPress }
    const press = () => fireEvent.press(screen.getByText(button))

    const kit = open(() => Modal.confirm(options))
    press()
    expect(await settled(kit)).toEqual(['resolved', undefined])
    const fromPackage = open(() => PackageModal.confirm(options))
    press()
    expect(await settled(fromPackage)).toEqual(packageOutcome)
    // Once through the kit and once through the package: the two differ in their promises, not in
    // their callbacks.
    expect(onPress).toHaveBeenCalledTimes(2)

    const fromBelow = open(() => ask({ title: '删除？' }))
    press()
    expect(await fromBelow).toBe(answer)
  })

  // Closing by the icon is no answer: neither callback may run. The kit's promise still resolves,
  // while the package rejects as it does for a cancel.
  test('the close icon calls nothing, and only the package takes it as a refusal', async () => {
    render(<OverlayHost />)
    const callbacks = { onConfirm: jest.fn(), onCancel: jest.fn() }
    const kit = open(() => Modal.confirm(callbacks))
    fireEvent.press(screen.getByLabelText('关闭'))
    expect((await settled(kit))[0]).toBe('resolved')
    const fromPackage = open(() => PackageModal.confirm(callbacks))
    fireEvent.press(screen.getByLabelText('关闭'))
    expect((await settled(fromPackage))[0]).toBe('rejected')
    expect(callbacks.onConfirm).not.toHaveBeenCalled()
    expect(callbacks.onCancel).not.toHaveBeenCalled()
  })
})

describe('loading overlay', () => {
  const isShown = () => screen.queryByTestId('loading') !== null
  // `wait(0)` runs the timers that are due at once, which `Loading` needs even when it is called
  // without a delay.
  const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms))
  const pressBack = () => act(() => DeviceEventEmitter.emit('hardwareBackPress'))

  test('the last `show` or `hide` wins, also before its delay has run out', () => {
    render(<OverlayHost />)
    open(() => {
      Loading.show()
      Loading.hide()
    })
    wait(1000)
    expect(isShown()).toBe(false)
    // Hidden at 200 ms, before the 500 are over; the wait goes on to 1200, so a timer that was not
    // cancelled would show the card.
    open(() => Loading.show({ delay: 500 }))
    wait(200)
    open(() => Loading.hide())
    wait(1000)
    expect(isShown()).toBe(false)
    open(() => [1, 2, 3].forEach(() => Loading.show({ text: '保存中' })))
    wait(0)
    screen.getByText('保存中')
    // A delay holds back a change of text as well: at 400 ms the old text still stands, at 600 the
    // new one has replaced it.
    open(() => Loading.show({ text: '上传中', delay: 500 }))
    wait(400)
    screen.getByText('保存中')
    wait(200)
    screen.getByText('上传中')
    open(() => Loading.hide())
    wait(0)
    expect(isShown()).toBe(false)
  })

  /** Sends something until the answer comes, and tells how far it is. */
  function send(text: string) {
    // Starts with functions that do nothing; once `underLoading` runs its callback, the real ones
    // are put into this same object, which the caller keeps.
    const call = { answer: () => {}, tell: (_: string) => {} }
    open(() => {
      void underLoading((tell) => new Promise<void>((answer) => Object.assign(call, { answer, tell })), text)
    })
    wait(0)
    return call
  }

  test.each(['an upload', 'a save'])(
    'when two things are sent, the end of %s leaves the other its card and its hold on the back key',
    async (first) => {
      // Stands for the screen beneath: a call to it means that a back press got past the overlay.
      const leave = jest.fn(() => true)
      onBackPress(leave)
      render(<OverlayHost />)
      const end = async ({ answer }: { answer: () => void }) => {
        await act(async () => answer())
        wait(0)
      }
      const upload = send('加载中...')
      const save = send('保存中')
      // The save was sent later, so its text stays on the card. The progress is remembered all the
      // same: when the save ends first, the card goes on with 40%.
      open(() => upload.tell('上传中 40%'))
      wait(0)
      screen.getByText('保存中')
      const [done, other, text] = first === 'a save' ? [save, upload, '上传中 40%'] : [upload, save, '保存中']
      await end(done)
      screen.getByText(text)
      pressBack()
      expect(leave).not.toHaveBeenCalled()
      await end(other)
      // The upload has ended, so a late report of its progress must not bring the card back.
      open(() => upload.tell('上传中 80%'))
      wait(0)
      expect(isShown()).toBe(false)
      pressBack()
      expect(leave).toHaveBeenCalledTimes(1)
    },
  )

  test('waits for what is asked in the midst of a sending, and never comes back when the answer ends that', async () => {
    render(<OverlayHost />)
    const answerBy = async (button: string) => {
      open(() => {
        void underLoading(async () => {
          // Cancelling ends the work at once, while confirming goes on to a promise that never
          // settles, as a long sending would. That is why the card stays away in the first case
          // and comes back in the second.
          if (await ask({ title: '库存不足' })) await new Promise(() => undefined)
        })
      })
      wait(0)
      expect(isShown()).toBe(false)
      fireEvent.press(screen.getByText(button))
      expect(isShown()).toBe(false)
      await act(async () => undefined)
      // Looks after each of two timers instead of once at the end, so that a card that merely
      // flashes up is noticed as well.
      return [1, 2].map(() => {
        act(() => jest.advanceTimersToNextTimer())
        return isShown()
      })
    }
    expect(await answerBy('取消')).toEqual([false, false])
    expect(await answerBy('确定')).toEqual([true, true])
  })

  test('covers the form from the album until what was chosen is stored, without a gap', () => {
    const leave = jest.fn(() => true)
    onBackPress(leave)
    render(<OverlayHost />)
    open(() => coverForm(true))
    // Checked without a `wait` before it: the cover has to be there at once, unlike a card from
    // `Loading.show`.
    expect(isShown()).toBe(true)
    const card = screen.getByTestId('loading')
    wait(60_000) // as long as somebody looks for a photo
    open(() => coverForm(false))
    open(() => Loading.show())
    // Looks at 0, 49 and 98 ms after the handover. Comparing with `card` shows that the same
    // element stays, where a new one would mean that the overlay had been taken down and put up
    // again.
    for (const _ of [1, 2, 3]) {
      expect(screen.getByTestId('loading')).toBe(card)
      wait(49)
    }
    pressBack()
    expect(leave).not.toHaveBeenCalled()
    open(() => Loading.hide())
    wait(0)
    expect(isShown()).toBe(false)
  })

  test('lies below an iPhone’s album and what is asked later, but above the sheet that has asked for photos', () => {
    render(<OverlayHost />)
    const isInWindow = () => {
      // Climbs from the card to the root, looking for the native view that lies above the whole
      // window on iOS. Reaching the root without it gives null, so the card is in the ordinary
      // tree.
      let place = screen.getByTestId('loading').parent
      while (place && String(place.type) !== 'RNSFullWindowOverlay') place = place.parent
      return place !== null
    }
    open(() => coverForm(true))
    expect(isInWindow()).toBe(false)
    open(() => void ask({ text: '是否保留本次编辑内容' })) // of whoever leaves the form of a photo that hangs
    expect(isInWindow()).toBe(false)
    open(() => coverForm(false))
    wait(200)
    expect(isShown()).toBe(false)
    // The question from above is still open, and this time it was there before the cover. So the
    // cover now goes into the window above it, whereas the first cover stayed below what was asked
    // later.
    open(() => coverForm(true))
    expect(isInWindow()).toBe(true)
  })

  test('stays while a call or a screen holds it', () => {
    render(<OverlayHost />)
    const releases = open(() => [Loading.hold({ delay: 500 }), Loading.hold({ delay: 500 })])
    wait(499)
    expect(isShown()).toBe(false)
    wait(1)
    // Shown since 500 ms by two holds: giving one back leaves the other. Further down a plain
    // `show` takes over in the same way, so the last release does not hide the card, but `hide`
    // does.
    open(() => releases[0]?.())
    wait(0)
    expect(isShown()).toBe(true)
    open(() => Loading.show())
    wait(0)
    open(() => releases[1]?.())
    wait(0)
    expect(isShown()).toBe(true)
    open(() => Loading.hide())
    wait(0)
    expect(isShown()).toBe(false)
  })

  test('goes with the closed screen that was waiting, never from a form that saves', async () => {
    const navigation = fakeNavigation()
    render(<OverlayHost navigation={navigation} />)
    const go = (routes: string[]) => {
      navigation.go(routes)
      navigation.announce()
      wait(0)
    }
    const settle = async () => {
      await act(async () => undefined)
      wait(0)
    }
    go(['home', 'form', 'picker'])
    open(() => Loading.hold())
    wait(0)
    expect(isShown()).toBe(true)
    // The hold is not released here; the card goes because the screen that took the hold has
    // closed.
    go(['home', 'form'])
    expect(isShown()).toBe(false)

    // Told by the picker's answer, the form saves while the picker closes.
    go(['home', 'form', 'picker'])
    const release = open(() => Loading.hold())
    // `show` is called while `picker` is still the current screen, and the route changes before
    // the host hears of it. Tied to the picker, the card would vanish at the announcement, in the
    // middle of the save.
    open(() => {
      Loading.show({ text: '保存中' })
      navigation.go(['home', 'form'])
    })
    navigation.announce()
    await settle()
    screen.getByText('保存中')
    // Gives back the closed picker's hold, which must not take the card of the save along.
    open(release)
    wait(0)
    // Covering `form` keeps the card, since the form is still open; going back to `home` removes
    // the form and the card with it.
    go(['home', 'form', 'hint'])
    screen.getByText('保存中')
    go(['home'])
    expect(isShown()).toBe(false)
  })

  test('a call that ends before its delay never shows it', () => {
    render(<OverlayHost />)
    const release = open(() => Loading.hold({ delay: 500 }))
    wait(300)
    open(release)
    wait(1000)
    expect(isShown()).toBe(false)
  })
})

test('a newer toast takes the place of the older one and gets its full time', () => {
  render(<OverlayHost />)
  open(() => Toast.show('第一'))
  act(() => jest.advanceTimersByTime(500))
  // Comes 500 ms into the first toast's time of 2000. Were the old timer still running, it would
  // end this one after 1500 ms, before the check at 1999.
  open(() => Toast.show('第二'))
  open(() => Toast.show(''))
  expect(screen.queryByText('第一')).toBeNull()
  act(() => jest.advanceTimersByTime(1999))
  screen.getByText('第二')
  act(() => jest.advanceTimersByTime(1))
  expect(screen.queryByText('第二')).toBeNull()
})

test('a toast that comes just as the time of the last one is up is shown', () => {
  render(<OverlayHost />)
  open(() => Toast.show('第一'))
  act(() => {
    Toast.show('第二')
    // The first toast's time runs out in the same `act`, before the second has been drawn. That
    // end must not remove the newcomer, which then gets 2000 ms of its own.
    jest.advanceTimersByTime(2000) // before anything is drawn
  })
  screen.getByText('第二')
  act(() => jest.advanceTimersByTime(2000))
  expect(screen.queryByText('第二')).toBeNull()
})

test('who was called away while something was sent reads and hears how it went when he is back', () => {
  // Earlier toasts may have been announced through the same mock, so its calls are cleared before
  // they are compared as a whole.
  const say = jest.spyOn(AccessibilityInfo, 'announceForAccessibility').mockClear()
  render(<OverlayHost />)
  act(() => turnApp('background'))
  open(() => Toast.show('库存不足'))
  // A minute in the background uses up none of the toast's 2000 ms: they start once the app is
  // active again, together with the announcement.
  act(() => jest.advanceTimersByTime(60_000))
  expect(say).not.toHaveBeenCalled()
  act(() => turnApp('active'))
  expect(say.mock.calls).toEqual([['库存不足']])
  act(() => jest.advanceTimersByTime(1999))
  screen.getByText('库存不足')
  act(() => jest.advanceTimersByTime(1))
  expect(screen.queryByText('库存不足')).toBeNull()
})

test('why a record did not load is told once, after what was said before, to who is still there', () => {
  const navigation = fakeNavigation()
  render(<OverlayHost navigation={navigation} />)
  const read = () => act(() => jest.advanceTimersByTime(2000))
  // With `waits` the failure lines up behind the toast that is showing, where a plain `Toast.show`
  // would replace it.
  const fail = () => open(() => showFailure(new Error('网络异常'), { waits: true }))
  open(() => Toast.show('保存成功'))
  fail()
  screen.getByText('保存成功')
  read()
  screen.getByText('网络异常')

  open(() => Toast.show('保存成功'))
  fail()
  // Says the same words at once, in place of the toast that the failure was waiting for. After its
  // 2000 ms they must not appear a second time.
  open(() => Toast.show('网络异常')) // the next try
  read()
  expect(screen.queryByText('网络异常')).toBeNull()

  open(() => Toast.show('保存成功'))
  fail()
  // `home` stays open but is covered, and that is enough to drop the waiting failure. The toast
  // already showing is not cut short by the move.
  navigation.go(['home', 'other'])
  navigation.announce()
  screen.getByText('保存成功')
  read()
  expect(screen.queryByText('网络异常')).toBeNull()
})
