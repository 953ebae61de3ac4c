/** Only Android reads the QR code of a licence: an iPhone's app does without that reader, which is large. */
module.exports = { dependencies: { 'react-native-vision-camera-barcode-scanner': { platforms: { ios: null } } } };
