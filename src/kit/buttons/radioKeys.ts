const RADIO = '[role="radio"]';

/** Finds the radio's group. Without the role "radiogroup", that is the nearest element with several radios. */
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

/** The arrow keys only move the focus. They choose nothing, as many choices in the app close a sheet or open a page. */
export const radioKeys = { ArrowDown: next, ArrowRight: next, ArrowUp: previous, ArrowLeft: previous };
