/** How long a sheet slides away; what was chosen in it then shows in the form. */
export const SHEET_TIME = 500
