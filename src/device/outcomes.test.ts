import { createQueue } from './outcomes';

test('a queue runs one piece of work at a time, and goes on after a failure', async () => {
  const queue = createQueue();
  const steps: string[] = [];
  const work = (name: string) => async () => {
    steps.push(`${name} begins`);
    await Promise.resolve();
    steps.push(`${name} ends`);
    if (name === 'second') throw new Error(name);
    return name;
  };
  const results = await Promise.allSettled(['first', 'second', 'third'].map(name => queue.add(work(name))));
  expect(results.map(({ status }) => status)).toEqual(['fulfilled', 'rejected', 'fulfilled']);
  expect(steps).toEqual(['first', 'second', 'third'].flatMap(name => [`${name} begins`, `${name} ends`]));
});
