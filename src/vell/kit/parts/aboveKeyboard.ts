// On phones the area that scrolls sees to it: `useFieldInSight`.
export {}
