/*
 * Creates the settings and lights of a stage by loading a template under a parent and handing back
 * the component on it. Each public creator pairs a path with a component type and goes through
 * Create to LoadObject, which puts PVPath in front. Those for one person also give the light its
 * place in the formation.
 */
namespace Velmo;

/// <summary>Makes the lights of a stage from the templates that come with the program.</summary>
public static class GraphicsUtility
{
    public static readonly string PVPath = "Core/Common/";
    public static readonly string GlobalSettingsPath = "VelmoGlobalSettings";
    public static readonly string DirectionalLightPath = "Light/VelmoDirectionalLight";
    public static readonly string AmbientLightPath = "Light/VelmoAmbientLight";
    public static readonly string CharacterAmbientLightPath = "Light/VelmoCharacterAmbientLight";
    public static readonly string GlobalSpotLightPath = "Light/VelmoGlobalSpotLight";
    public static readonly string RimLightPath = "Light/VelmoCharacterRimLight";

    public static VelmoGlobalSettings CreateGlobalSettings(SceneObject? parent) => Create<VelmoGlobalSettings>(GlobalSettingsPath, parent);

    public static VelmoDirectionalLight CreateDirectionalLight(SceneObject? parent) => Create<VelmoDirectionalLight>(DirectionalLightPath, parent);

    public static VelmoAmbientLight CreateAmbientLight(SceneObject? parent) => Create<VelmoAmbientLight>(AmbientLightPath, parent);

    public static VelmoGlobalSpotLight CreateGlobalSpotLight(SceneObject? parent) => Create<VelmoGlobalSpotLight>(GlobalSpotLightPath, parent);

    /// <param name="id">The person's place in the formation.</param>
    public static VelmoCharacterAmbientLight CreateCharacterAmbientLight(int id, SceneObject? parent)
    {
        var light = Create<VelmoCharacterAmbientLight>(CharacterAmbientLightPath, parent);
        // Set at once, since the default is 0 and a late update would write the light into the
        // first person's place. Only 0 to 7 reach the shaders' tables.
        light.FormationId = id;
        return light;
    }

    /// <inheritdoc cref="CreateCharacterAmbientLight"/>
    public static VelmoCharacterRimLight CreateCharacterRimLight(int id, SceneObject? parent)
    {
        var light = Create<VelmoCharacterRimLight>(RimLightPath, parent);
        light.FormationId = id;
        return light;
    }

    /// <summary>
    /// "Light/VelmoAmbientLight" is loaded as "Core/Common/Light/VelmoAmbientLight".
    /// </summary>
    public static SceneObject LoadObject(string path, SceneObject? parent) => Templates.Create(PVPath + path, parent);

    /// <summary>
    /// The template must carry a T: the exclamation mark only quiets the compiler, and a missing
    /// component would come back as null.
    /// </summary>
    private static T Create<T>(string path, SceneObject? parent) where T : Component => LoadObject(path, parent).GetComponent<T>()!;
}
