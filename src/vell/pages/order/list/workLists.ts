/** The signals and settings that differ between the work lists of entries and exits. */
export const workLists = {
  ENTER_NOTICE: {
    searching: 'inn_search_CK',
    showing: 'rizad_orderhome_enter_sw',
    counted: 'refresh:enter-list:count',
  },
  EXIT_NOTICE: {
    searching: 'exn_search_CK',
    showing: 'rizad_orderhome_exit_sw',
    counted: 'refresh:exit-list:count',
  },
} as const
