/**
 * In a numbered family the base and the 2 are for text, the 4 for borders and the 6 for grounds. Pages lie on
 * `colorFill2`: white cards stand out from it in sunlight. Every text is readable on every ground.
 */
export const styleVariables = {
  color1: '#1B1E2B',
  color2: '#4F5568',
  color3: '#626879',
  color7: '#FFFFFF',
  colorPrimary: '#5548CC',
  colorSecondary: '#DD6418',
  colorWhite: '#FFFFFF',
  colorBlack: '#000000',
  colorTransparent: 'transparent',
  colorBorder: '#D8DBE4',
  colorLightGrey: '#ECEEF3',
  colorGreen: '#0B7A4B',
  colorNegative: '#8C2F1D',
  colorBrand1: '#5548CC',
  colorBrand2: '#7C72DC',
  colorBrand3: '#A9A2EA',
  colorBrand4: '#CFCBF4',
  colorBrand5: '#F0EFFC',
  colorFill1: '#F4F5F9',
  colorFill2: '#E9EBF1',
  colorFill5: '#FBFBFD',
  colorLine1: '#E6E8EE',
  colorLine2: '#D0D4DE',
  colorDanger: '#C62A2A',
  colorDanger2: '#A92323',
  colorDanger4: '#F3BDBD',
  colorDanger6: '#FDF0F0',
  colorWarning: '#AA4E08',
  colorWarning2: '#8F4106',
  colorWarning4: '#F4CFA3',
  colorWarning6: '#FEF5E9',
  colorSuccess: '#0B7A4B',
  colorSuccess4: '#A8DCC3',
  colorSuccess6: '#EBF8F1',
  colorTip: '#1F5FCC',
  colorTip4: '#B4CDF5',
  colorTip6: '#EDF3FE',
  colorCaution2: '#806000',
  colorCaution4: '#EBD58A',
  colorCaution6: '#FDF8E3',
  colorTagDanger: '#C62A2A',
  colorTagWarning: '#FBE3C4',
}

/** Words for class names that have no variable. Levels 4 to 7 are for dark and coloured grounds. */
const furtherWords = {
  4: '#FFFFFF',
  5: '#E9EBF1',
  6: '#D0D4DE',
  purple: styleVariables.colorPrimary,
  fill3: '#DCDFE7',
  danger1: styleVariables.colorDanger,
  warning5: '#FBE3C4',
  tagtip: '#D6E4FC',
  lightblue: '#EDF3FE',
  lightgreen: '#EBF8F1',
  lightyellow: '#FDF8E3',
}

// "text-fill-1", "text-fill1" and `colorFill1` are one colour: words are kept without hyphens, in small letters.
const colors = new Map<string, string>(Object.entries(furtherWords))
for (const [name, value] of Object.entries(styleVariables)) colors.set(name.slice(5).toLowerCase(), value)

type Digit = 1 | 2 | 3 | 4 | 5 | 6 | 7
type Numbered<Name extends string> = {
  [Number in Digit]: Name extends `${infer Word}${Number}`
    ? Word extends ''
      ? `${Number}`
      : `${Word}-${Number}`
    : never
}[Digit]
type Written<Name extends string> = Name extends `${string}${Digit}` ? Numbered<Name> : Name

/** The colours as class names write them: "fill-1" for `colorFill1`. */
export type ColorWord = {
  [Name in keyof typeof styleVariables]: Name extends `color${infer Rest}` ? Written<Lowercase<Rest>> : never
}[keyof typeof styleVariables]

/** The colour of a word in a class name. */
export const colorOf = (word: string) => colors.get(word.replaceAll('-', '').toLowerCase())
