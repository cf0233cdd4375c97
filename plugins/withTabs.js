const changeSources = require('./changeSources')

const file = 'ios/PagerView.swift'

/** What the iPhones' pager lacks, in which the tabs lie. */
const changes = {
  ios: [
    // The pages make room for the keyboard by themselves. The system would take as much away once more, and half of a
    // list with it, while somebody searches there.
    [
      file,
      `    .tabViewStyle(.page(indexDisplayMode: .never))
    .environment`,
      `    .tabViewStyle(.page(indexDisplayMode: .never))
    .ignoresSafeArea()
    .environment`,
    ],
    // A tap on the status bar leads to the top of a list only while nothing else on the screen would answer it.
    [
      file,
      'collectionView.showsVerticalScrollIndicator = false',
      `collectionView.showsVerticalScrollIndicator = false
      collectionView.scrollsToTop = false`,
    ],
    // Where tabs come or go, it would take itself for the one that it passes the events on to, which ends the app.
    [file, 'if scrollDelegate.originalDelegate == nil {', 'if collectionView.delegate !== scrollDelegate {'],
  ],
}

module.exports = (config) => {
  changeSources(require.resolve('react-native-pager-view/package.json'), changes)
  return config
}
