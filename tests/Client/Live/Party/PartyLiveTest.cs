using Velmo.Multiplay;
using Velmo.SUS;

namespace Velmo.Client.Tests;

/// <summary>A song that the game plays with others in one room: four taps at 2, 2.5, 3 and 3.5 s of its chart, which begins 7 s into the music.</summary>
public abstract class PartyLiveTest : RoomsTest
{
    protected const string Chart = "#BPM01: 120\n#00008:01\n#00112:11111111";
    protected const float Filler = 7;

    private const string RoomName = "deck";

    protected PartyLiveTest()
    {
        Game.Audio = AudioSystem.Stepped(new VirtualAudioOutput(), () => RealTime); // It plays on behind a minimised window.
        PartyTables.Load(UserDataManager.Instance.GamedataId);
        SilentSounds.Load();
        SoundManager.Instance.Load("music", SilentSounds.Write(["song"], seconds: 14));
        Game.Scenes.Add("OutGame", () => { });
        new SceneObject("camera").AddComponent<Camera>();
        UserDataManager.Instance.MultiLiveResultData = null;
    }

    protected override TimeProvider Clock { get; } = new OldClock();

    protected PartyLive Live { get; private set; } = null!;

    protected PartyRecorder Seen { get; private set; } = null!;

    /// <summary>What a bad game has made of the party.</summary>
    protected Action<MultiLivePartyInfo>? Twist { get; set; }

    protected static int Flag => MultiplayUtility.GetRoomCustomProperties<int>(MultiLiveRoomProperty.ROOM_FLAG);

    /// <summary>Another game that plays along. The first one has opened the room, unless the player is its master.</summary>
    private protected OtherGame Enter(string name, bool isMaster = false)
    {
        OtherGame other = Play(name);
        if (isMaster)
        {
            other.Create(RoomName);
            Wait(() => other.Room is not null);
            Connect();
            Manager.JoinRoom(RoomName);
        }
        else
        {
            if (!Manager.IsConnected) Connect();
            if (!Manager.InRoom) Manager.CreateRoom(RoomName, "L", MultiplayManager.CreateDefaultRoomOptions());
            Wait(() => Manager.InRoom);
            other.Join(RoomName);
        }

        Wait(() => Manager.CurrentRoom?.Find(other.Me.ActorNumber) is not null && other.Room is not null);
        return other;
    }

    /// <summary>Loads the song, and tells the others when it is there.</summary>
    protected void Begin()
    {
        BeginToLoad();
        // Files and the room answer in their own time.
        Assert.True(SpinWait.SpinUntil(
            () =>
            {
                Thread.Sleep(1);
                Step(1, OtherThreads.AreBusy ? ShortFrame : 1 / 60.0);
                return Live.IsReady;
            },
            Patience));
    }

    protected void BeginToLoad()
    {
        SceneManager.Instance.CurrentScene = SceneManager.Scene.Core;
        var party = new MultiLivePartyInfo();
        party.Reset();
        int seat = 0;
        foreach (RoomPlayer player in Manager.CurrentRoom!.Players)
        {
            ref MultiLivePartyMember member = ref party.Members![seat++];
            (member.ActorNum, member.UserId, member.UserName, member.CardId, member.CardSkillLv) = (player.ActorNumber, player.UserId, player.NickName, seat, 1);
        }

        Twist?.Invoke(party);
        UserDataManager.Instance.MultiLiveBootData = PartyTables.BootData(party);
        UserDataManager.Instance.MultiLiveBootData.MusicData!.Music!.fillerSec = Filler;
        Seen = new SceneObject("view").AddComponent<PartyRecorder>();
        PartyLive.View = Seen;
        Live = new SceneObject("Core").AddComponent<PartyLive>();
    }

    private protected void Report(OtherGame other, MultiLivePlayerProperty.Status status)
    {
        other.Me.SetCustomProperties(new() { [MultiLivePlayerProperty.STATUS] = status });
        Wait(() => MultiplayUtility.GetPlayerCustomProperties<MultiLivePlayerProperty.Status>(Manager.CurrentRoom!.Find(other.Me.ActorNumber), MultiLivePlayerProperty.STATUS) == status);
    }

    /// <param name="time">Of the song.</param>
    protected void StepTo(float time)
    {
        for (int i = 0; i < 3600 && Live.currentAudioLatencyMusicTimeMs < time; i++) Step();
    }

    /// <summary>Four seconds later the rooms' clock begins anew, far below zero.</summary>
    private sealed class OldClock : TimeProvider
    {
        private readonly long begin = System.GetTimestamp();

        public override long GetTimestamp() => System.GetTimestamp() - begin + (int.MaxValue - 4000L) * TimestampFrequency / 1000;
    }

    protected sealed class PartyLive : MultiLiveController
    {
        public static PartyRecorder View { get; set; } = null!;

        public LiveScore Score => Logic.Score;

        public bool HasBegun => CurrentState == State.Playing;

        /// <summary>Whether the others know that the song is loaded.</summary>
        public bool IsReady => MultiplayUtility.GetPlayerCustomProperties<MultiLivePlayerProperty.Status>(
            Manager.MyPlayer, MultiLivePlayerProperty.STATUS) == MultiLivePlayerProperty.Status.InGameLiveReady;

        protected override IEnumerable<string> SoundBundles => [];

        protected override LiveViewBase[] CreateViews() => [View];

        protected override MusicScore LoadChart() => new Converter(LiveBundleBuildData).Convert(Chart);
    }
}
