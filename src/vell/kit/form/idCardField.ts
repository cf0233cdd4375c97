/** What makes a text field one for the number of an identity card. */
export const idCardField = { maxLength: 18, ungrouped: true }
