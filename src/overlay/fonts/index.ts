export { fontCatalog, fontStack } from './fontCatalog';
export { loadFont } from './loadFont';
export { customFontFamily, customFontFile } from './rules';
