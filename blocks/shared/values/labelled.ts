/** "技能值：120" for "技能值：" and 120. A value that the record lacks shows as nothing, never as "null". */
export const labelled = (label: string, value: string | number | null | undefined) =>
  `${label}${value ?? ''}`;
