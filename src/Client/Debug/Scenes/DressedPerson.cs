/*
 * Builds a character model from a face and a body, which may come from different bundles, and
 * lights the places of a formation. Assemble combines the parts before it sets skin, place and
 * heels on the result. Models and lights meet through the place number alone.
 */
namespace Velmo;

/// <summary>Somebody from the files that "./play content look models" writes, for scenes that know no tables.</summary>
internal static class DressedPerson
{
    /// <summary>
    /// AddLights serves places 0 to 4; a model with a higher place gets no light of its own from
    /// it.
    /// </summary>
    private const int MostPeople = 5;

    /// <param name="place">In the formation.</param>
    public static CharacterModel Assemble(Bundle bundle, float height, int place) => Assemble(bundle, bundle, "body", height, place);

    /// <param name="template">Of the clothes: "sit_body" for somebody who sits.</param>
    public static CharacterModel Assemble(Bundle head, Bundle clothes, string template, float height, int place)
    {
        var group = new CharacterModelPartsGroup();
        (group.Face.Prefab, group.Body.Prefab) = (head.Load<Template>("face"), clothes.Load<Template>(template));
        CharacterModel model = ModelUtility.CombineChatacterModel(group, new LiveCharacterModelData(new MasterGameCharacter(), "", "", ""), height, null)!;
        // Only some bundles need to have this; it hangs on the head and so moves with it.
        if (head.Load<Template>("optional") is { } worn) worn.Create(model.SceneObject.FindDeep("Head"));
        // The colours come from the bundle of the head, so the skin of a body in somebody else's
        // clothes still matches the face.
        ShaderValues skin = head.Load<Material>("face")!.Values;
        model.SetupSkin(
            skin.Color(ShaderPropertyID.DEFAULT_SKIN_COLOR_ID), skin.Color(ShaderPropertyID.SHADOW1_SKIN_COLOR_ID), skin.Color(ShaderPropertyID.SHADOW2_SKIN_COLOR_ID));
        model.SetupFormation(place);
        model.SetupHeelOffset();
        return model;
    }

    public static void AddLights()
    {
        new SceneObject("sun").AddComponent<VelmoDirectionalLight>().Transform.LocalEulerAngles = new Vector3(33, 131, 0);
        for (int place = 0; place < MostPeople; place++)
        {
            new SceneObject("air").AddComponent<VelmoCharacterAmbientLight>().FormationId = place;
            var lamp = new SceneObject("lamp").AddComponent<VelmoCharacterRimLight>();
            (lamp.FormationId, lamp.Color, lamp.Transform.LocalEulerAngles) = (place, new Color(0.5f, 0.47f, 0.42f), new Vector3(20, -60, 0));
        }
    }
}
