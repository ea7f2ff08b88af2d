/*
 * Creates the lights of the sea scene, takes over the placing and colours of the template's own,
 * and enters each replaced one in timelineBindingObject. Init calls this before it binds the
 * tracks, so the timeline then moves the new objects.
 */
namespace Velmo;

/// <summary>Lights of the template say where the light comes from; in their places stand those that the timeline moves.</summary>
public sealed partial class GachaTapWaitState
{
    private void ReplaceLights(SceneObject lights)
    {
        Replace<VelmoGlobalSettings>("VelmoGlobalSettings", GraphicsUtility.CreateGlobalSettings, static (_, settings) =>
        {
            (settings.FogColor, settings.Intensity) = (Color.Clear, 1);
            settings.Quality = GameLoop.Current.Graphics.DrawsInSoftware ? GraphicsQuality.Low : GraphicsQuality.High;
        });
        Replace<VelmoDirectionalLight>("DirectionalLight", GraphicsUtility.CreateDirectionalLight);
        Replace<VelmoAmbientLight>("AmbientLight", GraphicsUtility.CreateAmbientLight, static (old, light) =>
            (light.AmbientColor, light.Intensity) = (old.AmbientColor, old.Intensity));
        // Has no counterpart in the template and is not bound to a track.
        GraphicsUtility.CreateGlobalSpotLight(lights);
        Replace<VelmoCharacterAmbientLight>("Character0AmbientLight", static parent => GraphicsUtility.CreateCharacterAmbientLight(0, parent), static (old, light) =>
            (light.Color, light.Intensity) = (old.Color, old.Intensity));
        Replace<VelmoCharacterRimLight>("Character0RimLight", static parent => GraphicsUtility.CreateCharacterRimLight(0, parent), static (old, light) => light.Color = old.Color);

        // The name serves twice, as path of the old light and as track to bind. The old one is
        // switched off but still read for its values. The new light is registered before the early
        // return, so a template without such a light still gets its track bound, and the light
        // then keeps the values it was created with.
        void Replace<T>(string name, Func<SceneObject, T> create, Action<T, T>? copy = null) where T : Component
        {
            SceneObject? old = lights.FindByPath(name);
            old?.SetActive(false);
            T light = create(lights);
            timelineBindingObject[name] = light.SceneObject;
            if (old?.GetComponent<T>() is not { } template) return;
            (light.Transform.LocalPosition, light.Transform.LocalRotation) = (template.Transform.LocalPosition, template.Transform.LocalRotation);
            copy?.Invoke(template, light);
        }
    }
}
