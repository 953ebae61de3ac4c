/** Browsers use the roles themselves. */
export { Text as SpokenText, View as SpokenView } from 'react-native';
