/** Asks the browser for a picture. With `capture`, a phone's browser takes one with its front camera. */
export function chooseFile(capture?: 'user') {
  const input = Object.assign(document.createElement('input'), { type: 'file', accept: 'image/*', hidden: true });
  if (capture) input.setAttribute('capture', capture);
  // Safari tells an input nothing unless it stands in the page.
  document.body.append(input);
  return new Promise<File | undefined>(resolve => {
    input.addEventListener('change', () => resolve(input.files?.[0]));
    input.addEventListener('cancel', () => resolve(undefined));
    input.click();
  }).finally(() => input.remove());
}
