import { Fragment } from 'react'

export const OverlayWindow = Fragment
