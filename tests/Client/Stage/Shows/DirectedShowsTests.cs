/*
 * Reads back the timelines that SongDirector writes for the songs of SongReader, with the effect
 * files of EffectWork laid into a temporary folder for FolderAssets. One test wants at least one
 * track in every timeline. The other plays the camera and light timelines of the first song on
 * cameras and lights the client makes, and takes a logged warning as a sign that something a track
 * moves is missing.
 */
using Velmo.Content.Concerts;
using Velmo.Content.Music;

namespace Velmo.Client.Tests;

/// <summary>What the builder writes for songs is what the game reads and has.</summary>
public sealed class DirectedShowsTests : ClientTest
{
    private readonly string folder = Directory.CreateTempSubdirectory("velmo").FullName;

    public DirectedShowsTests()
    {
        TimelineFile.AddTracks(typeof(DanceTrack).Assembly);
        foreach ((string file, string text) in EffectWork.Files()) Shared.SafeFile.Write(Path.Join(folder, file), System.Text.Encoding.UTF8.GetBytes(text));
    }

    [Fact]
    public void The_show_of_every_song_can_be_read()
    {
        var assets = new FolderAssets(folder);
        foreach (SongPage song in SongReader.ReadAll())
            Assert.All(new SongDirector(song).Timelines(), timeline => Assert.NotEmpty(TimelineFile.Read(assets, timeline.Name, timeline.Text).Tracks));
    }

    [Fact]
    public void Cameras_and_lights_have_all_that_a_show_moves()
    {
        var missing = new List<string>();
        void Listen(LogLine line)
        {
            if (line.Kind >= LogKind.Warning) missing.Add(line.Text);
        }

        // Listening starts before the camera is made, so warnings from making it count, too.
        Log.Written += Listen;
        SceneObject camera = CameraUtility.CreateMainCamera(null);
        foreach ((string name, byte[] text) in new SongDirector(SongReader.ReadAll()[0]).Timelines().Where(static it => it.Name is "camera" or "light"))
        {
            TimelineDirector director = new SceneObject(name).AddComponent<TimelineDirector>();
            director.Timeline = TimelineFile.Read(new FolderAssets(folder), name, text);
            // The main camera is shared by both directors, so the check after the loop sees where
            // the camera timeline has put it. The sub camera is made anew for each.
            director.Bind("MainCamera", camera);
            director.Bind("SubCamera", CameraUtility.CreateSubCamera(null));
            foreach (string light in (ReadOnlySpan<string>)["AmbientLight", "DirectionalLight"]) director.Bind(light, GraphicsUtility.LoadObject($"Light/Velmo{light}", null));
            director.Time = 50;
            director.Evaluate();
        }

        Log.Written -= Listen;
        Assert.Empty(missing);
        // Position is taken in the world, so it holds what the timeline did to any parent of the
        // effect.
        Assert.InRange(camera.GetComponentInChildren<PostEffect>()!.Transform.Position.Z, 2.8f, 12);
    }

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(folder, recursive: true);
        GC.SuppressFinalize(this);
    }
}
