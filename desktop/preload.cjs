// What pages in the application's own window can do and know, and pages elsewhere can't. Runs before their scripts.
const { contextBridge, ipcRenderer } = require('electron');

/** Answers how to stop. */
function follow(channel, callback) {
  const listener = (_event, value) => callback(value);
  ipcRenderer.on(channel, listener);
  return () => {
    ipcRenderer.off(channel, listener);
  };
}

// The window may be minimised while the page still loads, before anything on it can listen.
let visible = true;
follow('desktop:visible', value => {
  visible = value === true;
});

contextBridge.exposeInMainWorld('desktop', {
  copy: text => ipcRenderer.invoke('desktop:copy', text),
  pickFolder: () => ipcRenderer.invoke('desktop:pickFolder'),
  protect: on => ipcRenderer.invoke('desktop:protect', on),
  holdKeys: hold => ipcRenderer.invoke('desktop:holdKeys', hold),
  onVisible: callback => {
    callback(visible);
    return follow('desktop:visible', value => callback(value === true));
  },
  update: {
    status: () => ipcRenderer.invoke('update:status'),
    check: () => ipcRenderer.invoke('update:check'),
    install: () => ipcRenderer.invoke('update:install'),
    onStatus: callback => follow('update:status', callback),
  },
  bot: {
    status: () => ipcRenderer.invoke('bot:status'),
    login: () => ipcRenderer.invoke('bot:login'),
    logout: () => ipcRenderer.invoke('bot:logout'),
    test: (text, username) => ipcRenderer.invoke('bot:test', text, username),
    onStatus: callback => follow('bot:status', callback),
  },
});
