/** Only Android reads the QR code of a licence. The reader is large, so the iPhone's app is built without it. */
module.exports = { dependencies: { 'react-native-vision-camera-barcode-scanner': { platforms: { ios: null } } } };
