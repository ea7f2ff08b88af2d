using System.Globalization;

namespace Velmo;

/// <summary>What a hall says about its stage: where the spot falls, and where the things land that people throw.</summary>
public sealed class VirtualLiveStageSettings
{
    private const string Place = "OnDemand/stage_settings/";

    public Vector4 spotLightOuterColor = Vector4.One;
    public Vector3 spotLightPosition;
    public float spotLightRadiusNear;
    public float spotLightRadiusFar;

    /// <summary>How far before somebody the area begins in which things land, in metres.</summary>
    public float itemSpawnOffset;

    public Vector2 itemSpawnAreaSize;
    public float itemBaseScale = 1;
    public float itemBaseHeight;

    public Color SpotLightOuterColor => spotLightOuterColor;

    public Vector3 SpotLightPosition => spotLightPosition;

    public float SpotLightRadiusNear => spotLightRadiusNear;

    public float SpotLightRadiusFar => spotLightRadiusFar;

    public float ItemSpawnOffset => itemSpawnOffset;

    public Vector2 ItemSpawnAreaSize => itemSpawnAreaSize;

    public float ItemBaseScale => itemBaseScale;

    public float ItemBaseHeight => itemBaseHeight;

    /// <summary>A stage without settings has those of any stage.</summary>
    public static VirtualLiveStageSettings Load(int stageId)
    {
        if (Resources.Load<TextAsset>(Place + stageId.ToString("0000", CultureInfo.InvariantCulture))?.Read<VirtualLiveStageSettings>() is { } settings) return settings;
        LogUtility.LogError("ステージ設定ファイルが存在しません ID : {0}", stageId);
        return new VirtualLiveStageSettings();
    }
}
