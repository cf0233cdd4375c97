// The library's settings alone: all of it would slow down the tests that draw nothing.
import { configure } from '@testing-library/react-native/build/config'
import { makeFinallyStrict } from './phoneEngine.cjs'

// Unit tests run without animations. A test of an animation mocks this function itself.
jest.mock('@/kit/motion/lessMotion', () => ({ wantsLessMotion: jest.fn(() => true) }))

// This ends what hangs, on any machine: other programs may keep it busy, and what a screen loads is translated first.
configure({ asyncUtilTimeout: 60_000 })

makeFinallyStrict()
