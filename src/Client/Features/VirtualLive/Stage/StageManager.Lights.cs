/*
 * Makes the lights of the stage and lets each of them glide to new values. CreateLights builds the
 * lights once and then one StageFade for each thing that can change; the Update methods only hand
 * a new end, a duration and a lateness to the fade that owns it. Each fade reads its light when a
 * change begins and writes to it as the change runs. Add also joins every fade to completeFades,
 * through which ResetLights ends them all before the lights go back to their first state.
 */
using System.Globalization;

namespace Velmo;

public sealed partial class StageManager
{
    /// <summary>
    /// One fade for each slot, filled by CreateFades. The Update methods look them up with
    /// ElementAtOrDefault, so a slot outside the array changes nothing and throws nothing.
    /// </summary>
    private readonly StageFade<(Color Color, float Intensity)>[] characterAmbientFades = new StageFade<(Color, float)>[Slots];
    private readonly StageFade<Color>[] characterRimFades = new StageFade<Color>[Slots];
    /// <summary>
    /// Calls Complete on every fade that Add has made. It is null until the first one is made.
    /// </summary>
    private Action? completeFades;
    private StageFade<(Color Color, float Intensity)> ambientFade = null!;
    private StageFade<float> intensityFade = null!, glowFade = null!;
    private StageFade<(Color Color, float Near, float Far)> fogFade = null!;
    private StageFade<(Color Color, Vector3 Place, float Near, float Far)> spotLightFade = null!;
    /// <summary>
    /// Carries the intensity of all light as well as the fog, so two fades write to it, each to its
    /// own values.
    /// </summary>
    private VelmoGlobalSettings globalSettings = null!;

    public VelmoDirectionalLight DirectionalLight { get; private set; } = null!;

    public VelmoAmbientLight AmbientLight { get; private set; } = null!;

    public VelmoGlobalSpotLight GlobalSpotLight { get; private set; } = null!;

    /// <summary>By the names that timelines call them.</summary>
    public Dictionary<string, VelmoCharacterAmbientLight> CharacterAmbientLights { get; } = [];

    /// <inheritdoc cref="CharacterAmbientLights"/>
    public Dictionary<string, VelmoCharacterRimLight> CharacterRimLights { get; } = [];

    /// <summary>
    /// None for a slot outside 0 to Slots - 1, as no light was made under such a name.
    /// </summary>
    public VelmoCharacterAmbientLight? GetCharacterAmbientLight(int slot) => CharacterAmbientLights.GetValueOrDefault(AmbientNameOf(slot));

    public VelmoCharacterRimLight? GetCharacterRimLight(int slot) => CharacterRimLights.GetValueOrDefault(RimNameOf(slot));

    /// <summary>All light of stage and hall.</summary>
    /// <param name="duration">Seconds.</param>
    public void UpdateGlobalIntensity(float intensity, float duration) => intensityFade.To(intensity, duration, 0);

    /// <param name="startTime">Seconds by which it is late.</param>
    /// <inheritdoc cref="UpdateGlobalIntensity"/>
    public void UpdateStageAmbientLight(Color color, float intensity, float duration, float startTime) => ambientFade.To((color, intensity), duration, startTime);

    /// <summary>Whatever shines by itself: windows, lamps, the moon.</summary>
    /// <inheritdoc cref="UpdateStageAmbientLight"/>
    public void UpdateStageGrowLight(float intensity, float duration, float startTime) => glowFade.To(intensity, duration, startTime);

    /// <inheritdoc cref="UpdateStageAmbientLight"/>
    public void UpdateCharacterAmbientLight(Color color, float intensity, int slot, float duration, float startTime) =>
        characterAmbientFades.ElementAtOrDefault(slot)?.To((color, intensity), duration, startTime);

    /// <inheritdoc cref="UpdateStageAmbientLight"/>
    public void UpdateCharacterRimLight(Color color, int slot, float duration, float startTime) => characterRimFades.ElementAtOrDefault(slot)?.To(color, duration, startTime);

    /// <inheritdoc cref="UpdateGlobalIntensity"/>
    public void UpdateFog(Color color, float near, float far, float duration) => fogFade.To((color, near, far), duration, 0);

    /// <param name="offset">Seconds by which it is late.</param>
    /// <inheritdoc cref="UpdateGlobalIntensity"/>
    public void UpdateGlobalSpotLight(Color outerColor, Vector3 position, float radiusNear, float radiusFar, float duration, float offset) =>
        spotLightFade.To((outerColor, position, radiusNear, radiusFar), duration, offset);

    /// <summary>
    /// Slot 0 gives "Character0AmbientLight". Making and finding a light both go through here, so
    /// the names can't drift apart; timelines use them too, so a change here must be made there as
    /// well.
    /// </summary>
    private static string AmbientNameOf(int slot) => string.Create(CultureInfo.InvariantCulture, $"Character{slot}AmbientLight");

    private static string RimNameOf(int slot) => string.Create(CultureInfo.InvariantCulture, $"Character{slot}RimLight");

    /// <summary>
    /// Needs Root, so Setup has to come first. It has to run before the first SpawnStage, which
    /// already sends the spot light to its place through a fade.
    /// </summary>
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

        // Last, because the fades take hold of the lights made above.
        CreateFades();
    }

    private void CreateFades()
    {
        // The fades keep these locals, not the properties. A light that was replaced later would
        // not be followed: its fades would go on changing the old one.
        VelmoGlobalSettings all = globalSettings;
        VelmoAmbientLight air = AmbientLight;
        VelmoGlobalSpotLight spot = GlobalSpotLight;
        intensityFade = Add(() => all.Intensity, it => all.Intensity = it, float.Lerp);
        glowFade = Add(() => air.GlowIntensity, it => air.GlowIntensity = it, float.Lerp);
        ambientFade = Add(() => (air.AmbientColor, air.Intensity), it => (air.AmbientColor, air.Intensity) = it, Mix);
        // The tuples match by place, not by name: FogStart here is Near in the field's type, and
        // FogEnd is Far. Keep the same order in reading, writing and mixing.
        fogFade = Add(
            () => (all.FogColor, all.FogStart, all.FogEnd), it => (all.FogColor, all.FogStart, all.FogEnd) = it,
            static (a, b, t) => (Color.Lerp(a.FogColor, b.FogColor, t), float.Lerp(a.FogStart, b.FogStart, t), float.Lerp(a.FogEnd, b.FogEnd, t)));
        // The place is the local one, counted from the light's parent, and it moves in a straight
        // line along with colour and radii.
        spotLightFade = Add(
            () => (spot.OuterColor, spot.Transform.LocalPosition, spot.RadiusNear, spot.RadiusFar),
            it => (spot.OuterColor, spot.Transform.LocalPosition, spot.RadiusNear, spot.RadiusFar) = it,
            static (a, b, t) => (Color.Lerp(a.OuterColor, b.OuterColor, t), Vector3.Lerp(a.LocalPosition, b.LocalPosition, t), float.Lerp(a.RadiusNear, b.RadiusNear, t), float.Lerp(a.RadiusFar, b.RadiusFar, t)));
        for (int slot = 0; slot < Slots; slot++)
        {
            // Found once for each turn of the loop, so each pair of lambdas holds its own light.
            // Lambdas that held slot itself would all see its last value, Slots, once the loop is
            // over.
            VelmoCharacterAmbientLight ambient = GetCharacterAmbientLight(slot)!;
            VelmoCharacterRimLight rim = GetCharacterRimLight(slot)!;
            characterAmbientFades[slot] = Add(() => (ambient.Color, ambient.Intensity), it => (ambient.Color, ambient.Intensity) = it, Mix);
            characterRimFades[slot] = Add(() => rim.Color, it => rim.Color = it, Color.Lerp);
        }
    }

    /// <summary>
    /// Share 0 gives a and share 1 gives b; from intensity 1 to 3, a share of 0.25 gives 1.5.
    /// </summary>
    private static (Color Color, float Intensity) Mix((Color Color, float Intensity) a, (Color Color, float Intensity) b, float share) =>
        (Color.Lerp(a.Color, b.Color, share), float.Lerp(a.Intensity, b.Intensity, share));

    /// <summary>
    /// Every fade has to be made here: one made elsewhere would be missing from completeFades and
    /// could go on writing after a reset.
    /// </summary>
    private StageFade<T> Add<T>(Func<T> read, Action<T> show, Func<T, T, float, T> mix)
    {
        var fade = new StageFade<T>(Root, read, show, mix);
        completeFades += fade.Complete;
        return fade;
    }

    private void ResetLights()
    {
        // Fades first. One that still ran would write its next step over the values that the
        // resets below have set.
        completeFades?.Invoke();
        globalSettings.ResetFog();
        DirectionalLight.Reset();
        AmbientLight.Reset();
        GlobalSpotLight.Reset();
        foreach (VelmoCharacterAmbientLight light in CharacterAmbientLights.Values) light.Reset();
        foreach (VelmoCharacterRimLight light in CharacterRimLights.Values) light.Reset();
    }
}
