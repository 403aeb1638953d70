/** Silences all methods of the console: libraries call more of them than the usual few. */
export function silenceConsole() {
  for (const [name, member] of Object.entries(console)) {
    if (typeof member === 'function') Object.assign(console, { [name]: () => undefined });
  }
}
