// Walks through the running app as somebody who presses whatever he sees.
import type { Page } from '@playwright/test'
import { isReading } from '../../gateway/endpoints'
import { login, openScreen, photo, type Kind } from '../app'
import {
  installProbe,
  wrongCall,
  type Control,
  type Place,
  type Probe,
  type Sight,
  type Spoiling,
} from './probe'
import { clickAgain } from '../yard'
import { Typist } from './Typist'
import { isBack, placeOf, Ways } from './Ways'

type Options = {
  kind: Kind
  /** Which tab of the home to stay on, where several walks share it. */
  tab?: number
  /** Leaves nothing out, however long it takes. */
  isThorough: boolean
  /** Opens each screen again with spoilt replies. */
  spoils: boolean
  /** Writes into each field that it taps. */
  writes: boolean
  log?: (line: string) => void
}

/** A picture that can be read as either side of an identity card. */
const words = '姓名 王强\n住址 武汉市中南路99号\n420106198001012315\n有效期限 2015.05.01-2035.05.01'
const card = { ...photo, buffer: Buffer.concat([photo.buffer, Buffer.from(words)]) }

/** Whether a button only closes or resets, and so changes no records. */
const closes = ({ name }: Control) => /^(返回|取消|关闭.*|我知道了|重置)$/.test(name)

const find = (sight: Sight, { role, name }: Control) =>
  sight.controls.find((control) => control.role === role && control.name === name)

const barOf = ({ controls }: Sight) => controls.filter(({ inBar }) => inBar)
const isHome = (sight: Sight) => barOf(sight).length > 0
/** Which of the home's tabs is open; -1 elsewhere. */
const tabOf = (sight: Sight) => barOf(sight).findIndex(({ isChosen }) => isChosen)

const label = (sight: Sight, { role, name }: Control) => `${placeOf(sight)} [${role} ${name.slice(0, 30)}]`

type Pressed = ReturnType<Probe['report']> & {
  hasWritten: boolean
  /** What the first of two taps had opened when the second came. */
  opened?: Place
}

const sentBySecond = ({ calls }: Pressed) =>
  calls.filter(({ tap, changed }) => tap === 2 && changed).map(({ line }) => line)

export class Walker {
  readonly faults: string[] = []
  readonly screens = new Set<string>()
  readonly ways: Ways
  presses = 0
  private last = 'the start'
  /** By screen, the controls that opened new screens, which have still to be opened with spoilt replies. */
  private opened = new Map<string, Control[]>()
  private spoilt = 0
  /** Presses that ended the app. */
  private ends = new Set<string>()
  /** Whether records were changed: back at the home, the walk then starts anew with the first ones. */
  private hasWritten = false
  private lastPresses: { x: number; y: number; at: number }[] = []
  private typist: Typist

  constructor(
    private page: Page,
    private options: Options,
  ) {
    this.ways = new Ways(options.isThorough)
    this.typist = new Typist(
      page,
      (index) => this.ask(`read(${index})`),
      (text) => this.ask(`hasSent(${JSON.stringify(text)})`),
    )
  }

  private log = (line: string) => this.options.log?.(line)

  private fault(where: string, what: string) {
    const line = `${where}: ${what}`
    if (this.faults.includes(line)) return
    this.faults.push(line)
    this.log(`FAULT ${line} (after ${this.last})`)
  }

  private ask<Result>(code: string) {
    return this.page.evaluate(`probe.${code}`) as Promise<Result>
  }
  private settle = () => this.ask<Awaited<ReturnType<Probe['settle']>>>('settle()')

  async start() {
    const { page } = this
    page.on('pageerror', ({ stack, message }) => this.fault(this.last, `page error ${stack ?? message}`))
    page.on('filechooser', (chooser) => void chooser.setFiles(card).catch(() => undefined))
    await page.context().grantPermissions(['geolocation', 'camera', 'clipboard-read', 'clipboard-write'])
    await page.context().setGeolocation({ latitude: 30.55, longitude: 114.35 })
    await page.addInitScript(installProbe)
    await this.begin()
  }

  /** Starts the app anew, with the first records. */
  private async begin() {
    await fetch(`${process.env.APP_URL}/reset`, { method: 'POST' })
    // The app may be starting anew by itself, which cuts the first try off.
    await this.page.goto('/nothing.txt').catch(() => this.page.goto('/nothing.txt'))
    await this.page.evaluate('localStorage.clear()')
    await login(this.page, this.options.kind)
    await this.page.getByRole('tab').first().waitFor()
    await this.settle()
    this.hasWritten = false
    this.presses += 5 // a restart takes as long as five presses
  }

  /** Looks at the screen and reports what no user should see. */
  private async look(spoiling?: Spoiling) {
    const sight = await this.ask<Sight>('look()')
    const place = spoiling ? `${placeOf(sight)} with ${spoiling}` : placeOf(sight)
    // A screen with tabs tells the name of the tab, a web page its address.
    const route = sight.route.replace(/\?.*$/, '')
    this.screens.add(sight.isWeb ? '/single-webview' : route.startsWith('/') ? route : sight.title)
    if (sight.crashed) {
      await this.page.getByRole('button').first().click()
      this.fault(place, `the error page: ${await this.page.locator('body').innerText()}`)
    }
    for (const words of sight.oddWords) this.fault(place, `shows "${words}"`)
    return sight
  }

  /**
   * Two quick taps near each other are a double tap, and an action takes no press for half a second after it was done,
   * whatever was pressed meanwhile. Tells whether it waited.
   */
  private async rest({ x, y }: { x: number; y: number }) {
    const last = this.lastPresses.findLast((press) => Math.hypot(x - press.x, y - press.y) <= 100)
    const left = last ? last.at + 620 - Date.now() : 0
    if (left <= 0) return false
    await this.page.waitForTimeout(left)
    return true
  }

  private notePress({ x, y }: { x: number; y: number }) {
    this.lastPresses = [...this.lastPresses.slice(-4), { x, y, at: Date.now() }]
  }

  /** Looks again: on a busy machine rows are still loading, and a question or a sheet comes late. */
  private async lookLater() {
    await this.page.waitForTimeout(700)
    return this.look()
  }

  private async press(sight: Sight, control: Control, isHurried = false): Promise<Pressed> {
    const { page } = this
    const { index, input } = control
    this.last = label(sight, control)
    this.presses++
    this.log(this.last)
    const aim = () => this.ask<ReturnType<Probe['aim']>>(`aim(${index})`)
    let spot = await aim()
    // What a picture or a list pushes down meanwhile is pressed where it has come to lie.
    if (spot && (await this.rest(spot))) spot = await aim()
    if (!spot || spot.cover) {
      this.log(`... missed, ${spot?.cover ?? 'gone'}`)
      return { calls: [], changed: true, said: [], hasWritten: false }
    }
    await this.ask('start()')
    if (input) await page.touchscreen.tap(spot.x, spot.y)
    else await page.mouse.click(spot.x, spot.y)
    this.notePress(spot)
    if (input) {
      const fault = this.options.writes ? await this.typist.tryOut({ ...control, input }) : undefined
      // A field may refuse a number out of its bounds, if it says so.
      if (fault && !(await this.look()).complaints.length) this.fault(this.last, fault)
      this.presses++ // writing takes longer than a press
    }
    // A tab stays where it is, whatever it has opened.
    const opened =
      isHurried && !input && control.role !== 'tab' ? await this.tapAgain(sight, spot) : undefined
    if ((await this.settle()) === 'busy') this.fault(this.last, 'loads for ever')
    const report = await this.ask<ReturnType<Probe['report']>>('report()')
    const changing = report.calls.filter((call) => call.changed)
    if (changing.length) this.log(`... wrote ${changing.map(({ line }) => line).join()}`)
    return { ...report, hasWritten: changing.length > 0, opened }
  }

  private lateTaps = new Set<string>()

  /** A hurried thumb taps twice on what opens something; tells what stood there at the second tap. */
  private async tapAgain({ route, dialogs }: Sight, { x, y }: { x: number; y: number }) {
    const since = Date.now()
    const from = JSON.stringify({ route, dialogs })
    const opened = await this.ask<Place | undefined>(`opened(${from}, 400)`)
    const isDeeper = opened && (opened.route !== route || opened.dialogs.length > dialogs.length)
    if (!isDeeper || !opened.route) return undefined // without a route it is a foreign page that never loaded
    const pause = [80, 140, 200][this.presses % 3]!
    await this.page.waitForTimeout(Math.max(0, since + pause - Date.now()))
    const place = await this.ask<Place>('place(2)')
    await clickAgain(this.page, x, y)
    this.notePress({ x, y })
    if ((await this.ask<number>('gap()')) < 250) return place
    // On a busy machine the second tap comes so late that it counts as a press of its own.
    this.lateTaps.add(this.last)
    return undefined
  }

  /** Goes back to where a control can be pressed again; undefined when it has gone. */
  private async findAgain(from: Sight, control: Control) {
    let sight = await this.look()
    for (let steps = 0; steps < 5; steps++) {
      // The home gets its name only once another screen was open.
      if (isHome(from) ? tabOf(sight) === tabOf(from) : placeOf(sight) === placeOf(from)) {
        if (!find(sight, control)) sight = await this.lookLater()
        const again = find(sight, control)
        if (again) return { sight, control: again }
      }
      const tab = barOf(sight)[tabOf(from)]
      if (tab && !tab.isChosen) {
        await this.press(sight, tab)
        sight = await this.look()
      } else if (isHome(sight))
        return undefined // from here the way back leads out of the app
      else sight = await this.leave(sight)
    }
    return undefined
  }

  /** A second tap may send and open only what a single tap does too; yields where the walk goes on. */
  private async compareWithOne(from: Sight, control: Control, two: Pressed, after: Sight) {
    const { opened } = two
    const sent = sentBySecond(two)
    if (!opened || (placeOf(after) === placeOf(opened) && !sent.length)) return undefined
    // An advertisement comes by itself, whatever was pressed.
    if ([...opened.dialogs, ...after.dialogs].includes('活动')) return undefined
    const what = this.last
    const tell = (deed: string) => this.fault(what, `tapped twice, the second tap ${deed}`)

    let again = await this.findAgain(from, control)
    const one = again && (await this.press(again.sight, again.control))
    let target = placeOf(await this.look())
    if (target !== placeOf(after)) target = placeOf(await this.lookLater())
    // What has gone, as a message once it was read, can't be compared.
    let isElsewhere = one !== undefined && target !== placeOf(after)
    let extra = sent.filter((line) => !one?.calls.some((call) => call.line === line))
    // A screen may send or show something only when it is opened for the first time.
    again = one && (isElsewhere || extra.length) ? await this.findAgain(from, control) : undefined
    if (again) {
      const repeated = sentBySecond(await this.press(again.sight, again.control, true))
      extra = extra.filter((line) => repeated.includes(line))
      isElsewhere &&= placeOf(await this.lookLater()) === placeOf(after)
    }
    if (isElsewhere) tell(`leads from ${placeOf(opened)} to ${placeOf(after)}`)
    if (extra.length) tell(`sends ${extra.join()} on ${placeOf(opened)}`)
    return { calls: [], changed: true, said: [], hasWritten: false, ...one, after: await this.look() }
  }

  /** Takes one step back: closes a dialog, or presses the screen's back button. */
  private async leave(sight: Sight) {
    if (sight.dialogs.length) {
      await this.page.keyboard.press('Escape')
      await this.settle()
      const still = await this.look()
      if (placeOf(still) !== placeOf(sight)) return still
      const way = still.controls.find(closes) ?? still.controls.at(-1)
      if (way) await this.press(still, way)
      return this.look()
    }
    const back = sight.controls.find(isBack)
    if (back) await this.press(sight, back)
    else {
      // A web page with a header of its own: the phone's back key leaves it too.
      await this.page.goBack({ waitUntil: 'commit', timeout: 3000 }).catch(() => undefined)
      await this.settle()
    }
    let after = await this.look()
    if (placeOf(after) === placeOf(sight)) after = await this.lookLater()
    // A form asks first.
    const isAsked = after.dialogs.length > 0 && after.route === sight.route
    const answer = isAsked ? after.controls.filter((control) => !closes(control)).at(-1) : undefined
    if (!answer) return after
    await this.press(after, answer)
    return this.look()
  }

  /** Goes back from a screen that has just opened, and opens it again. */
  private async tryBack(from: Sight, control: Control, opened: Sight) {
    let sight = await this.leave(opened)
    if (opened.dialogs.length && sight.route === opened.route) sight = await this.leave(sight)
    if (!find(sight, control)) sight = await this.lookLater()
    const again = find(sight, control)
    if (again) await this.press(sight, again)
    else if (
      sight.route !== from.route &&
      !opened.isWeb &&
      !(isHome(from) && isHome(sight)) &&
      !this.lateTaps.has(label(from, control))
    )
      this.fault(opened.route, `back leads to ${placeOf(sight)} in place of ${placeOf(from)}`)
  }

  /** Opens a known screen by the same press with spoilt replies. */
  private async openSpoilt(from: Sight, control: Control) {
    let sight = from
    const all: Spoiling[] = ['holes', 'texts', 'refusals']
    const one = all[this.spoilt++ % all.length]!
    for (const spoiling of this.options.isThorough ? all : [one]) {
      const again = find(sight, control)
      if (!again || sight.route !== from.route) return
      await this.ask(`spoiling = ${JSON.stringify(spoiling)}`)
      await this.press(sight, again)
      sight = await this.look(spoiling)
      await this.ask('spoiling = undefined')
      if (sight.crashed) return this.begin()
      if (sight.route !== from.route || sight.dialogs.length) sight = await this.leave(sight)
    }
  }

  /** Gives a form all that it asks for, by the first choice everywhere. */
  private async fillIn(form: string) {
    const tried = new Set<string>()
    const visits = new Map<string, number>()
    for (let turn = 0; turn < 60; turn++) {
      const sight = await this.look()
      const place = placeOf(sight)
      if (place === form) {
        const field = sight.controls.find(
          ({ isOpen, name }, index) => isOpen && !tried.has(`${name}${index}`),
        )
        if (!field) return
        tried.add(`${field.name}${field.index}`)
        await this.press(sight, field)
        continue
      }
      const visit = visits.get(place) ?? 0
      visits.set(place, visit + 1)
      const choices = sight.controls.filter((control) => !control.input && !closes(control))
      const confirms = choices.find(({ name }) => /^(确定|确认|完成|保存)/.test(name))
      const options = choices.filter((control) => control !== confirms)
      const first = options.find(({ name }) => name.length > 12) ?? options[0] ?? confirms
      // Some lists stay empty until something is searched for.
      const search = sight.controls.find(({ input }) => input && !input.value)
      const choice = visit ? (confirms ?? options.at(-1)) : (first ?? search)
      if (visit > 3 || !choice) await this.leave(sight)
      else await this.press(sight, choice)
    }
  }

  /**
   * Sends a form while the server is busy, and while what it writes does not arrive: it keeps what it holds and says why.
   * Nothing of it reaches the records.
   */
  private async tryFailing(form: Sight, control: Control) {
    for (const spoiling of ['busy', 'lost'] as const) {
      const found = await this.findAgain(form, control)
      if (!found) return
      const before = await this.ask<string[]>('contents()')
      await this.ask(`spoiling = "${spoiling}"`)
      const { calls, said } = await this.press(found.sight, found.control)
      await this.ask('spoiling = undefined')
      // A form that only hands its answer over closes, and the screen beneath may load anew.
      const isSent = calls.some(
        ({ changed, line }) =>
          changed || (spoiling === 'busy' && !line.startsWith('GET') && !isReading(line)),
      )
      if (!isSent) return
      const after = await this.look()
      const complaints = [...new Set([...said, ...after.complaints])]
      const tell = (what: string) =>
        this.fault(label(form, control), `with a server that is ${spoiling}, ${what}`)
      const left = await this.ask<string[]>('contents()')
      const gone = before.filter((content) => {
        const index = left.indexOf(content)
        if (index >= 0) left.splice(index, 1)
        return content && index < 0
      })
      if (gone.length) tell(`loses "${gone.join('", "')}"`)
      if (!complaints.length && placeOf(after) === placeOf(form)) tell('says nothing')
      if (complaints.some((words) => words.includes('成功'))) tell(`says "${complaints.join()}"`)
      this.log(`... ${spoiling}: ${complaints.join()}`)
      await this.page.waitForTimeout(2200) // the toast has to go
    }
  }

  /** A press may have shown a toast that stood there already. */
  private async pressAgain(sight: Sight, control: Control) {
    await this.page.waitForTimeout(2500)
    const now = await this.look()
    const again = find(now, control)
    if (placeOf(now) !== placeOf(sight) || !again) return
    const { changed } = await this.press(now, again)
    if (!changed) this.fault(this.last, 'does nothing')
  }

  /** Presses one thing, or goes back; false when nothing is left. */
  private async step() {
    const sight = await this.look()
    const { tab } = this.options
    const bar = barOf(sight)
    if (sight.crashed || sight.route === '/login' || (this.hasWritten && bar.length)) {
      await this.begin()
      return true
    }
    const own = tab === undefined ? undefined : bar[tab]
    if (tab !== undefined && bar.length && !own) return false
    if (own && !own.isChosen) {
      await this.press(sight, own)
      return true
    }
    if (sight.dialogs.length && !sight.controls.length) {
      // A dialog without buttons closes by Back, or goes by itself.
      this.ways.fresh(sight, [])
      let still = sight
      for (let wait = 0; still.dialogs.length && wait < 12; wait++) {
        await this.page.waitForTimeout(500)
        still = await this.leave(still)
      }
      if (!still.dialogs.length) return true
      this.fault(placeOf(sight), 'stays for ever')
      await this.begin()
      return true
    }
    const controls = sight.controls.filter(
      (one) =>
        !isBack(one) &&
        !(one.isChosen && /tab|radio|menuitem/.test(one.role)) &&
        !(own && one.inBar) &&
        !this.ends.has(label(sight, one)),
    )
    const place = placeOf(sight)
    const fresh = this.ways.fresh(sight, controls)
    if (fresh) {
      await this.pressNew(sight, fresh)
      return true
    }
    // Spoilt replies may stay on a screen, so they are tried last.
    const unspoilt = this.options.spoils ? this.opened.get(place)?.pop() : undefined
    if (unspoilt) {
      await this.openSpoilt(sight, unspoilt)
      return true
    }
    const onward = this.ways.onward(sight, controls)
    if (onward) {
      this.ways.press(sight, onward)
      await this.press(sight, onward)
      this.ways.lead(sight, onward, placeOf(await this.look()))
      return true
    }
    if (bar.length) return false
    let after = await this.leave(sight)
    // On a busy machine a late second tap opens a screen once more, and a press may come too soon after another.
    for (let turn = 0; turn < 3 && placeOf(after) === place; turn++) after = await this.leave(after)
    if (placeOf(after) === place) {
      this.fault(place, 'has no way back')
      await this.begin()
    }
    return true
  }

  /** Presses a control for the first time, with all checks that belong to it. */
  private async pressNew(sight: Sight, control: Control) {
    const place = placeOf(sight)
    this.ways.press(sight, control)
    const two = await this.press(sight, control, true)
    let after = await this.look()
    const one = await this.compareWithOne(sight, control, two, after)
    let { calls, changed, hasWritten } = one ?? two
    hasWritten ||= two.hasWritten
    if (one) after = one.after
    const isRefused = after.complaints.length > sight.complaints.length && placeOf(after) === place
    if (isRefused && control.role === 'button' && sight.controls.some(({ isOpen }) => isOpen)) {
      await this.fillIn(place)
      await this.page.waitForTimeout(2200) // the toast has to go
      await this.tryFailing(sight, control)
      const filled = await this.look()
      const again = find(filled, control)
      if (again) {
        ;({ calls, changed, hasWritten } = await this.press(filled, again))
        after = await this.look()
        this.log(`... filled in: ${hasWritten ? 'sent' : after.complaints.join()}`)
      }
    }
    for (const { line, desc = '', code } of calls)
      if (wrongCall.test(desc) || code === 404) this.fault(this.last, `${line} answers "${desc}"`)
    if (hasWritten) this.hasWritten = true
    if (!changed && !control.input && !control.isChosen && !after.complaints.length)
      await this.pressAgain(sight, control)

    const target = placeOf(after)
    if (target === place) return
    const isNew = this.ways.lead(sight, control, target)
    this.log(`... leads to ${target}`)
    // Who has logged out has no way back.
    const isScreen = after.route !== sight.route && !isHome(after) && after.route !== '/login'
    if (!isNew || !isScreen || control.role === 'tab' || after.crashed || hasWritten) return
    this.opened.set(place, [...(this.opened.get(place) ?? []), control])
    await this.tryBack(sight, control, after)
  }

  /** Opens a screen by its link and writes into each of its fields. */
  async writeOn(screen: string, params?: object) {
    const before = await this.look()
    const from = JSON.stringify({ route: before.route, dialogs: before.dialogs })
    await openScreen(this.page, screen, params)
    await this.ask(`opened(${from}, 5000)`)
    await this.settle()
    const tried = new Set<string>()
    for (let route: string | undefined; ;) {
      const sight = await this.look()
      // Enter may have led on.
      if (sight.crashed || (route ??= sight.route) !== sight.route) return
      const times = new Map<string, number>()
      const field = sight.controls.find(({ input }) => {
        if (!input) return false
        const time = (times.get(input.hint) ?? 0) + 1
        times.set(input.hint, time)
        const name = `${input.hint} ${time}`
        return !tried.has(name) && tried.add(name)
      })
      if (!field) {
        const sends = sight.controls.findLast(
          ({ role, name }) => role === 'button' && /^(提交|保存|确定|确认|完成|发布)/.test(name),
        )
        return tried.size && sends ? this.tryFailing(sight, sends) : undefined
      }
      await this.press(sight, field)
    }
  }

  /** Walks until everything has been pressed, or so many presses were made. */
  async walk(most: number) {
    while (this.presses < most) {
      try {
        if (!(await this.step())) return true
      } catch (error) {
        if (!/context was destroyed|probe is not defined/.test(String(error))) throw error
        this.ends.add(this.last)
        this.log(`the app started anew after ${this.last}`)
        await this.begin()
      }
    }
    return false
  }
}
