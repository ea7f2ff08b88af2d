/*
 * Signs in, waits until enough players share one room, and starts the same song for all of them in
 * the Core scene. Play runs the whole way as one coroutine. Meet has to finish first, because the
 * party is built from the players found in the room. After that both downloads must end before the
 * boot data is stored and the scene requested.
 */
using System.Collections;
using Velmo.Multiplay;

namespace Velmo;

/// <summary>
/// Several games at one server play one song, without menus. Each says in the log how far its song is from that of the room's clock: in step, all
/// say the same.
/// </summary>
[Scene("A song that several games play together: start as many as there are players, all with --connect")]
public sealed class SongTogether : SceneEntryPoint
{
    private const string Lobby = "TOGETHER";

    public int Song { get; set; } = 1;

    public string Difficulty { get; set; } = nameof(MusicDifficulty.expert);

    public int Players { get; set; } = 2;

    public MusicCategory Background { get; set; } = MusicCategory.image;

    /// <summary>Whether the game plays by itself.</summary>
    public bool IsAutomatic { get; set; } = true;

    private static MultiplayManager Manager => MultiplayManager.Instance;

    /// <summary>Frames count from the first notes on.</summary>
    protected override void OnFirstFrame()
    {
        GameLoop.Current.IsPreparing = true;
        StartRoutine(Play());
    }

    private static MultiLivePartyMember MemberOf(RoomPlayer player, int seat) => new()
    {
        Index = seat, ActorNum = player.ActorNumber, UserId = player.UserId, UserName = player.NickName, CardSkillLv = 1,
        CardId = MultiplayUtility.GetPlayerCustomProperties<int>(player, MultiLivePlayerProperty.CARD_ID),
    };

    private IEnumerator Play()
    {
        yield return DemoContent.SignIn();
        UserDeck deck = UserDataManager.Instance.DeckList!.userDecks![0];
        yield return Meet(deck.leader);

        var party = new MultiLivePartyInfo();
        party.Reset();
        // The seat is the index in the room's player list: with two players there, seats 0 and 1
        // are filled and the others stay as Reset left them.
        for (int i = 0; i < Manager.CurrentRoom!.PlayerCount; i++) party.Members![i] = MemberOf(Manager.CurrentRoom.Players[i], i);
        MasterMusicAll song = MasterDataManager.Instance.GetMasterMusicAll(Song) ?? throw new ArgumentException($"There is no song {Song}");
        MultiLiveFormationData[] formation = MultiLiveFormation.Create(party, song);
        var live = new MultiLiveBootData(
            party, Song, Difficulty, song.musicVocals![0].id, deck.deckId, formation, MasterPlayLevelScore.LIVE_TYPE_MULTI_PRIVATE) { MusicCategory = Background };
        yield return DemoContent.Fetch(asks: false, BootAssetUtility.GetPreDownloadAssetBundleNameList(live));
        yield return DemoContent.Fetch(asks: false, BootAssetUtility.GetDownloadAssetBundleNameList(live));
        UserDataManager.Instance.MultiLiveBootData = live;
        SongInStep.Begin(IsAutomatic);
        EntryPoint.PlayMode = PlayMode.MultiLive;
        SceneManager.Instance.RequestScene(SceneManager.Scene.Core);
    }

    /// <summary>Whoever comes first opens the room.</summary>
    private IEnumerator Meet(int leader)
    {
        Manager.Connect();
        while (!Manager.IsConnected) yield return null;
        // Set before a room is entered, since MemberOf reads the leader's card of each player from
        // this property.
        Manager.MyPlayer.SetCustomProperties(new() { [MultiLivePlayerProperty.CARD_ID] = leader });
        Manager.JoinRandomRoom(Lobby, MultiLiveMultiplayConst.MAX_PLAYER, "");
        yield return Wait.Seconds(1);
        // Joining reports nothing here, so a second later InRoom decides: whoever is still outside
        // opens a room under the same lobby name, where later players can find it.
        if (!Manager.InRoom) Manager.CreateRoom("", Lobby, MultiplayManager.CreateDefaultRoomOptions());
        while (Manager.CurrentRoom is not { } room || room.PlayerCount < Players) yield return null;
        // Leaves a second between the last arrival and the moment Play reads the players and their
        // properties.
        yield return Wait.Seconds(1);
    }
}
