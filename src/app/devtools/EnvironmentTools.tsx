import { AppConfig, switchEnvironment, type EnvironmentName } from '@/config';
import { app } from '@/device/phone/app';
import { Text, TextInput } from '@/kit';
import { clearToken, hostNameOf } from '@/platform';
import { HandleErrorService } from '@/services/errors';

import { Specimen } from './gallery/Specimen';
import { SegmentedControl } from './SegmentedControl';

const roots = [
  { key: 'API_URL', label: 'API root' },
  { key: 'ADAPTOR_URL', label: 'Adaptor root' },
] as const;

const showFailure = (error: unknown) => HandleErrorService.showToastError(error);

/** Connects the app to another platform. The token is cleared then, so that it never goes to another host. */
export function EnvironmentTools({ onChange }: { onChange: () => void }) {
  function setRoot(key: (typeof roots)[number]['key'], url: string) {
    if (hostNameOf(url) !== hostNameOf(AppConfig[key])) clearToken().catch(showFailure);
    AppConfig[key] = url;
    onChange();
  }

  async function onEnvSelect(env: EnvironmentName) {
    await clearToken();
    switchEnvironment(env);
    onChange();
  }

  return (
    <>
      <Text gray selectable>
        Bundle ID: {app.bundleId()}
      </Text>
      <Specimen legend="API URL" level={2}>
        {roots.map(({ key, label }) => (
          <TextInput
            key={key}
            aria-label={label}
            keyboardType="url"
            autoCapitalize="none"
            autoCorrect={false}
            value={AppConfig[key]}
            onChangeText={url => setRoot(key, url)}
          />
        ))}
        <SegmentedControl
          label="Environment"
          values={AppConfig.getEnvs()}
          selected={AppConfig.env}
          onSelect={env => void onEnvSelect(env).catch(showFailure)}
        />
      </Specimen>
    </>
  );
}
