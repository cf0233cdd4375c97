export interface TextStore {
  getText(key: string): Promise<string | null>
  setText(key: string, text: string): Promise<void>
  removeText(key: string): Promise<void>
}
