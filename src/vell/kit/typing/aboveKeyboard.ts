// On phones `useFieldInSight` keeps the focused field above the keyboard.
export {}
