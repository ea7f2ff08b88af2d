using Velmo.Engine;

namespace Velmo;

/// <summary>What is seen and heard of each hit, and of touches that hit nothing.</summary>
public sealed class TapEffectView : Renderer
{
    private const float ShowTime = 0.3f;
    private const int MostHits = 32, Fingers = 10;

    [Part] private readonly LaneFlashView laneFlash = null!;

    private readonly (HitLight Light, float Age)[] hits = new (HitLight, float)[MostHits];
    private readonly int[] lastTapLanes = new int[Fingers];
    private long lastFrame;
    private int next;

    public TapEffectView()
    {
        SortingOrder = FieldOrder.Hits;
        Array.Fill(hits, (default, ShowTime));
    }

    /// <summary>How many lights are to be seen.</summary>
    public int ShownCount => hits.Count(static hit => hit.Age < ShowTime);

    /// <summary>Makes the first hit as quick as the next.</summary>
    public void Setup()
    {
        HitLight.WarmUp();
        TapSounds.Prepare();
    }

    public void Clear()
    {
        Array.Fill(hits, (default, ShowTime));
        laneFlash.Clear();
    }

    public void Excute(INote note)
    {
        if (note.Result <= NoteResult.Pass || note.Category is NoteCategory.Combo or NoteCategory.Hidden) return;
        TapSounds.Excute(note);
        int strings = note switch
        {
            { Category: NoteCategory.Connection } => 0,
            { Result: NoteResult.Good } => 1,
            { Result: NoteResult.Great } => 3,
            { Result: >= NoteResult.Perfect } => 5,
            _ => 0,
        };
        float lean = note.Direction switch { NoteDirection.Left => -1, NoteDirection.Right => 1, _ => 0 };
        var light = new HitLight(note.LaneStartF, note.LaneEndF, HitLight.ColorOf(note), strings, lean);
        Show(light);
        if (note.Category != NoteCategory.Connection) laneFlash.Show(light);
    }

    /// <summary>A finger that slides over empty lanes lights up each new one.</summary>
    public void Unpicked(int lane, Touch touch)
    {
        bool isTracked = touch.FingerId < Fingers;
        if (touch.Phase != TouchPhase.Began)
        {
            if (Time.Frame - lastFrame > 1) return;
            lastFrame = Time.Frame;
            if (!isTracked || lastTapLanes[touch.FingerId] == lane) return;
        }

        lastFrame = Time.Frame;
        if (isTracked) lastTapLanes[touch.FingerId] = lane;
        var light = new HitLight(lane, lane, HitColor.Empty);
        Show(light);
        laneFlash.Show(light);
        TapSounds.Play(LiveSoundDefine.SE_LIVE_TAP);
    }

    protected override void OnUpdate()
    {
        foreach (ref (HitLight Light, float Age) hit in hits.AsSpan()) hit.Age += Time.DeltaTime;
    }

    protected override void Draw(DrawList list, Camera camera)
    {
        foreach (ref readonly (HitLight Light, float Age) hit in hits.AsSpan())
            if (hit.Age < ShowTime) hit.Light.Draw(list, Transform.LocalToWorld, hit.Age / ShowTime);
    }

    private void Show(in HitLight light)
    {
        hits[next] = (light, 0);
        next = (next + 1) % MostHits;
    }
}
