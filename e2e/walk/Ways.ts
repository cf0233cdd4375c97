import type { Control, Place as Spot, Sight } from './probe'

/** A screen, or a dialog over one: how often its controls were pressed, and where that led. */
type Place = { pressed: Map<string, number>; leads: Map<string, Set<string>>; isDone: boolean }

const withoutNumbers = (text: string) => text.replace(/\d+/g, '#')

export const placeOf = ({ route, dialogs }: Spot) =>
  withoutNumbers([route.replace(/\?.*$/, ''), ...dialogs.slice(-1)].join(' › '))

export const isBack = ({ name }: Control) => name === '返回'

/** The rows of a list tell of records; other controls have names of their own. */
const isRow = ({ name }: Control) => withoutNumbers(name).length > 12

export const keyOf = (control: Control) => {
  const { role, name, make, input } = control
  return `${role} ${input ? input.hint : isRow(control) ? make : withoutNumbers(name) || make}`
}

/** Remembers what was pressed where, and finds the way to what is left. */
export class Ways {
  /** A thorough walker presses several rows of each list, and several options of each dialog. */
  constructor(private isThorough: boolean) {}

  private places = new Map<string, Place>()
  /** How often each way was taken, since the last new press and in all: ways that don't lead on are given up. */
  private trips = new Map<string, number>()
  private allTrips = new Map<string, number>()

  private at(name: string) {
    const place = this.places.get(name) ?? { pressed: new Map(), leads: new Map(), isDone: false }
    this.places.set(name, place)
    return place
  }

  knows = (name: string) => this.places.has(name)

  /** Every control that was seen, and whether it was pressed. */
  readonly controls = new Map<string, boolean>()

  /** How many presses it takes from each place to one where something is left to press. */
  private distances() {
    const far = new Map<string, number>()
    for (const [name, { isDone }] of this.places) if (!isDone) far.set(name, 0)
    for (let steps = 1; steps < 12; steps++) {
      for (const [name, { leads }] of this.places) {
        const isNear = [...leads.values()].some((ways) => [...ways].some((to) => far.get(to) === steps - 1))
        if (!far.has(name) && isNear) far.set(name, steps)
      }
    }
    return far
  }

  /** What was never pressed. */
  fresh(sight: Sight, controls: Control[]) {
    const name = placeOf(sight)
    const place = this.at(name)
    for (const control of controls) {
      const own = `${name} ${keyOf(control)}`
      if (!this.controls.has(own)) this.controls.set(own, false)
    }
    const times = (key: string) => place.pressed.get(key) ?? 0
    const [rows, options] = this.isThorough ? [4, 3] : [1, 1]
    const most = ({ role }: Control) => (!sight.dialogs.length ? 30 : role === 'button' ? 8 : options)
    const fresh = controls.find(
      (control) =>
        times(keyOf(control)) < (isRow(control) ? rows : 1) &&
        !times(control.name) &&
        times(control.make) < most(control),
    )
    if (fresh) this.trips.clear()
    else place.isDone = true
    return fresh
  }

  /** The control that leads towards a place where something is left to press. */
  onward(sight: Sight, controls: Control[]) {
    const name = placeOf(sight)
    const { leads } = this.at(name)
    const far = this.distances()
    const distances = controls.map((control) => {
      const key = keyOf(control)
      const ways = [...(leads.get(key) ?? [])].map((to) => far.get(to) ?? Infinity)
      const trip = `${name} ${key}`
      const isTired = (this.trips.get(trip) ?? 0) > 3 || (this.allTrips.get(trip) ?? 0) > 15
      return isTired ? Infinity : Math.min(Infinity, ...ways)
    })
    const nearest = Math.min(Infinity, ...distances)
    return nearest < Infinity ? controls[distances.indexOf(nearest)] : undefined
  }

  /** Notes a press before it is made; true when it is the first of its kind. */
  press(sight: Sight, control: Control) {
    const { pressed } = this.at(placeOf(sight))
    const key = keyOf(control)
    const trip = `${placeOf(sight)} ${key}`
    for (const trips of [this.trips, this.allTrips]) trips.set(trip, (trips.get(trip) ?? 0) + 1)
    this.controls.set(trip, true)
    const isFirst = !pressed.has(key)
    for (const what of new Set([key, control.name, control.make]))
      pressed.set(what, (pressed.get(what) ?? 0) + 1)
    return isFirst
  }

  /** Notes where a press has led; true when that place is new. */
  lead(sight: Sight, control: Control, target: string) {
    const { leads } = this.at(placeOf(sight))
    const key = keyOf(control)
    leads.set(key, (leads.get(key) ?? new Set()).add(target))
    const isNew = !this.knows(target)
    this.at(target)
    return isNew
  }
}
