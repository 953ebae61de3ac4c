import { pause } from './clock.ts';
import { device, isAndroid } from './device.ts';
import { ownDeeds, tell } from './renderer.ts';
import { SharedObject } from './strict.ts';

const { files } = device.disk;

const HOME = isAndroid ? '/data/user/0/br.com.tarvio.app' : '/var/mobile/Containers/Data/Application/0';
const DOCUMENTS = `${HOME}/${isAndroid ? 'files' : 'Documents'}`;
export const TEMPORARY = `${HOME}/${isAndroid ? 'cache' : 'tmp'}`;
const CACHE = `${HOME}/${isAndroid ? 'cache' : 'Library/Caches'}`;
files[DOCUMENTS] ??= null;
files[CACHE] ??= null;

const addressOf = (path: string) => `file://${encodeURI(path)}`;
const folderOf = (path: string) => path.slice(0, path.lastIndexOf('/'));
const pathOf = (address: string) => decodeURI(address.replace('file://', '').replace(/\/$/, ''));

/** `FileSystemPath.kt`, but only what the app uses. */
class Entry extends SharedObject {
  path: string;
  constructor(address: string) {
    super();
    this.path = pathOf(address);
  }
  get uri() {
    return addressOf(this.path);
  }
  validatePath() {}
  delete() {
    for (const path of this.held()) delete files[path];
  }
  rename(name: string) {
    const renamed = `${folderOf(this.path)}/${name}`;
    for (const path of this.held()) {
      files[path.replace(this.path, renamed)] = files[path]!;
      delete files[path];
    }
    this.path = renamed;
  }
  async move(to: Entry) {
    await pause(STEP);
    const moved = `${to.path}/${this.path.slice(folderOf(this.path).length + 1)}`;
    files[moved] = files[this.path]!;
    delete files[this.path];
    this.path = moved;
  }
  /** The paths of the entry itself and of everything in it. */
  held() {
    if (!(this.path in files)) throw new Error(`${this.path} isn't there`);
    return Object.keys(files).filter((path) => `${path}/`.startsWith(`${this.path}/`));
  }
}

const STEP = 5;

class FileSystemFile extends Entry {
  get exists() {
    return Boolean(files[this.path]);
  }
  async bytes() {
    await pause(STEP);
    if (!this.exists) throw new Error(`${this.path} is no file`);
    return Uint8Array.from(files[this.path]!);
  }
  async base64() {
    return btoa(String.fromCharCode(...(await this.bytes())));
  }
  /** Another thread creates the file and then fills it. Code that doesn't wait finds an empty file. */
  async write(content: string | Uint8Array) {
    await pause(STEP);
    if (files[folderOf(this.path)] !== null) throw new Error(`${this.path} has no folder`);
    files[this.path] = new Uint8Array();
    await pause(STEP);
    files[this.path] = typeof content === 'string' ? new TextEncoder().encode(content) : Uint8Array.from(content);
  }
}

class FileSystemDirectory extends Entry {
  get exists() {
    return files[this.path] === null;
  }
  listAsRecords() {
    return Object.keys(files)
      .filter((path) => folderOf(path) === this.path)
      .map((path) => ({ isDirectory: files[path] === null, uri: addressOf(path) }));
  }
  create() {
    if (this.exists) throw new Error(`${this.path} is there already`);
    files[this.path] = null;
  }
}

/**
 * Like `PdfRendererViewManagerImpl.java`, the viewer opens its file a moment later, and reports an error if it isn't a PDF.
 */
ownDeeds.RNPdfRendererView = async (view) => {
  await pause(STEP);
  const bytes = files[pathOf((view.props.params as { source: string }).source)];
  if (new TextDecoder().decode(bytes?.slice(0, 5)) === '%PDF-') device.deeds.push('show a PDF');
  else tell(view, 'topError');
};

export const fileModules = {
  FileSystem: {
    documentDirectory: addressOf(DOCUMENTS),
    cacheDirectory: addressOf(CACHE),
    FileSystemFile,
    FileSystemDirectory,
  },
};
