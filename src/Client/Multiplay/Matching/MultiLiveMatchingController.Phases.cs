using static Velmo.Multiplay.MultiLivePlayerProperty;
using static Velmo.Multiplay.MultiLiveRoomProperty;

namespace Velmo.Multiplay;

/// <summary>What the player and the room's master do from the party to the live.</summary>
public sealed partial class MultiLiveMatchingController
{
    private const int SongOfNobody = 1;
    private const string EasiestDifficulty = "EASY";

    private bool hasDrawn;

    /// <summary>How many are on deck. The others in the room still look at a result.</summary>
    public static int CountOnDeck() => Players.Count(static player => StatusOf(player) <= Status.Matching);

    /// <summary>For the room's master: begins with those who are there.</summary>
    /// <returns>False when it does not: one alone may wait, not start.</returns>
    public bool FixedParty()
    {
        if (!Manager.IsMasterClient || CountOnDeck() < 2 || !CheckRoomStep(RoomStepType.Matching)) return false;

        // After a live, whoever has not come back on deck goes without.
        foreach (RoomPlayer player in Players.Where(player => StatusOf(player) > Status.Matching).ToArray()) Manager.CloseConnection(player);
        AddFlag(FLAG_FIXED_PARTY);
        return true;
    }

    /// <param name="musicId">0 leaves it to the others.</param>
    /// <param name="haveMusics">What the player owns, for a draw among all.</param>
    public void SelectMusic(int musicId, int[] haveMusics) =>
        WriteStatus(Status.FixedMusic, new() { [SELECT_MUSIC_ID] = musicId, [HAVE_MUSICS] = haveMusics });

    /// <summary>Shows the others what the player looks at.</summary>
    public void SelectDifficulty(string difficulty) => Manager.MyPlayer.SetCustomProperties(new() { [SELECT_DIFFICULTY] = difficulty });

    /// <summary>For the room's master: draws the song, once a round.</summary>
    public void ExecuteShuffle()
    {
        if (!Manager.InRoom || !Manager.IsMasterClient || hasDrawn || Read<int>(MUSIC_ID) > 0) return;
        hasDrawn = true;
        RandomNumbers dice = RandomNumbers.General;
        RoomPlayer[] choosers = [.. Players.Where(player => ChoiceOf(player) > 0)];
        int[] songs = [.. (choosers.Length > 0 ? choosers.Select(ChoiceOf) : Players.SelectMany(player => Read<int[]>(player, HAVE_MUSICS) ?? [])).Distinct()];
        if (songs.Length == 0) songs = [SongOfNobody];
        RoomPlayer chosen = choosers.Length > 0 ? choosers[dice.Range(0, choosers.Length)] : Players[dice.Range(0, Players.Count)];
        WriteRoom(new()
        {
            [SHUFFLE_MUSIC_IDS] = songs,
            [SHUFFLE_CHOSEN_USER_ID] = chosen.UserId,
            [MUSIC_ID] = choosers.Length > 0 ? ChoiceOf(chosen) : songs[dice.Range(0, songs.Length)],
        });
    }

    public void ReadyFinal(string difficulty)
    {
        if (!MultiplayUtility.IsFlagValid(Flag, FLAG_FIXED_DIFFICULTY_ALL)) WriteStatus(Status.FixedDifficulty, new() { [SELECT_DIFFICULTY] = difficulty });
    }

    public void CancelReadyFinal()
    {
        if (!MultiplayUtility.IsFlagValid(Flag, FLAG_FIXED_DIFFICULTY_ALL)) WriteStatus(Status.SelectDifficulty);
    }

    /// <param name="progress">1 when all is there.</param>
    public void SendLoadingProgress(float progress)
    {
        if (!Manager.InRoom) return;
        Manager.RPC.SendLoadingProgress(progress);
        // A last "Wait!" may have come too late to keep the others.
        if (progress >= 1 && MyStatus is Status.SelectDifficulty or Status.FixedDifficulty) WriteStatus(Status.LoadComplete);
    }

    /// <summary>The server knows the live that the room's master has started.</summary>
    public void CompleteMasterStartAPI(string liveId)
    {
        if (!Manager.IsMasterClient)
        {
            LogUtility.LogError("CompleteLivePrepareSettngs はマスターのみが実行できます");
            return;
        }

        AddFlag(FLAG_MASTER_START_API_FINISHED, new() { [LIVE_ID] = liveId });
        WriteStatus(Status.PrepareAPIFinished);
    }

    /// <summary>The server knows that this member takes part.</summary>
    public void CompleteMemberStartAPI()
    {
        if (Manager.IsMasterClient) LogUtility.LogError("CompleteLivePrepareSettngs はメンバーのみが実行できます");
        else WriteStatus(Status.PrepareAPIFinished);
    }

    public void SendStamp(int stampId)
    {
        if (Manager.InRoom) Manager.RPC.SendStamp(stampId);
    }

    private static int ChoiceOf(RoomPlayer player) => Read<int>(player, SELECT_MUSIC_ID);

    /// <summary>Whoever has not told one plays the easiest.</summary>
    private void FixDifficulties()
    {
        if (!Manager.IsMasterClient) return;
        MultiLivePartyInfo party = GetPartyInfo();
        foreach (ref MultiLivePartyMember member in party.Members.AsSpan())
        {
            if (MultiplayUtility.GetRoomPlayerByUserId(member.UserId) is { } player)
                member.Difficulty = DifficultyOf(player) is { Length: > 0 } chosen ? chosen : EasiestDifficulty;
        }

        AddFlag(FLAG_FIXED_DIFFICULTY_ALL, new() { [PARTY] = BinarySerializer.Serialize(party) });
    }
}
