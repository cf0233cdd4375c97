import * as parser from '@typescript-eslint/parser'
import { RuleTester } from 'eslint'
import rule from './queryRule.cjs'

const screen = (list: string) => `
  function Orders({ id, kind, route }) {
    const [search, setSearch] = useState<string>('')
    const [total, setTotal] = useState(0)
    const { storeId } = useStore().state.userExtra ?? {}
    const isLong = search.length > 2
    const load = pagesOf(async (asked) => {
      setTotal(1)
      return isLong ? Apis.order.list({ ...asked, storeId }) : null
    })
    return ${list}
  }`
const missing = (...names: string[]) => names.map((name) => ({ messageId: 'stale', data: { name } }))

new RuleTester({
  languageOptions: { parser, parserOptions: { ecmaFeatures: { jsx: true } } },
}).run('query', rule, {
  valid: [
    '<List query={{ search, storeId }} onRequest={load} />',
    '<List query={{ isLong, storeId }} onRequest={load} />',
    '<List query={{}} onRequest={pagesOf(kinds[kind].load)} />',
    '<FilteredList query={({ keyword }) => ({ search, keyword, storeId })} onRequest={load} />',
    '<Selector request={Apis.order.list} />',
    'useRequest(() => Apis.order.detail(route.params))',
    'useRequest(Apis.order.detail, { query: { id } })',
  ].map(screen),
  invalid: [
    { code: screen('<List query={{ total }} onRequest={load} />'), errors: missing('search', 'storeId') },
    {
      code: screen('<List query={{ id }} onRequest={async () => kinds[kind].load({ id })} />'),
      errors: missing('kind'),
    },
    {
      code: screen('<FilteredList query={({ search }) => ({ search, storeId })} onRequest={load} />'),
      errors: missing('search'),
    },
    { code: screen('useRequest(() => detailOf(id))'), errors: missing('id') },
    { code: screen('<Selector request={() => find(search)} />'), errors: [{ messageId: 'endless' }] },
  ],
})
