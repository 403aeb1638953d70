/** The state of every slice. `src/app/store` knows them all and fills it in. */
export interface RootState {}
