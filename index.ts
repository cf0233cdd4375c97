import { startApp } from '@/phone/shell/startApp'
import { App } from '@/app/App'

startApp(() => App)
