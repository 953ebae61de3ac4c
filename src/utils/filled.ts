/** A form's values once its steps have let the person through: each question has its answer. */
export type Filled<Values> = Values extends object
  ? { [Name in keyof Values]-?: Filled<NonNullable<Values[Name]>> }
  : Values;
