/*
 * Builds a stage and a crowd of far avatars that all make one motion, seen by a fixed camera. Show
 * runs once as a routine: it signs in, fetches the bundles, sets up stage, lights and crowd, and
 * lastly the camera in Film. Meanwhile OnUpdate runs in each frame and drives the crowd as soon as
 * Show has made it. IsPreparing stays true until all is built, or until an error is logged.
 */
using System.Collections;

namespace Velmo;

/// <summary>The hall full of people who do one thing, without a show.</summary>
[Scene("The hall and its crowd: --set stage=1 --set motion=7 --set view=me (gallery, stage, third, wide) --set colors=8,9 --set count=3000 --set beat=1.3 --set full=true")]
public sealed class HallCrowd : SceneEntryPoint
{
    /// <summary>
    /// Eye and At are in the space of the turned stage, not of the hall. Angle goes to the camera's
    /// parameters in Film.
    /// </summary>
    private static readonly Dictionary<string, (Vector3 Eye, Vector3 At, float Angle)> Views = new()
    {
        ["me"] = (new(0.7f, HallPlan.Ground(8.9f) + 1.5f, 8.9f), new(0, 2.4f, 0), 60), ["gallery"] = (new(-21.4f, HallPlan.Ground(27) + 5.6f, 28), new(2.2f, 0.6f, 4), 42),
        ["stage"] = (new(0.9f, 2.7f, -3.1f), new(-0.5f, 1.5f, 16), 58), ["wide"] = (new(0, 6.5f, 30), new(0, 2.4f, 0), 50), ["third"] = (new(1, HallPlan.Ground(8.9f) + 1.9f, 11.9f), new(0.7f, 1, 6), 50),
    };

    private RenderTexture? picture;
    /// <summary>
    /// Null until Show has fetched and built the stage, whatever its type says, hence the ?. in
    /// OnUpdate.
    /// </summary>
    private FarAvatarGroup crowd = null!;

    public int Stage { get; set; } = 1;

    public int Motion { get; set; } = 7;

    /// <summary>
    /// Has to be a key of Views; any other name throws in Film.
    /// </summary>
    public string View { get; set; } = "me";

    /// <summary>Of the lights, by their numbers.</summary>
    public int[] Colors { get; set; } = [8, 8, 8, 9, 7];

    public int Count { get; set; } = 3000;

    /// <summary>Where in the bar everybody is. Below 0 they go on.</summary>
    public float Beat { get; set; } = 0.3f;

    /// <summary>Draws as with a graphics card, however long it takes.</summary>
    public bool Full { get; set; }

    protected override void OnFirstFrame()
    {
        if (Full && GameLoop.Current.Graphics.Device is { } device) device.DrawsInSoftware = false;
        StartRoutine(Show());
    }

    /// <summary>Whoever waits for a picture gets to see what has failed.</summary>
    protected override void OnUpdate()
    {
        if (Log.Errors > 0) GameLoop.Current.IsPreparing = false;
        crowd?.ShowAt(Time.Now);
        // A bar has four beats, so Beat 1.3 becomes a progress of 0.325. The same progress is
        // given in each frame, which holds everybody in one pose of the bar.
        if (Beat >= 0) crowd?.UpdateRhythm(new MusicScoreInfo { bar = 1, barProgress = Beat / 4, time = 1 }, new AvatarEvent(0, 0, Motion, 1, 0.04f));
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
        // The stage and the avatars are read from these bundles, so the fetch has to end before
        // anything below.
        yield return DemoContent.Fetch(
            asks: false, MusicVideoBundles.StageOf(Stage), AssetBundleNames.GetVirtualLiveAvatarBundleName("low_right"), AssetBundleNames.GetVirtualLiveAvatarMotionBundleName());
        var hall = new SceneObject("hall", SceneObject);
        var turned = new SceneObject("stage", hall);
        // Whatever hangs under this object, lights and camera included, has x and z reversed
        // against the hall. The crowd hangs under the hall itself and is not turned.
        turned.Transform.LocalEulerAngles = new Vector3(0, 180, 0);
        if (BundleReader.Create(MusicVideoBundles.StageOf(Stage), "stage_vr", turned) is not { } stage) yield break;
        foreach (StageWonder it in stage.GetComponentsInChildren<StageWonder>()) it.Amount = 0.6f;
        foreach (LiveMonitor it in stage.GetComponentsInChildren<LiveMonitor>()) it.Image = LiveMonitor.ImageType.AnimationSheet;
        AddLights(turned);
        LiveMonitor.MusicTime = 20;

        crowd = new SceneObject("crowd", hall).AddComponent<FarAvatarGroup>();
        crowd.Setup(VirtualLiveSetting.Load());
        AvatarMap map = AvatarMap.Read(Resources.Load<TextAsset>(FormattableString.Invariant($"OnDemand/avatar_map/{Stage:0000}"))!.Text);
        // The map has a limited number of places, so a greater Count only fills them all.
        for (int i = 0; i < Math.Min(Count, map.AvatarPositions.Length); i++) crowd.Relayout(map.AvatarPositions[i], map.CenterPosition, i);
        crowd.ChangeMotion(MasterDataManager.Instance.GetMasterAvatarMotion(Motion)!, 0);
        crowd.StartAdjustRhythm();
        // Each entry gets an equal share of the range from 0 to 1: with five colours the first has
        // 0 to 0.2 and the second 0.2 to 0.4. A number that is listed twice gets two shares.
        for (int i = 0; i < Colors.Length; i++) crowd.ChangePenlightColor(PenlightColorData.Get(Colors[i]), (float)i / Colors.Length, (i + 1f) / Colors.Length, 0);
        hall.SetLayer(LayerID.LivePV);
        Film(turned);
        GameLoop.Current.IsPreparing = false;
    }

    private static void AddLights(SceneObject stage)
    {
        GraphicsUtility.CreateGlobalSettings(stage).Quality = GraphicsQuality.High;
        VelmoAmbientLight air = GraphicsUtility.CreateAmbientLight(stage);
        (air.AmbientColor, air.Intensity, air.GlowIntensity) = (Color.Parse("#e0b0e8"), 0.66f, 1);
        GraphicsUtility.CreateDirectionalLight(stage).Transform.LocalEulerAngles = new Vector3(38, 150, 0);
        AudienceLight light = stage.AddComponent<AudienceLight>();
        (light.Shade, light.StageWay, light.StageColor, light.StageStrength) = (new Color(0.7f, 0.74f, 0.58f), new Vector3(0, -0.12f, -0.99f), Color.Parse("#ff6ab0"), 0.95f);
    }

    private void Film(SceneObject stage)
    {
        Canvas canvas = Canvas.CreateRoot("CanvasRoot");
        RawImage film = new SceneObject("film", canvas.SceneObject, isRect: true).AddComponent<RawImage>();
        film.RectTransform.Stretch();
        // The camera draws into this texture and the image on the canvas shows it. It is kept in a
        // field because OnDestroyed has to destroy it.
        film.Texture = picture = new RenderTexture(Screen.Width, Screen.Height);
        SceneObject main = CameraUtility.CreateMainCamera(stage);
        main.GetComponent<MainCamera>()!.Setup(picture);
        PostEffect lens = main.GetComponentInChildren<PostEffect>()!;
        (lens.Quality, lens.TransitionRange, lens.FocalRegion) = (RenderingQuality.High, 70, 18);
        Camera camera = lens.GetComponent<Camera>()!;
        (camera.Layers, camera.Far) = (RenderLayers.Mask("LiveMV"), 140);
        (Vector3 eye, Vector3 at, float angle) = Views[View];
        lens.Transform.LocalPosition = eye;
        // LookAt wants a point in the world, so the target is taken out of stage space first:
        // (-0.5, 1.5, 16) becomes (0.5, 1.5, -16) in the hall. The eye has to be in place before,
        // as the direction depends on it.
        lens.Transform.LookAt(stage.Transform.TransformPoint(at));
        // The camera reads its settings from this transform: the angle as a hundredth in z, the
        // distance from the eye to the stage's origin in the scale's x. For "wide" that is 0.5 and
        // about 30.7.
        Transform parameters = main.FindDeep("parameterTransform")!.Transform;
        (parameters.LocalPosition, parameters.LocalScale) = (new Vector3(0, 0, angle / 100), new Vector3(eye.Length(), 0, 0));
    }
}
