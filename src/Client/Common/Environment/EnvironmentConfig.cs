using System.Text.Json.Serialization;

namespace Velmo;

/// <summary>Which servers the client talks to, which versions it tells them, and which data it must have.</summary>
public static partial class EnvironmentConfig
{
    public const string PLAYER_SETTINGS_ASSETPATH = "Assets/quil/Resources/PlayerSettings/";

    private const string BuildEnvironment = "production";
    private const string BuildPlatform = "android";

    private static ApplicationLocalVersionData? versionData;

    public static string ApiUrlBase => Servers.Api;

    public static string InformationServerUrlBase => Servers.Information;

    public static string AssetBundleUrlBase => Servers.Assets;

    public static string AssetBundleInfoUrlBase => Servers.AssetCatalogue;

    public static string VelmoWebDomain => Servers.Web;

    /// <summary>Where the platform tells whose token one is.</summary>
    public static string PlatformTokenPage => $"{VelmoWebDomain}platform/tokeninfo";

    /// <summary>Where a player is sent for a new version: here, the game's own web site.</summary>
    public static string ITUNES_STORE_URL => VelmoWebDomain;

    /// <inheritdoc cref="ITUNES_STORE_URL"/>
    public static string GOOGLE_PLAY_STORE_URL => VelmoWebDomain;

    public static string MultiplayApplicationId => Settings.Current.Rooms.Application;

    public static string ChatApplicationId => Settings.Current.Rooms.ChatApplication;

    /// <summary>Whether this program was built for developers.</summary>
    public static bool IsDebugBuild =>
#if DEBUG
        true;
#else
        false;
#endif

    public static bool EnableDebugger => false;

    public static bool EnableErrorSound => false;

    /// <summary>Leaves the engine's log on, for whoever looks for error lines: developers, single scenes, tests.</summary>
    public static bool KeepsLog { get; set; }

    public static ApplicationLocalVersionData VersionData
    {
        get => versionData ??= ApplicationLocalVersionData.LoadFromStorage();
        set => versionData = value;
    }

    /// <summary>The folder of the asset files on their server. Asked for before the server has told it, it becomes "develop".</summary>
    public static string AssetHash
    {
        get
        {
            if (string.IsNullOrEmpty(VersionData.AssetHash)) VersionData.AssetHash = "develop";
            return VersionData.AssetHash;
        }
    }

    /// <summary>Such as "3.1", or "3.1-7" for a snapshot.</summary>
    public static string ClientVersion => Config.Snapshot is { Length: > 0 } snapshot ? $"{ClientVersionAPI}-{snapshot}" : ClientVersionAPI;

    /// <summary>What every request tells the server.</summary>
    public static string ClientVersionAPI => $"{Config.ClientMajorVersion}.{Config.ClientMinorVersion}";

    public static string ClientVersionForTitle =>
        Config.ClientVersionSuffix is { Length: > 0 } suffix ? $"{ClientVersion}.{suffix}" : ClientVersion;

    /// <summary>What the server told at the sign-in of this launch; before that, what the build knows.</summary>
    public static string? AssetBundleDataVersion => VersionData.VersionResponse != null
        ? VersionData.AssetVersion
        : $"{Config.ClientDataMajorVersion}.{Config.ClientDataMinorVersion}.{Config.ClientDataBuildVersion}";

    /// <summary>None until a version is first asked for.</summary>
    public static PlayerSettingConfig? ConfigData { get; set; }

    private static PlayerSettingConfig Config
    {
        get
        {
            if (ConfigData == null) LoadPlayerSettingConfig();
            return ConfigData!;
        }
    }

    public static string GetPlayerSettingsPath() => GetPlayerSettingsPath(ExecuteEnvironment.Production);

    public static string GetPlayerSettingsPath(ExecuteEnvironment env) =>
        $"PlayerSettings/{BuildPlatform}/{env.ToString().ToLowerInvariant()}_{BuildPlatform}";

    public static void LoadPlayerSettingConfig() => LoadPlayerSettingConfig(ExecuteEnvironment.Production);

    /// <summary>Without such a file the first values count.</summary>
    public static void LoadPlayerSettingConfig(ExecuteEnvironment env)
    {
        string path = GetPlayerSettingsPath(env);
        string? json = GameContext.BuiltInText(path);
        if (json == null) LogUtility.LogError("[PlayerSettingConfig Load ERROR]" + path);
        ConfigData = System.Text.Json.JsonSerializer.Deserialize(json ?? "{}", Json.Default.AndroidPlayerSettingConfig);
    }

    public static string GetPlayerSettingsPathParts_Environment() => BuildEnvironment;

    public static string GetPlayerSettingsPathParts_Platform() => BuildPlatform;

    public static string GetPlayerSettingsAssetPath() => GetPlayerSettingsAssetPath(BuildPlatform);

    public static string GetPlayerSettingsAssetPath(string buildTarget) => GetPlayerSettingsAssetPath(buildTarget, BuildEnvironment);

    public static string GetPlayerSettingsAssetPath(string platform, string environment)
    {
        platform = platform.ToLowerInvariant();
        return $"{PLAYER_SETTINGS_ASSETPATH}{platform}/{environment.ToLowerInvariant()}_{platform}.asset";
    }

    /// <summary>Switches the engine's log off for players.</summary>
    public static void SetupLogFliter() => Log.IsOn = KeepsLog;

    [JsonSourceGenerationOptions(PropertyNamingPolicy = JsonKnownNamingPolicy.CamelCase)]
    [JsonSerializable(typeof(AndroidPlayerSettingConfig))]
    private sealed partial class Json : JsonSerializerContext;
}
