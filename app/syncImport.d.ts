/**
 * `sync(import('./File'))` is a `require` whose path and exports are type-checked: the file loads when the
 * expression runs. It is rewritten at build time (scripts/syncImport.js), so it works in this form only.
 */
declare function sync<Exports>(file: Promise<Exports>): Exports;
