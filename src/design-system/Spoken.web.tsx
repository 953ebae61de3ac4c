/** Browsers go by the roles. */
export { Text as SpokenText, View as SpokenView } from 'react-native';
