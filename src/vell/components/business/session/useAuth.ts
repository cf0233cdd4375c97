import type { PermissionNode } from '@/services/apis/types'
import { useStore } from '@/services/store'

/** The tree comes from the server: a node may be missing, and its children may be no list. */
const holds = (nodes: (PermissionNode | null)[] | null | undefined, code: string): boolean =>
  Array.isArray(nodes) && nodes.some((node) => node?.permissionCode === code || holds(node?.children, code))

/** What the logged-in user may do. Codes are compared whole; without grants every answer is no. */
export function useAuth() {
  const { authorityList, permissions } = useStore().state
  return {
    /** Looks in the flat list of authorities, which guard buttons and entries. */
    checkAuthority: (code: string) => authorityList?.find((item) => item?.permissionCode === code),
    /** Looks at every depth of the permission tree, whose codes name menus and ranges of data. */
    checkPermission: (code: string) => holds(permissions, code),
  }
}
