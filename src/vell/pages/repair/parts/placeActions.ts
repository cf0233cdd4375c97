type Typed = { type: string }

const isMain = ({ type }: Typed) => type === 'primary' || type === 'slide'

/** The main action fills the footer, and one other stands in the header; without a main one all share the footer. */
export function placeActions<Action extends Typed>(actions: readonly Action[]) {
  const main = actions.find(isMain)
  const others = actions.filter((action) => !isMain(action))
  return main ? { main, aside: others[0], bar: [] } : { bar: others }
}
