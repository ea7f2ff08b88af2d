/*
 * Shows the status of the performance on the ring, by a band with a picture and by the water of
 * the fountain. UpdateStatus only sets which of the two is wanted, and OnUpdate moves their
 * strengths there frame by frame, then writes them to the band's shader values and to the jets.
 * Setup must come first, since it finds the renderer and the jets in the square and creates the
 * enter area that UpdateStatus switches.
 */
namespace Velmo;

/// <summary>The ring: a band turns about it while it is shut; open, its water rises.</summary>
public sealed class VirtualLiveLobbyFieldView : Component
{
    /// <summary>
    /// Both times are seconds for the whole way between 0 and 1.
    /// </summary>
    private const float RING_ROTATE_SPEED = 2.5f, FadeTime = 1.2f, RiseTime = 1.6f;
    private const string RING_READY_TEX_PATH = "VirtualLive/Lobby/RingReady", RING_END_TEX_PATH = "VirtualLive/Lobby/RingEnd";

    private static readonly ValueName ScrollSpeed = "_ScrollSpeed", BandAlpha = "_BandAlpha";

    private readonly Dictionary<LiveScheduleStatus, RingPicture> ringDisplayTextures = [];
    private StageWonder[] fountain = [];
    private MeshRenderer ringDisplayRenderer = null!;
    private float band, water;
    private bool isBandShown, isWaterOn;

    public VirtualLiveLobbyEnterArea EnterArea { get; private set; } = null!;

    /// <param name="opening">When the doors open, for the band to tell.</param>
    public void Setup(SceneObject square, string opening)
    {
        ringDisplayRenderer = square.FindDeep("Band")!.GetComponent<MeshRenderer>()!;
        ringDisplayRenderer.Values = new ShaderValues();
        ringDisplayRenderer.Values.Set(ScrollSpeed, RING_ROTATE_SPEED);
        fountain = [.. square.FindDeep("Fountain")!.GetComponentsInChildren<StageWonder>()];
        ringDisplayTextures[LiveScheduleStatus.ready] = RingPicture.Create(RING_READY_TEX_PATH, SceneObject, opening);
        ringDisplayTextures[LiveScheduleStatus.end] = RingPicture.Create(RING_END_TEX_PATH, SceneObject, opening);
        EnterArea = new SceneObject("enterArea", SceneObject).AddComponent<VirtualLiveLobbyEnterArea>();
        Vector2 ring = SquarePlan.Instance.Ring;
        EnterArea.Transform.Position = new Vector3(ring.X, SquareThing.FloorHeight, ring.Y);
    }

    /// <summary>
    /// The enter area switches at once, but the water needs its 1.6 seconds, so one can go in while
    /// it still rises.
    /// </summary>
    public void UpdateStatus(LiveScheduleStatus status, bool isAtOnce)
    {
        isBandShown = status is LiveScheduleStatus.ready or LiveScheduleStatus.end;
        isWaterOn = EnterArea.IsActive = status is LiveScheduleStatus.open or LiveScheduleStatus.live;
        // Open and live have no picture of their own: the last one stays on the band while it
        // fades out.
        if (ringDisplayTextures.TryGetValue(status, out RingPicture? picture)) ringDisplayRenderer.Values!.Set(ShaderPropertyID.MAIN_TEX_ID, picture.Texture);
        // Skips the fade by putting both strengths at their goals, for a square that is shown for
        // the first time.
        if (isAtOnce) (band, water) = (isBandShown ? 1 : 0, isWaterOn ? 1 : 0);
    }

    protected override void OnUpdate()
    {
        // Before Setup there are no jets, and no renderer to write to either.
        if (fountain.Length == 0) return;
        band = Towards(band, isBandShown, FadeTime);
        water = Towards(water, isWaterOn, RiseTime);
        ringDisplayRenderer.Values!.Set(BandAlpha, band);
        ringDisplayRenderer.Values.Set(ShaderPropertyID.LOCAL_TIME_ID, (float)Time.SinceSceneLoad);
        // A band that has faded out wholly is switched off, and comes back with the first step
        // above 0.
        ringDisplayRenderer.SceneObject.SetActive(band > 0);
        foreach (StageWonder jet in fountain) jet.Amount = water;
        LiveMonitor.MusicTime = (float)Time.SinceSceneLoad;
    }

    /// <summary>
    /// A frame of 0.3 seconds moves the band by 0.3 / 1.2 = 0.25; the clamp stops it exactly at 0
    /// or 1, which the test for a visible band relies on.
    /// </summary>
    private static float Towards(float value, bool isOn, float seconds) => Math.Clamp(value + (isOn ? 1 : -1) * Time.DeltaTime / seconds, 0, 1);
}
