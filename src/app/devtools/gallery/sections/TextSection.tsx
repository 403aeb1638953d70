import { Text } from '@/kit';

import { Specimen } from '../Specimen';

export function TextSection() {
  return (
    <>
      <Specimen legend="Sizes">
        {[24, 18, 14, 12].map(size => (
          <Text key={size} size={size}>
            Stay connected, {size}
          </Text>
        ))}
      </Specimen>
      <Specimen legend="Weights and colours" row>
        <Text light>Light</Text>
        <Text>Regular</Text>
        <Text medium>Medium</Text>
        <Text bold>Bold</Text>
        <Text primary>Primary</Text>
        <Text gray>Gray</Text>
        <Text mediumGray>Medium gray</Text>
        <Text uppercase>Upper case</Text>
      </Specimen>
    </>
  );
}
