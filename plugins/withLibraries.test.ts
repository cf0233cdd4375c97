/** @jest-environment node */
import { existsSync, readFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { expo } from '../package.json'
import { changed } from './changeSources'
import { libraries } from './withLibraries'

test.each(Object.entries(libraries))('the installed %s takes its changes', (name, library) => {
  expect(changed(name, library, ['ios', 'android']).size).toBeGreaterThan(0)
})

test('what is changed for Android is built from its sources, with all that these name', () => {
  const { buildFromSource } = expo.autolinking.android
  const read = (library: string, file: string) => {
    const place = join(dirname(require.resolve(`${library}/package.json`)), file)
    return existsSync(place) ? readFileSync(place, 'utf8') : ''
  }
  const changedOnes = Object.entries(libraries).flatMap(([name, library]) =>
    'android' in library ? name : [],
  )
  // Gradle has no project for a library that comes built.
  const foundations = buildFromSource.flatMap((library) =>
    [...read(library, 'android/build.gradle').matchAll(/^ {2}\w+ project\(':(.+?)'\)/gm)].map(
      ([, name = '']) => name,
    ),
  )
  const isPrebuilt = (library: string) => read(library, 'expo-module.config.json').includes('"publication"')
  const wanted = [...changedOnes, ...foundations].filter(isPrebuilt)
  expect(buildFromSource).toEqual(expect.arrayContaining(wanted))
  expect(wanted).toContain('unimodules-app-loader')
})

test('what is changed for iPhones is built from its sources where Expo may bring it compiled', () => {
  const isPrebuilt = (name: string) =>
    existsSync(join(dirname(require.resolve(`${name}/package.json`)), 'spm.config.json'))
  const wanted = Object.entries(libraries).flatMap(([name, library]) =>
    'ios' in library && isPrebuilt(name) ? name : [],
  )
  expect(wanted).toContain('expo-image-picker')
  expect(expo.autolinking.ios.buildFromSource).toEqual(expect.arrayContaining(wanted))
})
