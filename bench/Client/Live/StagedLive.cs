/*
 * Plays a live for the benchmarks while adding up its work and what shows in it. OnUpdate and two
 * handlers on the main camera feed NotesWork, and CreateViews appends a Witness that counts hits,
 * skills and cut-ins. With Others above zero, ChosenLive hands out party data, CreateLogic builds
 * the matching logic, and OnUpdate reports scores for the others about once a second. Others is
 * read at each of these steps, so set it before the live is made and leave it.
 */
using System.Globalization;
using Velmo.Multiplay;

namespace Velmo.Client.Bench.Live;

/// <summary>A live that tells what happens in it. In a party the others report as often as real ones do, without a room.</summary>
internal sealed class StagedLive : SoloLiveController
{
    /// <summary>
    /// The index is the slot in the party. Slot 0 is the player, whose id comes from the user data,
    /// so Others can be 4 at most.
    /// </summary>
    private static readonly string[] Names = ["", "other 1", "other 2", "other 3", "other 4"];

    private MultiScoreLogic? party;
    private double nextReport;
    private bool isWatched;

    /// <summary>Players beside the one who plays.</summary>
    public static int Others { get; set; }

    public bool IsPlayed => CurrentState == State.Playing;

    /// <summary>The song has begun, and nothing covers the live any more.</summary>
    public bool IsSeen { get; private set; }

    /// <summary>Milliseconds of rules, notes and the camera that sees them, since the live was made. What goes on behind has no part in it.</summary>
    public double NotesWork { get; private set; }

    public LiveScore Score => Logic.Score;

    public Witness Seen { get; } = new SceneObject(nameof(Witness)).AddComponent<Witness>();

    protected override LiveBootDataBase? ChosenLive => Others == 0 ? base.ChosenLive : CreateParty(base.ChosenLive!);

    protected override void OnMusicStart()
    {
        IsSeen = true;
        base.OnMusicStart();
    }

    protected override void OnRhythmGameStart()
    {
        base.OnRhythmGameStart();
        // A second start must not join the handlers again, or each drawing would count twice.
        // Without a main camera isWatched stays false, and the next start tries again.
        if (isWatched || Camera.Main is not { } camera) return;
        isWatched = true;
        // The start is subtracted and the end added: 100 and 103 ms leave 3. Between the two, the
        // sum is off by the clock's whole value.
        camera.Drawing += _ => NotesWork -= WorkClock.Milliseconds;
        camera.Drawn += _ => NotesWork += WorkClock.Milliseconds;
    }

    protected override void OnUpdate()
    {
        double begun = WorkClock.Milliseconds;
        if (party is not null && IsPlayed && Time.Now >= nextReport) Report(party);
        base.OnUpdate();
        NotesWork += WorkClock.Milliseconds - begun;
    }

    protected override LiveViewBase[] CreateViews()
    {
        LiveViewBase[] views = base.CreateViews();
        // OnLoad searches below Stage, so it has to be set before the view is handed out.
        Seen.Stage = SceneObject;
        return [.. views, Seen];
    }

    protected override LiveLogic CreateLogic(MusicScore chart)
    {
        if (Others == 0) return base.CreateLogic(chart);
        var skills = new MultiSkillLogic();
        // Kept in the field too, so that Report feeds the same object that the logic uses.
        party = skills.MultiScoreLogic = new MultiScoreLogic(LiveBundleBuildData);
        skills.SendSkillInfo = skills.ActivateSkillData;
        var logic = new LiveLogic(LiveBundleBuildData) { PlaysOn = true };
        logic.Setup(BootData, LiveViews, chart);
        logic.SetLogics(skills, party);
        return logic;
    }

    private static MultiLiveBootData CreateParty(LiveBootDataBase alone)
    {
        var info = new MultiLivePartyInfo();
        info.Reset();
        string me = UserDataManager.Instance.information!.userGamedata!.userId.ToString(CultureInfo.InvariantCulture);
        LiveDeckMember[] deck = [.. alone.DeckData!.Members.OfType<LiveDeckMember>()];
        // One slot more than Others: with 4, slots 0 to 4 get actor numbers 1 to 5. A short deck
        // repeats, so with three members slot 4 takes the card at index 1; an empty deck throws.
        for (int i = 0; i <= Others; i++)
        {
            ref MultiLivePartyMember member = ref info.Members![i];
            (member.ActorNum, member.UserId, member.UserName) = (i + 1, i == 0 ? me : Names[i], "Player");
            (member.CardId, member.CardSkillLv) = (deck[i % deck.Length].CardId, 1);
        }

        LiveMusicData song = alone.MusicData!;
        return new MultiLiveBootData(
            info, song.Music!.id, song.Difficulty!.musicDifficulty!, song.Vocal!.id, alone.DeckData.UserInfo!.deckId, [], MasterPlayLevelScore.LIVE_TYPE_MULTI_OPEN)
        {
            MusicCategory = alone.MusicCategory, MVQualityType = alone.MVQualityType, LiveModelData = alone.LiveModelData,
        };
    }

    private void Report(MultiScoreLogic scores)
    {
        nextReport = Time.Now + 1;
        int notes = Score.totalComboCount, played = Score.maxCombo;
        // The others get this player's own totals, under the user ids that CreateParty gave them.
        for (int i = 1; i <= Others; i++)
            scores.UpdatePlayerLiveInfo(Names[i], new PlayerLiveInfo(played, notes, 1000, Score.totalScore, Score.baseTotalScore, Score.feverCount, Score.totalFeverCount));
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
            // A cut-in counts as visible while its scale is not zero. Only the change from none to
            // some adds one, so those that overlap count once.
            hasCutin = Array.Exists(cutins, static cutin => cutin.Transform.LocalScale != Vector3.Zero);
            if (hasCutin && !had) Cutins++;
        }
    }
}
