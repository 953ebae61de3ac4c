export { RemotePicture as RemoteSvg } from './RemotePicture';
