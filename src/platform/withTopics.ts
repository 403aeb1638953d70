type Operation<Self> = (self: Self, ...args: never[]) => unknown;

type Methods<Topics> = {
  [Name in keyof Topics]: Topics[Name] extends (self: never, ...args: infer Args) => infer Result
    ? (...args: Args) => Result
    : never;
};

/**
 * Lays topics over a class. Each of their functions becomes a method, and gets as its first argument the instance,
 * or what `forCall` makes of it.
 */
export function withTopics<Args extends unknown[], Self extends object, Topics extends Record<string, Operation<Self>>>(
  Base: new (...args: Args) => Self,
  topics: Topics,
  forCall = (self: Self) => self,
) {
  // The compiler follows neither a base class that is a type parameter nor methods that are added in a loop.
  class Gathered extends (Base as new (...args: Args) => object) {}
  for (const [name, operation] of Object.entries(topics)) {
    Reflect.set(Gathered.prototype, name, function (this: Self, ...args: never[]) {
      return operation(forCall(this), ...args);
    });
  }
  return Gathered as new (...args: Args) => Omit<Self, keyof Topics> & Methods<Topics>;
}
