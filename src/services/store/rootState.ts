/** The state of all slices. `src/app/store` adds them here. */
export interface RootState {}
