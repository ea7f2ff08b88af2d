namespace Velmo;

/// <summary>What is seen, heard and felt of each hit, and of touches that hit nothing.</summary>
public sealed class TapEffectView : Component
{
    private const int Fingers = 10;

    private readonly int[] lastTapLanes = new int[Fingers];
    private HitEffects effects = null!;
    private HitEffect? tapLane;
    private bool isEnableVibration;
    private long lastFrame;

    /// <summary>Makes the first hit as quick as the next.</summary>
    public void Setup(bool isEnableVibration)
    {
        this.isEnableVibration = isEnableVibration;
        TapSounds.Prepare();
        effects = new HitEffects(SceneObject);
        effects.Load();
        tapLane = effects.Load(LiveEffectDefine.FX_LANE_TAP);
    }

    public void Clear() => effects.Clear();

    public void Excute(INote note)
    {
        if (note.Result <= NoteResult.Pass || note.Category is NoteCategory.Combo or NoteCategory.Hidden) return;
        effects.Play(note);
        TapSounds.Excute(note);
        if (isEnableVibration) TapVibration.Excute(note);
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
        tapLane?.Play(new LaneHit(lane, lane));
        TapSounds.Play(LiveSoundDefine.SE_LIVE_TAP);
    }
}
