/*
 * Holds resource names as compile-time constants, so code in other assemblies keeps the old text
 * until it is rebuilt.
 */
namespace Velmo;

/// <summary>Where the things lie that every live needs.</summary>
public static partial class LiveConfig
{
    /// <summary>
    /// LiveBundleBuildData.Load reads this through Resources and throws if nothing is found there.
    /// </summary>
    public const string ConfigBundleNamePath = "Live/Config/LiveBundleBuildData";
    public const string NoteBundleName = "live/note/default";
    public const string EffectBundleName = "effect_asset/live/tap_effect/default";
    public const string ResultBundleName = "effect_asset/live/result/default";
    public const string CutinBundleName = "effect_asset/live/cutin/default";
    public const string SkillBundleName = "effect_asset/live/skill/default";
    public const string FeverBundleName = "effect_asset/live/fever/default";
}
