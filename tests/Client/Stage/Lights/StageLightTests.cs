/*
 * Checks what lights and settings of a stage hand to shaders. Components are created under one
 * stage object, Step lets them write, and the tests read the result from the global values or, for
 * a single renderer, from its own. Global values are kept by name, not by light, so a later light
 * can overwrite an earlier one and a value can outlast the object that wrote it.
 */
namespace Velmo.Client.Tests;

public sealed class StageLightTests : ClientTest
{
    private readonly SceneObject stage;

    public StageLightTests() => stage = new SceneObject("stage");

    private ShaderValues Values => Game.Graphics.GlobalValues;

    [Fact]
    public void Lights_tell_shaders_their_values_in_every_frame()
    {
        VelmoGlobalSettings settings = GraphicsUtility.CreateGlobalSettings(stage);
        (settings.FogStart, settings.FogEnd, settings.FogColor) = (10, 30, Color.White);
        VelmoGlobalSpotLight spot = GraphicsUtility.CreateGlobalSpotLight(stage);
        (spot.RadiusNear, spot.RadiusFar, spot.Transform.Position) = (3, 4, new Vector3(1, 2, 3));
        VelmoDirectionalLight sun = GraphicsUtility.CreateDirectionalLight(stage);
        sun.Transform.LocalEulerAngles = new Vector3(0, 90, 0);
        VelmoAmbientLight ambient = GraphicsUtility.CreateAmbientLight(stage);
        (ambient.Intensity, ambient.GlowIntensity) = (0.5f, 2);
        Step();
        // Fog from 10 to 30 gives 30 / 20 = 1.5 and 1 / 20 = 0.05. Taking 0.05 per unit of
        // distance from 1.5 leaves 1 at the start and 0 at the end.
        Assert.Equal(new Vector4(1.5f, 0.05f, 0, 0), Values.Vector(ShaderPropertyID.VELMO_FOG_FACTOR_ID));
        // Radii arrive squared: 3 becomes 9 and 4 becomes 16.
        Assert.Equal((9, 16), (Values.Float(ShaderPropertyID.VELMO_GLOBAL_SPOT_LIGHT_RADIUS_NEAR_ID), Values.Float(ShaderPropertyID.VELMO_GLOBAL_SPOT_LIGHT_RADIUS_FAR_ID)));
        Assert.Equal(new Vector4(1, 2, 3, 0), Values.Vector(ShaderPropertyID.VELMO_GLOBAL_SPOT_LIGHT_POS_ID));
        Assert.Equal(1, Values.Vector(ShaderPropertyID.VELMO_DIRECTIONAL_LIGHT_ID).X, 0.0001f);
        Assert.Equal((0.5f, 2), (Values.Float(ShaderPropertyID.VELMO_LIGHT_INTENSITY_ID), Values.Float(ShaderPropertyID.VELMO_GLOW_LIGHT_INTENSITY_ID)));

        settings.FogStart = 30; // It ends where it starts: there is none.
        Step();
        // Dividing by a length of zero is avoided: 1 and 0 give the same factor of 1 at every
        // distance.
        Assert.Equal(Vector4.UnitX, Values.Vector(ShaderPropertyID.VELMO_FOG_FACTOR_ID));

        // They shine on when they are gone.
        stage.DestroyImmediate();
        // No light is left to write, so the last value has to stay through this frame.
        Step();
        Assert.Equal(0.5f, Values.Float(ShaderPropertyID.VELMO_LIGHT_INTENSITY_ID));
    }

    [Fact]
    public void Lights_of_people_share_one_list_for_the_whole_formation()
    {
        GraphicsUtility.CreateCharacterAmbientLight(2, stage).Intensity = 0.3f;
        // The same place as the light before; the later one has to win, so 0.7 is expected and not
        // 0.3.
        GraphicsUtility.CreateCharacterAmbientLight(2, stage).Intensity = 0.7f;
        GraphicsUtility.CreateCharacterAmbientLight(5, stage).Intensity = 0.9f;
        GraphicsUtility.CreateCharacterAmbientLight(8, stage).Intensity = 4; // Nobody stands there.
        GraphicsUtility.CreateCharacterRimLight(7, stage).Color = Color.Black;
        Step();
        ReadOnlySpan<float> all = Values.Numbers(ShaderPropertyID.VELMO_CHARACTER_AMBIENT_LIGHT_INTENSITY_ARRAY_ID);
        // The list keeps its eight places, 0 to 7, and the light for place 8 neither lengthens it
        // nor changes these entries.
        Assert.Equal((8, 0.7f, 0.9f), (all.Length, all[2], all[5]));
        // A colour takes four numbers, so that of place 7 begins at 7 × 4 = 28 and ends the list.
        Assert.Equal(Color.Black.ToVector4(), new Vector4(Values.Numbers(ShaderPropertyID.VELMO_RIM_LIGHT_COLOR_ARRAY_ID)[28..]));
    }

    [Fact]
    public void A_renderers_own_colour_leaves_its_other_values_alone()
    {
        var renderer = stage.AddComponent<MeshRenderer>();
        // The renderer has values of its own before the colour component arrives, which has to add
        // to them and not replace them.
        renderer.Values = new ShaderValues();
        renderer.Values.Set(ShaderPropertyID.ALPHA_ID, 0.5f);
        stage.AddComponent<ShaderProperty>().Color = Color.Black;
        Step();
        Assert.Equal((0.5f, Color.Black), (renderer.Values.Float(ShaderPropertyID.ALPHA_ID), renderer.Values.Color(ShaderPropertyID.COLOR_ID)));
    }

    [Fact]
    public void Shaders_that_come_with_the_program_are_compiled_once()
    {
        SingletonManager.CreateInstance<VelmoSingletonManager>();
        // Has to run before the collections are fetched, as the test expects them warmed up
        // already. A collection that is null fails the check as well.
        ShaderPreloader.PreloadShadersInLive();
        ShaderVariantCollection?[] all = [.. new[] { "live", "common", "unlit", "particles", "sandbox" }.Select(ShaderPreloader.GetAssetBundleShaderVariantCollection), ShaderPreloader.GetResourcesShaderVariantCollection("Live")];
        Assert.All(all, static collection => Assert.True(collection!.IsWarmedUp));
    }
}
