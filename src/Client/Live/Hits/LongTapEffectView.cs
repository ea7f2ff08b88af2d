using Velmo.Engine;

namespace Velmo;

/// <summary>The light under a hold and its sound, as long as it is held.</summary>
public sealed class LongTapEffectView : Renderer
{
    private const int MostOfType = 10;
    private const float PulseTime = 0.4f;

    private readonly Hold[] holds = new Hold[2 * MostOfType];

    public LongTapEffectView() => SortingOrder = FieldOrder.HoldLights;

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

    protected override void Draw(DrawList list, Camera camera)
    {
        float pulse = 0.85f + 0.15f * MathF.Cos((float)(Time.Now % PulseTime) / PulseTime * MathF.Tau);
        foreach (ref readonly Hold hold in holds.AsSpan())
        {
            if (!hold.IsLit) continue;
            var light = new HitLight(hold.Note!.LaneStartF, hold.Note.LaneEndF, HitLight.ColorOf(hold.Note));
            light.Draw(list, Transform.LocalToWorld, 0, pulse);
        }
    }

    private static void Start(ref Hold hold)
    {
        hold.IsLit = true;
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
    }
}
