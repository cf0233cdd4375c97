// Takes the mock that the library ships for Jest, so tests need no native side.
module.exports = require('react-native-device-info/jest/react-native-device-info-mock')
