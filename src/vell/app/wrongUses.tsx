// Compiled with the app and never run. Each marked line must be refused: one that compiles fails the types check.
import type { AppNavigation } from '@/services/context'
import { navigate, push } from '@/services/context'
import type { RouteTable, ScreenProps, Twinned } from '@/services/routes'

export function wrongRoutes(navigation: AppNavigation, { route }: ScreenProps<'/project/debt-picker'>) {
  void navigate('/project/debt-picker', { customerId: 1 })
  // @ts-expect-error no such route
  void navigate('/project/dept-picker', { customerId: 1 })
  // @ts-expect-error no such param
  void navigate('/project/debt-picker', { customerId: 1, custmerId: 1 })
  // @ts-expect-error a param of another kind
  void push('/project/debt-picker', { customerId: {} })
  // @ts-expect-error a param is missing
  navigation.replace('/project/debt-picker')
  // @ts-expect-error the screen takes none
  navigation.push('/message/list', { id: 1 })
  // @ts-expect-error no such route
  navigation.reset({ routes: [{ name: '/init-scren' }] })
  // @ts-expect-error only some routes have a second screen
  navigation.navigate('/project/debt-picker@excavator', { customerId: 1 })
  // @ts-expect-error no such param
  return route.params?.custmerId
}

interface Declared {
  '/a': Twinned
  '/b': { id: string }
}

const screen = async () => ({ default: () => null })
const others = async () => ({ default: (_: ScreenProps<'/project/debt-picker'>) => null })
const one = { component: screen }
const two = { component: screen, excavator: screen }

export const wrongTables: RouteTable<Declared>[] = [
  { '/a': two, '/b': one },
  // @ts-expect-error a declared route is missing
  { '/a': two },
  // @ts-expect-error no such route is declared
  { '/a': two, '/b': one, '/c': one },
  // @ts-expect-error the second screen is missing
  { '/a': one, '/b': one },
  // @ts-expect-error the screen takes other params
  { '/a': two, '/b': { component: others } },
]
