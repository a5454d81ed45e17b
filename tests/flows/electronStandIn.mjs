// What the application window uses of Electron, with a page in Chromium for its window. The real program can't be
// loaded everywhere that the tests run.
import { EventEmitter, once } from 'node:events';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { chromium } from 'playwright-core';
import { findChromium } from '../../tools/chromium.mjs';

const folder = join(fileURLToPath(process.env.TAVRO_TEST_APPLICATION), '..');
const record = JSON.parse(readFileSync(join(folder, 'package.json'), 'utf8'));
/**
 * Filled through `ipcMain.handle` and read when a page calls its bridge.
 */
const handlers = new Map();

/** What the tests see and do of the desktop around the application. */
export const desk = {
  /** The application's own. */
  window: null,
  /** All that are open, also hidden ones. */
  windows: new Set(),
  keys: new Map(),
  /** Keys that other programs hold. */
  takenKeys: new Set(),
  copied: '',
  opened: [],
  errors: [],
  answer: 0,
  exitCode: null,
};

export const app = Object.assign(new EventEmitter(), {
  isPackaged: false,
  getAppPath: () => folder,
  getVersion: () => record.version,
  getPath: () => process.execPath,
  setPath() {},
  requestSingleInstanceLock: () => true,
  commandLine: { appendSwitch() {} },
  whenReady: async () => {},
  // Closing can be refused by a 'close' listener. The window then stays in `desk.window` and
  // 'will-quit' isn't sent, so the application goes on.
  quit() {
    desk.window?.close();
    if (!desk.window) app.emit('will-quit', { preventDefault() {} });
  },
  // The code is set before the event, so whoever waits for 'exit' can read it. The browsers of
  // sessions close on the same event.
  exit(code = 0) {
    desk.exitCode = code;
    app.emit('exit');
  },
});

/**
 * `page` is a promise, since a window is made at once while its browser is still starting. Each
 * method that needs the page awaits it first.
 */
class WebContents extends EventEmitter {
  session = { setPermissionRequestHandler: handler => (desk.mayAsk = handler) };
  constructor(page) {
    super();
    this.page = page;
  }
  async executeJavaScript(code) {
    return (await this.page).evaluate(code);
  }
  async send(channel, value) {
    // A page without the preload script has no `standInDeliver`, and the notice is dropped there.
    await (await this.page).evaluate(notice => window.standInDeliver?.(notice), { channel, value });
  }
  setWindowOpenHandler(handler) {
    this.openHandler = handler;
  }
  setAudioMuted() {}
}

/** Cookies and all else that pages keep, apart from the application's own window. */
class Session extends EventEmitter {
  cookies = Object.assign(new EventEmitter(), {
    get: async ({ url, name }) => (await this.all(url)).filter(cookie => cookie.name === name),
    flushStore: async () => {},
  });

  async all(url) {
    return this.context ? (await this.context).cookies(url) : [];
  }
  /**
   * The promise itself is kept, so windows of one session that open at the same time share one
   * browser and its cookies.
   */
  async open() {
    this.context ??= chromium.launch({ executablePath: findChromium() }).then(browser => {
      app.once('exit', () => browser.close());
      return browser.newContext();
    });
    // Taken before the watch begins, so that cookies already there aren't told as changes.
    let known = await this.all();
    // Playwright has no event for cookies, so the list is compared ten times a second. If the
    // browser can't be asked, the old list stands and nothing is told. `unref` lets the process
    // end despite the timer.
    this.watch ??= setInterval(async () => {
      const cookies = await this.all().catch(() => known);
      const isIn = (list, { name, value }) =>
        list.some(other => other.name === name && other.value === value);
      const before = known;
      known = cookies;
      // A new value counts as one cookie come and one gone: from a=1 to a=2, 'changed' is sent
      // with a=2 and then with a=1.
      for (const cookie of cookies) if (!isIn(before, cookie)) this.cookies.emit('changed', {}, cookie);
      for (const cookie of before) if (!isIn(cookies, cookie)) this.cookies.emit('changed', {}, cookie);
    }, 100).unref();
    return (await this.context).newPage();
  }
  async clearStorageData() {
    await (await this.context)?.clearCookies();
  }
  async clearCache() {}
  setPermissionRequestHandler() {}
}
const sessions = new Map();
export const session = {
  fromPartition(name) {
    // The same name has to give the same session, or a window's cookies couldn't be found by the
    // code that asks for them.
    if (!sessions.has(name)) sessions.set(name, new Session());
    return sessions.get(name);
  },
};

export class BrowserWindow extends EventEmitter {
  bounds;
  visible = false;
  minimized = false;
  protected = false;
  /** What stood on each page when it was left, and for how many milliseconds it had been there. */
  left = [];

  constructor(options) {
    super();
    // The first window counts as the application's own. Once it is destroyed the place is free for
    // the next one made.
    desk.window ??= this;
    desk.windows.add(this);
    this.options = options;
    this.visible = options.show !== false;
    this.bounds = { x: 10, y: 20, width: options.width, height: options.height };
    // `open` reads the options straight away, so they must be set before this call.
    this.page = this.open();
    this.webContents = new WebContents(this.page);
  }
  async open() {
    const { session } = this.options.webPreferences;
    // A window with a session gets a bare page from it. The bridge and the preload script below
    // are for windows without one.
    if (session) return session.open();
    this.browser = await chromium.launch({ executablePath: findChromium() });
    const context = await this.browser.newContext({
      viewport: { width: this.bounds.width, height: this.bounds.height },
      userAgent: 'Chrome/146.0.0.0 Electron/41.0.0',
    });
    // The application can't be started once more in a test that was too slow.
    context.setDefaultTimeout(60_000);
    // For the main frame `parentFrame()` is null, as `parent` is in Electron, so handlers can tell
    // it from an embedded one.
    await context.exposeBinding('standInInvoke', ({ frame }, channel, ...values) =>
      handlers.get(channel)(
        { sender: this.webContents, senderFrame: { parent: frame.parentFrame(), url: frame.url() } },
        ...values,
      ),
    );
    // Runs before the page's own scripts on each load, so the bridge is there again after a
    // reload. The preload script is put into a function whose `require` answers with this small
    // `electron`, whatever it asks for.
    await context.addInitScript({
      content: `{
        const listeners = new Set();
        window.standInDeliver = ({ channel, value }) => {
          for (const [of, listener] of listeners) if (of === channel) listener({}, value);
        };
        const electron = {
          contextBridge: { exposeInMainWorld: (name, bridge) => { window[name] = bridge; } },
          ipcRenderer: {
            invoke: (...request) => window.standInInvoke(...request),
            on: (channel, listener) => listeners.add([channel, listener]),
            off: (channel, listener) => {
              for (const entry of listeners) if (entry[1] === listener) listeners.delete(entry);
            },
          },
        };
        (require => { ${readFileSync(this.options.webPreferences.preload, 'utf8')} })(() => electron);
      }`,
    });
    const page = await context.newPage();
    // Reloads don't pass through `loadURL`, so they are told from here.
    page.on('load', () => this.webContents.emit('did-finish-load'));
    return page;
  }
  async loadURL(address) {
    const page = await this.page;
    // Has to be read before `goto`, which replaces the page. `performance.now()` counts from when
    // that page began to load.
    this.left.push(await page.evaluate(() => ({ html: document.body.innerHTML, time: performance.now() })));
    await page.goto(address);
    this.emit('ready-to-show');
    this.webContents.emit('did-finish-load');
  }
  loadFile = path => this.loadURL(pathToFileURL(path).href);
  show() {
    this.visible = true;
    this.emit('show');
  }
  minimize() {
    this.minimized = true;
    this.emit('minimize');
  }
  restore() {
    this.minimized = false;
    this.emit('restore');
  }
  close() {
    let stays = false;
    // `emit` calls its listeners at once, so `stays` is settled by the next line. A listener that
    // prevents closing only later comes too late.
    this.emit('close', { preventDefault: () => (stays = true) });
    if (!stays) this.destroy();
  }
  destroy() {
    // The window leaves the set before 'closed' is sent, so listeners already find `isDestroyed()`
    // true.
    desk.windows.delete(this);
    if (desk.window === this) desk.window = null;
    // A window with its own browser closes all of it. One from a session closes just its page,
    // because others may share that browser.
    void (this.browser ? this.browser.close() : this.page.then(page => page.close()));
    this.emit('closed');
    if (!desk.windows.size) app.emit('window-all-closed');
  }
  hide() {
    this.visible = false;
    this.emit('hide');
  }
  showInactive = () => this.show();
  focus() {}
  setContentProtection(on) {
    this.protected = on;
  }
  maximize() {}
  isDestroyed = () => !desk.windows.has(this);
  isVisible = () => this.visible;
  isMinimized = () => this.minimized;
  isMaximized = () => false;
  getNormalBounds = () => this.bounds;
}

export const ipcMain = { handle: (channel, handler) => handlers.set(channel, handler) };
export const clipboard = { writeText: text => (desk.copied = text) };
export const shell = { openExternal: async address => desk.opened.push(address) };
export const screen = {
  getPrimaryDisplay: () => screen.getAllDisplays()[0],
  getAllDisplays: () => [{ workArea: { x: 0, y: 0, width: 1920, height: 1040 } }],
};
/**
 * The template is handed on unbuilt, so a test can look into `desk.menu` for its entries.
 */
export const Menu = { setApplicationMenu: menu => (desk.menu = menu), buildFromTemplate: items => items };
export const dialog = {
  showErrorBox: (_title, text) => desk.errors.push(text),
  showMessageBoxSync: () => desk.answer,
};
export const globalShortcut = {
  unregisterAll: () => desk.keys.clear(),
  // Answers false for a key in `takenKeys` and stores nothing. Otherwise the Map that `set`
  // returns becomes true.
  register: (key, press) => !desk.takenKeys.has(key) && Boolean(desk.keys.set(key, press)),
};
/** Turns the letters around: enough to see that nothing is stored as it was. */
export const safeStorage = {
  isEncryptionAvailable: () => true,
  getSelectedStorageBackend: () => 'gnome_libsecret',
  encryptString: text => Buffer.from(text).reverse(),
  decryptString: sealed => Buffer.from(sealed).reverse().toString(),
};

/**
 * 'exit' is sent once, so waiting for it after the application has ended would never finish. A
 * code that is already set answers at once.
 */
export const ended = () => (desk.exitCode === null ? once(app, 'exit') : undefined);
