namespace Velmo;

/// <summary>The light under a hold and its sound, as long as it is held. Each tick that scores lets it flare up.</summary>
public sealed class LongTapEffectView : Renderer
{
    private const int MostOfType = 10;

    /// <summary>As old as the light under a hold gets between two ticks.</summary>
    private const float RestingAge = 0.5f;

    private readonly Hold[] holds = new Hold[2 * MostOfType];
    private (HitEffect? Aura, HitEffect? Gen) normal, critical;

    public LongTapEffectView() => SortingOrder = FieldOrder.HitGlows;

    public void Setup()
    {
        var effects = new HitEffects(SceneObject);
        normal = (effects.Load(LiveEffectDefine.FX_LONG_HOLD_AURA), effects.Load(LiveEffectDefine.FX_LONG_HOLD_GEN));
        critical = (effects.Load(LiveEffectDefine.FX_CRITICAL_LONG_HOLD_AURA), effects.Load(LiveEffectDefine.FX_CRITICAL_LONG_HOLD_GEN));
    }

    /// <summary>Prepares for a hold that has come into view. One that goes on from another keeps the light of the first.</summary>
    public void Add(LongNote note)
    {
        if (note.ParentNote is not null || IndexOf(note) >= 0) return;
        int first = note.Type == NoteType.Critical ? MostOfType : 0;
        int free = Array.FindIndex(holds, first, MostOfType, static hold => hold.Note is null);
        if (free >= 0) holds[free] = new Hold { Note = note };
    }

    public void Remove(INote note)
    {
        int index = IndexOf(note);
        if (index < 0) return;
        Stop(ref holds[index]);
        holds[index] = default;
    }

    /// <summary>Whether the light of a hold lies on a lane.</summary>
    public bool Covers(int lane)
    {
        foreach (ref readonly Hold hold in holds.AsSpan())
            if (hold.IsLit && hold.Note!.LaneDistance(lane) < 1) return true;
        return false;
    }

    public void Clear()
    {
        foreach (ref Hold hold in holds.AsSpan())
        {
            Stop(ref hold);
            hold = default;
        }
    }

    /// <summary>Lights up what is held, once a frame.</summary>
    public void Excute()
    {
        foreach (ref Hold hold in holds.AsSpan())
        {
            if (hold.Note is null) continue;
            if (hold.Note.State is not (NoteState.InputBegan or NoteState.Input)) Stop(ref hold);
            else if (!hold.IsLit) Start(ref hold);
        }
    }

    /// <summary>A tick has its result; it has no place but that of its hold.</summary>
    public void Tick(LongHoldCombo tick)
    {
        if (tick.Result <= NoteResult.Pass) return;
        foreach (ref Hold hold in holds.AsSpan())
            if (hold.IsLit && hold.Note!.NoteList.Contains(tick)) hold.Flare = Time.Now;
    }

    protected override void Draw(DrawList list, Camera camera)
    {
        foreach (ref readonly Hold hold in holds.AsSpan())
        {
            if (!hold.IsLit) continue;
            var place = new LaneHit(hold.Note!.LaneStartF, hold.Note.LaneEndF);
            (HitEffect? aura, HitEffect? gen) = hold.Note.Type == NoteType.Critical ? critical : normal;
            aura?.Paint(list, place, MathF.Min(aura.AgeSince(hold.Flare), RestingAge));
            if (gen?.AgeSince(hold.Flare) is < 1 and var age) gen.Paint(list, place, age);
        }
    }

    private static void Start(ref Hold hold)
    {
        (hold.IsLit, hold.Flare) = (true, Time.Now);
        string cue = hold.Note!.Type == NoteType.Critical ? LiveSoundDefine.SE_LIVE_LONG_CRITICAL : LiveSoundDefine.SE_LIVE_LONG;
        if (SoundManager.Instance.ExistsCueName(cue)) hold.PlaybackId = SoundManager.Instance.PlayIngameSE(cue);
    }

    private static void Stop(ref Hold hold)
    {
        if (hold.PlaybackId != 0) SoundManager.Instance.StopSE(hold.PlaybackId);
        (hold.IsLit, hold.PlaybackId) = (false, 0);
    }

    private int IndexOf(INote note)
    {
        for (int i = 0; i < holds.Length; i++)
            if (holds[i].Note == note) return i;
        return -1;
    }

    private struct Hold
    {
        public LongNote? Note;
        public bool IsLit;
        public uint PlaybackId;

        /// <summary>When its light last flared up.</summary>
        public double Flare;
    }
}
