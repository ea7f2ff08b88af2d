/*
 * Builds a model, sends it through its file format and shows the copy that was read back, so a
 * fault in writing or reading would be seen at once. OnCreated adds spring bones to the braids and
 * a collider to the chest, then points a camera at the singer and shows its picture on a canvas.
 * OnUpdate turns the five dancing bones and opens the mouth; the braids get no angles from here.
 */
namespace Velmo;

/// <summary>
/// The way of every model, from numbers to the picture: built, written as a file, read again, drawn with smooth edges. Bones dance, the mouth
/// takes on another form, and the braids follow by themselves.
/// </summary>
[Scene("A model that was written and read: bones, forms and swinging hair")]
public sealed class PaperSinger : DrawnScene
{
    private const float Beat = 0.5f;

    private RenderTexture picture = null!;
    private SceneObject singer = null!;
    private SkinnedMeshRenderer mouth = null!;

    /// <summary>Where the camera stands around the singer, in degrees; 0 is before the face.</summary>
    public float Angle { get; set; } = 15;

    protected override void OnCreated()
    {
        ModelAsset model = PaperSingerModel.Create(PaperSingerModel.Print());
        // The singer comes from the bytes, not from the model that was built.
        singer = ModelFile.Read(model.Name, ModelFile.Write(model)).Create();
        mouth = singer.FindDeep("mouth")!.GetComponent<SkinnedMeshRenderer>()!;
        foreach (string bone in (string[])["Left_Braid_1", "Left_Braid_2", "Left_Braid_3", "Right_Braid_1", "Right_Braid_2", "Right_Braid_3"])
            singer.FindDeep(bone)!.AddComponent<VelmoSpringBone>().ColliderFlags = VelmoSpringBone.ColliderFlag.Chest;
        var chest = new SceneObject("CL_Chest", singer.FindDeep("Chest")).AddComponent<CapsuleCollider>();
        (chest.Radius, chest.Height) = (0.17f, 0.5f);
        ModelUtility.SpringBoneSetup(singer);
        singer.AddComponent<SpringManager>();

        SceneObject root = AddCanvas(new Gradient(Color.Parse("#DDF3F5"), Color.Parse("#FFE3EC")));
        RawImage film = Place<RawImage>(root, default, default);
        film.RectTransform.Stretch();
        // Sized to the screen once, at this moment.
        film.Texture = picture = new RenderTexture(Screen.Width, Screen.Height) { Samples = 4 };
        Camera camera = new SceneObject("camera").AddComponent<Camera>();
        (camera.Target, camera.Order, camera.BackgroundColor) = (picture, -1, Color.Clear);
        (camera.IsOrthographic, camera.FieldOfView, camera.Near) = (false, 30, 0.1f);
        camera.Layers = RenderLayers.Mask("Default");
        // The singer faces +Z, so the camera needs half a turn to look back at the face. Angle is
        // read only here.
        camera.Transform.LocalEulerAngles = new Vector3(4, 180 + Angle, 0);
        // Stepping back along its own view keeps the point 0.84 m up in the centre at every angle.
        camera.Transform.LocalPosition = new Vector3(0, 0.84f, 0) - camera.Transform.Forward * 3.4f;
    }

    protected override void OnUpdate()
    {
        // The beat gains pi every half second. The sway takes half of it and returns after 2 s,
        // the head nods once a second, and the mouth opens every half second.
        float beat = (float)Time.SinceSceneLoad / Beat * MathF.PI, sway = MathF.Sin(beat / 2);
        Bend("Position", 0, sway * 25, 0);
        Bend("Chest", 0, 0, sway * 9);
        Bend("Head", MathF.Sin(beat) * 5, 0, -sway * 14);
        // The arms swing in turn: at sway 1 they stand at -120 and 20 degrees, at sway -1 at -20
        // and 120.
        Bend("Left_Arm", 0, 0, -70 - 50 * sway);
        Bend("Right_Arm", 0, 0, 70 - 50 * sway);
        mouth.SetMorph(mouth.FindMorph("sing"), MathF.Abs(MathF.Sin(beat)));
    }

    protected override void OnDestroyed() => picture.DestroyImmediate();

    /// <summary>
    /// Sets the whole rotation instead of adding to it, so no error builds up. The bone is looked
    /// up by name on each call and must exist.
    /// </summary>
    private void Bend(string bone, float x, float y, float z) => singer.FindDeep(bone)!.Transform.LocalEulerAngles = new Vector3(x, y, z);
}
