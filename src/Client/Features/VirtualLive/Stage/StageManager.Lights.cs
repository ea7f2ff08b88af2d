using System.Globalization;

namespace Velmo;

public sealed partial class StageManager
{
    private readonly Motion?[] characterAmbientTween = new Motion?[Slots], characterRimTween = new Motion?[Slots];
    private Motion? globalIntensityTween, stageAmbientTween, brightnessIntensityTween, globalSpotLightTween, fogTween;
    private VelmoGlobalSettings globalSettings = null!;

    public VelmoDirectionalLight DirectionalLight { get; private set; } = null!;

    public VelmoAmbientLight AmbientLight { get; private set; } = null!;

    public VelmoGlobalSpotLight GlobalSpotLight { get; private set; } = null!;

    /// <summary>By the names that timelines call them.</summary>
    public Dictionary<string, VelmoCharacterAmbientLight> CharacterAmbientLights { get; } = [];

    /// <inheritdoc cref="CharacterAmbientLights"/>
    public Dictionary<string, VelmoCharacterRimLight> CharacterRimLights { get; } = [];

    public VelmoCharacterAmbientLight? GetCharacterAmbientLight(int slot) => CharacterAmbientLights.GetValueOrDefault(AmbientNameOf(slot));

    public VelmoCharacterRimLight? GetCharacterRimLight(int slot) => CharacterRimLights.GetValueOrDefault(RimNameOf(slot));

    /// <summary>All light of stage and hall.</summary>
    /// <param name="duration">Seconds.</param>
    public void UpdateGlobalIntensity(float intensity, float duration)
    {
        float from = Begin(ref globalIntensityTween, () => globalSettings.Intensity);
        globalIntensityTween = Fade(duration, 0, t => globalSettings.Intensity = float.Lerp(from, intensity, t));
    }

    /// <param name="startTime">Seconds by which it is late.</param>
    /// <inheritdoc cref="UpdateGlobalIntensity"/>
    public void UpdateStageAmbientLight(Color color, float intensity, float duration, float startTime)
    {
        (Color Color, float Intensity) from = Begin(ref stageAmbientTween, () => (AmbientLight.AmbientColor, AmbientLight.Intensity));
        stageAmbientTween = Fade(duration, startTime, t =>
            (AmbientLight.AmbientColor, AmbientLight.Intensity) = (Color.Lerp(from.Color, color, t), float.Lerp(from.Intensity, intensity, t)));
    }

    /// <summary>Whatever shines by itself: windows, lamps, the moon.</summary>
    /// <inheritdoc cref="UpdateStageAmbientLight"/>
    public void UpdateStageGrowLight(float intensity, float duration, float startTime)
    {
        float from = Begin(ref brightnessIntensityTween, () => AmbientLight.GlowIntensity);
        brightnessIntensityTween = Fade(duration, startTime, t => AmbientLight.GlowIntensity = float.Lerp(from, intensity, t));
    }

    /// <inheritdoc cref="UpdateStageAmbientLight"/>
    public void UpdateCharacterAmbientLight(Color color, float intensity, int slot, float duration, float startTime)
    {
        if (GetCharacterAmbientLight(slot) is not { } light) return;
        (Color Color, float Intensity) from = Begin(ref characterAmbientTween[slot], () => (light.Color, light.Intensity));
        characterAmbientTween[slot] = Fade(duration, startTime, t =>
            (light.Color, light.Intensity) = (Color.Lerp(from.Color, color, t), float.Lerp(from.Intensity, intensity, t)));
    }

    /// <inheritdoc cref="UpdateStageAmbientLight"/>
    public void UpdateCharacterRimLight(Color color, int slot, float duration, float startTime)
    {
        if (GetCharacterRimLight(slot) is not { } light) return;
        Color from = Begin(ref characterRimTween[slot], () => light.Color);
        characterRimTween[slot] = Fade(duration, startTime, t => light.Color = Color.Lerp(from, color, t));
    }

    /// <inheritdoc cref="UpdateGlobalIntensity"/>
    public void UpdateFog(Color color, float near, float far, float duration)
    {
        (Color Color, float Start, float End) from = Begin(ref fogTween, () => (globalSettings.FogColor, globalSettings.FogStart, globalSettings.FogEnd));
        fogTween = Fade(duration, 0, t => (globalSettings.FogColor, globalSettings.FogStart, globalSettings.FogEnd) =
            (Color.Lerp(from.Color, color, t), float.Lerp(from.Start, near, t), float.Lerp(from.End, far, t)));
    }

    /// <param name="offset">Seconds by which it is late.</param>
    /// <inheritdoc cref="UpdateGlobalIntensity"/>
    public void UpdateGlobalSpotLight(Color outerColor, Vector3 position, float radiusNear, float radiusFar, float duration, float offset)
    {
        VelmoGlobalSpotLight light = GlobalSpotLight;
        (Color Color, Vector3 Place, float Near, float Far) from =
            Begin(ref globalSpotLightTween, () => (light.OuterColor, light.Transform.LocalPosition, light.RadiusNear, light.RadiusFar));
        globalSpotLightTween = Fade(duration, offset, t =>
        {
            (light.OuterColor, light.RadiusNear, light.RadiusFar) =
                (Color.Lerp(from.Color, outerColor, t), float.Lerp(from.Near, radiusNear, t), float.Lerp(from.Far, radiusFar, t));
            light.Transform.LocalPosition = Vector3.Lerp(from.Place, position, t);
        });
    }

    private static string AmbientNameOf(int slot) => string.Create(CultureInfo.InvariantCulture, $"Character{slot}AmbientLight");

    private static string RimNameOf(int slot) => string.Create(CultureInfo.InvariantCulture, $"Character{slot}RimLight");

    private void CreateLights()
    {
        globalSettings = GraphicsUtility.CreateGlobalSettings(Root);
        (globalSettings.FogColor, globalSettings.Quality) = (Color.Clear, GameLoop.Current.Graphics.DrawsInSoftware ? GraphicsQuality.Low : GraphicsQuality.High);
        DirectionalLight = GraphicsUtility.CreateDirectionalLight(Root);
        AmbientLight = GraphicsUtility.CreateAmbientLight(Root);
        GlobalSpotLight = GraphicsUtility.CreateGlobalSpotLight(Root);
        for (int slot = 0; slot < Slots; slot++)
        {
            CharacterAmbientLights[AmbientNameOf(slot)] = GraphicsUtility.CreateCharacterAmbientLight(slot, Root);
            CharacterRimLights[RimNameOf(slot)] = GraphicsUtility.CreateCharacterRimLight(slot, Root);
        }
    }

    private void ResetLights()
    {
        foreach (Motion? tween in (IEnumerable<Motion?>)[globalIntensityTween, stageAmbientTween, brightnessIntensityTween, globalSpotLightTween, fogTween, .. characterAmbientTween, .. characterRimTween])
            tween?.Kill(complete: true);
        globalSettings.ResetFog();
        DirectionalLight.Reset();
        AmbientLight.Reset();
        GlobalSpotLight.Reset();
        foreach (VelmoCharacterAmbientLight light in CharacterAmbientLights.Values) light.Reset();
        foreach (VelmoCharacterRimLight light in CharacterRimLights.Values) light.Reset();
    }

    /// <summary>A fade that is under way jumps to its end; the next one begins there.</summary>
    private static T Begin<T>(ref Motion? running, Func<T> read)
    {
        running?.Kill(complete: true);
        return read();
    }

    private Motion Fade(float duration, float late, Action<float> show) => Motion.To(static () => 0f, show, 1, duration).On(Root).Since(late);
}
