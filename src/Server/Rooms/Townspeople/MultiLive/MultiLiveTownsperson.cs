/*
 * Plays one member of a party by reacting to the room: Introduce prepares look, songs and stamp,
 * OnJoined starts the first round, and React turns each newly set bit of the room flag into the
 * next step. Steps are mostly delayed with After, so that they come at a human pace, and are told
 * through Say as a status with further properties. During a song, Begin reports the score each
 * second and finally sends the result. When the flag falls back to 0, BeginRound starts over.
 */
using Kt;
using Velmo.Multiplay;
using static Velmo.Multiplay.MultiLivePlayerProperty;
using static Velmo.Multiplay.MultiLiveRoomProperty;

namespace Velmo.Server.Rooms;

/// <summary>Sings along in a party: brings a song, gets ready in time, plays as well as people do, and is glad with the others.</summary>
internal sealed class MultiLiveTownsperson(TownPerson person) : Townsperson(person)
{
    /// <summary>From the master's start until notes come, and from the last note until the result shows.</summary>
    private const double Farewell = 8.5;
    /// <summary>
    /// In seconds, like the other waits; Stamp turns it into milliseconds for the clock.
    /// </summary>
    private const double BetweenStamps = 5;

    /// <summary>While the reel turns.</summary>
    private const double Reel = 6;

    private PropertyTable look = [];
    private int[] songs = [];
    private int stamp;
    /// <summary>
    /// The room flag as last seen; React compares with it to find what is new.
    /// </summary>
    private int seenFlag;
    private int lastStamp;
    /// <summary>
    /// Once set by Misbehave, statuses, stamps, loading progress and scores are no longer sent,
    /// though the timers run on.
    /// </summary>
    private bool isSilent;
    /// <summary>
    /// None between rounds. Report also compares it with its own play to notice that its round is
    /// over.
    /// </summary>
    private TownPlay? play;

    private double Pace => Person.Share("pace");

    private int Song => Room.Properties.GetValueOrDefault(MUSIC_ID) as int? ?? 0;

    /// <summary>The one they like, or the next easier one that the song has.</summary>
    private MusicDifficulty Difficulty
    {
        get
        {
            var liked = TextUtility.StringToEnum<MusicDifficulty>(Person["plays"]);
            // A song without any chart up to the liked difficulty falls back to easy.
            return Content.Lookup.musicDifficulties!.Values.Where(chart => chart.musicId == Song).Select(chart => chart.MusicDifficulty)
                .Where(has => has <= liked).DefaultIfEmpty(MusicDifficulty.easy).Max();
        }
    }

    /// <summary>Nobody falls behind a guest because of cards: how one plays decides.</summary>
    private int Power => Room.Players.Where(player => !IsNeighbour(player))
        .Select(player => (int)((player.Properties.GetValueOrDefault(TOTAL_POWER_INCLUDE_BUFF) as int? ?? 0) * Between(0.94, 1.06)))
        .Append((int)look[TOTAL_POWER_INCLUDE_BUFF]!).Max();

    public override void OnJoined()
    {
        // Set back by the whole pause, so that the first greeting isn't swallowed.
        lastStamp = Now - (int)(BetweenStamps * 1000);
        // Before React, which may already have to answer flags that were set earlier; the other
        // way round, Matching would overwrite that answer.
        BeginRound();
        React(Room.Properties);
        After(Between(1, 2.5), Stamp);
    }

    public override void OnPlayerEntered(RoomPlayer player)
    {
        if (!IsNeighbour(player)) After(Between(1, 2.5), Stamp);
    }

    public override void OnCall(RoomPlayer sender, int sentAt, string name, CallArguments arguments)
    {
        // Neighbours get no answer, or two of them could keep setting each other off.
        if (name == RemoteCallNames.Stamp && !IsNeighbour(sender)) After(Between(1, 2), Stamp);
        // Arguments are taken in order, so the string has to be taken to get at the praise behind
        // it. Only the master's word counts.
        if (name == RemoteCallNames.MultiLivePraiseInfo && sender.IsMasterClient && arguments.Take(out string _) && arguments.Take(out MultiLivePraiseInfo praise)) play?.TakePraise(praise.score);
    }

    public override void OnRoomProperties(PropertyTable changes) => React(changes);

    protected override PropertyTable Introduce(UserDataAll data, PropertyTable room)
    {
        songs = [.. data.userMusics!.Select(own => own.musicId)];
        look = TownLook.Describe(data, room, Content.Lookup, Dice);
        int singer = Content.Lookup.cards!.GetValueOrDefault((int)look[CARD_ID]!)?.characterId ?? 0;
        // The first stamp of the character on the chosen card, or stamp 1 when there is none.
        stamp = Content.Lookup.stamps!.Values.FirstOrDefault(row => row.characterId1 == singer)?.id ?? 1;
        return look;
    }

    private void React(PropertyTable changes)
    {
        // Independent of the flag: with a Pace of 0.5 they are ready 6.5 to 8.5 seconds after the
        // song is known.
        if (changes.GetValueOrDefault(MUSIC_ID) is int and > 0) After(Reel + (Pace * Between(1, 5)), GetReady);
        if (changes.GetValueOrDefault(ROOM_FLAG) is not int flag) return;
        // Only bits that were not set before: seen 1 and now 3 gives 2. A flag sent again
        // therefore starts nothing twice.
        int news = flag & ~seenFlag;
        bool isNewRound = flag == 0 && seenFlag != 0;
        seenFlag = flag;
        if (isNewRound) BeginRound();
        if ((news & FLAG_FIXED_PARTY) != 0)
        {
            Say(Status.FixedParty);
            After(2 + (Pace * Between(1, 7)), ChooseSong);
        }

        if ((news & FLAG_FIXED_DIFFICULTY_ALL) != 0) Load(0);
        if ((news & FLAG_MASTER_START_API_FINISHED) != 0) After(Between(0.2, 0.7), () => Say(Status.PrepareAPIFinished));
        if ((news & FLAG_PREPARE_SETTING_COMPLETE) != 0) After(Between(2, 4), () => Say(Status.InGameLiveReady));
        // Read from the room and not from the changes, since the start time may have come with an
        // earlier change; without one, the song starts now.
        if ((news & FLAG_LIVE_START) != 0) Begin((int)(Room.Properties.GetValueOrDefault(START_TIMESTAMP) as int? ?? Now));
        if ((news & FLAG_LIVE_RESULT) != 0) Rejoice();
    }

    private void Say(Status status, params ReadOnlySpan<(string Key, object? Value)> more)
    {
        // Trouble strikes at the moment of a certain status. Most kinds silence this member, so
        // that status is never sent; after nonsense it still follows.
        if (Trouble is { } trouble && trouble.Instead == status) Misbehave(trouble.What);
        if (isSilent) return;
        var own = new PropertyTable { [STATUS] = status };
        foreach ((string key, object? value) in more) own[key] = value;
        Set(own);
    }

    private void Misbehave(TownTrouble.Kind trouble)
    {
        isSilent = trouble != TownTrouble.Kind.TalksNonsense;
        if (trouble == TownTrouble.Kind.Leaves) Leave();
        if (trouble != TownTrouble.Kind.TalksNonsense) return;
        // Values of wrong types or beyond any sensible range, under keys that normally carry
        // proper ones; the calls below do the same with their arguments.
        Set(new() { [SELECT_MUSIC_ID] = -7, [SELECT_DIFFICULTY] = "<size=200>", [RESULT] = new byte[] { 0xC1 }, [CARD_ID] = "?", [MAIN_HONOR_ID] = int.MaxValue, [SUB_CARD_IDS] = 3L });
        Call(RemoteCallNames.Stamp, CallTarget.Others, int.MaxValue);
        Call(RemoteCallNames.MultiLivePlayerLiveInfo, CallTarget.Others, 3f);
        Call(RemoteCallNames.MultiLiveSkillInfo, CallTarget.Others, 50);
    }

    /// <summary>On deck, for the first time or once more.</summary>
    private void BeginRound()
    {
        // Ends the Report loop of the round before.
        play = null;
        Say(Status.Matching, (SELECT_MUSIC_ID, -1), (SELECT_DIFFICULTY, ""), (HAVE_MUSICS, null), (RESULT, null));
    }

    /// <summary>Something of their own unit, or whatever the others like.</summary>
    private void ChooseSong()
    {
        string? unit = Content.Lookup.gameCharacters!.GetValueOrDefault(Content.Lookup.cards!.GetValueOrDefault((int)look[CARD_ID]!)?.characterId ?? 0)?.unit;
        int[] liked = [.. songs.Where(song => Content.Tables.musicTags?.Any(tag => tag.musicId == song && tag.musicTag == unit) == true)];
        if (liked.Length == 0) liked = songs;
        // 0 leaves the choice to the others, unlike the -1 of BeginRound, which stands while
        // nothing has been said yet. Without a song of their unit they pick from all they own.
        int choice = Person["songs"] == "any" || liked.Length == 0 ? 0 : liked[Dice.Next(liked.Length)];
        Say(Status.FixedMusic, (SELECT_MUSIC_ID, choice), (HAVE_MUSICS, songs));
    }

    private void GetReady()
    {
        // Once all difficulties are fixed this would come too late and would set the status back.
        if ((seenFlag & FLAG_FIXED_DIFFICULTY_ALL) == 0) Say(Status.FixedDifficulty, (SELECT_DIFFICULTY, Difficulty.ToString().ToUpperInvariant()));

        // Whoever keeps everybody waiting is sorry about it.
        if (Room.Players.All(player => player == Me || player.Properties.GetValueOrDefault(STATUS) is (int)Status.FixedDifficulty)) After(1, Stamp);
    }

    private void Load(float progress)
    {
        // Each step adds 0.1 to 0.4 and the cap makes the last one exactly 1: from 0.8, a step of
        // 0.3 gives 1 and ends the loading.
        progress = Math.Min(1, progress + (float)Between(0.1, 0.4));
        if (!isSilent) Call(RemoteCallNames.LoadingProgress, CallTarget.Others, progress);
        if (progress < 1) After(Between(0.2, 0.5), () => Load(progress));
        else Say(Status.LoadComplete);
    }

    private void Begin(int startedAt)
    {
        TownChart chart = TownChart.Read(Content, Song, Difficulty);
        int level = Content.Lookup.musicDifficulties!.GetValueOrDefault(chart.Id)?.playLevel ?? 0;
        float leadIn = Content.Tables.musics!.FirstOrDefault(row => row.id == Song)?.fillerSec ?? 0;
        TownPlay begun = play = new TownPlay(chart, level, Power, (float)Person.Share("skill"), Dice);
        Report();

        void Report()
        {
            // A new round or a new song has replaced this play, so its loop stops without a
            // result.
            if (play != begun) return;
            // Seconds into the chart, negative during the lead-in: 5.5 seconds after the start
            // with a lead-in of 9 gives -3.5, and no score is sent yet. The unchecked difference
            // stays right when the clock wraps around.
            float time = (unchecked(Now - startedAt) / 1000f) - leadIn;
            begun.PlayTo(time);
            if (time > 0 && !isSilent) Call(RemoteCallNames.MultiLivePlayerLiveInfo, CallTarget.Others, begun.Info);
            if (time < chart.End) After(1, Report);
            else After(Farewell + Between(0, 1.5), () => Say(Status.WaitResult, (RESULT, BinarySerializer.Serialize(begun.Finish(Person.Id)))));
        }
    }

    private void Rejoice()
    {
        Say(Status.Result);
        After(Between(2, 6), Stamp);
        if (Room.Properties.GetValueOrDefault(ACCESS_TYPE) is (int)Access.Private) return; // Friends may want to play with them again.
        After(Between(25, 40), () =>
        {
            // A new round has cleared this bit by then, and whoever plays on stays.
            if ((seenFlag & FLAG_LIVE_RESULT) != 0) Leave();
        });
    }

    private void Stamp()
    {
        // All stamps pass here, so of several that fall due within five seconds only the first is
        // sent.
        if (isSilent || unchecked(Now - lastStamp) < BetweenStamps * 1000) return;
        lastStamp = Now;
        Call(RemoteCallNames.Stamp, CallTarget.Others, stamp);
    }
}
