/** A form's values after the person has passed all steps: each question has its answer. */
export type Filled<Values> = Values extends object
  ? { [Name in keyof Values]-?: Filled<NonNullable<Values[Name]>> }
  : Values;
