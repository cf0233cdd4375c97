export const isPhone = (text: string) => /^1\d{10}$/.test(text)
