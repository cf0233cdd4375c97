/** What the work list of entries and that of exits keep apart. */
export const workLists = {
  ENTER_NOTICE: {
    searching: 'inn_search_CK',
    showing: 'rizad_orderhome_enter_sw',
    counted: 'refresh:enter-list:count',
    loadedAt: 'tabEnterOnFocusTimestamp',
    stamp: (time: number) => ({ tabEnterOnFocusTimestamp: time }),
  },
  EXIT_NOTICE: {
    searching: 'exn_search_CK',
    showing: 'rizad_orderhome_exit_sw',
    counted: 'refresh:exit-list:count',
    loadedAt: 'tabExitOnFocusTimestamp',
    stamp: (time: number) => ({ tabExitOnFocusTimestamp: time }),
  },
} as const
