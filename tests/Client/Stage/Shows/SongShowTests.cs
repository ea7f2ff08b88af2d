/*
 * Runs a live of song 7 with the show of song 1, all of whose bundles BeginShow puts on the test
 * server as short texts and tiny models. A test first sets people and data, calls DrawSmall if it
 * reads pixels, then BeginShow, and after that steps the live to the moments it wants to look at.
 * The checks compare pictures, clocks, the number of models and what stays in memory. Five places
 * stand against three dancers, so there are free places in each show.
 */
using System.Text;

namespace Velmo.Client.Tests;

/// <summary>A live before the show of song 1, whose camera and people move all the time. Its own song has none.</summary>
public sealed class SongShowTests : SoloLiveTest
{
    private const string Body = "live_pv/model/character/body/0001/";

    /// <summary>
    /// BeginShow writes this as JSON for the server, so changes have to be made before it is
    /// called.
    /// </summary>
    private readonly MusicVideoData data = new() { id = 1, characterInfos = [new(0), new(1), new(2), new(3), new(4)] };
    private Window? window;
    private string people = "Character0 Character1 Character2 Character3 Character4";

    public SongShowTests()
    {
        LiveBootDataBase live = User.FreeLiveBootData!;
        (live.MusicData!.Music!.id, live.MusicCategory, live.MVQualityType) = (7, MusicCategory.mv, MVQualityType.High);
        live.LiveModelData = new LiveModelData([Dancer(1, "girls"), Dancer(2, "mens"), Dancer(3, "girls")]);
    }

    private static SceneObject Shown => SoloLive.Next.SceneObject;

    [Fact]
    public void A_moment_is_one_picture_however_one_came_there()
    {
        DrawSmall();
        BeginShow();
        StepTo(Filler + 1);
        Live.Pause();
        byte[] picture = Settle(), other;
        float moment = Live.currentAudioLatencyMusicTimeMs;
        Live.Resume();
        Step(4 * 60);
        Live.Pause();
        other = Settle();
        // The picture has to change while the show runs, or the equal pictures below would prove
        // nothing.
        Assert.NotEqual(picture, other);

        SongShow show = Shown.GetComponent<SongShow>()!;
        // The show is sent to the same moment twice: here back from a later one, and below from
        // the new start after a retry.
        show.Pause(moment);
        Assert.Equal(picture, Settle());
        Live.Retry();
        StepTo(2);
        show.Pause(moment);
        Assert.Equal(picture, Settle());

        byte[] Settle()
        {
            Step(4);
            return Live.BackgroundTexture.ReadPixels();
        }
    }

    /// <summary>With less quality the picture is made in every second frame only.</summary>
    [Fact]
    public void A_window_of_another_size_is_never_black()
    {
        DrawSmall();
        User.FreeLiveBootData!.MVQualityType = MVQualityType.Default;
        BeginShow();
        // There is one step for each width. With a picture in every second frame, new sizes thus
        // meet both kinds of frame.
        for (int width = 100; width < 104; width++)
        {
            Game.Display.SetSize(width, 54);
            Step();
            Assert.Equal(width, Live.BackgroundTexture.Width);
            // An opaque black picture has just the bytes 0 and 255, so one byte between them shows
            // that something was drawn.
            Assert.Contains(Live.BackgroundTexture.ReadPixels(), static it => it is > 0 and < 255);
        }
    }

    /// <summary>Also in the seconds before the notes, after a retry, after a frame that took too long and after the last note.</summary>
    [Fact]
    public void The_songs_clock_leads_the_show()
    {
        BeginShow(isWhole: false);
        StepTo(2);
        AssertTogether();
        StepTo(Filler + 1);
        Game.Step(0.3);
        AssertTogether();
        Live.Retry();
        Step(3);
        AssertTogether();
        StepTo(1);
        AssertTogether();
        StepTo(Filler + 5.5f);
        // The timelines of BeginShow end at 14, and the moment must still lie within them.
        Assert.InRange(LiveMonitor.MusicTime, Filler + 5, 14);
        AssertTogether();

        void AssertTogether()
        {
            // The clock of the live may differ from MusicTime by one frame at 60 a second. The
            // directors get no such room and must have exactly MusicTime.
            Assert.Equal(Live.currentAudioLatencyMusicTimeMs, LiveMonitor.MusicTime, 1 / 60f);
            Assert.All(Shown.GetComponentsInChildren<TimelineDirector>(), static it => Assert.Equal(LiveMonitor.MusicTime, it.Time));
        }
    }

    /// <summary>Three members on five places. Some places are for one gender, and what nobody moves is not made.</summary>
    [Theory]
    [InlineData("Character0 Character1 Character2 Character3 Character4", "Character0 Character1 Character2")]
    [InlineData("Character0 Character1_Female Character2_Female", "Character0 Character2_Female")]
    [InlineData("Character0 Character1_Male Character3", "Character0 Character1_Male")]
    public void Whoever_has_a_track_dances(string tracks, string expected)
    {
        people = tracks;
        // An underscore behind the number makes a place one for a gender. In the second row place
        // 1 has a track for Female, but its dancer has the figure "mens", so nobody is made there;
        // place 2 has "girls" and is filled. In the third row Character1_Male fits, Character3 has
        // no dancer and place 2 has no track, which leaves two people.
        for (int i = 1; i < 3; i++) data.characterInfos[i].motionInfo.motionType = tracks.Contains($"{i}_") ? MotionType.Gender : MotionType.Single;
        BeginShow(isWhole: false);
        // Just the number of names in expected is compared, not who they are.
        Assert.Equal(expected.Split(' ').Length, Shown.GetComponentsInChildren<CharacterModel>().Count);
        // The lights stay at five, one for each place in data, even where two people are made.
        Assert.Equal((5, 5), (Shown.GetComponentsInChildren<VelmoCharacterAmbientLight>().Count, Shown.GetComponentsInChildren<VelmoCharacterRimLight>().Count));
        Assert.Equal(8, Shown.GetComponentsInChildren<PenlightColor>().Count);
        StepTo(1);
        // The track "rise" starts at a height of 0, so somebody who is still there is not moved by
        // it.
        Assert.All(Shown.GetComponentsInChildren<CharacterModel>(), static it => Assert.InRange(it.Transform.LocalPosition.Y, 0.1f, 1));
    }

    [Fact]
    public void Somebody_whose_body_is_damaged_leaves_a_free_place()
    {
        // The second dancer is the one with this figure. The body comes without normals, which
        // must cost that dancer alone and not the show.
        BeginShow(isWhole: false, damaged: "mens");
        Assert.Equal(2, Shown.GetComponentsInChildren<CharacterModel>().Count);
        Assert.All(TakeErrors(), static it => Assert.Contains("mens", it));
        StepTo(1);
        Assert.All(Shown.GetComponentsInChildren<CharacterModel>(), static it => Assert.InRange(it.Transform.LocalPosition.Y, 0.1f, 1));
    }

    [Fact]
    public void Shows_leave_nothing_behind_and_take_no_memory_while_they_run()
    {
        DrawSmall();
        BeginShow();
        // Ten steps of a running show may not allocate anything, or the collector would interrupt
        // the live sooner or later.
        Assert.Equal(0, GarbageOf(() => Step(10)));
        // The live's own show goes first, so that it cannot vanish between two of the counts
        // below.
        Live.Exit();
        Step(2);
        var alive = new AliveThings[10];
        for (int i = 0; i < alive.Length; i++) alive[i] = Play(isLeft: false);
        // The first play is left out, because it may fill caches that stay. A show that is left
        // while it loads is then held against the second play.
        AliveThings.CheckNoGrowth(alive[1..]);
        AliveThings.CheckNoGrowth(alive[1], Play(isLeft: true));

        AliveThings Play(bool isLeft)
        {
            var picture = new RenderTexture(96, 54);
            SongShow show = new SceneObject("show").AddComponent<SongShow>();
            show.Load(7, User.FreeLiveBootData!.LiveModelData!, picture, RenderingQuality.Low, static () => 1).Forget();
            // Loading was started without waiting for it, so here the show goes away in the midst
            // of it. IsLoaded must become true all the same, or Until below would not end well.
            if (isLeft) show.SceneObject.DestroyImmediate();
            Until(() => show.IsLoaded);
            if (!isLeft)
            {
                show.Play(1);
                Step(4);
                show.SceneObject.Destroy();
            }

            // The picture belongs to this test and not to the show, so it is destroyed here, after
            // the show.
            picture.Destroy();
            Step(70); // Pictures that were lent are kept for a second.
            Assert.DoesNotContain(MusicVideoBundles.NamesOf(7, data), AssetManager.Instance.Exists);
            return AliveThings.Now();
        }
    }

    public override void Dispose()
    {
        // The device is fetched while the game still has it. It is disposed after the game that
        // draws with it and before the window whose functions it was made from.
        GraphicsDevice? device = Game.Graphics.Device;
        base.Dispose();
        device?.Dispose();
        window?.Dispose();
        GC.SuppressFinalize(this);
    }

    private void DrawSmall()
    {
        window = new Window("Show", 64, 64, offscreen: true);
        Game.Graphics.Device = new GraphicsDevice(window.FindFunction);
        Game.Display.SetSize(96, 54);
        Game.Display.Dpi = 20; // On finer displays a picture has a least size.
    }

    private static LiveCharacterModelData Dancer(int id, string figure) =>
        new(new MasterGameCharacter { id = id, figure = figure, breastSize = "none", height = 160 }, "0001", "0001", "");

    /// <summary>
    /// Serves all bundles first and begins the live last, as loading asks for them at once. Returns
    /// when the show is loaded. The figure named by damaged gets a body without normals; an empty
    /// name matches no figure.
    /// </summary>
    private void BeginShow(bool isWhole = true, string damaged = "")
    {
        Server.Add("live_pv/mv_data/0001", (MusicVideoData.FileName, Encoding.UTF8.GetBytes(Json.Write(data))));
        Server.Add("live_pv/model/character/face/0001", TinyPerson.FilesOf("face"));
        foreach (string figure in (string[])["girls", "mens"]) Server.Add(Body + figure, TinyPerson.FilesOf("body", hasNormals: figure != damaged));
        AddText("live_pv/model/stage/0001", "stage.xml", "<Part/>");
        AddText("live_pv/model/penlight/0000", "penlight.xml", "<PenlightParameter/>");
        // The three parts are the axes: X has no keys, Y goes from 0 to 14 and Z stays at -3. A
        // name such as Character1_Male gets a track under just that name.
        string rise = string.Concat(people.Split(' ').Select(static name => $"animation {name}\n  0 14 rise\n    Transform.LocalPosition - | 0:0 14:14 | 0:-3\n"));
        foreach (string name in MusicVideoBundles.timelineNames)
        {
            // The camera climbs as fast as the people, half a unit above them, so they stay in
            // view while its way from 0 to -1 on Z changes the picture. Timelines other than these
            // two have a length and no tracks.
            AddText($"live_pv/timeline/0001/{name}", "timeline.timeline", "length 14\n" + name switch
            {
                "character" => rise,
                "camera" => "animation MainCamera\n  0 14 follow\n    Camera/Transform.LocalPosition - | 0:0.5 14:14.5 | 0:0 14:-1\n    Camera/Transform.LocalEulerAngles - | 0:180 | -\n",
                _ => "",
            });
        }

        Begin(isWhole: isWhole, view: Templates.Create("Live/View/Background3DView").GetComponent<Background3DView>()!);
        Until(() => SoloLive.Next.IsLoaded);
    }

    private void AddText(string bundle, string file, string text) => Server.Add(bundle, (file, Encoding.UTF8.GetBytes(text)));
}
