type Operation<Self> = (self: Self, ...args: never[]) => unknown;

type Methods<Topics> = {
  [Name in keyof Topics]: Topics[Name] extends (self: never, ...args: infer Args) => infer Result
    ? (...args: Args) => Result
    : never;
};

/**
 * Adds the functions in `topics` to a class as methods. Each function gets the instance as its first argument, or what
 * `forCall` returns for the instance.
 */
export function withTopics<Args extends unknown[], Self extends object, Topics extends Record<string, Operation<Self>>>(
  Base: new (...args: Args) => Self,
  topics: Topics,
  forCall = (self: Self) => self,
) {
  // TypeScript can't type a base class that is a type parameter, or methods added in a loop. Hence the casts.
  class Gathered extends (Base as new (...args: Args) => object) {}
  for (const [name, operation] of Object.entries(topics)) {
    Reflect.set(Gathered.prototype, name, function (this: Self, ...args: never[]) {
      return operation(forCall(this), ...args);
    });
  }
  return Gathered as new (...args: Args) => Omit<Self, keyof Topics> & Methods<Topics>;
}
