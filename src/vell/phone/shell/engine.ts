import { AppRegistry, Pressable, ScrollView, StyleSheet, Text, TextInput, View } from 'react-native'

/**
 * What every screen is made of stands in a script of its own (scripts/metro/ownChunks.js) and gets ready while the
 * browser still reads the rest of the app.
 */
export const engine = Promise.resolve().then(() => [
  AppRegistry,
  StyleSheet,
  View,
  Text,
  Pressable,
  ScrollView,
  TextInput,
])
