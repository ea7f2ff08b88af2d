/*
 * Builds two rows of dressed avatars and films them into a texture that fills the screen. `Show`
 * runs as a routine: it sets up the lights, makes the avatars one after another, and calls `Film`
 * last. `IsPreparing` is raised for all that time, and `OnUpdate` lowers it if an error is logged.
 * The properties are read while the scene is built, so later changes to them have no effect on
 * what already stands.
 */
using System.Collections;

namespace Velmo;

/// <summary>Avatars as players dress them, from before and from behind.</summary>
[Scene("Avatars: --set coats=1,8 --set things=6 --set motion=7 --set turn=180 --set dark=true --set each=7")]
public sealed class Avatars : SceneEntryPoint
{
    /// <summary>
    /// Metres between neighbours; `Film` uses it too, to work out how wide the row is.
    /// </summary>
    private const float Apart = 0.98f;

    private RenderTexture? picture;

    /// <summary>By their numbers in the tables. Who comes after the last one begins anew.</summary>
    public int[] Coats { get; set; } = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10];

    public int[] Things { get; set; } = [6, 1, 4, 2, 7, 10, 9, 8, 5, 3];

    /// <summary>What they do; 0 lets each do something else.</summary>
    public int Motion { get; set; }

    public float Turn { get; set; }

    /// <summary>As in a hall: lit by the stage and by what they hold.</summary>
    public bool Dark { get; set; }

    /// <summary>How many stand in a row.</summary>
    public int Each { get; set; } = 10;

    protected override void OnFirstFrame() => StartRoutine(Show());

    /// <summary>Whoever waits for a picture gets to see what has failed.</summary>
    protected override void OnUpdate()
    {
        // A routine that breaks off never reaches its own last line, and the preparing would go on
        // without end.
        if (Log.Errors > 0) GameLoop.Current.IsPreparing = false;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        picture?.DestroyImmediate();
    }

    private IEnumerator Show()
    {
        GameLoop.Current.IsPreparing = true;
        yield return Gallery.Enter("far");
        var set = new SceneObject("set", SceneObject) { Layer = LayerID.LivePV };
        AddLights(set);
        MasterAvatarMotion[] motions = [.. MasterDataManager.Instance.GetMasterAvatarMotionList()!];
        // The first `Each` stand in the upper row and are turned by 180 degrees, the rest in the
        // lower one without that turn.
        for (int i = 0; i < Each * 2; i++)
        {
            bool isBack = i >= Each;
            var place = new SceneObject("place", set);
            // Centres the row on zero: with ten, the first stands at (0 - 4.5) * 0.98 = -4.41 and
            // the last at 4.41.
            place.Transform.LocalPosition = new Vector3((i % Each - (Each - 1) / 2f) * Apart, isBack ? 0 : 1.62f, 0);
            place.Transform.LocalEulerAngles = new Vector3(0, Turn + (isBack ? 0 : 180), 0);
            // Lists shorter than the rows begin anew. With the ten defaults, 3 and 13 both get
            // coat 4 and thing 2, so a column shows the same dress from both sides. An empty list
            // would fail at the remainder.
            var look = new AvatarModelData(Coats[i % Coats.Length], Things[i % Things.Length], i % 10 + 1, 0, i % 3 + 1);
            Task<AvatarModel> made = AvatarFactory.CreateAsync(look, place);
            while (!made.IsCompleted) yield return null;
            // `i % Each` comes first, so both avatars of a column move alike even when there are
            // fewer motions than places.
            MasterAvatarMotion motion = Motion > 0 ? MasterDataManager.Instance.GetMasterAvatarMotion(Motion)! : motions[i % Each % motions.Length];
            made.Result.ChangeMotion(motion, 0, Kt.PlayableAnimatorLoopType.Loop);
            made.Result.LeftPenlight.ChangeColor(PenlightColorData.Get(i % 10 + 1));
            // Steps by three to part the hands: for 4 the left takes colour 5 and the right 12 %
            // 10 + 1 = 3. Both stay within 1 to 10.
            made.Result.RightPenlight.ChangeColor(PenlightColorData.Get((i * 3) % 10 + 1));
            made.Result.SceneObject.SetLayer(LayerID.LivePV);
        }

        Film(set);
        // Only now are avatars, lights and camera all there for a picture.
        GameLoop.Current.IsPreparing = false;
    }

    private void AddLights(SceneObject set)
    {
        GraphicsUtility.CreateGlobalSettings(set).Quality = GraphicsQuality.High;
        GraphicsUtility.CreateAmbientLight(set).AmbientColor = Dark ? new Color(0.5f, 0.45f, 0.7f) : Color.White;
        GraphicsUtility.CreateDirectionalLight(set).Transform.LocalEulerAngles = new Vector3(38, -35, 0);
        if (!Dark) return;
        AudienceLight light = set.AddComponent<AudienceLight>();
        (light.Shade, light.Held, light.StageWay, light.StageColor, light.StageStrength) = (new Color(0.62f, 0.66f, 0.55f), 1, new Vector3(0.3f, -0.3f, -0.9f), Color.Parse("#ff8ac0"), 1);
    }

    private void Film(SceneObject set)
    {
        Canvas canvas = Canvas.CreateRoot("CanvasRoot");
        RawImage film = new SceneObject("film", canvas.SceneObject, isRect: true).AddComponent<RawImage>();
        film.RectTransform.Stretch();
        // Kept in the field because `OnDestroyed` has to free it.
        film.Texture = picture = new RenderTexture(Screen.Width, Screen.Height) { Samples = 4 };
        Camera camera = new SceneObject("camera", set).AddComponent<Camera>();
        (camera.IsOrthographic, camera.FieldOfView, camera.Near, camera.Order, camera.Layers, camera.Target) = (false, 20, 0.1f, -1, RenderLayers.Mask("LiveMV"), picture);
        camera.BackgroundColor = Dark ? Color.Parse("#2a1c52") : Color.Parse("#ffe9d2");
        // Distance at which the needed height fills the view: half the height over the tangent of
        // half the angle. The 10 must stay half of `FieldOfView`. Ten avatars at 16:9 need 9.8 /
        // 1.78 + 0.2 = 5.71 metres, which gives about 16.2; few avatars fall back on 3.3, the
        // height for both rows.
        float far = MathF.Max(3.3f, Each * Apart / camera.Aspect + 0.2f) / 2 / MathF.Tan(float.DegreesToRadians(10));
        camera.Transform.LocalPosition = new Vector3(0, 1.9f, -far);
        camera.Transform.LookAt(new Vector3(0, 1.48f, 0));
    }
}
