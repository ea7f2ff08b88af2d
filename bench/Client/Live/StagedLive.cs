namespace Velmo.Client.Bench.Live;

/// <summary>A live that tells what happens in it.</summary>
internal sealed class StagedLive : SoloLiveController
{
    private bool isWatched;

    public bool IsPlayed => CurrentState == State.Playing;

    /// <summary>The song has begun, and nothing covers the live any more.</summary>
    public bool IsSeen { get; private set; }

    /// <summary>Milliseconds of rules, notes and the camera that sees them, since the live was made. What goes on behind has no part in it.</summary>
    public double NotesWork { get; private set; }

    public LiveScore Score => Logic.Score;

    public Witness Seen { get; } = new SceneObject(nameof(Witness)).AddComponent<Witness>();

    protected override void OnMusicStart()
    {
        IsSeen = true;
        base.OnMusicStart();
    }

    protected override void OnRhythmGameStart()
    {
        base.OnRhythmGameStart();
        if (isWatched || Camera.Main is not { } camera) return;
        isWatched = true;
        camera.Drawing += _ => NotesWork -= WorkClock.Milliseconds;
        camera.Drawn += _ => NotesWork += WorkClock.Milliseconds;
    }

    protected override void OnUpdate()
    {
        double begun = WorkClock.Milliseconds;
        base.OnUpdate();
        NotesWork += WorkClock.Milliseconds - begun;
    }

    protected override LiveViewBase[] CreateViews()
    {
        LiveViewBase[] views = base.CreateViews();
        Seen.Stage = SceneObject;
        return [.. views, Seen];
    }

    /// <summary>Counts what the player sees for the first time somewhere on the way.</summary>
    internal sealed class Witness : LiveViewBase
    {
        private CutinEffect[] cutins = [];
        private bool hasCutin;

        public SceneObject Stage { get; set; } = null!;

        public int Hits { get; private set; }

        public int Skills { get; private set; }

        public int Cutins { get; private set; }

        public override void OnLoad() => cutins = [.. Stage.GetComponentsInChildren<CutinEffect>(includeInactive: true)];

        public override void Retry() => (Hits, Skills, Cutins) = (0, 0, 0);

        public override void JudgmentNote(INote note) => Hits += note.Result > NoteResult.Miss && note.Category != NoteCategory.Combo ? 1 : 0;

        public override void UpdateSkill(SkillData skillData, float time) => Skills++;

        public override void OnUpdate(float time)
        {
            bool had = hasCutin;
            hasCutin = Array.Exists(cutins, static cutin => cutin.Transform.LocalScale != Vector3.Zero);
            if (hasCutin && !had) Cutins++;
        }
    }
}
