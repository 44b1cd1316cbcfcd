namespace Nimbara.Config;

public sealed class InitConfigService : InitRemoteConfigService<ConfigService, ConfigKey>;
