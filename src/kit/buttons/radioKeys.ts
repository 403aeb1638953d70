const RADIO = '[role="radio"]';

/** Where a list names no group, the nearest box that holds several radios is the group. */
function groupOf(radio: Element) {
  let box = radio.parentElement;
  while (box && !box.matches('[role="radiogroup"]') && box.querySelectorAll(RADIO).length < 2) box = box.parentElement;
  return box;
}

function focusNeighbour(step: 1 | -1) {
  const radio = document.activeElement;
  const group = radio && groupOf(radio);
  if (!group) return;
  const radios = Array.from(group.querySelectorAll<HTMLElement>(`${RADIO}:not([aria-disabled="true"])`));
  radios.at((radios.findIndex(other => other === radio) + step) % radios.length)?.focus();
}

const next = () => focusNeighbour(1);
const previous = () => focusNeighbour(-1);

/** The arrows move the focus and choose nothing: many of the app's choices close a sheet or open the next page. */
export const radioKeys = { ArrowDown: next, ArrowRight: next, ArrowUp: previous, ArrowLeft: previous };
